import { View } from 'react-native';
import { Icon } from '@/ui/icons/icon';
import { useTheme } from '@/ui/theme/use-theme';

/** Says that the card leads somewhere. */
export const OpeningChevron = () => (
  <View style={{ transform: [{ rotate: '90deg' }] }}>
    <Icon name="chev" size={16} color={useTheme().colors.muted} />
  </View>
);
