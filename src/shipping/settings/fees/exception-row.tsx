/*
 * Shows one area's exception as a row that folds, with an editor for its bands and a button that
 * removes it. It keeps no state of its own: whether it is open, the note and the saving all come
 * from the parent, which lets the parent keep a single row open. The editor's key joins updated_at
 * and the number of bands, so a change in either mounts it anew with the stored bands.
 */
import { Pressable, View } from 'react-native';
import type { FeeBand, FeeException } from '@/domain/records/shipping';
import { Collapsible } from '@/shipping/switcher/collapsible';
import { Row } from '@/shipping/widgets/row';
import { StateButton } from '@/ui/state-button/state-button';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';
import { BandEditor } from './band-editor';
import { placeName, tierSummary } from './fee-bands';
import { type Note, SavedNote } from './saved-note';
import { TurningChevron } from './turning-chevron';

interface ExceptionRowProps {
  exception: FeeException;
  /**
   * Drives the border, the chevron, the fold and the expanded state that is read aloud.
   */
  isOpen: boolean;
  readonly: boolean;
  /**
   * The note shared by the whole panel; it appears in this row only when its scope equals the
   * row's area_id.
   */
  note: Note | null;
  onToggle: () => void;
  onSave: (tiers: FeeBand[]) => Promise<unknown>;
  /**
   * Goes to the button as it is, without a question first; the promise it returns settles when the
   * removal has.
   */
  onRemove: () => Promise<unknown>;
}

/** An area in which the carrier takes other fees. */
export function ExceptionRow(props: ExceptionRowProps) {
  const { exception, isOpen, readonly, note, onToggle, onSave, onRemove } = props;
  const { area_id, name, tiers, updated_at } = exception;
  const { colors, s } = useTheme();
  // Used both on screen and in the spoken label, so the two can't differ. The title does differ:
  // on screen it has the province, when there is one, while the label has the name alone.
  const summary = tierSummary(tiers);
  return (
    <View
      testID={`fees-exception-${area_id}`}
      style={{ borderWidth: 1, borderRadius: 16, borderColor: isOpen ? colors.primary : colors.border }}
    >
      <Pressable
        role="button"
        aria-expanded={isOpen}
        aria-label={`استثناء ${name}، ${summary}`}
        onPress={onToggle}
        style={{ minHeight: 52, justifyContent: 'center', paddingVertical: 8, paddingHorizontal: 12 }}
      >
        <Row>
          <View style={{ flex: 1 }}>
            <Text style={{ fontSize: 15, fontWeight: '700' }}>{placeName(exception)}</Text>
            <Text style={s.muted}>{summary}</Text>
          </View>
          <TurningChevron isOpen={isOpen} />
        </Row>
      </Pressable>
      <Collapsible keepMounted open={isOpen}>
        <View style={{ gap: 10, padding: 10 }}>
          <BandEditor
            key={`${updated_at ?? ''} ${tiers.length}`}
            testID={`fees-exception-${area_id}-editor`}
            initial={tiers}
            trialBox={false}
            saveLabel={`حفظ استثناء ${name}`}
            readonly={readonly}
            onSave={onSave}
          />
          <SavedNote note={note} scope={area_id} />
          <StateButton
            outline
            danger
            icon="trash"
            label={`إزالة استثناء ${name}`}
            savingLabel="جارٍ الإزالة…"
            doneLabel="أُزيل"
            disabled={readonly}
            onPress={onRemove}
          />
        </View>
      </Collapsible>
    </View>
  );
}
