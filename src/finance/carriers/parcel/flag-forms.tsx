/*
 * Gives the fields for flagging a parcel and for clearing its flag. Neither form keeps state or
 * sends anything: the kind and the note come in as props and each change goes back through a
 * callback, so the parent holds the values and decides when they are complete. The kinds are shown
 * as cards that act as one radio group.
 */
import { Pressable, View } from 'react-native';
import { carrierStateLook, flagKinds } from '@/domain/carriers/carrier-state';
import type { CarrierFlagKind } from '@/domain/records/carrier';
import { NoteField } from '@/ui/fields/note-field';
import { Icon } from '@/ui/icons/icon';
import { Text } from '@/ui/text/text';
import { toneColors } from '@/ui/theme/tone-colors';
import { useTheme } from '@/ui/theme/use-theme';

interface FormProps {
  note: string;
  /**
   * Locks the note field and, when flagging, the cards as well.
   */
  disabled: boolean;
  onNote: (note: string) => void;
}

interface FlagFormProps extends FormProps {
  /**
   * Undefined until a kind is picked; no card is on then, as no key equals it.
   */
  kind?: CarrierFlagKind;
  onKind: (kind: CarrierFlagKind) => void;
}

/**
 * The cards follow the order of `flagKinds`, and a press reports the key without touching the
 * note.
 */
export function FlagForm({ kind, note, disabled, onKind, onNote }: FlagFormProps) {
  const { s } = useTheme();
  return (
    <>
      <Text style={s.muted}>
        يبقى الطرد ظاهراً في «معلّمة» ولا يُحسب مع غير المقبوضة أو التي لم تصل. العلامة لا تغيّر شيئاً في رصيدك.
      </Text>
      <View role="radiogroup" style={{ flexDirection: 'row-reverse', gap: 10 }}>
        {flagKinds.map(({ key, label, hint }) => (
          <KindCard
            key={key}
            kind={key}
            label={label}
            hint={hint}
            isOn={key === kind}
            disabled={disabled}
            onPress={() => onKind(key)}
          />
        ))}
      </View>
      <Text style={{ fontWeight: '700' }}>ما الذي حدث؟</Text>
      <NoteField
        testID="carrier-flag-note"
        label="ما الذي حدث مع الطرد"
        placeholder="مثلاً: الشركة لا تجد الطرد في فرعها"
        maxLength={300}
        value={note}
        disabled={disabled}
        onChange={onNote}
      />
    </>
  );
}

interface KindCardProps {
  kind: CarrierFlagKind;
  label: string;
  hint: string;
  isOn: boolean;
  disabled: boolean;
  onPress: () => void;
}

function KindCard({ kind, label, hint, isOn, disabled, onPress }: KindCardProps) {
  const { colors } = useTheme();
  // A flag kind is looked up like a carrier state, so the card wears the icon and colours which
  // that lookup gives the kind elsewhere, as in the notice on a flagged parcel.
  const { icon, tone } = carrierStateLook(kind);
  const { ink, fill } = toneColors(colors, tone);
  // Frame and padding add up to 14 either way, 2 + 12 when on and 1 + 13 when off, so the text
  // does not move on selection. `disabled` stops the press, while `aria-disabled` tells screen
  // readers of it.
  return (
    <Pressable
      testID={`carrier-flag-kind-${kind}`}
      role="radio"
      aria-label={`${label}: ${hint}`}
      aria-checked={isOn}
      aria-disabled={disabled}
      disabled={disabled}
      onPress={onPress}
      style={({ pressed }) => ({
        flex: 1,
        gap: 4,
        // The padding gives way to the thicker frame.
        padding: isOn ? 12 : 13,
        borderRadius: 16,
        borderWidth: isOn ? 2 : 1,
        borderColor: isOn ? ink : colors.border,
        backgroundColor: isOn ? fill : colors.card,
        opacity: pressed ? 0.8 : 1,
      })}
    >
      <View style={{ flexDirection: 'row-reverse', alignItems: 'center', gap: 6 }}>
        <Icon name={icon} size={18} color={ink} />
        <Text style={{ fontWeight: '700' }}>{label}</Text>
      </View>
      <Text style={{ fontSize: 13, lineHeight: 21, color: colors.muted }}>{hint}</Text>
    </Pressable>
  );
}

/**
 * `state` is the one the parcel goes back to once the flag is gone, and it is used for its label
 * alone. The note may stay empty here, and nothing in the form demands it.
 */
export function ClearForm({ state, note, disabled, onNote }: FormProps & { state?: string }) {
  const { s } = useTheme();
  return (
    <>
      <Text style={s.muted}>
        {`يعود الطرد إلى حالته (${carrierStateLook(state).label}) وتبقى العلامة في السجل مع ما تكتبه.`}
      </Text>
      <Text style={{ fontWeight: '700' }}>كيف انتهى الأمر؟ (اختياري)</Text>
      <NoteField
        testID="carrier-flag-resolution"
        label="كيف انتهى أمر الطرد"
        placeholder="مثلاً: وجدته الشركة"
        maxLength={300}
        value={note}
        disabled={disabled}
        onChange={onNote}
      />
    </>
  );
}
