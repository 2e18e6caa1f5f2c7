/*
 * Shows a formatted number that runs from the figure last shown to a new `value` within COUNT_MS,
 * one state update per animation frame, while the label for screen readers gives the final amount
 * at once.
 */
import { useEffect, useRef, useState } from 'react';
import type { StyleProp, TextStyle } from 'react-native';
import { Text } from '@/ui/text/text';
import { useMotion } from '@/ui/theme/use-motion';

const COUNT_MS = 400;

interface RollingNumberProps {
  value: number;
  format: (value: number) => string;
  style?: StyleProp<TextStyle>;
  testID?: string;
}

const rounded = (value: number, decimals: number) => Math.round(value * 10 ** decimals) / 10 ** decimals;

/** An amount that counts to its new value, always whole and on one line. */
export function RollingNumber({ value, format, ...text }: RollingNumberProps) {
  const motion = useMotion();
  const [shown, setShown] = useState({ number: value, decimals: 2 });
  // Keeps the number last shown, so a value that changes midway counts on from there.
  const reached = useRef(value);

  useEffect(() => {
    const show = (number: number, decimals: number) => {
      reached.current = number;
      setShown({ number, decimals });
    };
    const start = reached.current;
    const decimals = Number.isInteger(start) && Number.isInteger(value) ? 0 : 2;
    if (!motion || value === start) {
      show(value, 2);
      return;
    }
    const startedAt = performance.now();
    let frame = 0;
    const count = () => {
      const progress = Math.min(1, (performance.now() - startedAt) / COUNT_MS);
      // Slows towards the end: from 0 to 100, half the time gives 1 - 0.5 ** 3 = 0.875, shown as
      // 88. The last step takes `value` itself, free of rounding remainders.
      show(progress === 1 ? value : start + (value - start) * (1 - (1 - progress) ** 3), decimals);
      if (progress < 1) frame = requestAnimationFrame(count);
    };
    frame = requestAnimationFrame(count);
    return () => cancelAnimationFrame(frame);
  }, [motion, value]);

  return (
    <Text numberOfLines={1} adjustsFontSizeToFit aria-label={format(value)} {...text}>
      {format(rounded(shown.number, shown.decimals))}
    </Text>
  );
}
