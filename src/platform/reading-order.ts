import { createElement, Fragment, type ReactElement, type ReactNode } from 'react';

/**
 * What an Arabic sentence would turn around: "#102" reads "102#", "−5,000" reads "5,000−", "30%" reads "%30", and a
 * phone number or a date begins with its last group.
 */
const oneWay = new RegExp(
  `(?<![\\w.,\\u200e\\u2066-\\u2068]|D)(${[
    '#[\\w-]*D', // a reference
    '(?:\\+D|[0٠۰]DD)D*(?:[ -]D{2,})+', // a phone number in groups
    'D{4}-DD-DD', // a date
    'D+(?:\\.D+)?%', // a share
    '(?<![\\u0620-\\u064a])[+\\-−]D(?:D|,)*(?:\\.D+)?', // an amount with its sign; a hyphen joins words
  ].join('|')})`.replaceAll('D', '[0-9٠-٩۰-۹]'),
);

/** The spaces where no line ends: "10:30 ص" and "200 مل" stay whole, and a dot between facts stays with the next one. */
const tied = /(?<=[0-9٠-٩]) (?=(?:[\u0620-\u064a]|مل|كغ|سم|قطعة?)(?![\u0620-\u064a]))|(?<= ·) /g;
const NO_BREAK = '\u00a0';

/** A text as it is drawn, in pieces; every second one is a number that keeps its order, and its line. */
export const piecesOf = (text: string): string[] =>
  text
    .replace(tied, NO_BREAK)
    .split(oneWay)
    .map((piece, index) => (index % 2 === 0 ? piece : piece.replaceAll(' ', NO_BREAK)));

const isolated = /[\u2066-\u2068][^\u2069]*\u2069/g;
const latinLetter = /[A-Za-z\u00c0-\u024f\u200e]/;
const arabicLetter = /[\u0620-\u064a\u066e-\u06d3\u200f]/;

/** A phone takes the direction of a text from its first letter, and that may be a Latin one, or none at all. */
function seemsLeftToRight(text: string): boolean {
  const latin = text.search(latinLetter);
  const arabic = text.search(arabicLetter);
  if (arabic === -1) return latin === -1 && text.includes(' ');
  return latin !== -1 && latin < arabic;
}

/** The text with marks around its numbers. */
export const withMarks = (text: string): string =>
  piecesOf(text)
    .map((piece, index) => (index % 2 === 0 ? piece : `\u2066${piece}\u2069`))
    .join('');

/** A text as a phone draws it, with marks that nobody sees; tests find it by the same function. */
export function inReadingOrder(text: string): string {
  const ordered = withMarks(text);
  return seemsLeftToRight(ordered.replace(isolated, '')) ? `\u200f${ordered}` : ordered;
}

const isWritten = (child: ReactNode) => typeof child === 'string' || typeof child === 'number';

/** What stands in a text; null when there is more than letters in it. */
export function writtenIn(children: ReactNode): string | null {
  if (!Array.isArray(children)) return isWritten(children) ? String(children) : null;
  // A part that shows only at times leaves nothing in its place.
  const parts = children.filter((child) => child != null && typeof child !== 'boolean');
  return parts.every(isWritten) ? parts.join('') : null;
}

/** Draws the letters that stand beside elements, such as words of another look; null without such letters. */
export function drawnBeside(children: ReactNode, draw: (text: string) => ReactNode): ReactElement | null {
  if (!Array.isArray(children)) return null;
  const drawn = children.map((child: ReactNode) => (isWritten(child) ? draw(String(child)) : child));
  return createElement(Fragment, null, ...drawn);
}
