import { type ZipEntry, zip } from './zip';

export type Cell = string | number | null | undefined;

export interface WorkbookSheet {
  name: string;
  rows: readonly (readonly Cell[])[];
  /** Number of the row that heads the table, from 1: it stays in sight, and is repeated on every printed page. */
  header: number;
  /** Of the columns, in characters. */
  widths: readonly number[];
}

const DECLARATION = '<?xml version="1.0" encoding="UTF-8" standalone="yes"?>';
const FORMATS = 'http://schemas.openxmlformats.org';
const MAIN = `${FORMATS}/spreadsheetml/2006/main`;
const RELATIONSHIPS = `${FORMATS}/officeDocument/2006/relationships`;
const SPREADSHEET = 'application/vnd.openxmlformats-officedocument.spreadsheetml';

const entities: Record<string, string> = { '&': '&amp;', '<': '&lt;', '>': '&gt;', '"': '&quot;' };

/** XML knows no way to write these characters. */
// biome-ignore lint/suspicious/noControlCharactersInRegex: they are what is taken out
const unwritable = /[\u0000-\u0008\u000b\u000c\u000e-\u001f\ufffe\uffff]/g;

const escaped = (text: string): string =>
  text.replace(unwritable, '').replace(/[&<>"]/g, (character) => entities[character] ?? character);

/** 1 is A, 26 is Z, 27 is AA. */
function columnLetters(column: number): string {
  let letters = '';
  for (let rest = column; rest > 0; rest = Math.floor((rest - 1) / 26))
    letters = String.fromCharCode(65 + ((rest - 1) % 26)) + letters;
  return letters;
}

function cellXml(value: Cell, place: string, isBold: boolean): string {
  const start = `<c r="${place}"${isBold ? ' s="1"' : ''}`;
  if (typeof value === 'number' && Number.isFinite(value)) return `${start}><v>${value}</v></c>`;
  const text = escaped(String(value ?? ''));
  return `${start} t="inlineStr"><is><t xml:space="preserve">${text}</t></is></c>`;
}

function rowXml(cells: readonly Cell[], row: number, header: number): string {
  const isBold = row === 1 || row === header;
  const content = cells.map((cell, index) => cellXml(cell, `${columnLetters(index + 1)}${row}`, isBold));
  return `<row r="${row}">${content.join('')}</row>`;
}

const sheetXml = ({ rows, header, widths }: WorkbookSheet): string =>
  [
    `<worksheet xmlns="${MAIN}">`,
    '<sheetViews><sheetView rightToLeft="1" workbookViewId="0">',
    `<pane ySplit="${header}" topLeftCell="A${header + 1}" activePane="bottomLeft" state="frozen"/>`,
    '</sheetView></sheetViews><cols>',
    ...widths.map(
      (width, index) => `<col min="${index + 1}" max="${index + 1}" width="${width}" customWidth="1"/>`,
    ),
    '</cols><sheetData>',
    ...rows.map((cells, index) => rowXml(cells, index + 1, header)),
    '</sheetData></worksheet>',
  ].join('');

const contentTypes = (sheets: readonly WorkbookSheet[]): string =>
  [
    `<Types xmlns="${FORMATS}/package/2006/content-types">`,
    '<Default Extension="rels" ContentType="application/vnd.openxmlformats-package.relationships+xml"/>',
    '<Default Extension="xml" ContentType="application/xml"/>',
    `<Override PartName="/xl/workbook.xml" ContentType="${SPREADSHEET}.sheet.main+xml"/>`,
    ...sheets.map(
      (_, index) =>
        `<Override PartName="/xl/worksheets/sheet${index + 1}.xml" ContentType="${SPREADSHEET}.worksheet+xml"/>`,
    ),
    `<Override PartName="/xl/styles.xml" ContentType="${SPREADSHEET}.styles+xml"/>`,
    '</Types>',
  ].join('');

/** They are named rId1, rId2 … in their order. */
const relationships = (targets: readonly (readonly [type: string, target: string])[]): string =>
  [
    `<Relationships xmlns="${FORMATS}/package/2006/relationships">`,
    ...targets.map(
      ([type, target], index) =>
        `<Relationship Id="rId${index + 1}" Type="${RELATIONSHIPS}/${type}" Target="${target}"/>`,
    ),
    '</Relationships>',
  ].join('');

const workbookXml = (sheets: readonly WorkbookSheet[]): string =>
  [
    `<workbook xmlns="${MAIN}" xmlns:r="${RELATIONSHIPS}"><sheets>`,
    ...sheets.map(
      ({ name }, index) => `<sheet name="${escaped(name)}" sheetId="${index + 1}" r:id="rId${index + 1}"/>`,
    ),
    '</sheets><definedNames>',
    ...sheets.map(
      ({ name, header }, index) =>
        `<definedName name="_xlnm.Print_Titles" localSheetId="${index}">'${escaped(name)}'!$${header}:$${header}</definedName>`,
    ),
    '</definedNames></workbook>',
  ].join('');

/** Two formats of a cell: plain, and bold. */
const styles = [
  `<styleSheet xmlns="${MAIN}">`,
  '<fonts count="2"><font><sz val="11"/><name val="Arial"/></font>',
  '<font><b/><sz val="11"/><name val="Arial"/></font></fonts>',
  '<fills count="2"><fill><patternFill patternType="none"/></fill>',
  '<fill><patternFill patternType="gray125"/></fill></fills>',
  '<borders count="1"><border><left/><right/><top/><bottom/><diagonal/></border></borders>',
  '<cellStyleXfs count="1"><xf numFmtId="0" fontId="0" fillId="0" borderId="0"/></cellStyleXfs>',
  '<cellXfs count="2"><xf numFmtId="0" fontId="0" fillId="0" borderId="0" xfId="0"/>',
  '<xf numFmtId="0" fontId="1" fillId="0" borderId="0" xfId="0" applyFont="1"/></cellXfs>',
  '</styleSheet>',
].join('');

/** The bytes of an XLSX file. */
export function workbook(sheets: readonly WorkbookSheet[]): Uint8Array {
  const sheetFiles = sheets.map((sheet, index) => [`worksheets/sheet${index + 1}.xml`, sheet] as const);
  const parts: ZipEntry[] = [
    ['[Content_Types].xml', contentTypes(sheets)],
    ['_rels/.rels', relationships([['officeDocument', 'xl/workbook.xml']])],
    ['xl/workbook.xml', workbookXml(sheets)],
    [
      'xl/_rels/workbook.xml.rels',
      relationships([...sheetFiles.map(([file]) => ['worksheet', file] as const), ['styles', 'styles.xml']]),
    ],
    ['xl/styles.xml', styles],
    ...sheetFiles.map(([file, sheet]): ZipEntry => [`xl/${file}`, sheetXml(sheet)]),
  ];
  return zip(parts.map(([name, xml]) => [name, DECLARATION + xml]));
}
