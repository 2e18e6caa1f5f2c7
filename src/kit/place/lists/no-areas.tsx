/*
 * Fills the space of an empty list with a pin badge, two texts and a button that calls `onClose`.
 * One animated value from `useDrop` drives the badge: it is the opacity and, unless motion is
 * reduced, also the source of a short move down from 12 above its place. The texts and the button
 * do not depend on it and stand there from the first frame.
 */
import { useEffect, useState } from 'react';
import { Animated, View } from 'react-native';
import { between } from '@/kit/motion/between';
import { glide } from '@/kit/motion/glide';
import { PinOutline } from '@/kit/place/glyphs';
import { touch } from '@/kit/text/layout';
import { T } from '@/kit/text/t';
import { useReduceMotion, useUITheme } from '@/kit/theme/ui-context';
import { PlainButton } from './plain-button';

/** There is nowhere to deliver to yet. */
export function NoAreas({ onClose }: { onClose: () => void }) {
  const { brand, brandSoft, inkSoft } = useUITheme();
  const { drop, still } = useDrop();
  return (
    <View style={{ flex: 1, alignItems: 'center', justifyContent: 'center', gap: 12, paddingBottom: 96 }}>
      <Animated.View
        style={{
          width: 76,
          height: 76,
          alignItems: 'center',
          justifyContent: 'center',
          borderRadius: 38,
          backgroundColor: brandSoft,
          opacity: drop,
          transform: still ? [] : [{ translateY: between(drop, -12, 0) }],
        }}
      >
        <PinOutline color={brand} size={34} />
      </Animated.View>
      <T bold center role="heading" size={18}>
        لم تُضف مناطق التوصيل بعد
      </T>
      <T center color={inkSoft}>
        {'أعيدي المحاولة لاحقاً،\nأو تواصلي مع الدعم.'}
      </T>
      <PlainButton
        label="رجوع إلى الطلب"
        onPress={onClose}
        style={{ minWidth: 160, minHeight: touch, marginTop: 8 }}
      />
    </View>
  );
}

function useDrop() {
  const still = useReduceMotion();
  // Made by the lazy initialiser, so re-renders keep the same value and the badge does not jump
  // back to 0.
  const [drop] = useState(() => new Animated.Value(0));
  useEffect(() => {
    // With motion the badge stays invisible for 140 ms before it glides; without, the glide starts
    // at once.
    const fall = still ? glide(drop, 1, 150) : Animated.sequence([Animated.delay(140), glide(drop, 1, 260)]);
    fall.start();
    // A change of `still` stops the old run, and the next goes on from the value reached.
    return () => fall.stop();
  }, [still, drop]);
  return { drop, still };
}
