/*
 * Builds the style sheet that printed documents share, from a paper format and the rules a
 * document adds. Those rules come last, so at equal specificity they win over the shared ones.
 */
import { type Html, html } from '@/domain/html';

/**
 * The measures that differ between formats; colours and spacing are the same for both.
 */
interface Paper {
  /** Size and margins, as `@page` takes them. */
  page: string;
  /**
   * Font size of the body, whose lines are 1.5 times as high: 10pt gives 15pt.
   */
  text: string;
  /**
   * Font size of the table's column heads, not of the page's `header`.
   */
  head: string;
}

/**
 * Margins are top, sides, bottom. That leaves 210 - 2 * 12 = 186 mm of width for a table; the wide
 * format leaves 297 - 2 * 10 = 277 mm.
 */
export const upright: Paper = { page: 'size: A4; margin: 14mm 12mm 16mm', text: '10pt', head: '9pt' };
export const wide: Paper = {
  page: 'size: A4 landscape; margin: 12mm 10mm 14mm',
  text: '9.5pt',
  head: '8.5pt',
};

/**
 * Needed twice: the page number stands in the page margin, which inherits nothing from `body`.
 */
const faces = html`OVArabic, "Noto Sans Arabic", "Segoe UI", Tahoma, sans-serif`;

/** What all printed documents look like; each adds what it alone has. */
export const paperStyle = ({ page, text, head }: Paper, own: Html): Html => html`<style>
  @page {
    ${page};
    @bottom-center {
      content: "صفحة " counter(page) " من " counter(pages);
      font-family: ${faces};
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
    font: ${text}/1.5 ${faces};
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
  .details { font-size: 9pt; line-height: 1.7; color: #475569; overflow-wrap: anywhere; }
  table { width: 100%; border-collapse: collapse; }
  thead { display: table-header-group; }
  tr { break-inside: avoid; }
  th { padding: 6px 8px; background: #173f36; color: #fff; font-size: ${head}; text-align: right; }
  td { padding: 6px 8px; border-bottom: 1px solid #e2e8f0; vertical-align: top; }
  .number { direction: ltr; text-align: left; font-variant-numeric: tabular-nums; white-space: nowrap; }
  footer { margin-top: 10px; font-size: 8.5pt; color: #64748b; }
${own}</style>`;
