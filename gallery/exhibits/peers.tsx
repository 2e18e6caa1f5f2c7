/*
 * Shows the widgets for transfers between captains in every exhibit below, using invented people
 * and amounts. Captains, Quantities and Steps hold a little state so that choosing, counting and
 * advancing respond to a press. The remaining exhibits are fixed, built from literal props or from
 * one base transfer that is copied with changes. Callbacks with no state to change go to ignore.
 */
import { useState } from 'react';
import { View } from 'react-native';
import type { PeerCaptain, PeerTransfer } from '@/domain/records/peer';
import { PeerRow } from '@/peers/transfers/list/peer-row';
import { Amount } from '@/peers/widgets/amount';
import { Fact } from '@/peers/widgets/fact';
import { PeerCaptainOption } from '@/peers/widgets/peer-captain-option';
import { PeerFailure } from '@/peers/widgets/peer-failure';
import { PeerReceiptReveal } from '@/peers/widgets/peer-receipt-reveal';
import { PeerRecipientMark } from '@/peers/widgets/peer-recipient-mark';
import { PeerStage } from '@/peers/widgets/peer-stage';
import { PeerTransferMark } from '@/peers/widgets/peer-transfer-mark';
import { PeerWaiting } from '@/peers/widgets/peer-waiting';
import { QuantityControl } from '@/peers/widgets/quantity-control';
import { RecipientSummary } from '@/peers/widgets/recipient-summary';
import { Button } from '@/ui/controls/button';
import { Card } from '@/ui/controls/card';
import { Text } from '@/ui/text/text';
import type { Exhibit } from '../exhibit';

const ignore = () => undefined;

/**
 * Covers a short name with a warehouse, a captain with no warehouse, and a name and warehouse long
 * enough to strain the layout. The ids must stay unique, as they serve both as React keys and as
 * the value of the selection.
 */
const captains: PeerCaptain[] = [
  { id: '1', name: 'لمى الحسن', warehouse_name: 'مستودع الميدان', favorite: true },
  { id: '2', name: 'يزن الأحمد', warehouse_name: null, favorite: false },
  {
    id: '3',
    name: 'عبد الرحمن الحاج إبراهيم الدمشقي',
    warehouse_name: 'مستودع ريف دمشق الجنوبي والضواحي',
    favorite: false,
  },
];

function Captains() {
  // Holds the id of the chosen captain, not the captain, so it has to start as an id from the list
  // for a row to be selected at first.
  const [chosen, setChosen] = useState('1');
  // Saving is tied to id 2 whichever captain is chosen, so the saving look and the selected look
  // can be seen apart, or together once that row is pressed.
  return captains.map((captain) => (
    <PeerCaptainOption
      key={captain.id}
      captain={captain}
      selected={captain.id === chosen}
      disabled={false}
      saving={captain.id === '2'}
      onSelect={() => setChosen(captain.id)}
      onFavorite={ignore}
    />
  ));
}

function Quantities() {
  // The first control's hint is fixed text that matches this start: 12 at most less 3 leaves 9.
  // Changing the start or the most means changing the hint as well.
  const [value, setValue] = useState(3);
  const labels = { more: 'زيادة', field: 'كمية', less: 'تقليل' };
  // Three cases share one card: a live control, one held at 0 because its onChange is ignored, and
  // a disabled one whose ten-digit value equals its most, which also tests the width of the field.
  return (
    <Card style={{ gap: 12 }}>
      <QuantityControl
        value={value}
        most={12}
        disabled={false}
        labels={labels}
        hint="يبقى 9"
        onChange={setValue}
      />
      <QuantityControl value={0} most={12} disabled={false} labels={labels} hint="قطعة" onChange={ignore} />
      <QuantityControl
        disabled
        value={2147483647}
        most={2147483647}
        labels={labels}
        hint="قطعة"
        onChange={ignore}
      />
    </Card>
  );
}

function Steps() {
  // Feeds both stageKey and the text, so the key and the content it stands for change in the same
  // render. It grows by one per press with no last step.
  const [step, setStep] = useState(1);
  return (
    <View style={{ gap: 12 }}>
      <PeerStage stageKey={step}>
        <Card>
          <Text>{`الخطوة ${step}`}</Text>
        </Card>
      </PeerStage>
      <Button label="التالي" onPress={() => setStep(step + 1)} />
    </View>
  );
}

