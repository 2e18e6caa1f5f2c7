/** What a credential looks like: tokens, the backend's keys, and words that stand beside one. */
const secrets = [
  /eyJ[a-z0-9_-]{4}/i,
  /sb_(secret|publishable)_/i,
  /(?<![a-z])(api_key|apikey|secret|password|passwd|token|bearer|jwt)(?![a-z])/i,
  /(?<![a-z])key[:=]/i,
];
const phoneNumber = /\d([\s.-]?\d){6}/;
const identifier = /^[A-Za-z_$][A-Za-z0-9_.$:/-]{0,119}$/;

const isSafe = (value: unknown): value is string =>
  typeof value === 'string' &&
  identifier.test(value) &&
  !phoneNumber.test(value) &&
  !secrets.some((secret) => secret.test(value));

/** The value when it is a short identifier without anything personal or secret in it. */
export const safeToken = (value: unknown, fallback = 'unknown'): string => (isSafe(value) ? value : fallback);
