/*
 * Shows one claim as a card that opens its details when pressed. The density preference picks a
 * set of sizes and also drops parts: dense leaves out the line with number and kind, the divider
 * and the address. The stage decides the badge, the spoken hint and the foot line. The spoken
 * label carries the request number, name, recipient and stage at every density, so nothing of
 * these is lost to a screen reader when the layout shrinks.
 */
import { View } from 'react-native';
import type { IconName } from '@/domain/looks';
import type { Preferences } from '@/domain/preferences';
import type { ClubClaim } from '@/domain/records/wallet';
import { StatusBadge } from '@/ui/controls/status-badge';
import { Icon } from '@/ui/icons/icon';
import { Press } from '@/ui/motion/press';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';
import { when } from '@/wallet/widgets/when';
import { rewardKind, rewardKinds, stageLook } from './club-rules';
import { BoldMixed } from './mixed-text';
import { RewardThumb } from './reward-thumb';

type Density = Preferences['cardDensity'];

/**
 * `addressLines` is a switch as well as a limit: 0 leaves the address out, while 1 or 2 cuts a
 * long one after that many lines.
 */
const looks = {
  dense: { thumb: 40, size: 16, line: 27, gap: 6, padding: 12, addressLines: 0 },
  compact: { thumb: 48, size: 17, line: 29, gap: 8, padding: 14, addressLines: 1 },
  comfortable: { thumb: 56, size: 17, line: 29, gap: 12, padding: 16, addressLines: 2 },
} as const;

/**
 * Compact is the fallback, so an unexpected density still gets a full set of sizes instead of
 * undefined.
 */
const lookOf = (density: Density) =>
  density === 'dense' || density === 'comfortable' ? looks[density] : looks.compact;

interface TaskCardProps {
  task: ClubClaim;
  density: Density;
  onOpen: () => void;
}

/** One reward: what it is, and whom it is for. */
export function TaskCard({ task, density, onOpen }: TaskCardProps) {
  const { colors, s } = useTheme();
  const look = lookOf(density);
  // A stage without a look is tolerated: the badge is left out and the spoken label falls back to
  // the raw stage value.
  const stage = stageLook(task.stage);
  const { request_no, reward_name, recipient_name, address } = task;
  return (
    <Press
      depth={0.98}
      aria-label={`جائزة رقم ${request_no}، ${reward_name}، إلى ${recipient_name}، ${stage?.label ?? task.stage}`}
      accessibilityHint={
        task.stage === 'with_captain' ? 'يفتح التفاصيل وتأكيد التسليم' : 'يفتح تفاصيل الجائزة'
      }
      onPress={onOpen}
      style={[s.card, { gap: look.gap, padding: look.padding }]}
    >
      <View style={[s.row, { alignItems: 'flex-start', gap: 12 }]}>
        <RewardThumb task={task} size={look.thumb} />
        <View style={{ flex: 1, gap: 4 }}>
          {stage && <StatusBadge label={stage.label} tone={stage.tone} icon={stage.icon} />}
          <Text numberOfLines={2} style={{ fontSize: look.size, lineHeight: look.line, fontWeight: '700' }}>
            <BoldMixed text={reward_name} />
          </Text>
          {density !== 'dense' && (
            <Text style={s.muted}>{`#${request_no} · ${rewardKinds[rewardKind(task)].label}`}</Text>
          )}
        </View>
      </View>
      {density !== 'dense' && <View style={{ height: 1, backgroundColor: colors.border }} />}
      <Fact icon="user" text={recipient_name} bold />
      {look.addressLines > 0 && address ? <Fact icon="pin" text={address} lines={look.addressLines} /> : null}
      <CardFoot task={task} />
    </Press>
  );
}

interface FactProps {
  icon: IconName;
  text: string;
  bold?: boolean;
  lines?: number;
}

/**
 * The text takes the width that the icon leaves and is cut after `lines` lines, so a long name
 * cannot stretch the card.
 */
function Fact({ icon, text, bold = false, lines = 1 }: FactProps) {
  const { colors, s } = useTheme();
  return (
    <View style={s.row}>
      <Icon name={icon} size={18} color={colors.muted} />
      <Text numberOfLines={lines} style={{ flex: 1, fontSize: 15, fontWeight: bold ? '700' : '400' }}>
        {text}
      </Text>
    </View>
  );
}

/** What comes next for the reward, or came of it. */
function CardFoot({ task: { stage, updated_at } }: { task: ClubClaim }) {
  const { colors, s } = useTheme();
  // This row has no press handler of its own; pressing it is pressing the card, which calls
  // `onOpen`.
  if (stage === 'with_captain')
    return (
      <View style={s.row}>
        <Text style={{ fontWeight: '700', color: colors.primary }}>مراجعة التسليم</Text>
        <View style={{ transform: [{ rotate: '90deg' }] }}>
          <Icon name="chev" size={16} />
        </View>
      </View>
    );
  // The foot of a fulfilled claim takes its time from `updated_at`.
  const isDone = stage === 'fulfilled';
  // Neither text below fits a stage other than these, so such a claim gets no foot at all.
  if (!isDone && stage !== 'preparing') return null;
  return (
    <View style={s.row}>
      <Icon name={isDone ? 'checkc' : 'hourglass'} size={18} color={isDone ? colors.green : colors.muted} />
      <Text style={[s.muted, { flex: 1 }]}>
        {isDone ? `سُلّمت ${when(updated_at)}` : 'تجهّزها الإدارة؛ يصلك إشعار حين تصبح معك'}
      </Text>
    </View>
  );
}
