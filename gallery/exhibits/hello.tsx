/*
 * Draws one plain greeting, the smallest exhibit in the gallery.
 */
import { Text } from 'react-native';
import type { Exhibit } from '../exhibit';

export const exhibits: Exhibit[] = [{ name: 'hello', draw: () => <Text>مرحبا</Text> }];
