/*
 * Registers an application of one line of text, whose bare imports load the packages although
 * nothing uses them, so that their cost is part of its start.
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
import { registerRootComponent } from 'expo';
import { Text } from 'react-native';

/** What the packages alone cost that every start needs. */
const Empty = () => <Text testID="empty">Tavrel</Text>;

registerRootComponent(Empty);
