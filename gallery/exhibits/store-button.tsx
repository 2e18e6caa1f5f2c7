/*
 * Draws StoreButton without an image, with an image and a one-digit badge, and with a two-digit
 * badge and a label, in a row that wraps.
 */
import { type ImageSourcePropType, View } from 'react-native';
import { StoreButton } from '@/kit/logo/store-button';
import { rtlRow } from '@/kit/text/layout';
import type { Exhibit } from '../exhibit';

/**
 * The bundler resolves require at build time, so the path must stay a literal string, relative to
 * this folder.
 */
const icon: ImageSourcePropType = require('../../assets/icon.png');

const press = () => undefined;

export const exhibits: Exhibit[] = [
  {
    name: 'store-button',
    draw: () => (
      <View style={[rtlRow, { gap: 12, flexWrap: 'wrap' }]}>
        <StoreButton onPress={press} />
        <StoreButton image={icon} badge={3} onPress={press} />
        <StoreButton image={icon} badge={12} label="الوجهات" onPress={press} />
      </View>
    ),
  },
];
