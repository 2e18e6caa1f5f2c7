import type { Plug } from '@/contract/plug';
import { screens as deposits } from './deposits/plug';
import { screens as withdrawals } from './withdrawals/plug';

export const plug: Plug = { screens: { ...deposits, ...withdrawals } };
