import type { ComponentType } from 'react';
import type { Order } from '@/domain/records/order';
import type { ScreenKey } from '@/domain/screen-key';
import type { Host } from './host';
import type { OrderSheetKind, SheetKind, SheetRequest } from './requests';

export interface PluggedScreen {
  /** The screen begins afresh when this changes. */
  key?: (host: Host) => string | null | undefined;
  Screen: ComponentType<{ host: Host }>;
}

export interface SheetProps<Kind extends SheetKind> {
  host: Host;
  request: SheetRequest<Kind>;
  /** The order as the snapshot holds it now, else as the request carries it. */
  order: Kind extends OrderSheetKind ? Order : undefined;
}

/** A sheet that brings its own frame leaves `title` out; the host puts every other into one. */
export interface PluggedSheet<Kind extends SheetKind> {
  title?: (request: SheetRequest<Kind>) => string;
  /** The sheet begins afresh when this changes. */
  key?: (request: SheetRequest<Kind>) => string;
  /** What a refresh left without anything to show closes by itself. */
  isPointless?: (host: Host, request: SheetRequest<Kind>) => boolean;
  Sheet: ComponentType<SheetProps<Kind>>;
}

/** What lies over the screens and is no sheet, from below. */
export type Layer = 'cart' | 'flight' | 'basket' | 'lens' | 'hint';

/** What a feature adds to the host. A screen or sheet without a plug draws an empty state. */
export interface Plug {
  screens?: Partial<Record<ScreenKey, PluggedScreen>>;
  sheets?: { [Kind in SheetKind]?: PluggedSheet<Kind> };
  /** Drawn over every screen: nothing where there is nothing to show. */
  layers?: Partial<Record<Layer, ComponentType<{ host: Host }>>>;
}
