/*
 * Draws SlideToConfirm once with a working request behind it and then in fixed states: unanswered,
 * disabled, busy, done, with a long label and in a narrow box. Request keeps the state that drives
 * the busy and done props, and prints the number of sends and the haptic kinds received, so both
 * can be read off the screen.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { SlideToConfirm } from '@/kit/slide/slide-to-confirm';
import { T } from '@/kit/text/t';
import { useUITheme } from '@/kit/theme/ui-context';
import type { Exhibit } from '../exhibit';

const nothing = () => undefined;
/**
 * Takes seconds, not milliseconds: seconds(1.5) resolves after 1500 ms and never rejects.
 */
const seconds = (count: number) => new Promise((resolve) => setTimeout(resolve, 1000 * count));

/** Fails the first time, and succeeds the second. */
function Request() {
  const { inkSoft } = useUITheme();
  const [count, setCount] = useState(0);
  // Grows by one entry per onHaptic call, in order, and is printed as a single line joined by
  // spaces.
  const [felt, setFelt] = useState<string[]>([]);
  const [state, setState] = useState<'open' | 'busy' | 'done'>('open');
  // count here is the value from the render that created this function; setCount does not change
  // it, even after the wait. The first send sees 0, which is even, and returns to 'open'; the
  // second sees 1 and ends in 'done'. A failure is thus shown by reopening the control, not by a
  // rejected promise.
  const send = async () => {
    setCount((before) => before + 1);
    setState('busy');
    await seconds(1.5);
    setState(count % 2 === 0 ? 'open' : 'done');
  };
  return (
    <View style={{ gap: 8 }}>
      <SlideToConfirm
        label="اسحبي لطلب القبض"
        accessibilityLabel="طلب القبض"
        accessibilityHint="يرسل الطلب إلى الإدارة"
        busy={state === 'busy'}
        done={state === 'done'}
        onConfirm={send}
        onHaptic={(kind) => setFelt((before) => [...before, kind])}
        testID="request"
        thumbTestID="request-thumb"
      />
      <T size={13} color={inkSoft} testID="count">
        أُرسل {count} مرة
      </T>
      <T size={13} color={inkSoft} testID="felt" style={{ textAlign: 'left', writingDirection: 'ltr' }}>
        {felt.join(' ')}
      </T>
    </View>
  );
}

export const exhibits: Exhibit[] = [
  {
    name: 'slide-to-confirm',
    // The unanswered control gets a handler that changes neither busy nor done, so its parent
    // never reports back after a confirm.
    draw: () => (
      <View style={{ gap: 16 }}>
        <Request />
        <SlideToConfirm
          label="لا يردّ أحد على هذا الطلب"
          onConfirm={nothing}
          testID="unanswered"
          thumbTestID="unanswered-thumb"
        />
        <SlideToConfirm label="غير متاح الآن" disabled onConfirm={nothing} testID="disabled" />
        <SlideToConfirm label="اسحبي للإرسال" busy onConfirm={nothing} />
        <SlideToConfirm label="اسحبي للإرسال" done onConfirm={nothing} />
        <SlideToConfirm
          label="نص طويل يشرح ما الذي يُرسل بعد السحب ولا يتسع له سطر واحد من الشريط"
          onConfirm={nothing}
        />
        <View style={{ width: 200, alignSelf: 'flex-end' }}>
          <SlideToConfirm label="قصير" onConfirm={nothing} />
        </View>
      </View>
    ),
  },
];
