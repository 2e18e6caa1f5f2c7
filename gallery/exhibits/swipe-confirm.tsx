/*
 * Draws SwipeConfirm with a simulated delivery behind it, then fixed in its pending and disabled
 * states. Delivery owns the pending flag and counts the confirms, so the text below shows how
 * often a swipe got through.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { SwipeConfirm } from '@/ui/swipe/swipe-confirm';
import { Text } from '@/ui/text/text';
import type { Exhibit } from '../exhibit';

function Delivery() {
  const [pending, setPending] = useState(false);
  const [count, setCount] = useState(0);
  // Each call adds one to the count and holds pending at true for 1500 ms. After that the control
  // is ready for another swipe, and the count remains.
  const confirm = () => {
    setCount(count + 1);
    setPending(true);
    setTimeout(() => setPending(false), 1500);
  };
  return (
    <View style={{ gap: 16 }}>
      <SwipeConfirm
        label="اسحب لتأكيد التسليم"
        pendingLabel="جارٍ تسجيل التسليم…"
        pending={pending}
        onConfirm={confirm}
        testID="delivery"
      />
      <Text testID="count">أُكّد {count} مرة</Text>
    </View>
  );
}

const nothing = () => undefined;

export const exhibits: Exhibit[] = [
  {
    name: 'swipe-confirm',
    draw: () => (
      <View style={{ gap: 16 }}>
        <Delivery />
        <SwipeConfirm
          label="اسحب لتأكيد التسليم"
          pendingLabel="جارٍ تسجيل التسليم…"
          pending
          onConfirm={nothing}
          testID="pending"
        />
        <SwipeConfirm
          label="اسحب لتأكيد التسليم"
          pendingLabel="جارٍ تسجيل التسليم…"
          pending={false}
          disabled
          onConfirm={nothing}
          testID="disabled"
        />
      </View>
    ),
  },
];
