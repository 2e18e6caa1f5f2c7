import type { EdgeInsets } from 'react-native-safe-area-context';

export interface Anchor {
  x: number;
  y: number;
  width: number;
  height: number;
}

interface Room {
  window: { width: number; height: number };
  insets: EdgeInsets;
  /** What the keyboard leaves of the height. */
  available: number;
}

export interface SheetGeometry {
  width: number;
  /** Distance of a popover's edges from the area's; a bottom sheet is centred at the lower edge. */
  top: number;
  left: number;
  maxHeight: number;
}

const GAP = 12;

const between = (value: number, low: number, high: number) => Math.max(low, Math.min(value, high));

export function bottomSheetGeometry({ window, insets, available }: Room): SheetGeometry {
  const width = Math.min(window.width - insets.left - insets.right - 2 * GAP, 760);
  const top = insets.top + GAP;
  const room = available - top - insets.bottom - GAP;
  return {
    width,
    top,
    left: (window.width - width) / 2,
    maxHeight: Math.max(120, Math.min(0.88 * window.height, room)),
  };
}

/** Under its anchor, as far as 240 units remain below; the panel always takes its whole height. */
export function popoverGeometry({ window, insets, available }: Room, anchor: Anchor): SheetGeometry {
  const width = Math.min(window.width - insets.left - insets.right - 2 * GAP, 480);
  const lowest = available - 240 - insets.bottom - GAP;
  const top = Math.max(insets.top + GAP, Math.min(anchor.y + anchor.height + 8, lowest));
  const room = available - top - insets.bottom - GAP;
  return {
    width,
    top,
    left: between(
      anchor.x + anchor.width / 2 - width / 2,
      insets.left + GAP,
      window.width - insets.right - GAP - width,
    ),
    maxHeight: Math.max(120, Math.min(640, room)),
  };
}
