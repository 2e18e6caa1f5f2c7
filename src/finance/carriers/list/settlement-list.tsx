/*
 * Shows the parcels or the payments of a settlement, as its `shows` tells. Both lists pass the
 * same stages: failure or loading, then an empty message, then the rows with a pager below. Rows
 * are drawn when they were loaded for the `list` now chosen, so those of the previous choice do
 * not appear under the new one. Presses go up to the parent, and a retry goes to the settlement.
 */
import { View } from 'react-native';
import { type CarrierTabKey, morePayments } from '@/domain/carriers/carrier-settlement';
import type { IconName } from '@/domain/looks';
import type { AmountFormat } from '@/domain/money';
import type { CarrierOrder } from '@/domain/records/carrier';
import type { Id } from '@/domain/records/vocabulary';
import type { Settlement } from '@/finance/carriers/use-settlement';
import { LoadFailure } from '@/finance/widgets/load-failure';
import { Empty } from '@/ui/controls/empty';
import { PagerRow } from '@/ui/lists/pager-row';
import { Stagger } from '@/ui/lists/stagger';
import { ListLoading } from '@/ui/loading/list-loading';
import { ParcelRow } from './parcel-row';
import { PaymentRow } from './payment-row';

interface Nothing {
  icon: IconName;
  title: string;
  detail?: string;
}

/**
 * Typed by `CarrierTabKey`, so a new tab does not compile until it has its words here. `Parcels`
 * looks its entry up by the chosen tab, `Payments` reads its own directly.
 */
const nothing: Record<CarrierTabKey, Nothing> = {
  due: {
    icon: 'wallet',
    title: 'لا مبالغ معلقة عند الشركات',
    detail: 'كل طلب تسلّمه الشركة للزبون يظهر هنا حتى تسجّل قبض ثمنه.',
  },
  in_flight: { icon: 'truck', title: 'لا طرود في الطريق' },
  received: { icon: 'checkc', title: 'لا طلبات مقبوضة بعد' },
  flagged: {
    icon: 'search',
    title: 'لا طرود معلّمة',
    detail: 'علّم الطرد الضائع أو المتنازع عليه من بطاقته، فيبقى ظاهراً هنا حتى ينتهي أمره.',
  },
  payments: {
    icon: 'receipt',
    title: 'لا دفعات مسجلة بعد',
    detail: 'سجّل كل دفعة تقبضها من شركة الشحن لتعرف ما بقي لك عندها.',
  },
};

/**
 * Takes the place of the tab's own words whenever a search is set, since an empty result then says
 * nothing about the tab as a whole.
 */
const noMatch: Nothing = {
  icon: 'search',
  title: 'لا طلب يطابق البحث',
  detail: 'جرّب رقم الطلب أو رقم البوليصة أو رقم الهاتف.',
};

interface Props {
  settlement: Settlement;
  m: AmountFormat;
  /**
   * Hands over the whole parcel, while a payment is passed on by its id.
   */
  onParcel: (parcel: CarrierOrder) => void;
  onPayment: (id: Id) => void;
}

/** The parcels or payments that were chosen above. */
export const SettlementList = (props: Props) =>
  props.settlement.shows === 'payments' ? <Payments {...props} /> : <Parcels {...props} />;

function Parcels({ settlement, m, onParcel }: Props) {
  const { parcels, list, search, choice } = settlement;
  const { page, rows, received, error } = parcels;
  // An error wins even over rows already loaded for this list. A failure to load further pages is
  // kept apart in `moreError` and reaches the pager, so the rows stay on screen. The check of
  // `page` also lets its total be read below.
  if (error !== '' || parcels.list !== list || !page)
    return (
      <LoadFailure boxed error={error} isAsking={parcels.isLoading} onRetry={settlement.retry}>
        <ListLoading label="جارٍ تحميل طلبات الشحن" />
      </LoadFailure>
    );
  // Reached once a page of this list is there, so no rows means nothing was found and not that
  // loading goes on.
  if (rows.length === 0) return <Empty {...(search === '' ? nothing[choice.tab] : noMatch)} />;
  // The pager counts by `received`: with 30 received of a total of 45 it offers 15 more, and at 45
  // it has no more to offer.
  return (
    <View style={{ gap: 10 }}>
      {rows.map((parcel, index) => (
        <Stagger key={parcel.id} index={index} group={`carriers ${list}`}>
          <ParcelRow parcel={parcel} m={m} onPress={() => onParcel(parcel)} />
        </Stagger>
      ))}
      <PagerRow
        testID="shipping-more"
        hasMore={received < page.total}
        left={page.total - received}
        isLoading={parcels.isLoadingMore}
        error={parcels.moreError}
        onMore={() => void parcels.more()}
      />
    </View>
  );
}

function Payments({ settlement, m, onPayment }: Props) {
  const { payments, list } = settlement;
  const { page, rows, received, error } = payments;
  // The same gate as for parcels, against the payments' own `list`, page and error.
  if (error !== '' || payments.list !== list || !page)
    return (
      <LoadFailure boxed error={error} isAsking={payments.isLoading} onRetry={settlement.retry}>
        <ListLoading label="جارٍ تحميل الدفعات" />
      </LoadFailure>
    );
  if (rows.length === 0) return <Empty {...nothing.payments} />;
  // The total of payments may be null. The pager then gets null for what is left, and
  // `morePayments` decides whether there is more; with a total of 45 and 30 received, 15 are left.
  return (
    <View style={{ gap: 10 }}>
      {rows.map((payment, index) => (
        <Stagger key={payment.id} index={index} group={`carriers ${list}`}>
          <PaymentRow payment={payment} m={m} onPress={() => onPayment(payment.id)} />
        </Stagger>
      ))}
      <PagerRow
        testID="shipping-payments-more"
        hasMore={morePayments(received, page)}
        left={page.total === null ? null : page.total - received}
        isLoading={payments.isLoadingMore}
        error={payments.moreError}
        onMore={() => void payments.more()}
      />
    </View>
  );
}
