import Reanimated from 'react-native-reanimated';
import { ChangeRow } from '@/kit/drafts/change-row';
import { TextField } from '@/ui/fields/text-field';
import { fadeOut, useGlide } from '@/ui/motion/glide';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';
import type { ItemEdit } from './use-item-edit';

/** What the captain changed, each with its way back, and why. */
export function Review({ edit }: { edit: ItemEdit }) {
  // In a browser only what is drawn anew glides: a remembered field would jump ahead of the rows.
  'use no memo';
  const { s } = useTheme();
  const glide = useGlide();
  return (
    <>
      <Text role="heading" style={s.heading}>
        مراجعة التعديل
      </Text>
      {edit.changes.map((change) => (
        <Reanimated.View key={change.key} layout={glide} exiting={fadeOut}>
          <ChangeRow still change={change} disabled={edit.isSaving} onUndo={edit.undo} />
        </Reanimated.View>
      ))}
      <Reanimated.View layout={glide}>
        <TextField
          label="سبب التعديل"
          placeholder="سبب التعديل (اختياري)"
          maxLength={500}
          value={edit.reason}
          onChange={edit.setReason}
        />
      </Reanimated.View>
    </>
  );
}
