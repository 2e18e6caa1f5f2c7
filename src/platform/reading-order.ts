import type { ReactNode } from 'react';

/**
 * What an Arabic sentence would turn around: "#102" reads "102#", "−5,000" reads "5,000−", and a phone number or a
 * date begins with its last group.
 */
const oneWay =
  /(?<![\w.,\u0660-\u0669\u200e\u2066-\u2068])(#[\w-]*\d|(?:\+\d|0\d\d)\d*(?:[ -]\d{2,})+|\d{4}-\d\d-\d\d|[+\-−]\d[\d,]*(?:\.\d+)?)/;

/** A text in pieces; every second one is a number that keeps its order. */
export const piecesOf = (text: string): string[] => text.split(oneWay);

const isolated = /[\u2066-\u2068][^\u2069]*\u2069/g;
const letter = /[A-Za-z\u00c0-\u024f\u0590-\u08ff\u200e\u200f]/;
const arabicLetter = /[\u0590-\u08ff]/;

/** A phone takes the direction of a text from its first letter, and that may be a Latin one, or none at all. */
function seemsLeftToRight(text: string): boolean {
  const [first] = text.match(letter) ?? [];
  if (!first) return text.includes(' ');
  return !arabicLetter.test(first) && first !== '\u200f' && arabicLetter.test(text);
}

/** A text as a phone draws it, with marks that nobody sees; tests find it by the same function. */
export function inReadingOrder(text: string): string {
  const ordered = piecesOf(text)
    .map((piece, index) => (index % 2 === 0 ? piece : `\u2066${piece}\u2069`))
    .join('');
  return seemsLeftToRight(ordered.replace(isolated, '')) ? `\u200f${ordered}` : ordered;
}

const isWritten = (child: ReactNode) => typeof child === 'string' || typeof child === 'number';

/** What stands in a text; null when there is more than letters in it. */
export function writtenIn(children: ReactNode): string | null {
  if (Array.isArray(children)) return children.every(isWritten) ? children.join('') : null;
  return isWritten(children) ? String(children) : null;
}
