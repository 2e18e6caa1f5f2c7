/*
 * Renders one shipping area as a card: its name and carrier, its fees, and two editable day
 * counts. The typed texts come from the parent and each edit returns the complete pair, so the
 * card has no draft of its own. Both counts are judged together on every render, and one shared
 * issue colours the card, marks both steppers and appears as text at the bottom.
 */
import { View } from 'react-native';
import type { CompanyFeeSet, ShippingArea } from '@/domain/records/shipping';
import { Row } from '@/shipping/widgets/row';
import { StatusBadge } from '@/ui/controls/status-badge';
import { Icon } from '@/ui/icons/icon';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';
import { type DayTexts, textsIssue } from './area-days';
import { AreaTerms } from './area-terms';
import { DayStepper } from './day-stepper';

interface AreaRowProps {
  area: ShippingArea;
  /**
   * Raw text as typed, not numbers: it may be empty or unfinished, and has to be shown like that
   * while the captain is typing.
   */
  days: DayTexts;
  /**
   * Called with both texts even when one changed. Typing 9 as pickup over 7 and 14 sends 9 and 14,
   * so the parent can store the pair without merging.
   */
  onChange: (days: DayTexts) => void;
  /** Missing until the fees are loaded. */
  fees?: readonly CompanyFeeSet[];
}

/** Where the captain ships to: who carries it there, for how much, and how long a parcel may wait. */
export function AreaRow({ area, days, onChange, fees }: AreaRowProps) {
  const { area_id, name, province, company, is_default } = area;
  const { colors, s } = useTheme();
  // One verdict for the two fields, because the order between them can be wrong while each is fine
  // alone. With 14 and 14 there is no single culprit, so both are marked.
  const issue = textsIssue(days);
  return (
    <View
      testID={`shipping-area-${area_id}`}
      style={{
        gap: 10,
        padding: 12,
        borderWidth: 1,
        borderRadius: 18,
        borderColor: issue ? colors.red : colors.border,
      }}
    >
      <Row>
        <Icon name="pin" size={20} color={colors.primary} />
        <Text style={{ flex: 1, fontWeight: '700' }}>{province ? `${province} · ${name}` : name}</Text>
        {company && (
          <View style={{ maxWidth: '50%' }}>
            <StatusBadge icon="truck" label={company} tone="neutral" />
          </View>
        )}
      </Row>
      <AreaTerms area={area} fees={fees} />
      {is_default && <Text style={s.muted}>المواعيد على الافتراضي</Text>}
      <View style={{ flexDirection: 'row-reverse', flexWrap: 'wrap', gap: 12 }}>
        <DayStepper
          testID={`pickup-days-${area_id}`}
          label="بعد كم يوماً يصير جاهزاً للاستلام"
          value={days.pickup}
          invalid={issue !== null}
          onChange={(pickup) => onChange({ ...days, pickup })}
        />
        <DayStepper
          testID={`return-days-${area_id}`}
          label="بعد كم يوماً يحين موعد استرداده"
          value={days.back}
          invalid={issue !== null}
          onChange={(back) => onChange({ ...days, back })}
        />
      </View>
      {issue && (
        <Text role="alert" style={{ fontSize: 14, color: colors.red }}>
          {issue}
        </Text>
      )}
    </View>
  );
}
