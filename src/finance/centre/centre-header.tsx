/*
 * Lays out the top of the finance centre: the title with the captain's name under it, then the eye
 * that hides amounts and the store button. The parent owns the hidden flag, so a press on the eye
 * is just reported and the new value comes back as a prop.
 */
import { View } from 'react-native';
import { useBrandSource } from '@/core/brand/use-brand-source';
import { StoreButton } from '@/kit/logo/store-button';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';
import { EyeToggle } from './eye-toggle';

interface Props {
  captain: string;
  hidden: boolean;
  onToggleHidden: () => void;
  onHub: () => void;
}

export function CentreHeader({ captain, hidden, onToggleHidden, onHub }: Props) {
  const { s } = useTheme();
  const image = useBrandSource();
  return (
    <View style={s.row}>
      <View style={{ flex: 1 }}>
        <Text role="heading" style={s.pageTitle}>
          حسابي
        </Text>
        <Text numberOfLines={2} style={s.muted}>
          {`مركزك المالي · ${captain}`}
        </Text>
      </View>
      <EyeToggle hidden={hidden} onPress={onToggleHidden} />
      <StoreButton image={image} label="متجرك" hint="الوجهات الأخرى والتفضيلات والإعدادات" onPress={onHub} />
    </View>
  );
}
