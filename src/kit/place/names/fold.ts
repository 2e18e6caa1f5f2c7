/** A text in the form in which names are compared. */
export interface FoldedName {
  folded: string;
  /** For each unit of `folded`, the index of the unit that it came from. */
  at: number[];
}

const span = (first: number, last: number) =>
  Array.from({ length: last - first + 1 }, (_, index) => String.fromCharCode(first + index));

const marks = [...span(0x64b, 0x65f), '\u0670', '\u0640', ...span(0x6d6, 0x6ed)];
const spaces = [
  ...' \t\n\v\f\r\u00a0\u1680',
  ...span(0x2000, 0x200a),
  ...'\u2028\u2029\u202f\u205f\u3000\ufeff',
];

const folds = new Map([
  ...marks.map((mark) => [mark, ''] as const),
  ...spaces.map((space) => [space, ' '] as const),
  ...span(0x660, 0x669).map((digit, value) => [digit, `${value}`] as const),
  ...span(0x6f0, 0x6f9).map((digit, value) => [digit, `${value}`] as const),
  ...Object.entries({ أ: 'ا', إ: 'ا', آ: 'ا', ٱ: 'ا', ة: 'ه', ى: 'ي', ؤ: 'و', ئ: 'ي', ک: 'ك', ی: 'ي' }),
]);

/** Leaves of a text what tells names apart: no vowel marks, one form of each letter, single spaces. */
export function foldArabic(text: string): FoldedName {
  let folded = '';
  let last = ' ';
  const at: number[] = [];
  for (let index = 0; index < text.length; index++) {
    const source = text.charAt(index);
    const unit = folds.get(source) ?? source.toLowerCase();
    if (unit === '' || (unit === ' ' && last === ' ')) continue;
    last = unit;
    folded += unit;
    while (at.length < folded.length) at.push(index);
  }
  return last === ' ' ? { folded: folded.slice(0, -1), at: at.slice(0, -1) } : { folded, at };
}

/** The folded name without its article: الميدان stands under م. */
export const bareName = (name: string, { folded } = foldArabic(name)) => folded.replace(/^ال(?=[^ ])/, '');
