/*
 * Shows the sheet in which a payment received from a carrier is entered, and swaps the whole form
 * for a receipt once the payment is recorded. The draft from useRecord holds all the state; the
 * company choice, the parcels, the money fields and the foot read and change it there. Parcels
 * appear after a company is chosen.
 */
import { View } from 'react-native';
import type { AmountFormat } from '@/domain/money';
import type { CarrierOverview, CarrierPayment } from '@/domain/records/carrier';
import type { Id } from '@/domain/records/vocabulary';
import { Button } from '@/ui/controls/button';
import { BackSheet } from '@/ui/sheet/back-sheet';
import { CompanyChoice } from './company-choice';
import { DueParcels } from './due-parcel-list';
import { MoneyFields } from './money-fields';
import { RecordFoot } from './record-foot';
import { RecordedPayment } from './recorded-payment';
import { useRecord } from './use-record';

interface Props {
  overview: CarrierOverview;
  start: Id | null;
  m: AmountFormat;
  hidden: boolean;
  onBusy: (busy: boolean) => void;
  /** Uncertain when the payment may have been recorded without an answer. */
  onClose: (uncertain: boolean) => void;
  onSaved: (payment: CarrierPayment) => void;
}

/** Records what a carrier handed over, and for which parcels. */
export function RecordSheet({ overview, start, m, hidden, onBusy, onClose, onSaved }: Props) {
  // A carrier with nothing due has no parcel to pay for, so it is left out. Due counts of 3, 0 and
  // 2 leave two carriers; when one is left, useRecord picks it even if start is null.
  const companies = overview.companies.filter(({ due }) => due.count > 0);
  const draft = useRecord({ companies, start, onBusy, onSaved });
  const { payment, isWorking, isLost, isUncertain } = draft;
  // Passes the doubt on: true after a network error, until a payment comes back as recorded.
  // Starting again does not clear it.
  const close = () => onClose(isUncertain);

  if (payment)
    return (
      <BackSheet title="سُجّلت الدفعة" onClose={close} footer={<Button label="تم" onPress={close} />}>
        <RecordedPayment payment={payment} m={m} />
      </BackSheet>
    );
  return (
    <BackSheet
      holdHeight
      title="تسجيل دفعة مقبوضة"
      closeDisabled={isWorking}
      onClose={close}
      footer={<RecordFoot draft={draft} m={m} />}
    >
      <View style={{ gap: 18, opacity: isLost ? 0.72 : 1 }}>
        <CompanyChoice companies={companies} draft={draft} />
        {draft.company && <DueParcels draft={draft} m={m} hidden={hidden} />}
        <MoneyFields draft={draft} hidden={hidden} />
      </View>
    </BackSheet>
  );
}
