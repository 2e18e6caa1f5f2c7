/*
 * Puts the bar in a rounded frame and passes the given navStyle to it through InLook, without
 * saving anything.
 */
import { View } from 'react-native';
import type { Preferences } from '@/domain/preferences';
import { useTheme } from '@/ui/theme/use-theme';
import { InLook } from './in-look';
import { NavPreview } from './nav-preview';

/** The bottom bar alone, in a style not yet taken. */
export function NavShapePreview({ navStyle }: { navStyle: Preferences['navStyle'] }) {
  // Read outside InLook, so the frame takes its colours from the theme around it and not from the
  // look being tried.
  const { bg, border } = useTheme().colors;
  return (
    <View style={{ padding: 14 }}>
      <View
        accessible
        role="img"
        aria-label="معاينة شكل القائمة"
        style={{
          overflow: 'hidden',
          paddingTop: 4,
          borderRadius: 18,
          borderWidth: 1,
          borderColor: border,
          backgroundColor: bg,
        }}
      >
        <InLook look={{ navStyle }}>
          <NavPreview />
        </InLook>
      </View>
    </View>
  );
}
