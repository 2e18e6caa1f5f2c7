/*
 * Keeps the latest reduce-motion setting in module state, so that components can read it
 * synchronously. The first answer and later system events both go through update, which tells
 * listeners only of a real change.
 */
import { useSyncExternalStore } from 'react';
import { AccessibilityInfo } from 'react-native';
import { createSignal } from './signal';

const changes = createSignal<boolean>();
/**
 * A failed first query leaves this as it is.
 */
let isReduced = false;

function update(next: boolean) {
  if (next === isReduced) return;
  isReduced = next;
  changes.send(next);
}

AccessibilityInfo.isReduceMotionEnabled().then(update, () => undefined);
AccessibilityInfo.addEventListener('reduceMotionChanged', update);

/** Whether the phone's settings ask for less movement on the screen. */
export const reducedMotion = {
  isOn: (): boolean => isReduced,
  onChange: changes.listen,
};

export const useReducedMotion = (): boolean =>
  useSyncExternalStore(reducedMotion.onChange, reducedMotion.isOn);
