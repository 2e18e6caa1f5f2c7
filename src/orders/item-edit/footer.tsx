/*
 * Chooses the buttons under the edit sheet from the state of `edit`: the question about leaving,
 * the bar of pending changes, or the save buttons of the review. The choices share the `CrossFade`
 * in the same place in the tree, so moving between them animates instead of starting afresh.
 */
import { Pressable, View } from 'react-native';
import { changesCount } from '@/domain/draft-changes';
import { ChangesBar } from '@/kit/drafts/changes-bar';
import { touch } from '@/kit/text/layout';
import { Button } from '@/ui/controls/button';
import { Text } from '@/ui/text/text';
import { useMotion } from '@/ui/theme/use-motion';
import { useTheme } from '@/ui/theme/use-theme';
import { CrossFade } from './cross-fade';
import { slideIn } from './motion';
import type { ItemEdit } from './use-item-edit';

interface FooterProps {
  edit: ItemEdit;
  readonly: boolean;
  /** Closes the sheet without saving. */
  onLeave: () => void;
}

export function Footer({ edit, readonly, onLeave }: FooterProps) {
  const motion = useMotion();
  // Tested before the mode, so the question replaces the buttons of either step. Its name must
  // differ from the mode names, or the swap would not animate. Without motion, `entering` is
  // undefined and `CrossFade` falls back to its plain fade.
  if (edit.isLeaving)
    return (
      <CrossFade name="leave" gap={10} testID="edit-leave" entering={motion ? slideIn : undefined}>
        <LeaveQuestion edit={edit} onLeave={onLeave} />
      </CrossFade>
    );
  return (
    <CrossFade name={edit.mode} gap={10}>
      {edit.mode === 'edit' ? (
        <PendingChanges edit={edit} readonly={readonly} />
      ) : (
        <SaveButtons edit={edit} readonly={readonly} />
      )}
    </CrossFade>
  );
}

/**
 * Offers three ways on: review the draft, leave without saving, or stay and keep editing. Only
 * leaving needs the callback of the sheet; the others act on `edit`.
 */
function LeaveQuestion({ edit, onLeave }: Omit<FooterProps, 'readonly'>) {
  const { colors, s } = useTheme();
  return (
    <>
      <View accessible aria-live="polite">
        <Text style={s.muted}>
          {`لم يُحفظ تعديلك بعد (${changesCount(edit.changes.length)}). مراجعته وحفظه قبل الخروج؟`}
        </Text>
      </View>
      <Button label="مراجعة التعديل" onPress={edit.review} />
      <Button outline label="الخروج دون حفظ" onPress={onLeave} />
      <Pressable
        role="button"
        aria-label="متابعة التعديل"
        onPress={edit.stay}
        style={{ alignSelf: 'center', minHeight: touch, justifyContent: 'center', paddingHorizontal: 12 }}
      >
        <Text
          style={{
            fontSize: 14,
            fontWeight: '700',
            color: colors.primary,
            textDecorationLine: 'underline',
          }}
        >
          متابعة التعديل
        </Text>
      </Pressable>
    </>
  );
}

/**
 * The theme hook sits inside the `idle` prop but still runs on each render, whether or not the bar
 * shows that text, so the order of hooks holds.
 */
const PendingChanges = ({ edit, readonly }: Omit<FooterProps, 'onLeave'>) => (
  <ChangesBar
    count={edit.changes.length}
    disabled={readonly}
    onDiscard={edit.discard}
    onReview={edit.review}
    idle={
      <Text style={[useTheme().s.muted, { textAlign: 'center' }]}>
        غيّر الكميات أو أضف منتجاً، ثم راجع التعديل قبل حفظه.
      </Text>
    }
  />
);

/**
 * Saving needs an editable order, no save under way, no problem and at least one change. Going
 * back is blocked only during a save, so a problem found in the review can still be corrected in
 * the lines.
 */
const SaveButtons = ({ edit, readonly }: Omit<FooterProps, 'onLeave'>) => (
  <>
    <Button
      testID="edit-save"
      icon="check"
      label="حفظ التعديل"
      disabled={readonly || edit.isSaving || edit.problem !== null || edit.changes.length === 0}
      onPress={edit.save}
    />
    <Button outline label="رجوع للتعديل" disabled={edit.isSaving} onPress={edit.goBack} />
  </>
);
