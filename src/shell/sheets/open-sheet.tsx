import { Fragment, type ReactNode, useEffect } from 'react';
import type { Host } from '@/contract/host';
import type { OrderSheetKind, SheetKind, SheetRequest } from '@/contract/requests';
import type { Order } from '@/domain/records/order';
import { plugged } from '@/shell/plugs';
import { Empty } from '@/ui/controls/empty';
import { Sheet } from '@/ui/sheet/sheet';

interface Drawn {
  content: ReactNode;
  /** Missing when the content brings its own sheet. */
  title?: string;
  key?: string;
}

/** The order as the snapshot holds it now, else as the request carries it. */
function currentOrder<Kind extends SheetKind>(
  host: Host,
  request: SheetRequest<Kind>,
): Kind extends OrderSheetKind ? Order : undefined;
function currentOrder({ snapshot }: Host, request: SheetRequest): Order | undefined {
  if (!('order' in request)) return undefined;
  return snapshot.orders.find(({ id }) => id === request.order.id) ?? request.order;
}

function draw<Kind extends SheetKind>(host: Host, request: SheetRequest<Kind>): Drawn {
  const sheet = plugged.sheets[request.kind];
  if (!sheet) return { content: <Empty />, title: 'قيد الإعداد' };
  return {
    content: sheet.draw(host, request, currentOrder(host, request)),
    title: sheet.title?.(request),
    key: sheet.key?.(request),
  };
}

/** The one sheet that the host holds open. Its order may change under it with every refresh. */
export function OpenSheet({ host }: { host: Host }) {
  const { sheet, closeSheet } = host;
  const drawn = sheet && draw(host, sheet);
  const isPointless = drawn !== null && !drawn.content;

  useEffect(() => {
    if (sheet && isPointless) closeSheet(sheet);
  }, [sheet, isPointless, closeSheet]);

  if (!sheet || !drawn?.content) return null;
  const key = `${sheet.kind} ${drawn.key ?? ''}`;
  if (drawn.title === undefined) return <Fragment key={key}>{drawn.content}</Fragment>;
  return (
    <Sheet
      key={key}
      title={drawn.title}
      anchor={'anchor' in sheet ? sheet.anchor : undefined}
      onClose={() => closeSheet(sheet)}
    >
      {drawn.content}
    </Sheet>
  );
}
