import { createHmac, timingSafeEqual } from 'node:crypto';
import { isRecord } from '@/domain/received-values';

// The same in every run, so that a browser stays signed in when the local backend is started again.
const key = 'local backend';

const encode = (value: object): string => Buffer.from(JSON.stringify(value)).toString('base64url');

const sign = (text: string): Buffer => createHmac('sha256', key).update(text).digest();

/** Writes claims as a signed JSON web token. */
export function writeToken(claims: object): string {
  const content = `${encode({ alg: 'HS256', typ: 'JWT' })}.${encode(claims)}`;
  return `${content}.${sign(content).toString('base64url')}`;
}

/** The claims of a token that this backend wrote, or null. */
export function readToken(token: string): Record<string, unknown> | null {
  const [head, body, signature] = token.split('.');
  if (!head || !body || !signature) return null;
  const expected = sign(`${head}.${body}`);
  const given = Buffer.from(signature, 'base64url');
  if (given.length !== expected.length || !timingSafeEqual(given, expected)) return null;
  const claims: unknown = JSON.parse(Buffer.from(body, 'base64url').toString());
  return isRecord(claims) ? claims : null;
}
