const LONGEST = 5;

/** The ASCII digit of the same value, for an Arabic or a Persian one. */
const asciiDigit = (digit: string) => `${digit.charCodeAt(0) % 16}`;

/** The number that a person has typed, in whatever digits; null when there is none. */
export function typedCount(text: string) {
  const digits = text
    .replace(/[\u0660-\u0669\u06f0-\u06f9]/g, asciiDigit)
    .replace(/\D/g, '')
    .slice(0, LONGEST);
  return digits ? Number(digits) : null;
}

interface Range {
  value: number | null;
  min: number;
  max: number;
}

/** Where a button leads; without a number it leads to the smallest one. */
export const steppedCount = ({ value, min, max }: Range, by: 1 | -1) =>
  value === null ? min : Math.min(Math.max(value + by, min), Math.max(min, max));

export const canStep = ({ value, min, max }: Range) => ({
  more: value === null || value < max,
  less: value !== null && value > min,
});
