/*
 * Holds the typed rows of a band editor and works out bands and faults from them on every render,
 * so these can't fall out of step with the text. Which faults are shown depends on marks made of a
 * row's key and a field, so a mark stays with its row when others are removed.
 */
import { useState } from 'react';
import type { FeeBand } from '@/domain/records/shipping';
import { addRow, type BandDraft, draftFromTiers, removeRow, sameTiers, tiersFromDraft } from './fee-bands';

type Field = 'to' | 'fee';

const fields = ['to', 'fee'] as const;
const markOf = ({ key }: BandDraft, field: Field) => `${key} ${field}`;
const isWritten = ({ to, fee }: BandDraft) => to.trim() !== '' || fee.trim() !== '';
/**
 * There is at least one row to type in, even when nothing is stored.
 */
const startOf = (initial: readonly FeeBand[]) => (initial.length > 0 ? draftFromTiers(initial) : addRow([]));

/** Bands while they are edited. A fault shows once its field was touched, or when all are revealed. */
export function useBandDraft(initial: readonly FeeBand[], isNew: boolean) {
  const [rows, setRows] = useState(() => startOf(initial));
  // Filled once, from the rows of the first render; keys made later are not in it.
  const [first] = useState(() => new Set(rows.map(({ key }) => key)));
  const [touched, setTouched] = useState<ReadonlySet<string>>(new Set());
  const { tiers, issues } = tiersFromDraft(rows);
  const touch = (...marks: string[]) => setTouched((before) => new Set([...before, ...marks]));

  return {
    rows,
    tiers,
    issues,
    isChanged: isNew || (initial.length > 0 ? !sameTiers(tiers, initial) : rows.some(isWritten)),
    /** It stood there when the editor opened. */
    isOld: ({ key }: BandDraft) => first.has(key),
    shownIssues(row: BandDraft, index: number): { to?: string; fee?: string } {
      const shown = issues.filter((issue) => issue.row === index && touched.has(markOf(row, issue.field)));
      return Object.fromEntries(shown.map(({ field, message }) => [field, message]));
    },
    change(row: BandDraft) {
      const before = rows.find(({ key }) => key === row.key);
      // Marks only the fields whose text differs, so typing an end doesn't yet reveal a missing
      // fee.
      touch(...fields.filter((field) => before?.[field] !== row[field]).map((field) => markOf(row, field)));
      setRows((all) => all.map((one) => (one.key === row.key ? row : one)));
    },
    add() {
      const last = rows.at(-1);
      // The last band may have a blank end until another follows it; marking it shows that fault
      // at once.
      if (last) touch(markOf(last, 'to'));
      setRows(addRow);
    },
    remove: (index: number) => setRows((all) => removeRow(all, index)),
    discard() {
      setRows(startOf(initial));
      setTouched(new Set());
    },
    reveal: () => touch(...rows.flatMap((row) => fields.map((field) => markOf(row, field)))),
  };
}
