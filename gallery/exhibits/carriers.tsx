/*
 * Feeds the carrier finance components with sample records: summary cards with and without an
 * error, a list of parcel and payment rows, and the view of a recorded payment. One payment record
 * and one maskedAmount result are shared by the rows and the recorded view, and the callbacks do
 * nothing, so the pages stay as first drawn.
 */
import { View } from 'react-native';
import { carrierOrder } from '@/domain/carriers/carrier-order.fixture';
import { maskedAmount } from '@/domain/money';
import type { CarrierPayment, CarrierState } from '@/domain/records/carrier';
import { ParcelRow } from '@/finance/carriers/list/parcel-row';
import { PaymentRow } from '@/finance/carriers/list/payment-row';
import { RecordedPayment } from '@/finance/carriers/record/recorded-payment';
import { SummaryCard } from '@/finance/carriers/summary-card';
import { Card } from '@/ui/controls/card';
import type { Exhibit } from '../exhibit';

/**
 * Built once at load with the currency text and passed to the parcel rows, the payment rows and
 * the recorded payment alike.
 */
const m = maskedAmount(false, 'ل.س');
const nothing = () => undefined;

/**
 * Each state serves as both React key and parcel id, so the entries must stay distinct. Order
 * numbers run from 1000 to 1005, and only 'due' is marked overdue. The disputed state is left to a
 * separate row, which also needs a flag.
 */
const states: CarrierState[] = ['due', 'received', 'in_flight', 'returning', 'written_off', 'closed'];

/**
 * The figures depend on one another: 1,250,000 gross less 20,000 fees is 1,230,000 expected, and
 * 1,240,000.5 received leaves a difference of 10,000.5. Change one and the others must follow. The
 * half unit puts a fraction on show.
 */
const payment: CarrierPayment = {
  id: 'p1',
  payment_no: 301,
  company_id: 'c1',
  company_name: 'الشركة السورية المتحدة للشحن السريع',
  received_on: '2026-12-01',
  gross_amount: 1_250_000,
  fees_total: 20_000,
  expected_net: 1_230_000,
  received_amount: 1_240_000.5,
  difference: 10_000.5,
  orders: 12,
};

export const exhibits: Exhibit[] = [
  {
    name: 'carrier-summary',
    // The cards differ in selected tab and in the error text, and both get the same currency as
    // the amounts below.
    draw: () => (
      <View style={{ gap: 10 }}>
        <SummaryCard error="" tab="due" hidden={false} currency="ل.س" onTab={nothing} onRetry={nothing} />
        <SummaryCard
          error="تعذّر الاتصال بالخادم"
          tab="received"
          hidden={false}
          currency="ل.س"
          onTab={nothing}
          onRetry={nothing}
        />
      </View>
    ),
  },
  {
    name: 'carrier-rows',
    // The disputed parcel joins a long name, note and waybill with a large fractional amount to
    // strain the layout. The voided payment is a spread copy, so the shared record stays unvoided
    // for the other row and for the recorded view.
    draw: () => (
      <View style={{ gap: 10 }}>
        {states.map((state, index) => (
          <ParcelRow
            key={state}
            parcel={carrierOrder({ id: state, order_no: 1000 + index, state, overdue: state === 'due' })}
            m={m}
            onPress={nothing}
          />
        ))}
        <ParcelRow
          parcel={carrierOrder({
            state: 'disputed',
            customer_name: 'عبد الرحمن محمد نور الدين الحلبي',
            company_name: payment.company_name,
            waybill_no: 'SH-2026-1201-000458',
            cod_amount: 12_450_000.5,
            flag: {
              kind: 'disputed',
              note: 'تقول الشركة إن الزبون دفع نصف المبلغ فقط، والزبون يؤكد أنه دفعه كاملاً عند الاستلام ومعه الإيصال',
              flagged_at: '2026-12-01T10:00:00Z',
              base_state: 'due',
            },
          })}
          m={m}
          onPress={nothing}
        />
        <PaymentRow payment={payment} m={m} onPress={nothing} />
        <PaymentRow payment={{ ...payment, voided_at: '2026-12-02T10:00:00Z' }} m={m} onPress={nothing} />
      </View>
    ),
  },
  {
    name: 'recorded-payment',
    draw: () => (
      <Card>
        <RecordedPayment payment={payment} m={m} />
      </Card>
    ),
  },
];
