import { Pill } from '@/ui/pills/pill';
import { PillRow } from '@/ui/pills/pill-row';

interface Props {
  /** Gives the parcel to another order; given when one could take it. */
  onReassign?: () => void;
  updatePending: boolean;
  reminded: boolean;
}

/** What is known about a parcel besides its stage. */
export function ShippingChips({ onReassign, updatePending, reminded }: Props) {
  if (!onReassign && !updatePending && !reminded) return null;
  return (
    <PillRow>
      {onReassign && (
        <Pill
          icon="swap"
          label="شحنة مطابقة متاحة"
          tone="info"
          spoken="شحنة مطابقة متاحة، اضغط لاستبدال المستلم"
          onPress={onReassign}
        />
      )}
      {updatePending && (
        <Pill
          icon="camera"
          label="حدّث إشعار الشحن"
          tone="warning"
          spoken="حدّث اسم المستلم عند الشركة وصوّر الإشعار المعدّل"
        />
      )}
      {reminded && <Pill icon="checkc" label="ذُكّر اليوم" tone="success" spoken="ذُكّر الزبون اليوم" />}
    </PillRow>
  );
}
