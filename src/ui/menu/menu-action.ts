import type { IconName } from '@/domain/looks';

export interface MenuAction {
  /** Also tells the rows of one menu apart. */
  label: string;
  icon: IconName;
  danger?: boolean;
  onPress: () => void;
}
