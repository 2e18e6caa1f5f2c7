/*
 * Shows the money side of an area: what the customer pays for shipping, the captain's share of it,
 * and what the carrier keeps for collecting. The first two come from the area itself; the third is
 * looked up in the fee sets by company and then by area. All three are drawn as label and value
 * lines, with a dash or an ellipsis where there is no figure to show.
 */
import { View } from 'react-native';
import { money } from '@/domain/money';
import { numberOr } from '@/domain/received-values';
import type { CompanyFeeSet, ShippingArea } from '@/domain/records/shipping';
import { NO_BANDS, tierSummary } from '@/shipping/settings/fees/fee-bands';
import { Row } from '@/shipping/widgets/row';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';

interface AreaTermsProps {
  area: ShippingArea;
  /** Missing until the fees are loaded. */
  fees?: readonly CompanyFeeSet[];
}

/** What the area's carrier takes for collecting the money there. */
export function feeSummary({ area_id, company_id }: ShippingArea, fees: AreaTermsProps['fees']): string {
  // Fees that are not there yet must not read as a carrier without fees, so they get an ellipsis
  // and not the summary of an empty list.
  if (!fees) return '…';
  const company = fees.find((one) => one.company_id === company_id);
  // An exception for this area replaces the company's general bands; the two are not combined. It
  // is searched within the area's own company, so another carrier's exception for the same area
  // has no effect.
  const exception = company?.exceptions.find((one) => one.area_id === area_id);
  if (exception) return `استثناء المنطقة · ${tierSummary(exception.tiers)}`;
  // Reached when the area has no exception. A company that isn't in the list is summarised as one
  // with no bands.
  return tierSummary(company?.tiers ?? []);
}

/** The money of a parcel to this area. */
export function AreaTerms({ area, fees }: AreaTermsProps) {
  const { colors, s } = useTheme();
  // Counted into the customer's fee and also shown on its own line: a delivery fee of 20000 and an
  // own fee of 5000 give 25000 and 5000. Without a delivery fee the first line is a dash, even if
  // this is 5000.
  const own = numberOr(area.officer_fee, 0);
  const summary = feeSummary(area, fees);
  return (
    <View
      testID={`shipping-area-terms-${area.area_id}`}
      style={{ gap: 6, padding: 12, borderRadius: 14, backgroundColor: colors.soft }}
    >
      <Fact
        label="أجرة الشحن على الزبون"
        value={area.delivery_fee == null ? '—' : money(numberOr(area.delivery_fee, 0) + own)}
      />
      <Fact label="منها أجرك لكل شحنة" value={own === 0 ? '—' : money(own)} />
      <Fact
        label="رسوم تحصيل الشركة"
        value={summary}
        color={summary === NO_BANDS ? colors.warning : undefined}
      />
      <Text style={s.muted}>
        يدفع الزبون أجرك ضمن أجرة الشحن، فيبقى معك مما تدفعه الشركة. الأجرتان تحددهما الإدارة، ورسوم التحصيل
        تحددها أنت أدناه.
      </Text>
    </View>
  );
}

/**
 * Takes text that is already formatted. Without a `color` the value gets the theme's normal text
 * colour.
 */
interface FactProps {
  label: string;
  value: string;
  color?: string;
}

function Fact({ label, value, color }: FactProps) {
  const { colors, s } = useTheme();
  return (
    <Row wrap gap={4}>
      <Text style={s.muted}>{label}</Text>
      <Text
        selectable
        style={{
          fontSize: 14,
          fontWeight: '700',
          // At the left end, also on a line of its own.
          marginRight: 'auto',
          textAlign: 'left',
          fontVariant: ['tabular-nums'],
          color: color ?? colors.text,
        }}
      >
        {value}
      </Text>
    </Row>
  );
}
