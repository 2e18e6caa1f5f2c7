/*
 * Floats up to two buttons over the top of the list. One counts the fresh orders and has the host
 * show them; the other counts the due follow-ups and takes the list to its top. That jump goes
 * through `refs.ordersList`, which the list fills, so a press does nothing while no list is there.
 */
import { Pressable, View } from 'react-native';
import type { Host } from '@/contract/host';
import type { IconName } from '@/domain/looks';
import { shadow } from '@/kit/theme/shadow';
import { touchThrough } from '@/kit/theme/touch-through';
import { Icon } from '@/ui/icons/icon';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';

interface PillProps {
  testID: string;
  icon: IconName;
  text: string;
  /** What a press does. */
  hint: string;
  /**
   * Lies behind `ink`, which colours both the icon and the text, so a caller has to choose the two
   * as a pair that can be read.
   */
  face: string;
  ink: string;
  onPress: () => void;
}

/**
 * The hint is not drawn, only joined to the text in the label for screen readers. The pill is 40
 * high, and 4 more on each side make it 48 to the finger.
 */
function Pill({ testID, icon, text, hint, face, ink, onPress }: PillProps) {
  return (
    <Pressable
      testID={testID}
      role="button"
      aria-label={`${text}، ${hint}`}
      hitSlop={4}
      onPress={onPress}
      style={({ pressed }) => [
        {
          height: 40,
          flexDirection: 'row-reverse',
          alignItems: 'center',
          gap: 8,
          paddingHorizontal: 16,
          borderRadius: 20,
          backgroundColor: face,
          opacity: pressed ? 0.85 : 1,
        },
        shadow({ color: '#000000', opacity: 0.2, blur: 12, drop: 4, elevation: 6 }),
      ]}
    >
      <Icon name={icon} size={18} color={ink} />
      <Text style={{ fontSize: 14, fontWeight: '700', color: ink }}>{text}</Text>
    </Pressable>
  );
}

/** What the captain would miss while reading further down. */
export function ListPills({ host }: { host: Host }) {
  const { colors } = useTheme();
  // Fresh orders are told at any place in the list. Due follow-ups wait until `scrolledDown` is
  // set, which the list does beyond an offset of 320, as a jump to the top is of no use near it.
  const { freshOrders, dueInList, scrolledDown, refs } = host;
  return (
    <View
      style={[
        { position: 'absolute', top: 8, left: 0, right: 0, alignItems: 'center', gap: 8 },
        touchThrough,
      ]}
    >
      {freshOrders.length > 0 && (
        <Pill
          testID="fresh-orders"
          icon="inbox"
          text={`طلبات جديدة (${freshOrders.length})`}
          hint="اضغط لعرضها"
          face={colors.navy}
          ink="#FFFFFF"
          onPress={host.showFresh}
        />
      )}
      {dueInList > 0 && scrolledDown && (
        <Pill
          testID="due-followups"
          icon="hourglass"
          text={`متابعات مستحقة (${dueInList})`}
          hint="اضغط للانتقال إليها"
          face={colors.accent}
          ink={colors.onAccent}
          onPress={() => refs.ordersList.current?.toTop(true)}
        />
      )}
    </View>
  );
}
