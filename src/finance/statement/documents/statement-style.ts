import { html } from '@/domain/html';

interface Sheet {
  page: string;
  text: string;
  head: string;
  totals: number;
}

const upright: Sheet = { page: 'size: A4; margin: 14mm 12mm 16mm', text: '10pt', head: '9pt', totals: 4 };
const wide: Sheet = {
  page: 'size: A4 landscape; margin: 12mm 10mm 14mm',
  text: '9.5pt',
  head: '8.5pt',
  totals: 5,
};

/** The look of a printed statement; a wide one lies on its side. */
const styleOf = ({ page, text, head, totals }: Sheet) => html`<style>
  @page {
    ${page};
    @bottom-center {
      content: "صفحة " counter(page) " من " counter(pages);
      font-family: OVArabic, "Noto Sans Arabic", "Segoe UI", Tahoma, sans-serif;
      font-size: 9pt;
      color: #64748b;
    }
  }
  html {
    /* Printers darken texts and leave out the colours behind them otherwise. */
    -webkit-print-color-adjust: exact;
    print-color-adjust: exact;
  }
  body {
    /* A page that reads from the right loses a hair's breadth there when it is printed. */
    margin: 0 2px;
    font: ${text}/1.5 OVArabic, "Noto Sans Arabic", "Segoe UI", Tahoma, sans-serif;
    color: #1f2d27;
    direction: rtl;
  }
  header {
    display: flex;
    justify-content: space-between;
    align-items: flex-start;
    gap: 24px;
    padding-bottom: 8px;
    margin-bottom: 10px;
    border-bottom: 2px solid #173f36;
  }
  .brand { font-size: 13pt; font-weight: bold; color: #173f36; }
  h1 { margin: 0; font-size: 16pt; color: #173f36; }
  h2 { margin: 14px 0 6px; font-size: 12pt; color: #173f36; break-after: avoid; }
  .details { font-size: 9pt; line-height: 1.7; color: #475569; overflow-wrap: anywhere; }
  .totals { display: grid; grid-template-columns: repeat(${totals}, 1fr); gap: 8px; margin-bottom: 12px; }
  .totals div { padding: 6px 10px; border: 1px solid #e2e8f0; border-radius: 8px; }
  .totals span { display: block; font-size: 8.5pt; color: #64748b; }
  .totals b { font-size: 11pt; }
  table { width: 100%; border-collapse: collapse; }
  thead { display: table-header-group; }
  tr { break-inside: avoid; }
  th { padding: 6px 8px; background: #173f36; color: #fff; font-size: ${head}; text-align: right; }
  td { padding: 6px 8px; border-bottom: 1px solid #e2e8f0; vertical-align: top; overflow-wrap: break-word; }
  tbody tr:nth-child(even) { background: #f8fafc; }
  .number { direction: ltr; text-align: left; font-variant-numeric: tabular-nums; white-space: nowrap; }
  /* Figures take the room they need, so that they stand under their heads; words share the rest. */
  td.number { width: 1px; }
  .line { white-space: nowrap; }
  b.number, i.number { unicode-bidi: isolate; font-style: normal; }
  .in { color: #166534; }
  .out { color: #b91c1c; }
  footer { break-before: avoid; margin-top: 10px; font-size: 8.5pt; color: #64748b; }
</style>`;

export const statementStyle = styleOf(upright);
export const wideStatementStyle = styleOf(wide);
