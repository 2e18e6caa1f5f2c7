import type { Id } from '@/domain/records/vocabulary';

/** Each row once, where it was first seen, as it was told last. */
export function merged<Row extends { id: Id }>(known: readonly Row[], told: readonly Row[] = []): Row[] {
  const rows = new Map(known.map((row) => [row.id, row]));
  for (const row of told) rows.set(row.id, row);
  return [...rows.values()];
}
