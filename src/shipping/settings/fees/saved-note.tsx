import { useEffect, useState } from 'react';
import { rtlRow } from '@/kit/text/layout';
import { Icon } from '@/ui/icons/icon';
import { Entrance } from '@/ui/motion/entrance';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';

export interface Note {
  /** Which part of the panel was saved. */
  scope: string;
  text: string;
}

const SHOWN = 3200;

/** What was saved last, for a moment; each save has its full time. */
export function useSavedNote(): [note: Note | null, tell: (note: Note) => void] {
  const [note, setNote] = useState<Note | null>(null);
  useEffect(() => {
    if (!note) return;
    const timer = setTimeout(() => setNote(null), SHOWN);
    return () => clearTimeout(timer);
  }, [note]);
  return [note, setNote];
}

/** Stands in one part of the panel, and shows when the note is about that. */
export function SavedNote({ note, scope }: { note: Note | null; scope: string }) {
  const { green, successFill } = useTheme().colors;
  if (note?.scope !== scope) return null;
  return (
    <Entrance
      time={200}
      testID={`fees-saved-${scope}`}
      style={{ ...rtlRow, gap: 8, padding: 10, borderRadius: 14, backgroundColor: successFill }}
    >
      <Icon name="check" size={18} color={green} />
      <Text aria-live="polite" style={{ flex: 1, fontSize: 14, fontWeight: '700', color: green }}>
        {note.text}
      </Text>
    </Entrance>
  );
}
