const HEX = /^#([0-9a-f]{3}|[0-9a-f]{6}|[0-9a-f]{8})$/i;
const RGB = /^rgba?\(\s*(\d+)\s*,\s*(\d+)\s*,\s*(\d+)\s*(,\s*[\d.]+\s*)?\)$/i;
const RGB_START = /^rgba?\(\s*(\d+)\s*,\s*(\d+)\s*,\s*(\d+)/i;

/** Red, green and blue as texts; a colour's own opacity is left out. */
function channels(color: string, rgb: RegExp): string[] | undefined {
  const text = color.trim();
  const hex = HEX.exec(text)?.[1];
  if (hex) {
    const digits = hex.length === 3 ? hex.replace(/./g, '$&$&') : hex;
    return [0, 2, 4].map((start) => String(Number.parseInt(digits.slice(start, start + 2), 16)));
  }
  return rgb.exec(text)?.slice(1, 4);
}

/** The colour at the given opacity; a colour that is neither hex nor rgb() stays as it is. */
export function withAlpha(color: string, alpha: number) {
  const rgb = channels(color, RGB);
  const opacity = Math.round(Math.min(1, Math.max(0, alpha)) * 1000) / 1000;
  return rgb ? `rgba(${rgb.join(',')},${opacity})` : color;
}

function linear(channel: string) {
  const value = Number(channel) / 255;
  return value <= 0.03928 ? value / 12.92 : ((value + 0.055) / 1.055) ** 2.4;
}

/** Whether a fill is light enough to need dark ink, by its relative luminance. */
export function isLight(color: string) {
  const [red = 0, green = 0, blue = 0] = channels(color, RGB_START)?.map(linear) ?? [];
  return 0.2126 * red + 0.7152 * green + 0.0722 * blue > 0.5;
}
