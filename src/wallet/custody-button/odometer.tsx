/*
 * Splits a rounded amount into digits and gives each one a wheel, with commas between thousands
 * and a minus before negative values. A change of the value is noticed during render and stored
 * with its count and turns, so the wheels get the new digit and the matching rounds together.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { extraTurns, shownDigits } from './digit-turns';
import { Glyph } from './glyph';
import { Wheel } from './wheel';

interface OdometerProps {
  value: number;
  ink: string;
}

/** A whole amount whose digits roll to the next one. */
export function Odometer({ value, ink }: OdometerProps) {
  const [last, setLast] = useState({ value, change: 0, turns: [] as number[] });
  // Setting state while rendering makes React render again before it goes on to the children; the
  // comparison ends the loop.
  if (last.value !== value) {
    setLast({ value, change: last.change + 1, turns: extraTurns(last.value, value) });
  }

  const digits = [...shownDigits(value)];
  return (
    <View aria-hidden style={{ flexDirection: 'row' }}>
      {value < 0 && <Glyph text="-" ink={ink} />}
      {digits.map((digit, index) => {
        const place = digits.length - index; // 1 for the units
        return (
          // With another number of digits every wheel is a new one.
          <View key={`${digits.length} ${place}`} style={{ flexDirection: 'row' }}>
            <Wheel
              digit={Number(digit)}
              turns={last.turns[place - 1] ?? 0}
              delay={40 * place}
              ink={ink}
              change={last.change}
            />
            {place > 1 && place % 3 === 1 && <Glyph text="," ink={ink} />}
          </View>
        );
      })}
    </View>
  );
}
