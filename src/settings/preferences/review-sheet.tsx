/*
 * Lists the draft's changes in a sheet, each with a button to undo it, above a footer to approve
 * or discard them together. It keeps no state: rows, error and progress come in as props, and each
 * press goes back out through a callback. Changes made in other cards appear only as a number,
 * because they cannot be undone from here.
 */
import type { RefObject } from 'react';
import type { GestureResponderEvent } from 'react-native';
import Reanimated from 'react-native-reanimated';
import { changesCount, type DraftChange } from '@/domain/draft-changes';
import { ChangeRow } from '@/kit/drafts/change-row';
import { Button } from '@/ui/controls/button';
import { fadeOut, useGlide } from '@/ui/motion/glide';
import { Sheet } from '@/ui/sheet/sheet';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';

interface ReviewSheetProps {
  changes: readonly DraftChange[];
  /** Changes that are taken back on their own cards. */
  elsewhere: number;
  /**
   * True from the press on approve until the apply has settled.
   */
  isApplying: boolean;
  /**
   * Empty while there is nothing to report.
   */
  error: string;
  onUndo: (key: string) => void;
  onApprove: (event: GestureResponderEvent) => void;
  onDiscard: () => void;
  onClose: () => void;
  /**
   * The sheet puts its own way to close in here. The owner calls it, and reads null as a sheet
   * that is gone.
   */
  closeRef: RefObject<(() => void) | null>;
}

/** Every change with its way back, before all of them are approved. */
export function ReviewSheet(props: ReviewSheetProps) {
  // In a browser only what is drawn anew glides: a remembered line would jump ahead of the rows.
  'use no memo';
  const { changes, elsewhere, isApplying, error, onUndo, onApprove, onDiscard, onClose, closeRef } = props;
  const { colors, s } = useTheme();
  const glide = useGlide();
  // Both buttons are locked during an apply, as are the rows, so no second one starts and nothing
  // is undone under the one that runs.
  const footer = (
    <>
      {error !== '' && (
        <Text role="alert" style={{ fontWeight: '700', textAlign: 'center', color: colors.red }}>
          {error}
        </Text>
      )}
      <Button
        testID="prefs-review-apply"
        label={isApplying ? 'جارٍ الاعتماد…' : 'اعتماد التفضيلات'}
        disabled={isApplying}
        onPress={onApprove}
      />
      <Button outline label="تجاهل التغييرات" disabled={isApplying} onPress={onDiscard} />
    </>
  );
  return (
    <Sheet
      title="مراجعة التغييرات"
      testID="prefs-review"
      holdHeight
      closeRef={closeRef}
      onClose={onClose}
      footer={footer}
    >
      <Text style={s.muted}>لم يُعتمد شيء بعد. راجع كل تغيير قبل الاعتماد، أو تراجع عن أي واحد منها.</Text>
      {changes.map((change, index) => (
        <Reanimated.View key={change.key} layout={glide} exiting={fadeOut}>
          <ChangeRow change={change} index={index} disabled={isApplying} onUndo={onUndo} />
        </Reanimated.View>
      ))}
      {elsewhere > 0 && (
        <Reanimated.View layout={glide}>
          <Text testID="prefs-review-cards" style={s.muted}>
            {`ومعها ${changesCount(elsewhere)} في بطاقات المتابعة والشحن، تُعتمد بالضغطة نفسها، ويُتراجع عنها من بطاقتها.`}
          </Text>
        </Reanimated.View>
      )}
    </Sheet>
  );
}
