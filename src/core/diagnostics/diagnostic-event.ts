/*
 * Builds a complete diagnostic record out of untyped input by passing its fields through checks
 * with fixed fallbacks: patterns, lists of choices, safeToken for words and technicalStack for
 * stacks. Fields that the record does not name are left out. The reporter uses it for new failures
 * and the report queue for stored ones, so its own output has to pass through unchanged.
 */
import { isRecord } from '@/domain/received-values';
import { safeToken } from './safe-token';
import { technicalStack } from './technical-stack';

export const DIAGNOSTICS_SCHEMA = 1;
/**
 * The newest ones count: the reporter trims its running list to this length, and
 * normalizeDiagnostic cuts whatever list it is given.
 */
export const BREADCRUMBS = 8;

const categories = [
  'js_unhandled',
  'ui_render',
  'api_failure',
  'timeout',
  'native_crash',
  'native_handled',
  'hang',
  'server_failure',
] as const;
const environments = ['production', 'preview', 'acceptance'] as const;

export type DiagnosticCategory = (typeof categories)[number];

export interface Breadcrumb {
  operation: string;
  route: string;
}

/** One failure, in identifiers and numbers only. */
export interface DiagnosticEvent {
  schema: typeof DIAGNOSTICS_SCHEMA;
  /**
   * Null when the given id is no UUID; the queue discards stored entries without one.
   */
  event_id: string | null;
  installation: string | null;
  app: string;
  platform: string;
  environment: (typeof environments)[number];
  version: string;
  build: number;
  commit: string | null;
  occurred_at: string;
  category: DiagnosticCategory;
  severity: 'error' | 'fatal';
  error_type: string;
  error_code: string;
  operation: string;
  route: string;
  stack: string;
  os: string;
  device: string;
  correlation_id: string | null;
  breadcrumbs: Breadcrumb[];
}

/**
 * Gives the whole string or null. The patterns used here are anchored at both ends, so a valid
 * piece inside a longer text is not enough.
 */
const matching = (value: unknown, pattern: RegExp) =>
  typeof value === 'string' && pattern.test(value) ? value : null;

const uuid = (value: unknown) => matching(value, /^[0-9a-f]{8}(-[0-9a-f]{4}){3}-[0-9a-f]{12}$/i);

const oneOf = <Choice extends string>(
  choices: readonly Choice[],
  value: unknown,
  otherwise: Choice,
): Choice => choices.find((choice) => choice === value) ?? otherwise;

/**
 * Types other than string and number become NaN first, so that null does not turn into 1970. A
 * time that cannot be read becomes the present one, which is why the queue judges an entry's age
 * by the raw value before it normalises.
 */
function timeText(value: unknown): string {
  const time = new Date(typeof value === 'string' || typeof value === 'number' ? value : Number.NaN);
  return (Number.isNaN(time.getTime()) ? new Date() : time).toISOString();
}

/**
 * An entry that is no record still keeps its place, with both words at the fallback of safeToken.
 */
function breadcrumb(value: unknown): Breadcrumb {
  const { operation, route } = isRecord(value) ? value : {};
  return { operation: safeToken(operation), route: safeToken(route) };
}

/** A whole record from whatever is known; what might be personal or secret gives way to a fixed value. */
export function normalizeDiagnostic(input: unknown): DiagnosticEvent {
  const given = isRecord(input) ? input : {};
  const category = oneOf(categories, given.category, 'js_unhandled');
  // A native crash is fatal whatever severity came with it; otherwise anything but 'fatal' ends as
  // 'error'.
  const isFatal = category === 'native_crash' || given.severity === 'fatal';
  return {
    schema: DIAGNOSTICS_SCHEMA,
    event_id: uuid(given.event_id),
    installation: uuid(given.installation),
    app: safeToken(given.app),
    platform: safeToken(given.platform),
    environment: oneOf(environments, given.environment, 'production'),
    version: matching(given.version, /^\d+\.\d+\.\d+$/) ?? '0.0.0',
    build: Number.isSafeInteger(given.build) ? Math.max(0, Number(given.build)) : 0,
    commit: matching(given.commit, /^[0-9a-f]{40}$/),
    occurred_at: timeText(given.occurred_at),
    category,
    severity: isFatal ? 'fatal' : 'error',
    error_type: safeToken(given.error_type, 'Error'),
    error_code: matching(given.error_code, /^[A-Z0-9]{5}$/) ?? safeToken(given.error_code, 'UNEXPECTED'),
    operation: safeToken(given.operation),
    route: safeToken(given.route),
    stack: technicalStack(given.stack),
    os: safeToken(given.os),
    device: safeToken(given.device),
    correlation_id: uuid(given.correlation_id),
    breadcrumbs: Array.isArray(given.breadcrumbs)
      ? given.breadcrumbs.slice(-BREADCRUMBS).map(breadcrumb)
      : [],
  };
}
