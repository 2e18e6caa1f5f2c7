import { ordered, PlainText } from '@/platform/plain-text';

const latinRun = /([A-Za-z](?:[A-Za-z0-9 .'&+-]*[A-Za-z0-9])?)/;

/** The name of a reward: Latin words stand out in a Latin face. */
export function BoldMixed({ text }: { text: string }) {
  const [words = '', latin, ...rest] = text.split(latinRun);
  const before = ordered({ children: words }).children ?? words;
  if (latin === undefined) return before;
  return (
    <>
      {before}
      {/* Size and colour are those of the text around it. */}
      <PlainText style={{ fontFamily: 'sans-serif', fontWeight: '700' }}>{latin}</PlainText>
      <BoldMixed text={rest.join('')} />
    </>
  );
}

/** With a space that does not break. */
export const CLUB = 'Olvessa\u00a0Plus';
