import { type Html, html } from '@/domain/html';

/** A figure or a day in the midst of Arabic words: it reads from the left. */
export const figure = (text: string | number): Html => html`<i class="number">${text}</i>`;

/** Words with a number such as #57 in them, whose sign would stand on its other side. */
export const withNumbers = (text: string): Html[] =>
  text.split(/(#\S+)/).map((part) => (part.startsWith('#') ? figure(part) : html`${part}`));

export const emptyRow = (columns: number, text: string): Html =>
  html`<tr><td colspan="${columns}">${text}</td></tr>`;

export const tableOf = (columns: readonly string[], rows: readonly Html[], empty: string): Html => html`
<table>
<thead><tr>${columns.map((column) => html`<th>${column}</th>`)}</tr></thead>
<tbody>${rows.length > 0 ? rows : emptyRow(columns.length, empty)}
</tbody>
</table>`;

interface Page {
  style: Html;
  title: string;
  details: readonly Html[];
  content: readonly Html[];
  footer: string;
}

/** What all printed statements have in common. */
export const statementPage = ({ style, title, details, content, footer }: Page): string =>
  html`<!doctype html>
<html lang="ar" dir="rtl">
<head>
<meta charset="utf-8">
${style}
</head>
<body>
<header>
  <div>
    <div class="brand">Olvessa</div>
    <h1>${title}</h1>
  </div>
  <div class="details">${details.map((line) => html`<div>${line}</div>`)}</div>
</header>
${content}
<footer>${footer}</footer>
</body>
</html>`.text;
