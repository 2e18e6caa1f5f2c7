/*
 * Lets the captain edit the pickup reminder, insert placeholders by chip and see the text filled
 * in with a sample customer. The draft and its checks live in useTemplate; problemOf turns those
 * checks into the one message that blocks saving. The same save and discard functions are
 * registered through usePendingChange and used by the card's own buttons, which appear when that
 * hook answers that the screen does not save for it. Text is shown with Arabic words in braces and
 * stored with short tokens, so length and unknown placeholders are judged on the stored form.
 */
import { View } from 'react-native';
import { LONGEST_TEMPLATE } from '@/domain/preferences';
import { SettingsCard } from '@/shipping/settings/settings-card';
import { Row } from '@/shipping/widgets/row';
import { Button } from '@/ui/controls/button';
import { ChoiceChip } from '@/ui/controls/choice-chip';
import { FieldError } from '@/ui/fields/field-error';
import { NoteField } from '@/ui/fields/note-field';
import { usePendingChange } from '@/ui/registry/use-pending-change';
import { StateButton } from '@/ui/state-button/state-button';
import { AlertLine } from '@/ui/text/alert-line';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';
import { defaultDisplay, previewOf, reminderPlaceholders, sample } from './placeholders';
import { type SavePreferences, useTemplate } from './use-template';

interface PickupTemplateProps {
  /** As it is stored; empty for the usual text. */
  stored: string;
  /**
   * Has to reject on failure: useTemplate then shows the message, keeps the draft and passes the
   * failure on to whoever started the save.
   */
  onSave: SavePreferences;
}

const RESET = 'استعادة الرسالة الافتراضية';

/**
 * Shown under the field and also given as the reason why the change cannot be saved, so both
 * places agree with the limit that useTemplate checks.
 */
const TOO_LONG = `رسالة التذكير أطول من ${LONGEST_TEMPLATE} حرف؛ اختصرها.`;

/**
 * Returns the first obstacle to saving, or null when there is none. Blank has to be refused
 * because an empty stored text stands for the usual message: saving spaces would bring that back
 * instead of an empty reminder. The unknown placeholders are not named here; the preview lists
 * them.
 */
function problemOf({ isBlank, isTooLong, unknown }: ReturnType<typeof useTemplate>): string | null {
  if (isBlank) return 'اكتب نص رسالة التذكير قبل الاعتماد.';
  if (isTooLong) return TOO_LONG;
  return unknown.length > 0 ? 'في رسالة التذكير متغير غير معروف؛ استخدم الأزرار.' : null;
}

/** The message to customers whose parcels wait at the carrier. */
export function PickupTemplate({ stored, onSave }: PickupTemplateProps) {
  const template = useTemplate(stored, onSave);
  const { draft, error, isChanged, unknown } = template;
  const problem = problemOf(template);
  // A true answer hides the save and discard buttons and makes the reset button merely put the
  // usual text into the draft, to be saved with the rest. Otherwise reset stores an empty text at
  // once, and stays enabled while a custom text is stored even if the draft already reads as the
  // usual one.
  const isSavedByScreen = usePendingChange('shipping-template', {
    section: 'shipping',
    count: isChanged ? 1 : 0,
    problem,
    apply: template.save,
    discard: template.discard,
  });
  return (
    <SettingsCard
      testID="pickup-template"
      icon="wa"
      title="رسالة تذكير الاستلام"
      about="تُفتح في واتساب لكل زبون حان وقت استلامه، ولا تُرسل وحدها أبداً."
    >
      <NoteField
        label="نص رسالة تذكير الاستلام"
        height={130}
        error={template.isTooLong}
        value={draft}
        onChange={template.setDraft}
        onSelectionChange={({ nativeEvent }) => template.setSelection(nativeEvent.selection)}
      />
      <FieldError message={template.isTooLong ? TOO_LONG : ''} />
      <Row wrap>
        {reminderPlaceholders.map(({ word }) => (
          <ChoiceChip
            key={word}
            role="button"
            icon="plus"
            label={word}
            spoken={`إدراج ${word}`}
            on={false}
            onPress={() => template.insert(word)}
          />
        ))}
      </Row>
      <Preview draft={draft} unknown={unknown} />
      <AlertLine text={error} />
      {!isSavedByScreen && (
        <View style={{ flexDirection: 'row-reverse', gap: 8 }}>
          <View style={{ flex: 1 }}>
            <StateButton
              testID="template-save"
              label="حفظ الرسالة"
              doneLabel="حُفظت"
              disabled={!isChanged || problem !== null}
              onPress={template.save}
            />
          </View>
          <Button
            outline
            label="إلغاء التغييرات"
            disabled={!isChanged}
            style={{ flex: 1 }}
            onPress={template.discard}
          />
        </View>
      )}
      {isSavedByScreen ? (
        <Button
          outline
          testID="template-reset"
          label={RESET}
          disabled={template.isDefault}
          onPress={() => template.setDraft(defaultDisplay)}
        />
      ) : (
        <StateButton
          outline
          testID="template-reset"
          label={RESET}
          doneLabel="استُعيدت"
          disabled={template.isDefault && stored === ''}
          onPress={template.reset}
        />
      )}
    </SettingsCard>
  );
}

/**
 * The draft is turned into tokens before it is filled in, so both spellings of a placeholder
 * preview alike. The unknown ones come in as a list already free of duplicates and are joined into
 * one red line.
 */
function Preview({ draft, unknown }: { draft: string; unknown: readonly string[] }) {
  const { colors, s } = useTheme();
  return (
    <View style={{ gap: 4, padding: 12, borderRadius: 14, backgroundColor: colors.soft }}>
      <Text style={s.muted}>{`معاينة (زبون: ${sample.name}، منذ ${sample.days} أيام)`}</Text>
      <Text testID="template-preview" style={{ fontSize: 15 }}>
        {previewOf(draft)}
      </Text>
      {unknown.length > 0 && (
        <Text style={{ fontSize: 14, color: colors.red }}>
          {`متغير غير معروف: ${unknown.join(' ')}؛ استخدم الأزرار أعلاه.`}
        </Text>
      )}
    </View>
  );
}