/**
 * The base for the other rows: a pending cash transfer seen from the receiving side, since
 * is_sender is false, with three actions open.
 */
const transfer: PeerTransfer = {
  id: '1',
  reference: 'OV-TR-507',
  kind: 'cash',
  status: 'pending',
  is_sender: false,
  sender_name: 'لمى الحسن',
  receiver_name: 'عبد الرحمن الحاج إبراهيم الدمشقي',
  receiver_id: '2',
  amount: 75_000,
  currency: 'ل.س',
  units: 12,
  item_count: 3,
  created_at: '2026-03-01T09:05:00Z',
  handed_over: false,
  actions: ['accept', 'dispute', 'reject'],
};

/**
 * The overrides follow the spread, so they win over the base. Each copy needs its own id, because
 * the list uses it as the React key. The second row turns to the sender's side and gives the
 * amount as a string, where the base has a number, so both forms get drawn. The last two change
 * kind and status and offer no actions.
 */
const rows: PeerTransfer[] = [
  transfer,
  { ...transfer, id: '2', is_sender: true, handed_over: true, actions: [], amount: '9999999999.99' },
  { ...transfer, id: '3', kind: 'stock', status: 'disputed', actions: [] },
  { ...transfer, id: '4', kind: 'stock', status: 'reversed', actions: [] },
];

export const exhibits: Exhibit[] = [
  {
    name: 'peer-rows',
    // Returns an array and not a single element, which is why the rows carry keys.
    draw: () =>
      rows.map((row) => <PeerRow key={row.id} row={row} hidden={false} busy={false} open={ignore} />),
  },
  { name: 'peer-captains', draw: () => <Captains /> },
  { name: 'peer-quantities', draw: () => <Quantities /> },
  { name: 'peer-steps', draw: () => <Steps /> },
  {
    name: 'peer-transfer-marks',
    // Four phases, each drawn once, and each kind drawn twice. One mark sets its own size, to
    // compare with those that leave it out.
    draw: () => (
      <View style={{ gap: 24 }}>
        <PeerTransferMark kind="cash" phase="idle" />
        <PeerTransferMark kind="stock" phase="waiting" size={72} />
        <PeerTransferMark kind="stock" phase="sent" />
        <PeerTransferMark kind="cash" phase="accepted" />
      </View>
    ),
  },
  {
    name: 'peer-pieces',
    // The three recipient marks go from a full name, to a single word, to a name of one space that
    // has no letter to show. The amounts pair a string with numbers, and the last is hidden and
    // not large.
    draw: () => (
      <View style={{ gap: 16 }}>
        <View style={{ flexDirection: 'row-reverse', gap: 14 }}>
          <PeerRecipientMark selected name="لمى الحسن" />
          <PeerRecipientMark name="يزن" />
          <PeerRecipientMark name=" " />
        </View>
        <RecipientSummary name="عبد الرحمن الحاج إبراهيم" warehouse="مستودع الميدان" />
        <Card>
          <Amount large value="9999999999.99" hidden={false} />
          <Amount large value={75000} hidden={false} />
          <Amount value={75000} hidden />
        </Card>
        <PeerFailure message="المبلغ يتجاوز المتاح من عهدتك بعد الحجوزات." onRetry={ignore} />
        <PeerWaiting label="نسجّل العملية ونحجزها" detail="ستظهر النتيجة بعد رد الخادم" />
      </View>
    ),
  },
  {
    name: 'peer-receipt-card',
    // Accepted is set from the first render, so the receipt is drawn in its accepted state without
    // going through a transfer first.
    draw: () => (
      <Card>
        <PeerReceiptReveal accepted kind="cash">
          <Amount large value={75000} hidden={false} />
          <Fact name="المرسل" value="لمى الحسن" />
          <Fact strong name="عهدتك بعد الاعتماد" value="1,205,499.5 ل.س" />
        </PeerReceiptReveal>
      </Card>
    ),
  },
];
