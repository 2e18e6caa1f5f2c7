import { html } from '@/domain/html';
import { paperStyle, upright } from '@/ui/paper/paper-style';

/** The look of the printed supply request. */
export const supplyStyle = paperStyle(
  upright,
  html`
  h1 { white-space: nowrap; }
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
  span.number { unicode-bidi: isolate; }
  .missing { color: #b91c1c; font-weight: bold; }
  .wanted { color: #173f36; font-weight: bold; }
`,
);
