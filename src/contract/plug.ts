import type { ReactNode } from 'react';
import type { Order } from '@/domain/records/order';
import type { ScreenKey } from '@/domain/screen-key';
import type { Host } from './host';
import type { OrderSheetKind, SheetKind, SheetRequest } from './requests';

export interface PluggedScreen {
  /** The screen begins afresh when this changes. */
  key?: (host: Host) => string | null | undefined;
  draw: (host: Host) => ReactNode;
}

/** A sheet that brings its own frame leaves `title` out; the host puts every other into one. */
export interface PluggedSheet<Kind extends SheetKind> {
  title?: (request: SheetRequest<Kind>) => string;
  /** The sheet begins afresh when this changes. */
  key?: (request: SheetRequest<Kind>) => string;
  /** `order` is the order as the snapshot holds it now, else as the request carries it. */
  draw: (
    host: Host,
    request: SheetRequest<Kind>,
    order: Kind extends OrderSheetKind ? Order : undefined,
  ) => ReactNode;
}

/** What lies over the screens and is no sheet, from below. */
export type Layer = 'cart' | 'flight' | 'basket' | 'lens' | 'hint';

/** What a feature adds to the host. A screen or sheet without a plug draws an empty state. */
export interface Plug {
  screens?: Partial<Record<ScreenKey, PluggedScreen>>;
  sheets?: { [Kind in SheetKind]?: PluggedSheet<Kind> };
  /** Drawn over every screen: null where there is nothing to show. */
  layers?: Partial<Record<Layer, (host: Host) => ReactNode>>;
}
