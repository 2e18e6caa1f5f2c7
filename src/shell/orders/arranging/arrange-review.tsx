/*
 * Shows what an arranging draft changed, list by list, in a sheet where it can be saved, undone or
 * discarded. The sheet keeps no state of its own: the draft, the error and the saving flag live in
 * the host and are written back through set. While a save runs, closing, undoing and both footer
 * buttons are disabled, so the draft cannot be changed from here halfway.
 */
import type { Host } from '@/contract/host';
import type { ArrangeDraft, ArrangeTab } from '@/contract/host-state';
import { changesCount } from '@/domain/draft-changes';
import { ChangeRow } from '@/kit/drafts/change-row';
import { Button } from '@/ui/controls/button';
import { Sheet } from '@/ui/sheet/sheet';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';
import { changedLists, changesOf, movedPlaces } from './arrange-draft';

interface Props {
  host: Host;
  draft: ArrangeDraft;
}

const labels: Record<ArrangeTab, string> = { orders: 'الطلبات', areas: 'المناطق', states: 'الحالات' };

/**
 * Discarding lays the initial lists over the draft and closes the review, but leaves arranging
 * itself open.
 */
function Footer({ host, draft }: Props) {
  const { colors } = useTheme();
  const { arrangeError, arrangeSaving, set, saveArrange } = host;
  const apply = async () => {
    // Clears the message of an earlier try, so that it does not stand beside the new one while
    // saving.
    set({ arrangeError: '', arrangeSaving: true });
    // A rejected save becomes its message and a successful one an empty string. The await
    // therefore does not throw on a rejection, and the saving flag is lowered after a failure too.
    const arrangeError = await saveArrange().then(
      () => '',
      (failure: Error) => failure.message,
    );
    set({ arrangeSaving: false, arrangeError });
  };
  return (
    <>
      {arrangeError !== '' && (
        <Text role="alert" style={{ fontSize: 14, color: colors.red }}>
          {arrangeError}
        </Text>
      )}
      <Button
        testID="arrange-apply"
        icon="check"
        label={arrangeSaving ? 'جارٍ الحفظ…' : 'اعتماد الترتيب'}
        disabled={arrangeSaving || changesOf(draft) === 0}
        onPress={() => void apply()}
      />
      <Button
        outline
        label="تجاهل التغييرات"
        disabled={arrangeSaving}
        onPress={() => set({ arrange: { ...draft, ...draft.initial }, arrangeReview: false })}
      />
    </>
  );
}

/** What the captain moved, before it is saved. */
export function ArrangeReview({ host, draft }: Props) {
  const { arrangeSaving, set } = host;
  const undo = (list: ArrangeTab) => {
    const arrange = { ...draft, [list]: draft.initial[list] };
    // Counted on the new draft, since the draft from the props still holds the moves just undone.
    // With orders and areas changed, undoing one list keeps the sheet open; undoing the second
    // closes it.
    set({ arrange, arrangeReview: changedLists(arrange).length > 0 });
  };
  return (
    <Sheet
      testID="arrange-review"
      title="مراجعة الترتيب"
      closeDisabled={arrangeSaving}
      onClose={() => set({ arrangeReview: false })}
      footer={<Footer host={host} draft={draft} />}
    >
      <Text style={{ fontSize: 14 }}>
        لم يُحفظ الترتيب بعد. راجع ما تغيّر، أو أرجع أي قائمة إلى ترتيبها السابق.
      </Text>
      {changedLists(draft).map((list, index) => (
        <ChangeRow
          key={list}
          index={index}
          disabled={arrangeSaving}
          change={{
            key: list,
            label: labels[list],
            before: 'الترتيب السابق',
            after: `${changesCount(movedPlaces(draft, list))} في الأماكن`,
          }}
          onUndo={() => undo(list)}
        />
      ))}
    </Sheet>
  );
}
