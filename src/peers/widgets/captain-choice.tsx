/*
 * Lists captains as one radio group and saves their stars on the server. Choosing is left to the
 * parent, which passes `chosen` back in. A star goes through `mark`, and the reply's full list of
 * favourites is handed up; `withFavorites` can then lay that list over the captains, replacing
 * each old star.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { api } from '@/core/backend/client';
import type { PeerCaptain } from '@/domain/records/peer';
import type { Id } from '@/domain/records/vocabulary';
import { radioKeys } from '@/kit/choice/radio-keys';
import { peerErrorText } from '@/peers/rules/failures';
import { PeerCaptainOption } from './peer-captain-option';

interface CaptainChoiceProps {
  captains: readonly PeerCaptain[];
  chosen: Id;
  disabled: boolean;
  onChoose: (captain: Id) => void;
  /** The captains marked with a star, after one was changed. */
  onFavorites: (captains: readonly Id[]) => void;
  onFailure: (text: string) => void;
}

/** The colleagues to choose one from. */
export function CaptainChoice({
  captains,
  chosen,
  disabled,
  onChoose,
  onFavorites,
  onFailure,
}: CaptainChoiceProps) {
  // The captain whose star is being saved, or null when none is.
  const [saving, setSaving] = useState<Id | null>(null);

  const mark = ({ id, favorite }: PeerCaptain) => {
    // One save at a time for the whole list: while one star is on its way, a press on another is
    // dropped, not queued.
    if (saving !== null || disabled) return;
    setSaving(id);
    // Sends the opposite of the star as it is shown. The star doesn't change before the reply, so
    // a failure leaves nothing to undo, and `finally` frees the list in both cases.
    void api
      .peerPreferences(id, !favorite)
      .then(
        ({ favorites }) => onFavorites(favorites),
        (failure: unknown) => onFailure(peerErrorText(failure)),
      )
      .finally(() => setSaving(null));
  };

  return (
    <View role="radiogroup" {...radioKeys} style={{ gap: 10 }}>
      {captains.map((captain) => (
        <PeerCaptainOption
          key={captain.id}
          captain={captain}
          selected={captain.id === chosen}
          disabled={disabled}
          saving={captain.id === saving}
          onSelect={() => onChoose(captain.id)}
          onFavorite={() => mark(captain)}
        />
      ))}
    </View>
  );
}

/** With the stars as the server has them now. */
export const withFavorites = (captains: readonly PeerCaptain[], favorites: readonly Id[]): PeerCaptain[] =>
  captains.map((captain) => ({ ...captain, favorite: favorites.includes(captain.id) }));
