/*
 * Shows the draft held on this device as a pressable notice, with a refusal above it when it
 * blocks another kind of transfer. draft.pending decides both the wording and whether removal is
 * offered. Pressing the notice resumes, and the button below hands the draft's request id to
 * onRemove; the banner itself changes nothing.
 */
import { Pressable, View } from 'react-native';
import type { Id } from '@/domain/records/vocabulary';
import type { PeerDraftEnvelope } from '@/peers/rules/drafts';
import { PeerFailure } from '@/peers/widgets/peer-failure';
import { Button } from '@/ui/controls/button';
import { Icon } from '@/ui/icons/icon';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';

interface DraftBannerProps {
  draft: PeerDraftEnvelope;
  /** It has just kept the captain from beginning something else. */
  isInTheWay: boolean;
  onResume: () => void;
  onRemove: (request: Id) => void;
}

/** The transfer that waits on this device. One that may have reached the server can't be thrown away. */
export function DraftBanner({ draft, isInTheWay, onResume, onRemove }: DraftBannerProps) {
  const { colors, s } = useTheme();
  // A pending draft is worded as a send to be checked, any other as work to continue. The same
  // pair feeds the visible text and the aria-label, so the two can't drift apart.
  const [title, detail] = draft.pending
    ? ['إرسال يحتاج التحقق', 'راجع العملية نفسها قبل أي إرسال جديد']
    : ['مسودة محفوظة', 'أكمل من حيث توقفت'];
  return (
    <View style={{ gap: 8 }}>
      <PeerFailure
        message={isInTheWay ? 'لديك مسودة محفوظة. أكملها أو احذفها قبل إنشاء عملية من نوع آخر.' : ''}
      />
      <Pressable
        role="button"
        aria-label={`${title}، ${detail}`}
        onPress={onResume}
        style={({ pressed }) => [s.notice, s.row, { gap: 12, padding: 14, opacity: pressed ? 0.75 : 1 }]}
      >
        <Icon name="note" size={24} color={colors.warning} />
        <View style={{ flex: 1 }}>
          <Text style={{ fontWeight: '700' }}>{title}</Text>
          <Text style={s.muted}>{detail}</Text>
        </View>
        <View style={{ transform: [{ rotate: '90deg' }] }}>
          <Icon name="chev" size={18} color={colors.muted} />
        </View>
      </Pressable>
      {!draft.pending && (
        <Button outline label="حذف المسودة المحفوظة" onPress={() => onRemove(draft.draft.request)} />
      )}
    </View>
  );
}
