/*
 * Offers one line of text as its default export and loads the same packages through bare imports,
 * so that their cost counts although nothing here uses them.
 */
import '@shopify/flash-list';
import '@supabase/supabase-js';
import 'expo-blur';
import 'expo-clipboard';
import 'expo-constants';
import 'expo-crypto';
import 'expo-linear-gradient';
import 'react-native-gesture-handler';
import 'react-native-reanimated';
import 'react-native-safe-area-context';
import 'react-native-svg';
import 'zustand';
import { Text } from 'react-native';

/** What the packages alone cost that every start needs. */
export default function Index() {
  return <Text testID="empty">Olvessa</Text>;
}
