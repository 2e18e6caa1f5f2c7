/*
 * Makes the file names of shared statements from their reference and, for the captain's own, the
 * days they cover.
 */
import type { CarrierStatement } from '@/domain/carriers/carrier-statement';
import type { IssuedStatement } from '@/domain/records/custody';

type Extension = 'pdf' | 'xlsx';

/** What came from the server can't lead out of the file's folder. */
const fileName = (text: string): string => text.replace(/[^A-Za-z0-9._-]/g, '-');

/**
 * In a reference such as ../٧ a, the slash, the Arabic digit and the space each become a hyphen,
 * giving ..---a.
 */
export const statementName = (
  { reference, from, to }: Pick<IssuedStatement, 'reference' | 'from' | 'to'>,
  extension: Extension,
): string => fileName(`Olvessa-${reference}-${from}_${to}.${extension}`);

export const carrierStatementName = (
  { reference }: Pick<CarrierStatement, 'reference'>,
  extension: Extension,
): string => fileName(`Olvessa-${reference}.${extension}`);
