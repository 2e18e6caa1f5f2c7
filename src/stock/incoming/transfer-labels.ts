/*
 * Gives each transfer status its label, tone and icon; the three tables share their keys, so a new
 * status needs an entry in each of them.
 */
import type { IconName, Tone } from '@/domain/looks';
import type { WarehouseTransfer } from '@/domain/records/stock';

export const transferLabels: Record<WarehouseTransfer['status'], string> = {
  in_transit: 'في الطريق',
  partial: 'استلام جزئي أو به فرق',
  completed: 'مكتملة',
};

export const transferTones: Record<WarehouseTransfer['status'], Tone> = {
  in_transit: 'info',
  partial: 'warning',
  completed: 'success',
};

export const transferIcons: Record<WarehouseTransfer['status'], IconName> = {
  in_transit: 'truck',
  partial: 'hourglass',
  completed: 'check',
};
