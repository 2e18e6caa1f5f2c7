/*
 * Asks who receives the transfer, with a search field above the list of captains. The list follows
 * the order of the server's answer, but each captain is taken from the composition's state where
 * it is known there. A choice is written to the draft through composition.edit, while changed
 * favorites go to composition.learn.
 */
import { View } from 'react-native';
import type { PeerTransferKind } from '@/domain/records/peer';
import { CaptainChoice, withFavorites } from '@/peers/widgets/captain-choice';
import { Empty } from '@/ui/controls/empty';
import { SearchField } from '@/ui/fields/search-field';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';
import type { StepProps } from './step-props';

/**
 * Typed by the transfer kind, so a new kind does not compile until it has its question.
 */
const questions: Record<PeerTransferKind, string> = {
  cash: 'إلى من تريد نقل العهدة؟',
  stock: 'إلى من تريد إرسال المنتجات؟',
};

/**
 * The favorites are applied to composition.get().captains, read at the time of the change, and not
 * to the captains of this render, which may be older by then.
 */
export function RecipientStep({
  composition,
  state,
  context,
  isLoading,
  search,
  onSearch,
  readonly,
}: StepProps) {
  const { s } = useTheme();
  const { draft, captains: known } = state;
  // A star changes the captain that is known, not the answer that once told of them.
  const captains = context?.captains.map((told) => known.find(({ id }) => id === told.id) ?? told);
  // Without an answer captains is undefined. The list then gets an empty array, but the notice
  // about no captains needs a length of exactly 0 and so waits for an answer.
  return (
    <>
      <View>
        <Text role="heading" style={s.heading}>
          {questions[draft.kind]}
        </Text>
        <Text style={s.muted}>الكباتن المتاحون في محافظتك فقط.</Text>
      </View>
      <SearchField label="ابحث عن اسم كابتن" value={search} onChange={onSearch} disabled={state.isRunning} />
      <CaptainChoice
        captains={captains ?? []}
        chosen={draft.receiverId}
        disabled={readonly || state.isRunning}
        onChoose={(receiverId) => composition.edit({ receiverId })}
        onFavorites={(ids) => composition.learn({ captains: withFavorites(composition.get().captains, ids) })}
        onFailure={composition.say}
      />
      {!isLoading && captains?.length === 0 && (
        <Empty
          icon="user"
          title="لا يوجد كابتن متاح"
          detail="راجع الربط بالمحافظة والمستودع مع الإدارة أو غيّر البحث."
        />
      )}
    </>
  );
}
