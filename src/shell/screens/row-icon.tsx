import type { IconName } from '@/domain/looks';
import { Icon } from '@/ui/icons/icon';

/** The icon at the beginning of a settings row. */
export const RowIcon = ({ name, color }: { name: IconName; color?: string }) => (
  <Icon name={name} size={18} color={color} />
);
