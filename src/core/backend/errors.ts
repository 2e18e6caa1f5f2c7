/** The record changed under the captain. */
export class ConflictError extends Error {
  override readonly name = 'ConflictError';

  /** `detail.code` names the conflict; the other fields are its data. */
  constructor(
    message: string,
    readonly detail: Readonly<Record<string, unknown>>,
  ) {
    super(message);
  }
}

/** The session or the account may not do this. */
export class AccessError extends Error {
  override readonly name = 'AccessError';

  constructor(message = 'انتهت صلاحية الوصول؛ أعد تسجيل الدخول') {
    super(message);
  }
}

/** The backend was not reached, or its answer was lost. */
export class NetworkError extends Error {
  override readonly name = 'NetworkError';

  constructor(options?: ErrorOptions) {
    super('تعذّر الاتصال بالخادم', options);
  }
}

/** OV409: the record is stale. OV403: the service is switched off or forbidden for this captain. */
export type RefusalCode = 'OV409' | 'OV403';

/** The server refused the operation by rule. */
export class RefusalError extends Error {
  override readonly name = 'RefusalError';

  constructor(
    message: string,
    readonly code: RefusalCode,
  ) {
    super(message);
  }
}
