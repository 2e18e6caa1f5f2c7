/*
 * Draws the icon set as a wrapping grid, with each icon at three sizes above its name. The grid is
 * built from the shared name list, so a new name shows up here with no edit.
 */
import { View } from 'react-native';
import { iconNames } from '@/domain/looks';
import { Icon } from '@/ui/icons/icon';
import { Text } from '@/ui/text/text';
import type { Exhibit } from '../exhibit';

/**
 * The name doubles as the React key, so the list must not repeat one. Aligning to the bottom puts
 * sizes 12, 20 and 32 on a common base for comparison.
 */
const Icons = () => (
  <View style={{ flexDirection: 'row-reverse', flexWrap: 'wrap', gap: 8 }}>
    {iconNames.map((name) => (
      <View key={name} style={{ width: 80, alignItems: 'center' }}>
        <View style={{ flexDirection: 'row', alignItems: 'flex-end', gap: 6 }}>
          <Icon name={name} size={12} />
          <Icon name={name} size={20} />
          <Icon name={name} size={32} />
        </View>
        <Text style={{ fontSize: 9, textAlign: 'center' }}>{name}</Text>
      </View>
    ))}
  </View>
);

export const exhibits: Exhibit[] = [{ name: 'icons', draw: () => <Icons /> }];
