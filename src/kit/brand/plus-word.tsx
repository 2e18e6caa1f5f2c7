import { View } from 'react-native';
import { isLight } from '@/kit/theme/colors';
import { useUITheme } from '@/kit/theme/ui-context';
import { plusLayout } from './plus-layout';
import { PlusLetter } from './plus-letter';
import { PLUS_CAP_UNITS, PLUS_INK, PLUS_LETTERS } from './plus-letters';
import { markRelief, type WordRelief } from './relief';

/** Around the ink, on every side. */
const MARGIN = 120;

export const plusWordWidth = (cap: number) => ((PLUS_INK.width + 2 * MARGIN) * cap) / PLUS_CAP_UNITS;
export const plusWordHeight = (cap: number) => ((PLUS_INK.height + 2 * MARGIN) * cap) / PLUS_CAP_UNITS;

interface Props {
  /** The height of a capital. */
  cap?: number;
  /** From a straight line at 0 to an arc at 1. */
  bend?: number;
  radius?: number;
  /** A thin band around the letters, in the theme's surface; null for none. */
  halo?: string | null;
  relief?: WordRelief;
  /** Without one the word is decoration. */
  label?: string;
  testID?: string;
}

/** The word of the rewards programme. */
export function PlusWord({ cap = 11, bend = 0, radius = 0, halo, relief, label, testID }: Props) {
  const { surface } = useUITheme();
  const dark = !isLight(surface);
  const width = plusWordWidth(cap);
  const height = plusWordHeight(cap);
  const poses = plusLayout(cap, bend, radius);
  return (
    <View
      {...(label ? { accessible: true, role: 'img', 'aria-label': label } : { 'aria-hidden': true })}
      testID={testID}
      style={{ width, height, pointerEvents: 'none' }}
    >
      {PLUS_LETTERS.map(({ char }, index) => {
        const { x, y, rotate } = poses[index] ?? { x: 0, y: 0, rotate: 0 };
        return (
          <View
            key={char}
            testID={char}
            style={{
              position: 'absolute',
              left: width / 2 + x,
              top: height / 2 + y,
              width: 0,
              height: 0,
              transform: [{ rotate: `${rotate}deg` }],
            }}
          >
            <PlusLetter
              index={index}
              cap={cap}
              relief={relief ?? markRelief(undefined, dark).word}
              halo={halo === undefined ? surface : halo}
              tilt={rotate}
              dark={dark}
            />
          </View>
        );
      })}
    </View>
  );
}
