import { createApi } from '@/core/api/create-api';
import { config } from '@/core/config';
import { guardPreviewApi } from '@/core/preview/guard-preview-api';
import { previewOperations } from '@/core/preview/preview-operations';
import { authStorage, sessionKey } from '@/core/session/auth-storage';
import { createCalls } from './calls';
import { connect } from './connect';
import { observer } from './observer';

/** The one connection to the hosted backend; it lasts as long as the process. */
export const { client, currentSession, storedSession, leaveLine } = connect({
  url: config.backendUrl,
  publicKey: config.backendKey,
  storage: authStorage,
  storageKey: sessionKey,
  fetch: observer.fetch,
});
observer.attach(client);

const operations = createApi(createCalls(client, observer.report));

/** Everything the application can ask of the backend, one operation for each thing a captain does. */
export const api = config.quickPreview ? guardPreviewApi(operations, previewOperations) : operations;
