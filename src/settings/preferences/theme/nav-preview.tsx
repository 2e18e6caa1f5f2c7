/*
 * Draws a miniature bottom bar with sample icons, the first of them lit. The style is read from
 * the UI context and decides the spacing of the bar and which component draws each place. The
 * parts take their colours from the theme, and nothing here responds to a press.
 */
import { useContext } from 'react';
import { View } from 'react-native';
import type { IconName } from '@/domain/looks';
import type { Preferences } from '@/domain/preferences';
import { Icon } from '@/ui/icons/icon';
import { Text } from '@/ui/text/text';
import { UiContext } from '@/ui/theme/ui-context';
import { useTheme } from '@/ui/theme/use-theme';

type Style = Preferences['navStyle'];

/**
 * The first entry is the lit one and `plus` becomes the sale button. The names also serve as React
 * keys, so none may appear twice.
 */
const icons: readonly IconName[] = ['home', 'box', 'plus', 'store', 'wallet'];

/** The bottom bar in small, in the style of its place. */
export function NavPreview() {
  const { colors } = useTheme();
  // Taken from context, not from a prop, so a surrounding `InLook` can show a style that is not in
  // use yet.
  const { navStyle } = useContext(UiContext).prefs;
  return (
    <View
      testID={`nav-preview-${navStyle}`}
      style={{
        flexDirection: 'row-reverse',
        alignItems: 'center',
        justifyContent: 'space-around',
        // The circle of the lit place rises out of the bar.
        marginTop: navStyle === 'orb' ? 26 : 10,
        paddingVertical: navStyle === 'compact' ? 6 : 8,
        borderTopWidth: 1,
        borderTopColor: colors.border,
        backgroundColor: colors.card,
      }}
    >
      {icons.map((icon, place) => {
        // The sale button is settled first, whatever the style. In the `orb` style home then
        // becomes the raised circle, while box, store and wallet remain ordinary places.
        if (icon === 'plus') return <SaleButton key={icon} navStyle={navStyle} />;
        if (place === 0 && navStyle === 'orb') return <Orb key={icon} icon={icon} />;
        return <Place key={icon} icon={icon} isLit={place === 0} navStyle={navStyle} />;
      })}
    </View>
  );
}

function SaleButton({ navStyle }: { navStyle: Style }) {
  const { action } = useTheme().colors;
  // In the classic style the button is 34 wide and lifted by 14. In the others it is 28 and stays
  // in line. Half the size as radius, 17 or 14, keeps it round.
  const isRaised = navStyle === 'classic';
  const size = isRaised ? 34 : 28;
  return (
    <View
      style={{
        width: size,
        height: size,
        marginTop: isRaised ? -14 : 0,
        alignItems: 'center',
        justifyContent: 'center',
        borderRadius: size / 2,
        backgroundColor: action,
      }}
    >
      <Icon name="plus" size={isRaised ? 18 : 15} color="#fff" />
    </View>
  );
}

/**
 * The circle is 40 high with a top margin of -30, so it adds only 10 to the height of its column
 * and the rest stands above. Its border has the bar's own colour, which sets the circle apart from
 * the bar.
 */
function Orb({ icon }: { icon: IconName }) {
  const { action, card, primary } = useTheme().colors;
  return (
    <View style={{ width: 44, alignItems: 'center' }}>
      <View
        style={{
          width: 40,
          height: 40,
          marginTop: -30,
          alignItems: 'center',
          justifyContent: 'center',
          borderRadius: 20,
          borderWidth: 4,
          borderColor: card,
          backgroundColor: action,
        }}
      >
        <Icon name={icon} size={16} color="#fff" />
      </View>
      <Text style={{ fontSize: 10, fontWeight: '700', textAlign: 'center', color: primary }}>اليوم</Text>
    </View>
  );
}

interface PlaceProps {
  icon: IconName;
  isLit: boolean;
  navStyle: Style;
}

/**
 * A lit place has the primary colour, and the classic style adds a soft background. In the `orb`
 * style no lit place arrives here, as `Orb` draws it.
 */
function Place({ icon, isLit, navStyle }: PlaceProps) {
  const { soft, primary, muted } = useTheme().colors;
  return (
    <View
      style={{
        paddingHorizontal: 8,
        paddingVertical: 4,
        borderRadius: 10,
        backgroundColor: isLit && navStyle === 'classic' ? soft : undefined,
      }}
    >
      <Icon name={icon} size={navStyle === 'compact' ? 16 : 18} color={isLit ? primary : muted} />
    </View>
  );
}
