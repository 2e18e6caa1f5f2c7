/*
 * Closes a deposit's sheet and prepares the flight of the received amount to the custody button.
 * closeSheet measures the views, keeps room for a last card, unpins the row and sets the flight;
 * finish later clears it and releases the gain to the desk. Card views and heights sit in refs, so
 * collecting them causes no render.
 */
import { type RefObject, useRef, useState } from 'react';
import type { View } from 'react-native';
import type { Rectangle } from '@/contract/requests';
import { money } from '@/domain/money';
import { useMotion } from '@/ui/theme/use-motion';
import type { DepositDesk } from '@/wallet/deposits/desk/deposit-desk';
import { shownRows } from '@/wallet/deposits/desk/desk-state';
import type { Flight } from './gain-flight';

interface Views {
  screen: RefObject<View | null>;
  fab: RefObject<View | null>;
}

type Measure = (view: RefObject<View | null>) => Promise<Rectangle | null>;

/** Closes the sheet of a deposit and sends what was received to the custody button. */
export function useGainFlight(desk: DepositDesk, { screen, fab }: Views, currency: string, measure: Measure) {
  const motion = useMotion();
  const [flight, setFlight] = useState<Flight | null>(null);
  /** Keeps the room of the last card until the amount has left it. */
  const [spacer, setSpacer] = useState<{ height: number; isClosing: boolean } | null>(null);
  const amounts = useRef(new Map<string, View>());
  const heights = useRef(new Map<string, number>());
  // Set when the sheet closes and read by finish, which the flight calls in a later render.
  const delta = useRef(0);

  function finish(landed: boolean) {
    setFlight(null);
    setSpacer((held) => held && { ...held, isClosing: true });
    desk.release(delta.current, landed);
  }

  async function closeSheet() {
    const gained = desk.closed();
    if (!gained) return;
    delta.current = gained.delta;
    const amount = { current: amounts.current.get(gained.id) ?? null };
    const canFly = motion && gained.delta > 0 && amount.current !== null;
    // Each measurement runs only if the one before gave a rectangle. All must come before unpin,
    // which can take the card out of the list.
    const screenAt = canFly && (await measure(screen));
    const fabAt = screenAt && (await measure(fab));
    const amountAt = fabAt && (await measure(amount));

    const height = heights.current.get(gained.id);
    const isLast = shownRows(desk.get()).at(-1)?.id === gained.id;
    if (amountAt && isLast && height !== undefined) setSpacer({ height, isClosing: false });
    desk.unpin(gained.id);
    // Without a flight the gain is still released, as not landed.
    if (!amountAt) return finish(false);

    // The screen's lower edge, from which the flight's points count: with the edge at 800 and an
    // amount ending at 350, from.y is -450.
    const floor = screenAt.y + screenAt.height;
    setFlight({
      text: `\u200E+${money(gained.delta, currency)}`,
      from: { x: amountAt.x - screenAt.x, y: amountAt.y + amountAt.height - floor },
      to: { x: fabAt.x - screenAt.x + 6, y: fabAt.y - 8 - floor },
    });
  }

  return {
    flight,
    spacer,
    removeSpacer: () => setSpacer(null),
    finish,
    closeSheet,
    /** Where the amount of a card stands: from there it flies. */
    keepAmount: (id: string) => (view: View | null) => {
      if (view) amounts.current.set(id, view);
      else amounts.current.delete(id);
    },
    keepHeight: (id: string, height: number) => void heights.current.set(id, height),
  };
}

export type GainFlights = ReturnType<typeof useGainFlight>;
