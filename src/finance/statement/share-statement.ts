/*
 * Shares a statement as a PDF or a workbook, both the captain's own and the one with a carrier.
 * Each function builds a name and the content from the same statement and hands them to
 * shareDocument: HTML for a PDF, finished bytes with their type for a workbook. The content is
 * built before shareDocument is called, so an error in building it is thrown at once and does not
 * arrive as a rejected promise.
 */
import type { CarrierStatement } from '@/domain/carriers/carrier-statement';
import type { IssuedStatement } from '@/domain/records/custody';
import { shareDocument } from '@/platform/document';
import { carrierStatementHtml } from './documents/carrier-statement-html';
import { statementHtml } from './documents/statement-html';
import { carrierStatementName, statementName } from './documents/statement-names';
import { carrierStatementXlsx } from './workbook/carrier-statement-xlsx';
import { statementXlsx } from './workbook/statement-xlsx';

/**
 * Goes with the xlsx extension in the name; the two have to agree.
 */
const XLSX = 'application/vnd.openxmlformats-officedocument.spreadsheetml.sheet';

// Where nothing can be shared, the file is written and the work counts as done.

export const sharePdf = (statement: IssuedStatement): Promise<unknown> =>
  shareDocument({
    name: statementName(statement, 'pdf'),
    title: statement.reference,
    html: statementHtml(statement),
  });

export const shareWorkbook = (statement: IssuedStatement): Promise<unknown> =>
  shareDocument({
    name: statementName(statement, 'xlsx'),
    title: statement.reference,
    bytes: statementXlsx(statement),
    type: XLSX,
  });

/**
 * isWide has to agree with the wide style that carrierStatementHtml puts into the page.
 */
export const shareCarrierPdf = (statement: CarrierStatement): Promise<unknown> =>
  shareDocument({
    name: carrierStatementName(statement, 'pdf'),
    title: statement.reference,
    html: carrierStatementHtml(statement),
    isWide: true,
  });

export const shareCarrierWorkbook = (statement: CarrierStatement): Promise<unknown> =>
  shareDocument({
    name: carrierStatementName(statement, 'xlsx'),
    title: statement.reference,
    bytes: carrierStatementXlsx(statement),
    type: XLSX,
  });
