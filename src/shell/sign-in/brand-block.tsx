/*
 * Draws the logo, a title and, when there is room, a subtitle above the sign-in card. The compact
 * flag picks one of two sets of sizes, while the sway moves only the logo.
 */
import { Animated, View } from 'react-native';
import { BrandImage } from '@/core/brand/brand-image';
import { config } from '@/core/config';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';
import { useSway } from './use-sway';

/**
 * Chosen once, when the module loads: a set session namespace gives the preview wording, otherwise
 * the ordinary one shows.
 */
const texts = config.sessionNamespace
  ? { title: 'كابتن المعاينة', subtitle: 'بيانات اختبار مشتركة مع المسوّقة ولوحة الإدارة' }
  : { title: 'Tavrel', subtitle: 'سجّل دخولك لتبدأ استلام طلباتك' };

/**
 * Both sets need the same fields, as one destructuring reads either. Going compact takes the least
 * height from 300 to 148 and the logo from 220 to 96.
 */
const roomy = { minHeight: 300, padding: 24, gap: 14, image: 220, corner: 44, size: 28, line: 42 };
const tight = { minHeight: 148, padding: 10, gap: 0, image: 96, corner: 22, size: 20, line: 28 };

/** The brand over the sign-in card; it makes room for the keyboard. */
export function BrandBlock({ isCompact }: { isCompact: boolean }) {
  const { headerText } = useTheme().colors;
  const { minHeight, padding, gap, image, corner, size, line } = isCompact ? tight : roomy;
  const sway = useSway();
  return (
    <View style={{ flexGrow: 1, minHeight, padding, gap, alignItems: 'center', justifyContent: 'center' }}>
      <Animated.View style={sway}>
        <BrandImage
          role="img"
          aria-label="شعار Tavrel"
          resizeMode="contain"
          style={{ width: image, height: image, borderRadius: corner }}
        />
      </Animated.View>
      <View>
        <Text
          role="heading"
          style={{ fontSize: size, lineHeight: line, fontWeight: '700', color: '#fff', textAlign: 'center' }}
        >
          {texts.title}
        </Text>
        {!isCompact && <Text style={{ color: headerText, textAlign: 'center' }}>{texts.subtitle}</Text>}
      </View>
    </View>
  );
}
