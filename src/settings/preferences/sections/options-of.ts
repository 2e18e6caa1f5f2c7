import type { Choices } from '@/domain/choices';
import type { SegmentOption } from '@/kit/choice/segment-option';

/** The choices as segments; `more` says what else there is to one of them. */
export const optionsOf = <Key extends string>(
  choices: Choices<Key>,
  more?: (key: Key, label: string) => Partial<SegmentOption>,
): SegmentOption<Key>[] => choices.map(([key, label]) => ({ label, ...more?.(key, label), key }));
