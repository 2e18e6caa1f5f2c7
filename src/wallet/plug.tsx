/*
 * Joins the wallet's parts into one plug; sale.screens is spread again because the new screens
 * object replaces the one from sale.
 */
import type { Plug } from '@/contract/plug';
import { screens as deposits } from './deposits/plug';
import { screens as profits } from './profits/plug';
import { screens as rewards } from './rewards/plug';
import { sale } from './sale/plug';
import { screens as withdrawals } from './withdrawals/plug';

export const plug: Plug = {
  ...sale,
  screens: { ...sale.screens, ...deposits, ...withdrawals, ...rewards, ...profits },
};
