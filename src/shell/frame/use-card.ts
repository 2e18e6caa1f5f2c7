import { useEffect, useLayoutEffect } from 'react';
import { useBack } from '@/platform/back';
import { leaveApplication } from '@/platform/back-button';
import { card } from '@/platform/card';
import { dismissKeyboard } from '@/platform/keyboard';

/** For what covers the screens while they go on behind it: neither the keyboard nor the back button reaches them. */
export function useCard() {
  useLayoutEffect(card.putUp, []);
  useEffect(dismissKeyboard, []);
  useBack('card', leaveApplication);
}
