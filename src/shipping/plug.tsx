/*
 * Merges both sets of sheets; for an equal key reassignSheets wins.
 */
import type { Plug } from '@/contract/plug';
import { reassignSheets } from './reassign/plug';
import { stepSheets } from './step-sheet/plug';

export const plug: Plug = { sheets: { ...stepSheets, ...reassignSheets } };
