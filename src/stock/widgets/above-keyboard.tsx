/*
 * Pads its content by the part of the keyboard that covers it. In a window of 800 with the bottom
 * edge at 740, a keyboard of 300 gives 300 - 60 = 240, and a closed one gives 0.
 */
import { type ReactNode, useRef, useState } from 'react';
import { useWindowDimensions, View } from 'react-native';
import { useKeyboardHeight } from '@/platform/keyboard';

/** Ends where the keyboard begins, also when something lies below it. */
export function AboveKeyboard({ children }: { children: ReactNode }) {
  const place = useRef<View>(null);
  const window = useWindowDimensions();
  const keyboard = useKeyboardHeight();
  // Until the first layout is measured, the view counts as reaching the window's end.
  const [bottom, setBottom] = useState(window.height);
  return (
    <View
      ref={place}
      onLayout={() =>
        place.current?.measureInWindow((_x, y, _width, height) => setBottom(Math.round(y + height)))
      }
      style={{ flex: 1, paddingBottom: Math.max(0, keyboard - (window.height - bottom)) }}
    >
      {children}
    </View>
  );
}
