/*
 * Draws the search and the list from which one colleague is chosen. The choice goes into the draft
 * as `receiverId`, and changed favourites go into the composition's own list of providers.
 */
import { CaptainChoice, withFavorites } from '@/peers/widgets/captain-choice';
import { Empty } from '@/ui/controls/empty';
import { SearchField } from '@/ui/fields/search-field';
import type { StepProps } from './step-props';

/** Which colleague is asked. */
export function ProviderStep({
  composition,
  state,
  context,
  isLoading,
  search,
  onSearch,
  readonly,
}: StepProps) {
  const { draft, providers: known, isRunning } = state;
  // The context decides who is listed and in which order, but the composition's row is preferred,
  // as changed favourites are stored there. Without a context this stays undefined, so "nobody
  // found" is not shown too early.
  const providers = context?.providers.map((told) => known.find(({ id }) => id === told.id) ?? told);
  return (
    <>
      <SearchField label="ابحث عن الكابتن المزوّد" value={search} onChange={onSearch} />
      <CaptainChoice
        captains={providers ?? []}
        chosen={draft.receiverId}
        disabled={isRunning || readonly}
        onChoose={(receiverId) => composition.edit({ receiverId })}
        onFavorites={(ids) =>
          composition.learn({ providers: withFavorites(composition.get().providers, ids) })
        }
        onFailure={composition.say}
      />
      {!isLoading && providers?.length === 0 && (
        <Empty icon="user" title="لا يوجد كابتن مطابق" detail="راجع الربط بالمحافظة أو غيّر البحث." />
      )}
    </>
  );
}
