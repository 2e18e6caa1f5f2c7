/*
 * Shows the supply report as a form: figures on top, then a filter, the product cards, a note and
 * the recent requests. The report is only read. Picks and the note live in the draft that the
 * parent passes in, and the cards and the note field change them through its functions. The one
 * state held here is the filter, which decides what is shown and not what is asked for.
 */
import { useState } from 'react';
import { View } from 'react-native';
import type { SupplyReport, SupplyRequestStatus } from '@/domain/records/stock';
import type { Id } from '@/domain/records/vocabulary';
import { unbroken } from '@/domain/unbroken';
import { Segmented } from '@/kit/choice/segmented';
import { MeaningBadge } from '@/kit/feedback/meaning-badge';
import type { Meaning } from '@/kit/theme/meaning';
import { requestStatus } from '@/stock/supply-documents/request-status';
import { filterRows, type SupplyFilter } from '@/stock/supply-documents/supply-picks';
import { NoteField } from '@/ui/fields/note-field';
import { Icon } from '@/ui/icons/icon';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';
import { Stat } from './stat';
import { SupplyRowCard } from './supply-row-card';
import type { SupplyDraft } from './use-supply-draft';

interface Props {
  report: SupplyReport;
  /**
   * Has to outlive a change of filter, since cards that are filtered out are unmounted.
   */
  draft: SupplyDraft;
  /**
   * Handed on to the cards as it is; it gets the id of the transfer, not of the product.
   */
  onTransfer: (transfer: Id) => void;
}

/** What the warehouse needs, to be picked. */
export function SupplyForm({ report, draft, onTransfer }: Props) {
  const { s } = useTheme();
  // The draft doesn't learn of the filter, so a picked product stays picked, and is still asked
  // for, while its card is hidden.
  const [filter, setFilter] = useState<SupplyFilter>('all');
  const { counts, rows, requests } = report;
  // An urgent product also has a state and can show under two filters. The numbers on the segments
  // therefore need not add up to the total: one row that is out, one low and one both low and
  // urgent give 3 in all, but 1 urgent, 1 out and 2 low.
  const shown = filterRows(rows, filter);
  // A product without a pick has no entry in the draft, so its card gets an undefined quantity and
  // shows as not picked. The place counts within the filtered list, not within the report.
  return (
    <>
      <View style={{ flexDirection: 'row-reverse', gap: 8 }}>
        <Stat label="عاجل" value={counts.urgent} tone="danger" />
        <Stat label="نفد" value={counts.out} tone="warning" />
        <Stat label="منخفض" value={counts.low} tone="info" />
        <Stat label="طلبات تنتظر" value={counts.held_orders} tone="neutral" />
      </View>
      {counts.urgent > 0 && <UrgentNotice />}
      <Segmented
        label="عرض المنتجات حسب الحالة"
        maxInTrack={4}
        value={filter}
        onChange={setFilter}
        options={[
          { key: 'all', label: unbroken(`الكل ${rows.length}`) },
          { key: 'urgent', label: unbroken(`عاجل ${counts.urgent}`) },
          { key: 'out', label: unbroken(`نفد ${counts.out}`) },
          { key: 'low', label: unbroken(`منخفض ${counts.low}`) },
        ]}
      />
      <View style={{ gap: 10 }}>
        {shown.map((row, place) => (
          <SupplyRowCard
            key={row.product_id}
            row={row}
            place={place}
            quantity={draft.picks[row.product_id]}
            onToggle={() => draft.toggle(row)}
            onChange={(quantity) => draft.setQuantity(row.product_id, quantity)}
            onTransfer={onTransfer}
          />
        ))}
        {shown.length === 0 && (
          <Text style={[s.muted, { textAlign: 'center', paddingVertical: 16 }]}>
            لا منتجات في هذا التصنيف.
          </Text>
        )}
      </View>
      <NoteField
        label="ملاحظة لمسؤول التوريد"
        placeholder="ملاحظة لمسؤول التوريد (اختياري)"
        maxLength={500}
        value={draft.note}
        onChange={draft.write}
      />
      <RecentRequests requests={requests} />
    </>
  );
}

/**
 * The text promises that urgent rows come already picked with a suggested quantity. That is the
 * rule in initialPicks, so the two have to change together.
 */
function UrgentNotice() {
  const { colors, s } = useTheme();
  return (
    <View
      style={[
        s.row,
        {
          alignItems: 'flex-start',
          gap: 10,
          padding: 12,
          borderRadius: 14,
          backgroundColor: colors.dangerFill,
        },
      ]}
    >
      <Icon name="info" size={20} color={colors.red} />
      <Text style={{ flex: 1, fontSize: 14, lineHeight: 23, color: colors.red }}>
        الصفوف المعلّمة «عاجل» عليها طلبات زبائن تنتظر. اخترناها لك مع كمية مقترحة.
      </Text>
    </View>
  );
}

/**
 * Open and seen have no entry and fall back to the plain info look, as would a status added later.
 */
const meanings: Partial<Record<SupplyRequestStatus, Meaning>> = { fulfilled: 'done', cancelled: 'problem' };

/**
 * In the report a request carries the number of its items, not the items themselves, so the count
 * can be printed directly.
 */
function RecentRequests({ requests }: Pick<SupplyReport, 'requests'>) {
  const { colors, s } = useTheme();
  // Without earlier requests the heading is left out too.
  if (requests.length === 0) return null;
  return (
    <View style={{ gap: 4 }}>
      <Text role="heading" style={s.heading}>
        طلباتك الأخيرة
      </Text>
      {requests.map(({ id, request_no, items, urgent, status }) => (
        <View
          key={id}
          style={[s.row, { minHeight: 46, borderBottomWidth: 1, borderBottomColor: colors.border }]}
        >
          <Text style={{ flex: 1, fontSize: 15 }}>
            {`#${request_no} · ${items} منتج${urgent > 0 ? ` · ${urgent} عاجل` : ''}`}
          </Text>
          <MeaningBadge label={requestStatus[status] ?? ''} meaning={meanings[status] ?? 'info'} />
        </View>
      ))}
    </View>
  );
}
