import Svg, { Path } from 'react-native-svg';
import type { IconName } from '@/domain/looks';
import { useTheme } from '@/ui/theme/use-theme';
import { iconPaths } from './icon-paths';

interface IconProps {
  name: IconName;
  size?: number;
  /** The theme's `primary` unless given. */
  color?: string;
}

/** One of the application's line icons; an unknown name draws the parcel. The control around it is labelled. */
export function Icon({ name, size = 22, color }: IconProps) {
  const { primary } = useTheme().colors;
  return (
    <Svg
      width={size}
      height={size}
      viewBox="0 0 24 24"
      fill="none"
      stroke={color ?? primary}
      strokeWidth={1.9}
      strokeLinecap="round"
      strokeLinejoin="round"
    >
      <Path d={iconPaths.get(name) ?? iconPaths.get('box')} />
    </Svg>
  );
}
