/*
 * Sums up a filled-in step before it is confirmed: its title, rows of facts drawn from the draft
 * and the parcel, and a warning that it is final. It only reads what it is given and has no
 * callbacks.
 */
import { View } from 'react-native';
import { money } from '@/domain/money';
import type { LossBearer } from '@/domain/records/shipping';
import { parseLoss } from '@/domain/shipping/step-form';
import type { ShippingOp } from '@/domain/shipping/steps';
import { Icon } from '@/ui/icons/icon';
import { Entrance } from '@/ui/motion/entrance';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';
import type { ParcelView } from './head/parcel-view';
import { Line } from './line';
import type { StepDraft } from './step-fields';
import { opTitles } from './step-texts';

interface StepReviewProps {
  op: ShippingOp;
  draft: StepDraft;
  bearer: LossBearer;
  view: ParcelView;
  currency: string;
}

/**
 * The label is also the row's React key, so labels within one list must differ.
 */
type Fact = [label: string, value: string];

function factsOf({ op, draft, bearer, view, currency }: StepReviewProps): Fact[] {
  const note = draft.note.trim();
  // Holds one row or none, so spreading it adds nothing for a note of mere spaces, which the trim
  // has emptied.
  const noted: Fact[] = note ? [['ملاحظة', note]] : [];
  switch (op) {
    case 'cancel_by_customer':
      // The note is the reason here, so it gets that label and is not repeated as a note.
      return [['السبب', note]];
    case 'deliver':
      // A prepaid parcel has no sum to collect, so words stand in place of the amount.
      return [['المبلغ', view.amounts.prepaid ? 'مدفوع مسبقاً بشام كاش' : view.amountText], ...noted];
    case 'receive_return':
      // The loss is typed text: '١٢٫٥' is shown as 12.5 in the currency, and text that yields no
      // number as 0.
      return [
        ['الحالة', opTitles.receive_return],
        ['الخسارة', bearer === 'captain' ? 'عليّ' : 'على الشركة (تعوّضني الإدارة)'],
        ['المبلغ', money(parseLoss(draft.loss) ?? 0, currency)],
        ...noted,
      ];
    default:
      return noted;
  }
}

/** The last look at a step that cannot be undone. */
export function StepReview(props: StepReviewProps) {
  const { colors, s } = useTheme();
  return (
    <View style={{ gap: 12 }}>
      <View style={{ gap: 6, padding: 14, borderRadius: 18, backgroundColor: colors.soft }}>
        <Text style={{ fontSize: 17, fontWeight: '700' }}>{opTitles[props.op]}</Text>
        {factsOf(props).map(([label, value]) => (
          <Line key={label} label={label} value={value} />
        ))}
      </View>
      <Entrance distance={0}>
        <View
          role="alert"
          style={[s.row, { padding: 12, borderRadius: 14, backgroundColor: colors.warningFill }]}
        >
          <Icon name="lock" size={20} color={colors.warning} />
          <Text style={{ flex: 1, fontSize: 14, fontWeight: '700', color: colors.warning }}>
            لا يمكن التراجع عن هذه الخطوة بعد التأكيد.
          </Text>
        </View>
      </Entrance>
    </View>
  );
}
