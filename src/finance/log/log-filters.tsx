/*
 * Offers the search, kind, direction and order of the ledger as one controlled set of filters.
 * Nothing is kept here: each control hands a complete new Filters object to onChange, and the
 * caller's next render shows the result. When something is being filtered and a page has arrived,
 * a line below compares the filtered count with that of the whole period.
 */
import { View } from 'react-native';
import { ledgerKindChoices } from '@/domain/account/ledger';
import type { AmountFormat } from '@/domain/money';
import type { CustodyLogPage, LedgerKind } from '@/domain/records/custody';
import { ChoiceChip } from '@/ui/controls/choice-chip';
import { RtlStrip } from '@/ui/controls/rtl-strip';
import { SearchField } from '@/ui/fields/search-field';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';

/**
 * An undefined kind or direction means no restriction; there is no separate value for all.
 */
export interface Filters {
  kind?: LedgerKind;
  direction?: 'in' | 'out';
  search: string;
  newestFirst: boolean;
}

/**
 * The order is left out because it hides no movement, and a search of spaces alone does not count
 * either.
 */
export const isFiltering = ({ kind, direction, search }: Filters): boolean =>
  kind !== undefined || direction !== undefined || search.trim() !== '';

interface Props {
  filters: Filters;
  withDeposits: boolean;
  page?: CustodyLogPage;
  m: AmountFormat;
  onChange: (filters: Filters) => void;
}

/** Which movements are listed, and in which order. Balances always count all of them. */
export function LogFilters({ filters, withDeposits, page, m, onChange }: Props) {
  const { colors, s } = useTheme();
  const { kind, direction, search, newestFirst } = filters;
  // The changes are spread last, so an explicit undefined replaces the old value. That is how
  // change({ kind: undefined }) clears the kind while the search and direction stay.
  const change = (changes: Partial<Filters>) => onChange({ ...filters, ...changes });
  // Pressing the active direction clears it and pressing the other one replaces it: from 'in',
  // 'in' gives undefined and 'out' gives 'out'. The two switches are thus never on together.
  const toggle = (way: 'in' | 'out') => change({ direction: direction === way ? undefined : way });
  // The label names the present order, while the spoken text also tells what a press will do. Both
  // are spread into the chip.
  const order = newestFirst
    ? { label: 'الأحدث أولاً', spoken: 'الأحدث أولاً، اضغط للأقدم أولاً' }
    : { label: 'الأقدم أولاً', spoken: 'الأقدم أولاً، اضغط للأحدث أولاً' };
  // The deposit kind is also offered when it is already chosen, even without withDeposits;
  // otherwise a screen opened on that kind would show no chip as on. The left-to-right marks keep
  // each sign before its digits within the Arabic line.
  return (
    <View style={{ gap: 12 }}>
      <SearchField
        label="بحث في الحركات"
        placeholder="رقم طلب أو حركة أو اسم"
        value={search}
        onChange={(text) => change({ search: text })}
      />
      <RtlStrip fade={colors.bg} keyboardShouldPersistTaps="handled">
        <View style={s.row}>
          <View role="radiogroup" aria-label="نوع الحركة" style={s.row}>
            <ChoiceChip
              label="كل الأنواع"
              on={kind === undefined}
              onPress={() => change({ kind: undefined })}
            />
            {ledgerKindChoices(withDeposits || kind === 'invest_deposit').map(([key, label]) => (
              <ChoiceChip key={key} label={label} on={key === kind} onPress={() => change({ kind: key })} />
            ))}
          </View>
          <ChoiceChip role="switch" label="زيادة" on={direction === 'in'} onPress={() => toggle('in')} />
          <ChoiceChip role="switch" label="نقص" on={direction === 'out'} onPress={() => toggle('out')} />
          <ChoiceChip
            role="button"
            icon="swap"
            {...order}
            on={false}
            onPress={() => change({ newestFirst: !newestFirst })}
          />
        </View>
      </RtlStrip>
      {page && isFiltering(filters) && (
        <Text style={s.muted}>
          {`النتائج المفلترة: ${page.filtered.count} من ${page.day.count} حركة · \u200e+${m(page.filtered.in)} / \u200e−${m(page.filtered.out)}. الرصيد قبل وبعد كل حركة من الدفتر الكامل.`}
        </Text>
      )}
    </View>
  );
}
