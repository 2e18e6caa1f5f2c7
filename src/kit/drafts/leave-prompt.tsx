/*
 * Puts the question with its three answers: apply and leave, leave without saving, or go on
 * editing. It keeps no state and decides nothing; each answer calls back, and the parent says
 * through busy when an apply is running. The question sits in a polite live region, so it is read
 * out when its text changes.
 */
import { type GestureResponderEvent, Pressable, View } from 'react-native';
import { changesCount } from '@/domain/draft-changes';
import { rtlRow, touch } from '@/kit/text/layout';
import { T } from '@/kit/text/t';
import { useUITheme } from '@/kit/theme/ui-context';
import { BarButton } from './bar-button';

interface Props {
  /**
   * The question counts at least 1. After a successful apply the count is already 0 while the
   * panel is still leaving, and the text then reads «تغيير واحد» instead of no changes.
   */
  changes: number;
  /**
   * Blocks all three answers, but only the apply button shows progress; the other two fade.
   */
  busy: boolean;
  /**
   * Gets the press event along, so the parent can read where the press fell.
   */
  onApply: (event: GestureResponderEvent) => void;
  onLeave: () => void;
  onStay: () => void;
}

/** Asks what becomes of the changes before the captain leaves. */
export function LeavePrompt({ changes, busy, onApply, onLeave, onStay }: Props) {
  const theme = useUITheme();
  return (
    <View style={{ gap: 10 }}>
      <View accessible aria-live="polite">
        <T size={14} color={theme.inkSoft}>
          {`لم تُعتمد تغييراتك بعد (${changesCount(Math.max(1, changes))}). اعتمادها قبل الخروج؟`}
        </T>
      </View>
      <View style={[rtlRow, { alignItems: 'stretch', gap: 8 }]}>
        <BarButton
          label="اعتماد والخروج"
          kind="primary"
          busy={busy}
          onPress={onApply}
          testID="prefs-leave-apply"
        />
        <BarButton
          label="الخروج دون حفظ"
          kind="outline"
          disabled={busy}
          onPress={onLeave}
          testID="prefs-leave-discard"
        />
      </View>
      <Pressable
        role="button"
        aria-label="متابعة التعديل"
        aria-disabled={busy}
        disabled={busy}
        onPress={onStay}
        style={{
          alignSelf: 'center',
          minHeight: touch,
          justifyContent: 'center',
          paddingHorizontal: 12,
          opacity: busy ? 0.5 : 1,
        }}
      >
        <T size={13} bold center color={theme.brand} style={{ textDecorationLine: 'underline' }}>
          متابعة التعديل
        </T>
      </Pressable>
    </View>
  );
}
