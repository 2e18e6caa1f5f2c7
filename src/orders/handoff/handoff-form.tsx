/*
 * Lets the captain pick a colleague, write a note and offer the order. The candidates are
 * requested for the order, narrowed by the search text and shown as a radio group; a tap stores
 * the captain's id, which is then looked up to get the captain to send to. Sending hands that
 * captain and the note to onSend and locks the button until the promise settles.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { useAnswer } from '@/core/answers/use-answer';
import { api } from '@/core/backend/client';
import type { HandoffCandidate, Order } from '@/domain/records/order';
import type { Id } from '@/domain/records/vocabulary';
import { radioKeys } from '@/kit/choice/radio-keys';
import { Button } from '@/ui/controls/button';
import { NoteField } from '@/ui/fields/note-field';
import { TextField } from '@/ui/fields/text-field';
import { ListLoading } from '@/ui/loading/list-loading';
import { useSheetContents } from '@/ui/sheet/sheet-contents';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';
import { CandidateCard } from './candidate-card';
import { findCaptains } from './find-captains';

interface HandoffFormProps {
  order: Order;
  readonly: boolean;
  /** The owner tells how it went. */
  onSend: (candidate: HandoffCandidate, note: string) => Promise<unknown>;
}

/** Offers an order to a colleague; it stays with the captain until the colleague accepts. */
export function HandoffForm({ order, readonly, onSend }: HandoffFormProps) {
  const { s } = useTheme();
  // In readonly the key is null instead of the order's id, and the list's place is taken by a
  // notice that a connection is needed.
  const { answer: candidates, error } = useAnswer(readonly ? null : order.id, () =>
    api.handoffCandidates(order.id),
  );
  const [search, setSearch] = useState('');
  // An id is kept rather than the captain's record, so the choice follows what the current list
  // holds for that id.
  const [chosenId, setChosenId] = useState<Id>();
  const [note, setNote] = useState('');
  const [isSending, setSending] = useState(false);
  useSheetContents([chosenId, note]);
  // Looked up in the whole list, not in the search result, so a chosen captain stays chosen when a
  // search hides their card. It is undefined before the list has come or when the id is not in it,
  // and that keeps the send button disabled.
  const chosen = candidates?.find(({ id }) => id === chosenId);

  const send = (candidate: HandoffCandidate) => {
    // Serves both outcomes: the button opens again after a failure too, and the rejection counts
    // as handled, so it does not surface as an unhandled one.
    const settled = () => setSending(false);
    setSending(true);
    onSend(candidate, note).then(settled, settled);
  };

  return (
    <>
      <Text style={s.muted}>
        {`الطلب #${order.order_no} يبقى معك حتى يقبله الكابتن الآخر. إن كان من مستودع آخر يُلغى حجز المنتجات من مستودعك ويحجزها هو من مستودعه عند بدء التوصيل.`}
      </Text>
      <TextField
        label="ابحث عن كابتن"
        placeholder="ابحث باسم الكابتن أو رقمه"
        value={search}
        onChange={setSearch}
      />
      <Candidates
        found={candidates && findCaptains(candidates, search)}
        problem={readonly ? 'الإسناد يحتاج اتصالًا بالخادم' : error}
        chosen={chosenId}
        onChoose={setChosenId}
      />
      <Text style={{ fontWeight: '700' }}>ملاحظة لزميلك</Text>
      <NoteField
        label="ملاحظة الإسناد"
        placeholder="مثال: الزبون يفضّل الاتصال بعد الخامسة"
        height={72}
        maxLength={500}
        value={note}
        onChange={setNote}
      />
      <Button
        testID="handoff-send"
        icon="swap"
        label={chosen ? `إرسال الطلب إلى ${chosen.name}` : 'اختر كابتنًا'}
        disabled={!chosen || isSending || readonly}
        onPress={() => chosen && send(chosen)}
      />
    </>
  );
}

interface CandidatesProps {
  found?: HandoffCandidate[];
  /** Why there is no list. */
  problem: string;
  chosen?: Id;
  /**
   * Gets the id alone; the form finds the captain for it.
   */
  onChoose: (captain: Id) => void;
}

/**
 * The order of the checks matters. A non-empty problem wins even over a list that is present, and
 * a missing list must be told apart from an empty one: the first is still loading, the second is
 * an answer.
 */
function Candidates({ found, problem, chosen, onChoose }: CandidatesProps) {
  const { colors, s } = useTheme();
  if (problem) return <Text style={{ color: colors.red }}>{problem}</Text>;
  if (!found) return <ListLoading label="جارٍ تحميل الكباتن" lines={1} amount={false} />;
  if (found.length === 0) return <Text style={s.muted}>لا يوجد كابتن فعّال آخر في المحافظة نفسها.</Text>;
  return (
    <View role="radiogroup" style={{ gap: 10 }} {...radioKeys}>
      {found.map((candidate) => (
        <CandidateCard
          key={candidate.id}
          candidate={candidate}
          isChosen={candidate.id === chosen}
          onPress={() => onChoose(candidate.id)}
        />
      ))}
    </View>
  );
}
