/** The tones of a domed surface, each "#" and six hexadecimal digits. */
export interface FlowerRelief {
  /** The lit top. */
  crest: string;
  body: string;
  /** Where the dome falls away. */
  edge: string;
  /** The edge on which the whole stands. */
  side: string;
}

export interface WordRelief extends FlowerRelief {
  /** Around the letters. */
  rim: string;
}

export const FLOWER_GREEN = '#81BA5A';

export const FLOWER_RELIEF: FlowerRelief = {
  crest: '#B4DC8E',
  body: FLOWER_GREEN,
  edge: '#5E9A3C',
  side: '#3D6D25',
};

/** Hue in degrees, saturation and lightness from 0 to 1. */
export function toHsl(color: string) {
  const [red = 0, green = 0, blue = 0] = [1, 3, 5].map(
    (start) => Number.parseInt(color.slice(start, start + 2), 16) / 255,
  );
  const max = Math.max(red, green, blue);
  const min = Math.min(red, green, blue);
  const l = (max + min) / 2;
  const d = max - min;
  if (d === 0) return { h: 0, s: 0, l };
  const s = l > 0.5 ? d / (2 - max - min) : d / (max + min);
  if (max === red) return { h: 60 * ((green - blue) / d + (green < blue ? 6 : 0)), s, l };
  return { h: 60 * (max === green ? (blue - red) / d + 2 : (red - green) / d + 4), s, l };
}

function fromHsl(h: number, s: number, l: number) {
  const a = s * Math.min(l, 1 - l);
  const channels = [0, 8, 4].map((n) => {
    const k = (n + h / 30) % 12;
    const channel = l - a * Math.max(-1, Math.min(k - 3, 9 - k, 1));
    return Math.round(255 * channel)
      .toString(16)
      .padStart(2, '0');
  });
  return `#${channels.join('')}`.toUpperCase();
}

function shiftLightness(color: string, delta: number) {
  const { h, s, l } = toHsl(color);
  return fromHsl(h, s, Math.min(0.94, Math.max(0.04, l + delta)));
}

/** The default tones in the hue of a tint: never greyer than a quarter, never stronger than they are. */
function tinted(tint: string): FlowerRelief {
  const { h, s } = toHsl(tint);
  const tone = (color: string) => {
    const own = toHsl(color);
    return fromHsl(h, Math.min(own.s, Math.max(s, 0.25)), own.l);
  };
  const { crest, body, edge, side } = FLOWER_RELIEF;
  return { crest: tone(crest), body: tone(body), edge: tone(edge), side: tone(side) };
}

function wordOf({ crest, body, edge }: FlowerRelief, dark: boolean): WordRelief {
  const side = shiftLightness(edge, dark ? -0.22 : -0.2);
  return dark
    ? { crest: shiftLightness(crest, 0.06), body, edge, side, rim: side }
    : {
        crest: edge,
        body: shiftLightness(edge, -0.08),
        edge: shiftLightness(edge, -0.14),
        side,
        rim: side,
      };
}

/** The tones of emblem and word mark; `dark` tells that the word stands on a dark surface. */
export function markRelief(tint?: string, dark = false): { flower: FlowerRelief; word: WordRelief } {
  const flower = tint ? tinted(tint) : { ...FLOWER_RELIEF };
  return { flower, word: wordOf(flower, dark) };
}
