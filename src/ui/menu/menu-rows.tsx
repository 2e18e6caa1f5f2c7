import { useState } from 'react';
import { ScrollView } from 'react-native';
import type { MenuAction } from './menu-action';
import { MenuRow } from './menu-row';

/** How much of the last row in sight shows. */
const CUT = 0.6;
/** It scrolls with the rows, so that a cut one reaches the line below. */
const GAP = 8;

interface Props {
  actions: readonly MenuAction[];
  onChoose: (action: MenuAction) => void;
}

/** The actions of a menu. Where they don't all fit, the last one in sight is cut: nobody takes it for the end. */
export function MenuRows({ actions, onChoose }: Props) {
  const [room, setRoom] = useState(0);
  const [length, setLength] = useState(0);
  const isCut = room > 0 && length > room + 1;
  const row = (length - GAP) / actions.length;
  return (
    <ScrollView
      contentContainerStyle={{ paddingBottom: GAP }}
      style={{
        flexGrow: 0,
        flexShrink: 1,
        maxHeight: isCut ? (Math.floor(room / row - CUT) + CUT) * row : undefined,
      }}
      // Once cut, it no longer tells how much room there is.
      onLayout={({ nativeEvent }) => !isCut && setRoom(nativeEvent.layout.height)}
      onContentSizeChange={(_, height) => setLength(height)}
    >
      {actions.map((action) => (
        <MenuRow key={action.label} action={action} onPress={() => onChoose(action)} />
      ))}
    </ScrollView>
  );
}
