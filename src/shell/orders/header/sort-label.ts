import { type Lens, type LensKey, sortChoices } from '@/domain/lenses/lenses';

/** How a list is sorted, in the words of its lens. */
export const sortLabel = (list: LensKey, { sort }: Lens): string =>
  sortChoices[list].find(({ key }) => key === sort)?.label ?? '';
