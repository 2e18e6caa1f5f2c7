/*
 * Draws the shipping journey, its buttons, the step sheet at several stages and the reassignment
 * pieces. The sheet exhibits share two helpers: one turns a sample order into a parcel at a given
 * stage, the other wraps that order in a ShippingSheet with default props. Both take overrides
 * last, so an exhibit states only what sets it apart.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import type { Order } from '@/domain/records/order';
import type { ShippingCompany, ShippingStage } from '@/domain/records/shipping';
import { ShippingJourney } from '@/shipping/journey/shipping-journey';
import { CandidateCard } from '@/shipping/reassign/candidate-card';
import { ReassignConfirm } from '@/shipping/reassign/reassign-confirm';
import { ReassignDone } from '@/shipping/reassign/reassign-done';
import { FooterButton } from '@/shipping/step-sheet/footer-button';
import { ShippingSheet } from '@/shipping/step-sheet/shipping-sheet';
import { PillButton } from '@/shipping/widgets/pill-button';
import { Row } from '@/shipping/widgets/row';
import { Card } from '@/ui/controls/card';
import type { Exhibit } from '../exhibit';
import { parcels } from '../sample-orders';

const ignore = () => undefined;
const currency = 'ل.س';

/**
 * tracking_url carries a {waybill} placeholder, not a finished link.
 */
const company: ShippingCompany = {
  id: 'carrier',
  name: 'الشهباء للشحن',
  tracking_url: 'https://carrier.test/{waybill}',
  return_loss_bearer: 'olvessa',
};

/**
 * With fewer than two samples this is undefined. Loading the module still works then; the error
 * comes only when an exhibit calls parcel.
 */
const sample = parcels[1]?.order;

/**
 * The spread order decides who wins: the sample first, then the stage and its derived status, then
 * changes. So parcel('delivered_by_carrier', { status: 'delivered' }) first gets 'in_delivery' and
 * ends as 'delivered'.
 */
const parcel = (shipping_stage: ShippingStage, changes: Partial<Order> = {}): Order => {
  if (!sample) throw new Error('There is no parcel.');
  // 'awaiting_confirmation' and 'awaiting_handoff' give 'assigned'; any other stage gives
  // 'in_delivery' unless changes says otherwise.
  const status = shipping_stage.startsWith('awaiting') ? 'assigned' : 'in_delivery';
  return { ...sample, shipping_stage, status, ...changes };
};

/**
 * The type of more is read off ShippingSheet's own props, so it follows them when they change. It
 * is spread last and can replace any default, even order or a handler.
 */
const sheet = (order: Order, more: Partial<Parameters<typeof ShippingSheet>[0]> = {}) => (
  <ShippingSheet
    order={order}
    currency={currency}
    company={company}
    onRun={async () => undefined}
    onClose={ignore}
    onReassign={ignore}
    onChangeMethod={ignore}
    {...more}
  />
);

/**
 * Each stage is also the React key of its card, so a value must not appear twice. The type rejects
 * a stage that ShippingStage does not know.
 */
const stages: ShippingStage[] = [
  'awaiting_handoff',
  'handed_to_carrier',
  'in_transit',
  'delivery_failed',
  'arrived',
  'delivered_by_carrier',
  'return_started',
  'return_received',
  'reassigned',
];

/**
 * Spread into both ReassignConfirm and ReassignDone, so the two exhibits show the same move, from
 * order 1043 to order 1042.
 */
const pair = {
  source: { id: 'a', order_no: 1043, customer_name: 'نغم الطويل' },
  target: { id: 'b', order_no: 1042, customer_name: 'جودي شيخو' },
};

/**
 * The arguments arrive as an array, and React expects keys on array children. That is why the
 * candidate cards carry 'near' and 'far' although they are written out one by one.
 */
const list = (...children: ReactNode[]) => <View style={{ gap: 12 }}>{children}</View>;

