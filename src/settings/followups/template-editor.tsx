/*
 * Edits one message template, with buttons that insert placeholders and a preview filled with
 * sample data. The typed text is kept here and compared with the saved one, which follows from the
 * settings. A difference is reported to the screen around it, and where no screen takes it on, the
 * editor shows its own save, discard and reset buttons. Both ways run the same save, whose answer
 * returns through onSaved as new settings.
 */
import { useState } from 'react';
import { Pressable, View } from 'react-native';
import { api } from '@/core/backend/client';
import { messageOf } from '@/core/message-of';
import {
  defaultTemplates,
  unresolved,
  variables,
  type WhatsAppTemplateKind,
} from '@/domain/orders/whatsapp-templates';
import type { FollowupSettings } from '@/domain/records/followup';
import { NoteField } from '@/ui/fields/note-field';
import { Icon } from '@/ui/icons/icon';
import { usePendingChange } from '@/ui/registry/use-pending-change';
import { StateButton } from '@/ui/state-button/state-button';
import { AlertLine } from '@/ui/text/alert-line';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';
import {
  changeOf,
  insert,
  isDefaultText,
  LONGEST,
  ownText,
  previewOf,
  problemOf,
  resetOf,
  type Selection,
  sample,
  textOf,
} from './templates';

export interface TemplateEditorProps {
  kind: WhatsAppTemplateKind;
  /** Names the field. */
  label: string;
  settings: FollowupSettings;
  captain: string;
  onSaved: (settings: FollowupSettings) => void;
}

/** The text of a message, saved by the screen around it, or by buttons of its own where there is none. */
export function TemplateEditor({ kind, label, settings, captain, onSaved }: TemplateEditorProps) {
  const { colors, s } = useTheme();
  // The captain's own text, or the default where there is none. It changes as soon as new settings
  // arrive.
  const saved = textOf(settings, kind);
  const usual = defaultTemplates[kind];
  // Takes the saved text on the first render only, so later settings don't overwrite what is being
  // typed.
  const [text, setText] = useState(saved);
  // Starts behind the last letter, so a placeholder added before the field is touched goes to the
  // end.
  const [selection, setSelection] = useState<Selection>({ start: saved.length, end: saved.length });
  const [error, setError] = useState('');

  const isChanged = text !== saved;
  const preview = previewOf(text, captain);
  // Judged by the filled preview: a placeholder still left in it is one that couldn't be filled.
  const problem = problemOf(text, preview);

  // Shows a failure and throws it on. Save and reset then stop before they touch the text, and
  // whoever called them learns that nothing was saved.
  const send = async (change: ReturnType<typeof changeOf>) => {
    setError('');
    try {
      onSaved(await api.saveSettings(change));
    } catch (failure) {
      setError(messageOf(failure));
      throw failure;
    }
  };
  const save = async () => {
    // The text was fixed when the save began. If the captain typed on while it ran, the newer text
    // stays and still counts as a change.
    await send(changeOf(kind, text));
    // Else the spaces around it would remain a change for ever.
    if (isDefaultText(kind, text)) setText((now) => (now === text ? usual : now));
  };
  // Sends the reset at once, whatever is typed; the field follows only after the server has
  // agreed.
  const reset = async () => {
    await send(resetOf(kind));
    setText(usual);
  };
  const discard = () => setText(saved);

  // One entry for each kind of message, counted as a single change however much was edited. The
  // result decides which buttons are drawn below.
  const isSavedAround = usePendingChange(`followup-${kind}`, {
    count: isChanged ? 1 : 0,
    problem,
    section: 'orders',
    apply: save,
    discard,
  });

  const add = (token: string) => {
    const next = insert(text, token, selection);
    // Too long with the placeholder: the press leaves text and cursor as they were.
    if (!next) return;
    setText(next.text);
    // Moves on behind the placeholder, so a second press adds its own after it instead of before.
    setSelection(next.selection);
  };

  return (
    <View style={{ gap: 10 }}>
      <NoteField
        label={label}
        height={170}
        maxLength={LONGEST}
        value={text}
        onChange={setText}
        onSelectionChange={({ nativeEvent }) => setSelection(nativeEvent.selection)}
      />
      <View style={[s.row, { flexWrap: 'wrap' }]}>
        {variables.map(([token, name]) => (
          <Pressable
            key={token}
            role="button"
            aria-label={`إدراج ${name}`}
            onPress={() => add(token)}
            style={({ pressed }) => [s.chip, { gap: 4 }, pressed && { opacity: 0.7 }]}
          >
            <Icon name="plus" size={14} />
            <Text style={{ fontSize: 14 }}>{name}</Text>
          </Pressable>
        ))}
      </View>
      <View style={{ gap: 4, padding: 12, borderRadius: 14, backgroundColor: colors.soft }}>
        <Text style={s.muted}>{`معاينة (زبون: ${sample.customer}، طلب ${sample.orderNo})`}</Text>
        <Text style={{ fontSize: 14 }}>{preview}</Text>
        {unresolved(preview) && (
          <Text style={{ fontSize: 13, color: colors.red }}>
            في النص متغير غير معروف؛ استخدم الأزرار أعلاه.
          </Text>
        )}
      </View>
      <AlertLine text={error} />
      {isSavedAround ? (
        <StateButton
          outline
          label="استعادة الرسالة الافتراضية"
          disabled={text === usual}
          onPress={() => setText(usual)}
        />
      ) : (
        <>
          <View style={s.row}>
            <View style={{ flex: 1 }}>
              <StateButton
                label="حفظ"
                doneLabel="حُفظت"
                disabled={!isChanged || problem !== null}
                onPress={save}
              />
            </View>
            <View style={{ flex: 1 }}>
              <StateButton outline label="إلغاء التغييرات" disabled={!isChanged} onPress={discard} />
            </View>
          </View>
          <StateButton
            outline
            label="استعادة الرسالة الافتراضية"
            doneLabel="استُعيدت"
            disabled={ownText(settings, kind) === ''}
            onPress={reset}
          />
        </>
      )}
    </View>
  );
}
