/*
 * Turns the sheet request that the host holds into what is on screen. The plugged entry for the
 * request's kind gives the title, the key and the word on whether the sheet still has a point, and
 * its component is the content. OpenSheet closes a pointless request, and otherwise draws the
 * content bare or inside the common frame.
 */
import { useEffect } from 'react';
import type { Host } from '@/contract/host';
import type { OrderSheetKind, SheetKind, SheetRequest } from '@/contract/requests';
import type { Order } from '@/domain/records/order';
import { plugged } from '@/shell/plugs';
import { Empty } from '@/ui/controls/empty';
import { Sheet } from '@/ui/sheet/sheet';

/** The order as the snapshot holds it now, else as the request carries it. */
function currentOrder<Kind extends SheetKind>(
  host: Host,
  request: SheetRequest<Kind>,
): Kind extends OrderSheetKind ? Order : undefined;
function currentOrder({ snapshot }: Host, request: SheetRequest): Order | undefined {
  if (!('order' in request)) return undefined;
  // Looked up by id on each render, so a refreshed snapshot reaches an open sheet. An order that
  // has left the snapshot stays readable from the request.
  return snapshot.orders.find(({ id }) => id === request.order.id) ?? request.order;
}

function Content<Kind extends SheetKind>({ host, request }: { host: Host; request: SheetRequest<Kind> }) {
  const Sheet = plugged.sheets[request.kind]?.Sheet;
  return Sheet ? <Sheet host={host} request={request} order={currentOrder(host, request)} /> : <Empty />;
}

function planOf<Kind extends SheetKind>(host: Host, request: SheetRequest<Kind>) {
  const sheet = plugged.sheets[request.kind];
  if (!sheet) return { title: 'قيد الإعداد', key: request.kind };
  // When the kind or the entry's own part of the key changes, React mounts the sheet anew and its
  // local state is dropped.
  return {
    /** Missing when the content brings its own sheet. */
    title: sheet.title?.(request),
    key: `${request.kind} ${sheet.key?.(request) ?? ''}`,
    isPointless: sheet.isPointless?.(host, request),
  };
}

/** The one sheet that the host holds open. Its order may change under it with every refresh. */
export function OpenSheet({ host }: { host: Host }) {
  const { sheet, closeSheet } = host;
  const plan = sheet && planOf(host, sheet);
  const isPointless = plan?.isPointless === true;

  useEffect(() => {
    // Closing changes the host, so it waits for the effect; the render itself already returns
    // null.
    if (sheet && isPointless) closeSheet(sheet);
  }, [sheet, isPointless, closeSheet]);

  if (!sheet || !plan || isPointless) return null;
  const content = <Content key={plan.key} host={host} request={sheet} />;
  if (plan.title === undefined) return content;
  return (
    <Sheet
      key={plan.key}
      title={plan.title}
      anchor={'anchor' in sheet ? sheet.anchor : undefined}
      onClose={() => closeSheet(sheet)}
    >
      {content}
    </Sheet>
  );
}
