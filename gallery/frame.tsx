import { useLocalSearchParams } from 'expo-router';
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { OlvessaUIProvider } from '@/kit/theme/olvessa-ui-provider';
import { fonts, useFontsReady } from '@/platform/fonts';

const looks = {
  cedar: { background: '#F6F7F2', tokens: {} },
  coast: {
    background: '#EFF4F6',
    tokens: { ink: '#183745', inkSoft: '#4C6472', line: '#D6E3EA', brand: '#1F5870', brandSoft: '#E2EDF3' },
  },
  night: {
    background: '#0B1410',
    tokens: {
      surface: '#14211B',
      surfaceAlt: '#1D3127',
      ink: '#EEF3EC',
      inkSoft: '#A9BAB0',
      line: '#26392F',
      brand: '#9BD6B0',
      brandFill: '#2E7D55',
      brandSoft: '#1D3127',
      onBrand: '#FFFFFF',
      gold: '#E2BD73',
      onGold: '#1D1405',
      goldSoft: '#1D3127',
      goldInk: '#EEF3EC',
      success: '#7DD3A0',
      successSoft: '#173A28',
      warning: '#F0C670',
      warningSoft: '#3A2E14',
      danger: '#FF9B8C',
      dangerSoft: '#3A1D19',
      info: '#8CC8E6',
      infoSoft: '#15303D',
      heroFrom: '#0F2A1C',
      heroTo: '#0F2A1C',
      onHero: '#CFE3D6',
    },
  },
};

type Query = { theme?: keyof typeof looks; font?: 'normal' | 'large'; motion?: 'on' | 'off' };

/** What the application puts around its widgets, chosen by the page's address. */
export function Frame({ children }: { children: ReactNode }) {
  const { theme = 'cedar', font, motion } = useLocalSearchParams<Query>();
  const { background, tokens } = looks[theme];
  if (!useFontsReady()) return null;
  return (
    <OlvessaUIProvider
      theme={{ ...tokens, font: fonts, textScale: font === 'large' ? 1.15 : 1 }}
      reduceMotion={motion === 'off'}
    >
      <View style={{ flex: 1, backgroundColor: background }}>{children}</View>
    </OlvessaUIProvider>
  );
}
