/*
 * Shows an invitation button and swaps it for a NoteField once pressed. The text stays with the
 * parent; only the open state lives here, and nothing sets it back, so clearing the text does not
 * fold the field away.
 */
import { useState } from 'react';
import { Pressable } from 'react-native';
import { rtlRow, touch } from '@/kit/text/layout';
import { Icon } from '@/ui/icons/icon';
import { Entrance } from '@/ui/motion/entrance';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';
import { NoteField } from './note-field';

interface OptionalNoteProps {
  value: string;
  locked: boolean;
  onChange: (text: string) => void;
}

const INVITATION = 'إضافة ملاحظة (اختياري)';

/** Takes no room until there is something to say. */
export function OptionalNote({ value, locked, onChange }: OptionalNoteProps) {
  const { primary } = useTheme().colors;
  // Read once, at mount: existing text opens the field at once, while a value of spaces alone
  // counts as empty.
  const [isOpen, setOpen] = useState(value.trim() !== '');
  if (isOpen)
    return (
      <Entrance distance={0}>
        <NoteField value={value} locked={locked} onChange={onChange} />
      </Entrance>
    );
  return (
    <Pressable
      role="button"
      aria-label={INVITATION}
      aria-expanded={false}
      disabled={locked}
      onPress={() => setOpen(true)}
      style={({ pressed }) => ({ ...rtlRow, gap: 6, minHeight: touch, opacity: pressed ? 0.7 : 1 })}
    >
      <Icon name="plus" size={18} />
      <Text style={{ fontSize: 15, fontWeight: '700', color: primary }}>{INVITATION}</Text>
    </Pressable>
  );
}
