import { config } from '@/core/config';
import { appVersion } from '@/core/updates/package-update';

/** The installed version, and whether it is a preview. */
export const versionText = appVersion + (config.preview ? ' · معاينة' : '');
