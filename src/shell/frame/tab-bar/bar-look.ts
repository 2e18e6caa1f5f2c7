import type { Preferences } from '@/domain/preferences';

export interface BarLook {
  height: number;
  icon: number;
  label: number;
  gap: number;
  content: 'center' | 'flex-end';
  /** The sale button stays inside the bar. */
  isPlusInline: boolean;
}

/** Measures of the bottom bar in each of its styles. */
export const barLooks: Record<Preferences['navStyle'], BarLook> = {
  classic: { height: 58, icon: 24, label: 12, gap: 3, content: 'center', isPlusInline: false },
  orb: { height: 58, icon: 24, label: 12, gap: 3, content: 'flex-end', isPlusInline: true },
  compact: { height: 50, icon: 22, label: 11, gap: 1, content: 'center', isPlusInline: true },
};
