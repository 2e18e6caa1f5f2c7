import { isRecord } from '@/domain/received-values';

/** What a build fixes about its backend and its delivery; read once from the application's manifest. */
export interface AppConfig {
  /** Scheme and host, without a slash at the end. */
  readonly backendUrl: string;
  readonly backendKey: string;
  readonly appOrigin?: string;
  readonly downloadOrigin?: string;
  readonly preview: boolean;
  /** The build takes preview updates over the air. */
  readonly quickPreview: boolean;
  /** Keeps the stored session and entries of a test build apart from those of the regular one. */
  readonly sessionNamespace?: string;
  readonly firebaseConfigured: boolean;
  /** The public release feed, asked besides those of the two origins. */
  readonly releaseFeed?: string;
  /** Where the public feed's packages lie: https, host and path of the repository. */
  readonly releaseRepository?: string;
  /** Scheme and host of the training service. */
  readonly trainingUrl?: string;
  /** The one-time code that the training service takes from everybody. */
  readonly trainingCode: string;
}

const text = (value: unknown) => (typeof value === 'string' && value ? value : undefined);

export function readConfig(delivery: unknown): AppConfig {
  const given = isRecord(delivery) ? delivery : {};
  const backendUrl = given.pageOrigin === true ? globalThis.location.origin : text(given.backendUrl);
  const backendKey = text(given.backendKey);
  if (!backendUrl || !backendKey) throw new Error('إعداد اتصال التطبيق غير متاح');
  return {
    backendUrl,
    backendKey,
    appOrigin: text(given.appOrigin),
    downloadOrigin: text(given.downloadOrigin),
    preview: given.preview === true,
    quickPreview: given.quickPreview === true,
    sessionNamespace: text(given.sessionNamespace),
    firebaseConfigured: given.firebaseConfigured === true,
    releaseFeed: given.pageOrigin === true ? `${backendUrl}/feed/latest.json` : text(given.releaseFeed),
    releaseRepository: text(given.releaseRepository),
    trainingUrl: given.pageOrigin === true ? backendUrl : text(given.trainingUrl),
    trainingCode: text(given.trainingCode) ?? '739517',
  };
}