export const exhibits: Exhibit[] = [
  {
    name: 'shipping-journey',
    draw: () => (
      <>
        {stages.map((stage) => (
          <Card key={stage}>
            <ShippingJourney stage={stage} />
          </Card>
        ))}
        <ShippingJourney compact stage="arrived" />
      </>
    ),
  },
  {
    name: 'shipping-buttons',
    // The same label runs through the idle, saving and error phases, so differences between those
    // footer buttons come from their props and not from the text.
    draw: () => (
      <>
        <Row wrap>
          <PillButton label="استخدم هذه الصورة" icon="checkc" onPress={ignore} />
          <PillButton label="إعادة التصوير" icon="camera" kind="outline" onPress={ignore} />
          <PillButton label="حذف" icon="trash" kind="danger" onPress={ignore} />
          <PillButton label="جارٍ الفتح" busy kind="outline" onPress={ignore} />
          <PillButton label="غير متاحة" disabled onPress={ignore} />
        </Row>
        <FooterButton label="تأكيد التسليم للشركة" phase="idle" onPress={ignore} />
        <FooterButton label="تأكيد التسليم للشركة" phase="saving" onPress={ignore} />
        <FooterButton label="تأكيد التسليم للشركة" phase="saving" showLogo onPress={ignore} />
        <FooterButton label="تأكيد التسليم للشركة" phase="error" onPress={ignore} />
        <FooterButton label="تم" quiet phase="idle" onPress={ignore} />
      </>
    ),
  },
  { name: 'shipping-confirm', draw: () => sheet(parcel('awaiting_confirmation', { waybill_no: null })) },
  {
    name: 'shipping-handoff',
    // The waybill number is cleared explicitly, so the result does not depend on what the sample
    // order holds.
    draw: () =>
      sheet(parcel('awaiting_handoff', { waybill_no: null, payment_method: 'shamcash_prepaid' }), {
        reassignAvailable: true,
      }),
  },
  {
    name: 'shipping-transit',
    // due is handed in as a fixed record of 9 days in the 'pickup' state; no date is computed from
    // the order.
    draw: () =>
      sheet(parcel('in_transit', { receipt_update_pending: true }), {
        due: { order_id: 'order', state: 'pickup', days: 9 },
        reassignAvailable: true,
      }),
  },
  { name: 'shipping-readonly', draw: () => sheet(parcel('arrived'), { readonly: true }) },
  { name: 'shipping-ended', draw: () => sheet(parcel('delivered_by_carrier', { status: 'delivered' })) },
  {
    name: 'reassign',
    // The two candidates are opposites: the first is a parcel in the same area, with a stage, a
    // waybill and 3 days; the second is no parcel, lies in another area and leaves those fields
    // out. Their totals are equal, so the amount does not tell them apart.
    draw: () =>
      list(
        <CandidateCard
          key="near"
          isParcel
          currency={currency}
          onPress={ignore}
          candidate={{
            id: 'a',
            order_no: 1043,
            customer_name: 'الدكتورة عبير عبد الرحمن الأيوبي السرميني',
            area: 'الفرقان',
            same_area: true,
            total: 188_000,
            stage: 'delivery_failed',
            days: 3,
            waybill_no: 'SH-20418',
          }}
        />,
        <CandidateCard
          key="far"
          isParcel={false}
          currency={currency}
          onPress={ignore}
          candidate={{
            id: 'b',
            order_no: 1042,
            customer_name: 'جودي شيخو',
            area: 'العزيزية',
            same_area: false,
            total: 188_000,
          }}
        />,
      ),
  },
  {
    name: 'reassign-confirm',
    // isUnderstood is fixed at true and onUnderstand does nothing, so the exhibit stays at the
    // point after that step. onConfirm is async and resolves at once with nothing.
    draw: () => (
      <Card>
        <ReassignConfirm
          {...pair}
          note=""
          isUnderstood
          isMoving={false}
          error=""
          onNote={ignore}
          onUnderstand={ignore}
          onConfirm={async () => undefined}
          onBack={ignore}
        />
      </Card>
    ),
  },
  {
    name: 'reassign-done',
    draw: () => (
      <Card>
        <ReassignDone {...pair} onClose={ignore} />
      </Card>
    ),
  },
];
