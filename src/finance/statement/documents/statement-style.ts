/*
 * Puts together the styles of the two printed statements from one set of rules; they differ in the
 * shape of the paper and in how many totals stand side by side.
 */
import { html } from '@/domain/html';
import { paperStyle, upright, wide } from '@/ui/paper/paper-style';

/**
 * totals is the number of equal columns in the strip of totals; any beyond it wrap to the next
 * line.
 */
const statement = (totals: number) => html`
  h2 { margin: 14px 0 6px; font-size: 12pt; color: #173f36; break-after: avoid; }
  .totals { display: grid; grid-template-columns: repeat(${totals}, 1fr); gap: 8px; margin-bottom: 12px; }
  .totals div { padding: 6px 10px; border: 1px solid #e2e8f0; border-radius: 8px; }
  .totals span { display: block; font-size: 8.5pt; color: #64748b; }
  .totals b { font-size: 11pt; }
  td { overflow-wrap: break-word; }
  tbody tr:nth-child(even) { background: #f8fafc; }
  /* Figures take the room they need, so that they stand under their heads; words share the rest. */
  td.number { width: 1px; }
  .line { white-space: nowrap; }
  b.number, i.number { unicode-bidi: isolate; font-style: normal; }
  .in { color: #166534; }
  .out { color: #b91c1c; }
  footer { break-before: avoid; }
`;

/** The look of a printed statement; a wide one lies on its side. */
export const statementStyle = paperStyle(upright, statement(4));
/**
 * A parcel row has twelve cells, against eight at most in the upright statement.
 */
export const wideStatementStyle = paperStyle(wide, statement(5));
