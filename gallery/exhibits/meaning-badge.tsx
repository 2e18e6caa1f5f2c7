/*
 * Shows the meaning badge in its four meanings, with and without an icon, then a live one and a
 * cramped one. The static badges pair a label with a meaning by hand, as the badge takes the two
 * separately.
 */
import { useState } from 'react';
import { Pressable, View } from 'react-native';
import { MeaningBadge } from '@/kit/feedback/meaning-badge';
import { rtlRow } from '@/kit/text/layout';
import type { Exhibit } from '../exhibit';

/** Pops at every press. */
function Changing() {
  // Label and meaning both derive from this one flag, so they cannot disagree. The badge keeps its
  // place in the tree across presses, so it is updated and not mounted again.
  const [done, setDone] = useState(false);
  return (
    <Pressable role="button" onPress={() => setDone(!done)}>
      <MeaningBadge icon label={done ? 'اكتمل' : 'قيد التنفيذ'} meaning={done ? 'done' : 'info'} />
    </Pressable>
  );
}

export const exhibits: Exhibit[] = [
  {
    name: 'meaning-badge',
    // The 160-wide box at the end holds a label too long for it, to show how the badge behaves
    // when space runs out.
    draw: () => (
      <>
        <View style={[rtlRow, { gap: 8 }]}>
          <MeaningBadge label="متوفر" meaning="done" />
          <MeaningBadge label="غير كافٍ" meaning="attention" />
          <MeaningBadge label="نفد" meaning="problem" />
          <MeaningBadge label="جديد" meaning="info" />
        </View>
        <View style={[rtlRow, { gap: 8 }]}>
          <MeaningBadge icon label="متوفر" meaning="done" />
          <MeaningBadge icon label="غير كافٍ" meaning="attention" />
          <MeaningBadge icon label="نفد" meaning="problem" />
        </View>
        <Changing />
        <View style={{ width: 160 }}>
          <MeaningBadge icon label="حالة اسمها أطول من المكان المتاح لها" meaning="attention" />
        </View>
      </>
    ),
  },
];
