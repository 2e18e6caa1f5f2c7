/*
 * Reads the delivery settings from the application's manifest once, when first imported.
 */
import { application } from '@/platform/application';
import { readConfig } from './read-config';

export const config = readConfig(application.manifest.extra.delivery);
