import { html } from '@/domain/html';

/** The look of the printed supply request. */
export const supplyStyle = html`<style>
  @page {
    size: A4;
    margin: 14mm 12mm 16mm;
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
    font: 10pt/1.5 OVArabic, "Noto Sans Arabic", "Segoe UI", Tahoma, sans-serif;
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
  h1 { margin: 0; font-size: 16pt; color: #173f36; white-space: nowrap; }
  .details { font-size: 9pt; line-height: 1.7; color: #475569; overflow-wrap: anywhere; }
  .alert {
    margin-bottom: 10px;
    padding: 6px 10px;
    border: 1px solid #f2c48d;
    border-radius: 8px;
    background: #fff6ea;
    color: #8a4b08;
    font-weight: bold;
  }
  .note { margin: 0 0 10px; white-space: pre-line; overflow-wrap: anywhere; }
  table { width: 100%; border-collapse: collapse; }
  thead { display: table-header-group; background: #173f36; }
  tr { break-inside: avoid; }
  th { padding: 6px 8px; background: #173f36; color: #fff; font-size: 9pt; text-align: right; }
  td { padding: 6px 8px; border-bottom: 1px solid #e2e8f0; vertical-align: top; }
  .product { width: 100%; overflow-wrap: anywhere; }
  .urgent td { background: #fff1f0; }
  .urgent td:first-child { border-right: 4px solid #b91c1c; }
  .pill {
    display: inline-block;
    padding: 0 7px;
    border-radius: 999px;
    background: #b91c1c;
    color: #fff;
    font-size: 8pt;
  }
  .number { direction: ltr; text-align: left; font-variant-numeric: tabular-nums; white-space: nowrap; }
  span.number { unicode-bidi: isolate; }
  .missing { color: #b91c1c; font-weight: bold; }
  .wanted { color: #173f36; font-weight: bold; }
  footer { margin-top: 10px; font-size: 8.5pt; color: #64748b; }
</style>`;
