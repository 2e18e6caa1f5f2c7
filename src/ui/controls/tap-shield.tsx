import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

/** Longer than a double tap takes. */
const REST = 350;

/**
 * Covers the view that it stands in for a moment after that has come up: the second tap of a double one was meant for
 * what stood there before, and would press what nobody has looked at.
 */
export function TapShield() {
  const [isUp, setUp] = useState(true);
  useEffect(() => {
    const timer = setTimeout(() => setUp(false), REST);
    return () => clearTimeout(timer);
  }, []);
  return isUp && <View collapsable={false} style={StyleSheet.absoluteFill} />;
}
