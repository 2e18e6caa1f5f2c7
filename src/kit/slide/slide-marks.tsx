import Svg, { Path } from 'react-native-svg';

interface Props {
  size: number;
  color: string;
}

const Mark = ({ size, color, strokeWidth, d }: Props & { strokeWidth: number; d: string }) => (
  <Svg width={size} height={size} viewBox="0 0 24 24">
    <Path
      d={d}
      fill="none"
      stroke={color}
      strokeWidth={strokeWidth}
      strokeLinecap="round"
      strokeLinejoin="round"
    />
  </Svg>
);

/** Points to the goal. */
export const Onward = (props: Props) => <Mark {...props} strokeWidth={2.4} d="M15 5 L8 12 L15 19" />;

export const Plane = (props: Props) => (
  <Mark {...props} strokeWidth={2} d="M3 3 L21 10.5 L13.5 13.5 L10.5 21 Z M3 3 L13.5 13.5" />
);
