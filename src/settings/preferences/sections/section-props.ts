import type { Preferences } from '@/domain/preferences';

/** Every control shows the draft, and tells what the captain changes in it. */
export interface SectionProps {
  draft: Preferences;
  edit: (change: Partial<Preferences>) => void;
}
