import { isRecord } from '@/domain/received-values';
import { AccessError, ConflictError, NetworkError, RefusalError } from './errors';

/** What the backend tells about a failed request. */
export interface BackendFailure {
  message?: string | null;
  code?: unknown;
  /** Text that may hold JSON. */
  details?: unknown;
}

const accessCodes = ['401', '403', '42501', 'PGRST301', 'PGRST303'];
const missingProcedureCodes = ['PGRST202', '42883'];
const expectedCodes = [...accessCodes, ...missingProcedureCodes, '404', 'P0001', 'PT403', 'OV409', 'OV403'];
const expectedStatuses = [408, 401, 403];

const hasCode = ({ code }: BackendFailure, codes: string[]) => codes.includes(String(code));

const isConnectionFailure = ({ message }: BackendFailure) =>
  /network|fetch|timeout|connection/i.test(message ?? '');

function conflictDetail({ details }: BackendFailure): Record<string, unknown> | undefined {
  if (typeof details !== 'string') return undefined;
  try {
    const detail: unknown = JSON.parse(details);
    return isRecord(detail) && detail.code ? detail : undefined;
  } catch {
    return undefined;
  }
}

/** Whether the server lacks the procedure that was called. */
export const lacksProcedure = (failure: BackendFailure): boolean =>
  hasCode(failure, missingProcedureCodes) || /could not find the function/i.test(failure.message ?? '');

/** Like `lacksProcedure`, for features that a server may lack: there a plain 404 counts too. */
export const lacksFeature = (failure: BackendFailure): boolean =>
  hasCode(failure, ['404']) || lacksProcedure(failure);

/** Failures that belong to a working day; all others are reported to the diagnostics. */
export const expectedFailure = (failure: BackendFailure, status?: number): boolean =>
  hasCode(failure, expectedCodes) ||
  (status !== undefined && (status >= 500 || expectedStatuses.includes(status))) ||
  conflictDetail(failure) !== undefined ||
  isConnectionFailure(failure);

/** The server's own words; a gateway answers with a page, which tells the captain nothing. */
const shownMessage = ({ message }: BackendFailure) =>
  message && !message.trimStart().startsWith('<') ? message : 'تعذّر تنفيذ العملية';

/** The error that a failed request means to the captain. */
export function toError(failure: BackendFailure): Error {
  if (isConnectionFailure(failure)) return new NetworkError();
  if (hasCode(failure, accessCodes)) return new AccessError();
  const conflict = conflictDetail(failure);
  if (conflict) return new ConflictError(failure.message ?? '', conflict);
  if (failure.code === 'OV409' || failure.code === 'OV403') {
    return new RefusalError(shownMessage(failure), failure.code);
  }
  return new Error(shownMessage(failure));
}
