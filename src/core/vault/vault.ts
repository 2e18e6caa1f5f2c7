/*
 * Creates the vault its importers share, under the configured namespace.
 */
import { config } from '@/core/config';
import { createVault } from './create-vault';

export const vault = createVault(config.sessionNamespace);
