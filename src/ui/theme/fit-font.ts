/** The font size for a value where `size` fits a short one. */
export function fitFont(text: string, size: number): number {
  const { length } = text;
  const factor = length <= 13 ? 1 : length <= 17 ? 0.85 : length <= 21 ? 0.72 : 0.6;
  return Math.round(size * factor);
}
