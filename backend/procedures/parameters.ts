/*
 * Builds the readers that turn unknown input into typed parameters or throw a Refusal with status
 * 400. Simple readers come from check, which pairs a type guard with a description of what was
 * expected. orNull, optional, listOf and record wrap other readers, so a nested shape is read by
 * one call from the outside in. Types follow the readers: Read derives the parameter type from the
 * shape, so the two cannot drift apart.
 */
import { isCalendarDay } from '@/domain/calendar-day';
import { isRecord } from '@/domain/received-values';
import type { Day, Id, Instant } from '@/domain/records/vocabulary';
import { Refusal } from '../world/refusal';

/** Reads one parameter, or throws what is wrong with it. */
export type Reader<Value> = (value: unknown) => Value;

export type Readers = Record<string, Reader<unknown>>;

/**
 * Picks the names whose reader may return undefined, which is what optional adds. A reader wrapped
 * in orNull is not among them, so its member must be sent, if only as null.
 */
type OptionalNames<Shape extends Readers> = {
  [Name in keyof Shape]: undefined extends ReturnType<Shape[Name]> ? Name : never;
}[keyof Shape];

/**
 * Turns a shape into its object type: an id under a and an optional flag under b give a required a
 * and a b that may be left out.
 */
export type Read<Shape extends Readers> = {
  [Name in Exclude<keyof Shape, OptionalNames<Shape>>]: ReturnType<Shape[Name]>;
} & { [Name in OptionalNames<Shape>]?: ReturnType<Shape[Name]> };

const wrong = (expected: string) => new Refusal(400, '22023', `expected ${expected}`);

/**
 * The value comes back as it was sent, with no conversion: the text "5" is refused by whole, not
 * turned into 5.
 */
function check<Value>(expected: string, test: (value: unknown) => value is Value): Reader<Value> {
  return (value) => {
    if (!test(value)) throw wrong(expected);
    return value;
  };
}

/**
 * Lower-case hexadecimal only, so one UUID has one spelling and ids can be compared as plain text.
 */
const uuid = /^[0-9a-f]{8}(-[0-9a-f]{4}){3}-[0-9a-f]{12}$/;
const isText = (value: unknown): value is string => typeof value === 'string';

export const id = check('a UUID', (value): value is Id => isText(value) && uuid.test(value));
export const flag = check('true or false', (value): value is boolean => typeof value === 'boolean');
/**
 * Date.parse alone accepts many other notations, so the pattern first demands a year-first date
 * followed by T. The parse then rules out what merely looks like a time, such as month 13.
 */
export const instant = check(
  'a time',
  (value): value is Instant =>
    isText(value) && /^\d{4}-\d\d-\d\dT/.test(value) && !Number.isNaN(Date.parse(value)),
);
export const day = check('a day', (value): value is Day => isText(value) && isCalendarDay(value));

export const text = (longest = 10_000, shortest = 0) =>
  check(
    `a text of ${shortest} to ${longest} characters`,
    (value): value is string => isText(value) && value.length >= shortest && value.length <= longest,
  );

/**
 * Fractions pass. NaN fails both comparisons, and Infinity lies above the upper bound, so neither
 * gets through.
 */
export const amount = (least = 0, most = Number.MAX_SAFE_INTEGER) =>
  check(
    `a number from ${least} to ${most}`,
    (value): value is number => typeof value === 'number' && value >= least && value <= most,
  );

export const whole = (least = 0, most = 2_147_483_647) =>
  check(
    `a whole number from ${least} to ${most}`,
    (value): value is number =>
      typeof value === 'number' && Number.isInteger(value) && value >= least && value <= most,
  );

export const oneOf = <const Choice extends string>(...choices: Choice[]) =>
  check(`one of ${choices.join(', ')}`, (value): value is Choice =>
    choices.some((choice) => choice === value),
  );

export const orNull =
  <Value>(read: Reader<Value>): Reader<Value | null> =>
  (value) =>
    value === null ? null : read(value);

/** For members of objects only: a procedure's own parameters are always sent. */
export const optional =
  <Value>(read: Reader<Value>): Reader<Value | undefined> =>
  (value) =>
    value === undefined ? undefined : read(value);

export const listOf =
  <Value>(read: Reader<Value>, least = 0, most = 1000): Reader<Value[]> =>
  (value) => {
    // Both bounds are inclusive, and the length is checked before a single element is read, so an
    // oversized list costs little.
    if (!Array.isArray(value) || value.length < least || value.length > most)
      throw wrong(`a list of ${least} to ${most}`);
    return value.map(read);
  };

/** Reads every named member and refuses others, so that a misspelt name is found at once. */
export function record<Shape extends Readers>(shape: Shape): Reader<Read<Shape>> {
  return (value) => {
    if (!isRecord(value)) throw wrong('an object');
    // Object.hasOwn looks at the shape's own names only; a plain lookup would also find inherited
    // ones such as toString and let them pass.
    const stranger = Object.keys(value).find((name) => !Object.hasOwn(shape, name));
    if (stranger) throw new Refusal(400, '22023', `${stranger} is unknown`);
    const read: Record<string, unknown> = {};
    for (const [name, reader] of Object.entries(shape)) {
      try {
        // The reader also runs for a member that was not sent, with undefined. That is how a
        // missing required member is refused, while optional lets it through.
        const member = reader(value[name]);
        // What was left out stays out: spread into a record, it changes nothing.
        if (member !== undefined) read[name] = member;
      } catch (error) {
        // Each level puts its name in front, so a qty of 0 inside line reads "line: qty: expected
        // a whole number from 1 to 2147483647". Other errors go on unchanged, as they are not the
        // sender's mistake.
        if (error instanceof Refusal) throw new Refusal(400, '22023', `${name}: ${error.message}`);
        throw error;
      }
    }
    return read as Read<Shape>;
  };
}

/** Notes arrive trimmed, and as null instead of empty. */
export const note = orNull(text(500, 1));
