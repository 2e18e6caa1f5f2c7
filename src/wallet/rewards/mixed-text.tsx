import { Text } from '@/ui/text/text';

const latinRun = /([A-Za-z](?:[A-Za-z0-9 .'&+-]*[A-Za-z0-9])?)/;

/** The name of a reward: Latin words stand out in a Latin face. */
export function BoldMixed({ text }: { text: string }) {
  const [before = '', latin, ...rest] = text.split(latinRun);
  if (latin === undefined) return before;
  return (
    <>
      {before}
      <Text style={{ fontFamily: 'sans-serif', fontWeight: '700' }}>{latin}</Text>
      <BoldMixed text={rest.join('')} />
    </>
  );
}

/** With a space that does not break. */
export const CLUB = 'Olvessa\u00a0Plus';
