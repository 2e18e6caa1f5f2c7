export interface Failure {
  status: number;
  code: string;
  message: string;
  details: string | null;
}

/** A call that the backend turns down; the fields travel in the body of the answer. */
export class Refusal extends Error implements Failure {
  constructor(
    readonly status: number,
    readonly code: string,
    message: string,
    readonly details: string | null = null,
  ) {
    super(message);
  }
}

/** A rule of the business says no; the text is shown to the captain. */
export const refuse = (message: string) => new Refusal(400, 'P0001', message);

/** The record changed since the captain saw it. */
export const stale = (message = 'تغيّر السجل منذ فتحته. حدّث ثم أعد المحاولة.') =>
  new Refusal(400, 'OV409', message);

/** The service is switched off for this captain. */
export const serviceOff = (message: string) => new Refusal(400, 'OV403', message);

/** The application tells conflicts apart by their code. */
export const conflict = (code: string, message: string, facts: object = {}) =>
  new Refusal(400, 'P0001', message, JSON.stringify({ code, ...facts }));

export const forbidden = (what: string) => new Refusal(403, '42501', `permission denied for ${what}`);
