/*
 * Lays out the animated logo in three wrapping rows on one page without state: two large ones,
 * then the variants with a custom image, then small inactive ones. Everything that differs between
 * them is passed as props, so a new case is one more element.
 */
import { type ImageSourcePropType, View } from 'react-native';
import { AnimatedLogo } from '@/kit/logo/animated-logo';
import { rtlRow } from '@/kit/text/layout';
import type { Exhibit } from '../exhibit';

/**
 * The path has to stay a literal, since the bundler resolves require for assets at build time.
 */
const icon: ImageSourcePropType = require('../../assets/icon.png');

/**
 * The const assertion keeps 'wrap' as a literal type; widened to string it would not fit the style
 * type.
 */
const row = { ...rtlRow, gap: 16, flexWrap: 'wrap' } as const;

export const exhibits: Exhibit[] = [
  {
    name: 'animated-logo',
    draw: () => (
      <>
        <View style={row}>
          <AnimatedLogo size={200} mode="wait" />
          <AnimatedLogo size={120} active={false} />
        </View>
        <View style={row}>
          <AnimatedLogo size={72} variant="save" label="جارٍ الحفظ" />
          <AnimatedLogo size={72} variant="fetch" label="جارٍ التحميل" />
          <AnimatedLogo size={72} variant="done" label="تم" />
          <AnimatedLogo size={72} image={icon} />
        </View>
        <View style={row}>
          <AnimatedLogo size={44} active={false} label="" />
          <AnimatedLogo size={28} active={false} label="" />
          <AnimatedLogo size={20} active={false} label="" />
        </View>
      </>
    ),
  },
];
