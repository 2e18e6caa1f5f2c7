/*
 * Lets the captain choose one colleague, write a note and hand a withdrawal over. The colleagues
 * come through useAnswer, and the form shows a loading list, an error with a retry, or the
 * choices; the note and the confirm button appear only once there is somebody to choose. The
 * choice lives in this form, while the note belongs to the caller and goes back through onNote.
 * Confirming just calls onAssign: recording the handover and reporting it through isWorking is the
 * caller's part.
 */
import { useState } from 'react';
import { Pressable, View } from 'react-native';
import { useAnswer } from '@/core/answers/use-answer';
import { api } from '@/core/backend/client';
import { messageOf } from '@/core/message-of';
import { PeerRecipientMark } from '@/peers/widgets/peer-recipient-mark';
import { Button } from '@/ui/controls/button';
import { Empty } from '@/ui/controls/empty';
import { NoteField } from '@/ui/fields/note-field';
import { Icon } from '@/ui/icons/icon';
import { ListLoading } from '@/ui/loading/list-loading';
import { AlertLine } from '@/ui/text/alert-line';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';
import type { CardFormProps, WithdrawalPeer } from './card-form';

interface AssignFormProps extends CardFormProps {
  /**
   * Gets the peer alone, since the caller already holds the note and the request.
   */
  onAssign: (peer: WithdrawalPeer) => void;
}

/**
 * Stands outside the component, so useAnswer is given the same function on every render.
 */
const loadPeers = () =>
  api.withdrawalPeers().catch((failure: unknown) => {
    // Whatever was thrown becomes an Error with the text from messageOf, because the form prints
    // the error it gets as it stands.
    throw new Error(messageOf(failure, 'تعذّر تحميل الكباتن'));
  });

/** Gives the request to a colleague who can serve it better. */
export function AssignForm({ w, note, onNote, readonly, isWorking, onAssign, onBack }: AssignFormProps) {
  // With nothing chosen the confirm button stays disabled and its label asks for a choice.
  const [chosen, setChosen] = useState<WithdrawalPeer | null>(null);
  const { answer: peers, error, isAsking, again } = useAnswer('peers', loadPeers);
  // Names the colleague on the button itself, so that the last press shows who will receive the
  // request.
  const label = chosen ? `إسناد إلى ${chosen.name}` : 'اختر كابتنًا';
  return (
    <View testID={`withdrawal-assign-form-${w.request_no}`} style={{ gap: 10 }}>
      <Text style={{ fontWeight: '700' }}>إسناد لكابتن من محافظتك</Text>
      {isAsking ? (
        <ListLoading count={2} lines={1} amount={false} label="جارٍ تحميل الكباتن" />
      ) : error ? (
        <>
          <AlertLine text={error} />
          <Button outline icon="refresh" label="إعادة المحاولة" onPress={() => void again()} />
        </>
      ) : (
        <Peers peers={peers ?? []} chosen={chosen} disabled={isWorking} onChoose={setChosen} />
      )}
      {!isAsking && !error && Boolean(peers?.length) && (
        <>
          <NoteField
            testID={`withdrawal-assign-note-${w.request_no}`}
            label="ملاحظة للكابتن"
            placeholder="ملاحظة للكابتن (مطلوبة)"
            maxLength={300}
            height={76}
            value={note}
            onChange={onNote}
          />
          <Button
            icon="truck"
            testID={`withdrawal-assign-confirm-${w.request_no}`}
            label={isWorking ? 'جارٍ الإسناد…' : label}
            disabled={readonly || isWorking || !chosen || note.trim() === ''}
            onPress={() => chosen && onAssign(chosen)}
          />
        </>
      )}
      <Button outline label="رجوع" disabled={isWorking} onPress={onBack} />
    </View>
  );
}

interface PeersProps {
  peers: WithdrawalPeer[];
  chosen: WithdrawalPeer | null;
  /**
   * Locks the choice while an assignment is being recorded; a readonly form blocks the confirm
   * button but still lets a colleague be picked.
   */
  disabled: boolean;
  onChoose: (peer: WithdrawalPeer) => void;
}

/**
 * Draws the colleagues as a radio group and hands each press up, keeping no choice of its own. An
 * empty list gives a notice instead; the form then leaves out the note and the confirm button, so
 * going back is the only way on.
 */
function Peers({ peers, chosen, disabled, onChoose }: PeersProps) {
  const { colors, s } = useTheme();
  if (peers.length === 0) {
    return (
      <Empty
        icon="user"
        title="لا كباتن آخرون في محافظتك"
        detail="لا يوجد كابتن فعّال آخر في محافظتك الآن. يمكنك إلغاء الطلب بسبب واضح."
      />
    );
  }
  return (
    <View role="radiogroup" aria-label="إسناد لكابتن من محافظتك" style={{ gap: 8 }}>
      {peers.map((peer) => {
        // Compared by id, so the mark survives when the same colleague comes back as a new object.
        // With no choice the right side is undefined and no row is marked.
        const isChosen = peer.id === chosen?.id;
        return (
          <Pressable
            key={peer.id}
            testID={`withdrawal-peer-${peer.id}`}
            role="radio"
            aria-label={peer.name}
            aria-checked={isChosen}
            aria-disabled={disabled}
            disabled={disabled}
            onPress={() => onChoose(peer)}
            style={({ pressed }) => [
              s.row,
              {
                gap: 12,
                minHeight: 60,
                paddingHorizontal: 12,
                borderRadius: 16,
                borderWidth: 1,
                borderColor: isChosen ? colors.primary : colors.border,
                opacity: pressed ? 0.7 : 1,
              },
            ]}
          >
            <PeerRecipientMark name={peer.name} selected={isChosen} size={40} />
            <Text style={{ flex: 1, fontSize: 17, fontWeight: '700' }}>{peer.name}</Text>
            {isChosen && <Icon name="checkc" size={22} color={colors.primary} />}
          </Pressable>
        );
      })}
    </View>
  );
}
