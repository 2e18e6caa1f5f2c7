/*
 * Takes the sheet through its stages: open, then perhaps picking, then closing, and never back. A
 * pick counts only while open; a close is taken from either earlier stage, and only once. Reports
 * are read from `newest` when they fire, so a timer started earlier still calls the latest
 * callbacks.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { Animated, Easing } from 'react-native';
import { useNewest } from '@/kit/drafts/use-newest';
import { glide } from '@/kit/motion/glide';
import { useTimer } from '@/kit/motion/use-timer';
import type { PlaceArea } from '@/kit/place/names/place';
import { placeTiming } from '@/kit/place/timing';
import { useReduceMotion } from '@/kit/theme/ui-context';
import { dismissKeyboard } from '@/platform/keyboard';

const curve = Easing.bezier(0.32, 0.72, 0, 1);
const STILL_MS = 150;

/** An exit that reports no end has ended after this time. */
const SLACK = 160;

export interface VisitReports {
  onClose: () => void;
  onPicking?: () => void;
  onPick: (province: string, area: string) => void;
  onHaptic?: (kind: 'selection' | 'light') => void;
  /** The sheet has come in. */
  onEntered: () => void;
}

/** The sheet's time on screen: it comes in, an area may be picked once, and it leaves once. */
export function useVisit(reports: VisitReports) {
  const still = useReduceMotion();
  const newest = useNewest(reports);
  const [entry] = useState(() => new Animated.Value(0));
  const [picking, setPicking] = useState<string>();
  // A ref, because a second press before the next render must already see the change; `picking` is
  // the state to draw from.
  const fate = useRef<'open' | 'picking' | 'closing'>('open');
  const exiting = useTimer();
  const feeling = useTimer();
  const planting = useTimer();

  // An entrance cut short by an early close does not finish, so `onEntered` is not reported then.
  const enter = useEffectEvent(() =>
    glide(entry, 1, still ? STILL_MS : 320, curve).start(({ finished }) => {
      if (finished) newest.current.onEntered();
    }),
  );
  useEffect(() => {
    enter();
    return () => entry.stopAnimation();
  }, [entry]);

  // `after` runs just before `onClose`. A close while a pick is still planting wins: the timer's
  // own call then returns at once, and `onPick` is never told.
  const close = (after?: () => void) => {
    if (fate.current === 'closing') return;
    fate.current = 'closing';
    dismissKeyboard();
    let isGone = false;
    const end = () => {
      if (isGone) return;
      isGone = true;
      after?.();
      newest.current.onClose();
    };
    const ms = still ? STILL_MS : placeTiming.close;
    // Normally the glide ends at 220 ms; failing that, the timer ends the visit at 380. `isGone`
    // lets only the first of them through.
    exiting.start(ms + SLACK, end);
    glide(entry, 0, ms, curve).start(({ finished }) => {
      if (finished) end();
    });
  };

  const pick = (area: PlaceArea) => {
    if (fate.current !== 'open') return;
    fate.current = 'picking';
    setPicking(area.id);
    newest.current.onPicking?.();
    const feel = () => newest.current.onHaptic?.('light');
    if (still) feel();
    else feeling.start(160, feel);
    // Without reduced motion the haptic comes at 160 ms, the exit starts at 480, and the pick is
    // reported when that ends, near 700.
    planting.start(still ? 240 : placeTiming.plant, () =>
      close(() => newest.current.onPick(area.province_id || '', area.id)),
    );
  };

  return { entry, still, picking, pick, close, isOpen: () => fate.current === 'open' };
}
