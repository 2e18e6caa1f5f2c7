/*
 * Edits the bands of a carrier's collection fee and hands the finished list to the caller to save.
 * `useBandDraft` holds the rows and derives the tiers, the issues and whether anything changed;
 * this component draws them and connects them to saving. The save runs either from the editor's
 * own button or through the screen's pending changes, and `isSavedByScreen` decides which hints
 * and buttons appear. Issues block saving both ways and leave the trial box without tiers.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { messageOf } from '@/core/message-of';
import type { FeeBand } from '@/domain/records/shipping';
import { buzz } from '@/shipping/widgets/buzz';
import { PillButton } from '@/shipping/widgets/pill-button';
import { Entrance } from '@/ui/motion/entrance';
import { usePendingChange } from '@/ui/registry/use-pending-change';
import { StateButton } from '@/ui/state-button/state-button';
import { AlertLine } from '@/ui/text/alert-line';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';
import { BandRow } from './band-row';
import { rowFrom } from './fee-bands';
import { FeeTrial } from './fee-trial';
import { useBandDraft } from './use-band-draft';

interface BandEditorProps {
  initial: readonly FeeBand[];
  saveLabel: string;
  readonly: boolean;
  /**
   * Gets the complete list of bands and not just the edited ones. A rejection is shown in the
   * editor and passed on.
   */
  onSave: (tiers: FeeBand[]) => Promise<unknown>;
  /**
   * Its presence changes two things: a cancel button is shown even with nothing changed, and
   * discarding from the screen calls this in place of resetting the draft.
   */
  onCancel?: () => void;
  /** It also names the editor among those with unsaved changes. */
  testID: string;
  /**
   * On unless switched off with false; it adds the box that tries the current bands on an amount.
   */
  trialBox?: boolean;
  /** It counts as a change from the start. */
  fresh?: boolean;
}

/**
 * Limits adding by hand: at 20 rows the add button is disabled. Rows that are already there are
 * all drawn, whatever their number.
 */
const MOST_BANDS = 20;

/** What a carrier takes for collecting the money, by the amount of the order. */
export function BandEditor(props: BandEditorProps) {
  const { initial, saveLabel, readonly, onSave, onCancel, testID, trialBox = true, fresh = false } = props;
  const { colors, s } = useTheme();
  // The one source for everything below. Rows are what is being typed, tiers are what would be
  // saved, and the tiers are used for saving and for the trial when there are no issues.
  const draft = useBandDraft(initial, fresh);
  const { rows, tiers, issues, isChanged } = draft;
  const [error, setError] = useState('');
  const hasIssues = issues.length > 0;

  // Shared by the button and the registry. The old error is cleared first, so that a message from
  // an earlier attempt doesn't stand beside a new one that is still running.
  const save = async () => {
    setError('');
    try {
      await onSave(tiers);
      buzz('success');
    } catch (failure) {
      setError(messageOf(failure));
      buzz('error');
      // Passed on after the message and the buzz, because the caller awaiting this has to see the
      // failure as well.
      throw failure;
    }
  };
  // The editor counts as a single change however many bands were touched, and as none while
  // `readonly`. It registers under `testID`, so two editors on one screen need different ones.
  const isSavedByScreen = usePendingChange(testID, {
    section: 'shipping',
    count: isChanged && !readonly ? 1 : 0,
    problem: hasIssues
      ? 'أكمل شرائح رسوم التحصيل: لكل شريحة نهايتها ورسومها، والأخيرة وحدها «وما فوق».'
      : null,
    apply: save,
    discard() {
      setError('');
      // An editor that can be cancelled is left to its owner, who may remove it altogether;
      // otherwise the draft goes back to its start.
      (onCancel ?? draft.discard)();
    },
    reveal: draft.reveal,
  });

  return (
    <View testID={testID} style={{ gap: 10 }}>
      <View aria-hidden style={{ flexDirection: 'row-reverse', gap: 8, paddingHorizontal: 12 }}>
        <Text style={[s.muted, { flex: 1 }]}>إلى (ل.س)</Text>
        <Text style={[s.muted, { flex: 1 }]}>الرسوم (ل.س)</Text>
      </View>
      {rows.map((row, index) => (
        <Entrance key={row.key} time={200} instant={draft.isOld(row)}>
          <BandRow
            testID={`${testID}-band-${index}`}
            index={index}
            from={rowFrom(rows, index)}
            row={row}
            last={index === rows.length - 1}
            only={rows.length === 1}
            issues={draft.shownIssues(row, index)}
            onChange={draft.change}
            onRemove={() => draft.remove(index)}
          />
        </Entrance>
      ))}
      <PillButton
        kind="outline"
        icon="plus"
        testID={`${testID}-add`}
        label="إضافة شريحة"
        disabled={readonly || rows.length >= MOST_BANDS}
        onPress={() => {
          // The buzz answers the press itself and doesn't depend on what adding the row does.
          buzz('select');
          draft.add();
        }}
      />
      {trialBox && <FeeTrial testID={`${testID}-trial`} tiers={hasIssues ? null : tiers} />}
      <AlertLine text={error} />
      {isChanged && hasIssues && (
        <Text style={s.muted}>أكمل لكل شريحة نهايتها ورسومها؛ الأخيرة وحدها تبقى «وما فوق».</Text>
      )}
      {isChanged && !hasIssues && isSavedByScreen && (
        <Text style={{ fontSize: 14, color: colors.info }}>
          تُعتمد مع باقي التغييرات من الشريط أسفل الشاشة.
        </Text>
      )}
      {((isChanged && !isSavedByScreen) || onCancel) && (
        <Entrance time={180} style={{ gap: 8 }}>
          {!isSavedByScreen && (
            <StateButton
              testID={`${testID}-save`}
              label={saveLabel}
              doneLabel="حُفظت"
              disabled={readonly || hasIssues}
              onPress={save}
            />
          )}
          {onCancel && (
            <StateButton
              outline
              label={isSavedByScreen ? 'إلغاء الاستثناء الجديد' : 'إلغاء'}
              onPress={onCancel}
            />
          )}
        </Entrance>
      )}
    </View>
  );
}
