/*
 * Draws one order from the candidates for an exchange of parcels, as a card that can be pressed as
 * a whole. It serves both directions: for a parcel at the carrier it adds the stage and how long
 * it has been there, for a waiting order it leaves them out. A candidate from the same area stands
 * out by a green frame and a badge.
 */
import { Pressable } from 'react-native';
import { isolated } from '@/domain/isolated';
import type { Tone } from '@/domain/looks';
import { money } from '@/domain/money';
import type { ReassignCandidate } from '@/domain/records/shipping';
import { stageLook } from '@/domain/shipping/stages';
import { unbroken } from '@/domain/unbroken';
import { Row } from '@/shipping/widgets/row';
import { StatusBadge } from '@/ui/controls/status-badge';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';

interface CandidateCardProps {
  candidate: ReassignCandidate;
  /** It is a parcel at the carrier; otherwise an order that waits for one. */
  isParcel: boolean;
  /**
   * Used for the total that is shown and the one that is spoken.
   */
  currency: string;
  onPress: () => void;
}

/**
 * The one label that stands for the whole card. Each optional part brings its own comma, so a
 * missing area leaves no gap: number, name and total then follow each other directly. Stage, days
 * and waybill are not part of it.
 */
function spokenText({ candidate, isParcel, currency }: CandidateCardProps): string {
  const { order_no, customer_name, area, same_area, total } = candidate;
  const place = `${area ? `، ${area}` : ''}${same_area ? '، في المنطقة نفسها' : ''}`;
  return `${isParcel ? 'شحنة' : 'طلب'} ${order_no}، ${customer_name}${place}، ${money(total, currency)}`;
}

/**
 * Missing, 0 and negative days all read as arrived today; 3 reads as three days at the carrier.
 * The waybill follows only when there is one.
 */
function waitingText({ days, waybill_no }: ReassignCandidate): string {
  const since = days && days > 0 ? `عند الشركة منذ ${days} يوماً` : 'وصلت للشركة اليوم';
  return waybill_no ? `${since} · بوليصة ${isolated(unbroken(waybill_no))}` : since;
}

/** A warning of the stage stays one; every other stage is only told. */
const chipTone = (tone: Tone): Tone => (tone === 'warning' ? 'warning' : 'info');

/** An order that could exchange its parcel with the opened one. */
export function CandidateCard(props: CandidateCardProps) {
  const { candidate, isParcel, currency, onPress } = props;
  const { order_no, customer_name, area, same_area: isNear, total, stage } = candidate;
  const { colors, s } = useTheme();
  // A waiting order gets no chip even if it carries a stage, and a parcel without a stage gets
  // none either.
  const look = isParcel && stage ? stageLook(stage) : null;
  // Frame and padding make 15 in both cases, 2 + 13 or 1 + 14, so the contents of near and other
  // cards line up.
  return (
    <Pressable
      testID={`reassign-${order_no}`}
      role="button"
      aria-label={spokenText(props)}
      onPress={onPress}
      style={({ pressed }) => ({
        gap: 8,
        // The thicker frame takes its room from inside.
        padding: isNear ? 13 : 14,
        borderWidth: isNear ? 2 : 1,
        borderRadius: 18,
        borderColor: isNear ? colors.green : colors.border,
        backgroundColor: pressed ? colors.soft : colors.card,
      })}
    >
      <Row>
        <Text numberOfLines={1} style={{ flex: 1, fontWeight: '700' }}>
          {customer_name}
        </Text>
        <Text style={{ flexShrink: 0, fontVariant: ['tabular-nums'] }}>{money(total, currency)}</Text>
      </Row>
      <Row wrap gap={6}>
        <Text style={s.muted}>{`#${order_no}`}</Text>
        {area && <StatusBadge label={area} tone={isNear ? 'success' : 'neutral'} />}
        {isNear && <StatusBadge label="نفس المنطقة" tone="success" />}
        {look && <StatusBadge label={look.label} tone={chipTone(look.tone)} />}
      </Row>
      {isParcel && <Text style={s.muted}>{waitingText(candidate)}</Text>}
    </Pressable>
  );
}
