/*
 * Shows one page of transfers under the controls that narrow it: tabs, search, filter button and
 * kind chips. The list owns no query; tabs, search, chips and page turner send a partial change
 * through onChange, and the parent passes back a new query and, later, a page. Below the controls
 * the props decide what is drawn: a notice in readonly, otherwise the failure, loading, empty or
 * row parts.
 */
import { Pressable, View } from 'react-native';
import type { PeerTransferPage } from '@/domain/records/peer';
import type { Id } from '@/domain/records/vocabulary';
import { radioKeys } from '@/kit/choice/radio-keys';
import { PeerFailure } from '@/peers/widgets/peer-failure';
import { ChoiceChip } from '@/ui/controls/choice-chip';
import { Empty } from '@/ui/controls/empty';
import { type SegmentTab, SegmentTabs } from '@/ui/controls/segment-tabs';
import { SearchField } from '@/ui/fields/search-field';
import { Icon } from '@/ui/icons/icon';
import { PageTurner } from '@/ui/lists/page-turner';
import { ListLoading } from '@/ui/loading/list-loading';
import { useTheme } from '@/ui/theme/use-theme';
import { isNarrowed, type ListFilters, type ListQuery, type ListTab } from './filters';
import { PeerRow } from './peer-row';

interface TransferListProps {
  query: ListQuery;
  /**
   * While it is absent and loading, ListLoading stands in. Once the parent passes one, its rows
   * stay in view through further loading.
   */
  page?: PeerTransferPage;
  isLoading: boolean;
  /** Why the list or a transfer did not come. */
  message: string;
  hidden: boolean;
  /**
   * Replaces failure, rows and page turner with a notice; the tabs, search and chips above stay
   * usable.
   */
  readonly: boolean;
  /** A transfer is being opened. */
  isOpening: boolean;
  /**
   * Takes just the fields that change, but filters is one field: the kind chips send {...filters,
   * kind} so that status, captain and dates are kept.
   */
  onChange: (change: Partial<ListQuery>) => void;
  onFilter: () => void;
  onOpen: (id: Id) => void;
  onRetry: () => void;
}

/**
 * The count comes with the page, so the badge is undefined until one arrives; the other two tabs
 * carry none.
 */
const tabs = (incoming?: number): SegmentTab<ListTab>[] => [
  { key: 'incoming', label: 'الواردة', badge: incoming },
  { key: 'outgoing', label: 'الصادرة' },
  { key: 'history', label: 'السجل' },
];

const kinds: [ListFilters['kind'], string][] = [
  ['all', 'الكل'],
  ['cash', 'عهدة نقدية'],
  ['stock', 'بضاعة'],
];

/** Typing pauses this long before the server is asked. */
const PAUSE = 260;

/** The transfers of a captain, and what narrows them. */
export function TransferList({
  query,
  page,
  isLoading,
  message,
  hidden,
  readonly,
  isOpening,
  onChange,
  onFilter,
  onOpen,
  onRetry,
}: TransferListProps) {
  const { colors, s } = useTheme();
  const { direction, filters } = query;
  // The empty notice needs three things at once: no loading, an empty message and no rows. Without
  // the message test a failed first load would show both the failure and a claim that there is
  // nothing.
  return (
    <>
      <SegmentTabs
        items={tabs(page?.incoming_count)}
        value={direction}
        onChange={(key) => onChange({ direction: key })}
      />
      <View style={s.row}>
        <SearchField
          label="رقم العملية أو اسم الكابتن"
          value={query.search}
          onChange={(search) => onChange({ search })}
          pause={PAUSE}
          style={{ flex: 1 }}
        />
        <Pressable role="button" aria-label="فلاتر العمليات" onPress={onFilter} style={s.iconButton}>
          <Icon name="sliders" size={22} color={isNarrowed(filters) ? colors.primary : colors.muted} />
        </Pressable>
      </View>
      <View role="radiogroup" {...radioKeys} style={{ flexDirection: 'row-reverse', gap: 8 }}>
        {kinds.map(([kind, label]) => (
          <ChoiceChip
            key={kind}
            label={label}
            on={filters.kind === kind}
            onPress={() => onChange({ filters: { ...filters, kind } })}
          />
        ))}
      </View>
      {readonly ? (
        <Empty
          icon="inbox"
          title="العمليات تحتاج اتصالاً"
          detail="تُحفظ مسودتك. اتصل بالإنترنت لعرض أحدث البيانات وتأكيد الاستلام."
        />
      ) : (
        <>
          <PeerFailure message={message} busy={isLoading} onRetry={onRetry} />
          {isLoading && !page && <ListLoading label="نحضّر عملياتك" />}
          {!isLoading && message === '' && !page?.rows.length && <Nothing direction={direction} />}
          {page?.rows.map((row) => (
            <PeerRow key={row.id} row={row} hidden={hidden} busy={isOpening} open={() => onOpen(row.id)} />
          ))}
          {page && (
            <PageTurner
              offset={query.offset}
              total={page.total}
              isLoading={isLoading}
              onOpen={(offset) => onChange({ offset })}
            />
          )}
        </>
      )}
    </>
  );
}

/**
 * The incoming tab gets its own words even when a search or filter is what left it empty.
 */
const Nothing = ({ direction }: { direction: ListTab }) =>
  direction === 'incoming' ? (
    <Empty
      icon="inbox"
      title="لا عمليات تنتظر استلامك"
      detail="ستجد هنا النقد والبضاعة المرسلة إليك، لمراجعتها قبل التأكيد."
    />
  ) : (
    <Empty icon="inbox" title="لا عمليات مطابقة" detail="غيّر الفلاتر أو أنشئ أول عملية." />
  );
