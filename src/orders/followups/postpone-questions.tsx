/*
 * Asks for the reason, the delivery window, the reminder and the customer's agreement, one block
 * each. The blocks keep no answers of their own: they read the draft and pass partial changes to
 * `change`, and the parent merges them. The delivery window also steers the reminder block, whose
 * quick choices are worked out from the start and are missing without one. The delivery choices
 * are worked out once, while the reminder choices follow `now`.
 */
import { useState } from 'react';
import { Pressable } from 'react-native';
import { postponeChoices, reminderChoices } from '@/domain/followups/followup-choices';
import { postponeReasons } from '@/domain/followups/followups';
import type { FollowupSettings } from '@/domain/records/followup';
import { clock } from '@/platform/clock';
import { ChoiceChip } from '@/ui/controls/choice-chip';
import { SwitchTrack } from '@/ui/controls/switch-track';
import { TextField } from '@/ui/fields/text-field';
import { Icon } from '@/ui/icons/icon';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';
import { Choices } from './choices';
import { beforeStart, hoursBetween, type PostponeDraft, tomorrowAtThisTime } from './postpone-draft';
import { WhenPicker } from './when-picker';

const NOTE_LENGTH = 500;
/**
 * In hours. A draft opened with another length, such as 5, lights no chip and keeps its value
 * until one is pressed.
 */
const LENGTHS = [1, 2, 3, 4];

/**
 * `change` takes just the fields that differ. Fields that belong together, such as slot, start and
 * length, should go in one call.
 */
interface QuestionProps {
  draft: PostponeDraft;
  change: (part: Partial<PostponeDraft>) => void;
}

interface PostponeQuestionsProps extends QuestionProps {
  settings: FollowupSettings;
  now: number;
}

/** Why, until when, and when to talk to the customer before that. */
export const PostponeQuestions = ({ draft, change, settings, now }: PostponeQuestionsProps) => (
  <>
    <Reason draft={draft} change={change} />
    <DeliveryWindow draft={draft} change={change} settings={settings} />
    <Reminder draft={draft} change={change} now={now} />
    <Confirmed isOn={draft.confirmed} onToggle={() => change({ confirmed: !draft.confirmed })} />
  </>
);

/**
 * The note field stays visible once it holds text, even under a reason other than `other`, because
 * the note is still part of the draft and gets sent. `PostponeQuestions` can use this constant
 * from above its definition because it is read at render time, after the module has loaded.
 */
const Reason = ({ draft, change }: QuestionProps) => (
  <>
    <Choices label="السبب">
      {postponeReasons.map(([reason, label]) => (
        <ChoiceChip
          outline
          key={reason}
          label={label}
          on={reason === draft.reason}
          onPress={() => change({ reason })}
        />
      ))}
    </Choices>
    {(draft.reason === 'other' || draft.note !== '') && (
      <TextField
        label="ملاحظة داخلية للتأجيل"
        placeholder="ملاحظة لك وللإدارة"
        maxLength={NOTE_LENGTH}
        value={draft.note}
        onChange={(note) => change({ note })}
      />
    )}
  </>
);

/**
 * An offered window sets slot, start and length together. Its length is rounded to whole hours but
 * kept at 1 or more: 20 minutes round to 0 and become 1. The custom choice keeps a start that is
 * already set, so the captain adjusts that window instead of beginning anew; without one, a press
 * at 10:07 suggests 10:15 the next day. Changing the length leaves the slot as it is, so the
 * pressed chip stays lit.
 */
function DeliveryWindow({ draft, change, settings }: QuestionProps & { settings: FollowupSettings }) {
  // Worked out once when the block mounts, so the offered times don't shift under the captain's
  // finger. Their `valid` flags are as old as that, which is why the draft is checked again
  // against the current time before saving.
  const [offered] = useState(() => postponeChoices(clock.now(), settings));
  return (
    <>
      <Choices label="موعد التوصيل الجديد">
        {offered.map(({ key, label, from, to, valid, why }) => (
          <ChoiceChip
            outline
            key={key}
            label={label}
            on={key === draft.slot}
            disabled={!valid}
            hint={valid ? undefined : why}
            onPress={() => change({ slot: key, start: from, length: Math.max(1, hoursBetween(from, to)) })}
          />
        ))}
        <ChoiceChip
          outline
          label="تاريخ مخصص"
          on={draft.slot === 'custom'}
          onPress={() => change({ slot: 'custom', start: draft.start ?? tomorrowAtThisTime(clock.now()) })}
        />
      </Choices>
      {draft.slot === 'custom' && (
        <WhenPicker label="بداية فترة التوصيل" value={draft.start} onChange={(start) => change({ start })} />
      )}
      {draft.start && (
        <Choices isMinor label="مدة الفترة">
          {LENGTHS.map((length) => (
            <ChoiceChip
              outline
              key={length}
              label={`${length} س`}
              on={length === draft.length}
              onPress={() => change({ length })}
            />
          ))}
        </Choices>
      )}
    </>
  );
}

/**
 * A first press on the custom choice suggests two hours before the start, such as 12:00 for a
 * window from 14:00, or no time if there is no start. A quick choice doesn't clear
 * `customReminder`, so going back to the custom one brings the earlier time back.
 */
function Reminder({ draft, change, now }: QuestionProps & { now: number }) {
  // A quick choice can run out while it is selected. Its chip then stays lit but disabled, and
  // `reminderOf` gives null, which blocks saving until another reminder is chosen.
  const { start, reminder, customReminder } = draft;
  return (
    <>
      <Choices label="ذكّرني للتواصل مع الزبون">
        {start &&
          reminderChoices(start, now).map(({ key, label, valid }) => (
            <ChoiceChip
              outline
              key={key}
              label={label}
              on={key === reminder}
              disabled={!valid}
              hint={valid ? undefined : 'فات وقته'}
              onPress={() => change({ reminder: key })}
            />
          ))}
        <ChoiceChip
          outline
          label="وقت مخصص"
          on={reminder === 'custom'}
          onPress={() =>
            change({
              reminder: 'custom',
              customReminder: customReminder ?? (start && beforeStart(start)),
            })
          }
        />
      </Choices>
      {reminder === 'custom' && (
        <WhenPicker
          label="موعد التذكير"
          value={customReminder}
          onChange={(time) => change({ customReminder: time })}
        />
      )}
    </>
  );
}

/** Whether the customer agreed to the window. */
function Confirmed({ isOn, onToggle }: { isOn: boolean; onToggle: () => void }) {
  const { colors, s } = useTheme();
  // Serves as both the visible text and the accessible name, so a screen reader announces the same
  // state that is shown.
  const label = isOn ? 'الموعد مؤكد مع الزبون' : 'موعد مقترح — يحتاج تنسيقاً';
  return (
    <Pressable
      role="switch"
      aria-label={label}
      aria-checked={isOn}
      onPress={onToggle}
      style={({ pressed }) => [
        s.row,
        {
          minHeight: 52,
          gap: 10,
          paddingHorizontal: 14,
          paddingVertical: 8,
          borderRadius: 16,
          backgroundColor: isOn ? colors.successFill : colors.bg,
        },
        pressed && { opacity: 0.75 },
      ]}
    >
      <Icon name={isOn ? 'checkc' : 'hourglass'} size={20} color={isOn ? colors.green : colors.muted} />
      <Text style={{ flex: 1, ...(isOn ? { fontWeight: '700' } : { color: colors.muted }) }}>{label}</Text>
      <SwitchTrack on={isOn} />
    </Pressable>
  );
}
