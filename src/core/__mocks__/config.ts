/*
 * Fixed settings for tests, typed as `AppConfig` so a missing field fails type checking.
 */
import type { AppConfig } from '@/core/read-config';

export const config: AppConfig = {
  backendUrl: 'https://backend.test',
  backendKey: 'public-key',
  preview: false,
  quickPreview: false,
  firebaseConfigured: true,
  trainingCode: '739517',
};
