/*
 * Loads the device console, then renders the matched route.
 */
import '@/platform/device-console';
import { Slot } from 'expo-router';

export default function GalleryLayout() {
  return <Slot />;
}
