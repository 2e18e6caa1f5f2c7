/*
 * Loads the movements of one product page by page and shows them with a total in the heading.
 * `Movements` owns the paging and decides between the loaded part and a note for when the server
 * is not serving; `Loaded` then picks one view for each state of the paging. An answer without a
 * record is turned into a flagged empty page, so it can be told from a product that has no
 * movements.
 */
import { View } from 'react-native';
import { usePages } from '@/core/answers/use-pages';
import { api } from '@/core/backend/client';
import type { IconName } from '@/domain/looks';
import type { StockMovement } from '@/domain/records/stock';
import type { Id } from '@/domain/records/vocabulary';
import { Button } from '@/ui/controls/button';
import { Icon } from '@/ui/icons/icon';
import { PagerRow } from '@/ui/lists/pager-row';
import { AlertLine } from '@/ui/text/alert-line';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';
import { MovementRow, MovementSkeleton } from './movement-row';

interface MovementPage {
  rows: StockMovement[];
  total: number;
  /** The server keeps no such record. */
  isMissing?: boolean;
}

/**
 * A null or undefined answer becomes a page with `isMissing` set. A failed request is not caught
 * here, so it goes on to the paging hook.
 */
const loadPage = async (product: Id, offset: number): Promise<MovementPage> =>
  (await api.stockMovements(product, offset)) ?? { rows: [], total: 0, isMissing: true };

/**
 * Used both when the server answers without a record and when it is not serving although the app
 * is not read-only.
 */
const missing = 'سجل الحركة غير متاح بعد على الخادم.';

interface Props {
  productId: Id;
  /** Whether the server serves the stock now. */
  live: boolean;
  /**
   * Only chooses the wording of the note while `live` is false.
   */
  readonly: boolean;
}

/** Everything that came in and went out of a product, newest first. */
export function Movements({ productId, live, readonly }: Props) {
  const { s } = useTheme();
  // The key is null while the server is not serving; a note then stands in place of the rows.
  const movements = usePages(
    live ? productId : null,
    (offset) => loadPage(productId, offset),
    (movement) => movement.id,
  );
  return (
    <View style={{ gap: 12 }}>
      <View style={s.row}>
        <Icon name="swap" size={20} />
        <Text role="heading" style={{ fontWeight: '700' }}>
          حركة المنتج
        </Text>
        {movements.page && !movements.page.isMissing && <Text style={s.muted}>{movements.page.total}</Text>}
      </View>
      {live ? (
        <Loaded movements={movements} group={`movements:${productId}`} />
      ) : (
        <Note icon="inbox" text={readonly ? 'اتصل بالإنترنت لعرض حركة هذا المنتج.' : missing} />
      )}
    </View>
  );
}

interface LoadedProps {
  movements: ReturnType<typeof usePages<MovementPage>>;
  group: string;
}

/**
 * The order of the checks matters. A missing record also has no rows, so it must be caught before
 * the empty case, and an error must come before it too, or a failed load would read as a product
 * without movements.
 */
function Loaded({ movements, group }: LoadedProps) {
  const { page, rows, received, isLoading, isLoadingMore, error, moreError, more, again } = movements;
  if (page?.isMissing) return <Note icon="inbox" text={missing} />;
  if (isLoading) return <MovementSkeleton />;
  // An error takes over the view only when there are no rows. Otherwise the rows stay and it is
  // shown beneath them.
  if (rows.length === 0 && error)
    return (
      <>
        <AlertLine text={error} />
        <Button outline icon="refresh" label="إعادة المحاولة" onPress={() => void again()} />
      </>
    );
  if (rows.length === 0) return <Note icon="box" text="لا حركة مسجّلة لهذا المنتج في مستودعك بعد." />;

  // Counted from `received`, not from the number of rows drawn. A total of 45 with 20 received
  // leaves 25; without a page the total counts as 0, so no more is offered.
  const left = (page?.total ?? 0) - received;
  return (
    <>
      {rows.map((movement, index) => (
        <MovementRow key={movement.id} movement={movement} index={index} group={group} />
      ))}
      <AlertLine text={error || moreError} />
      <PagerRow
        hasMore={left > 0}
        left={left}
        label="عرض حركات أقدم"
        isLoading={isLoadingMore}
        placeholder={<MovementSkeleton count={2} />}
        onMore={() => void more()}
      />
    </>
  );
}

/**
 * A muted box that stands where the rows would be when there are none to draw.
 */
function Note({ icon, text }: { icon: IconName; text: string }) {
  const { colors, s } = useTheme();
  return (
    <View style={[s.row, { gap: 10, padding: 14, borderRadius: 14, backgroundColor: colors.soft }]}>
      <Icon name={icon} size={20} color={colors.muted} />
      <Text style={[s.muted, { flex: 1 }]}>{text}</Text>
    </View>
  );
}
