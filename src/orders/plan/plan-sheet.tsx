/*
 * Lets the captain write a note and a time for an order, with a preview of the resulting badge.
 * The note, the time choice and the clock face form a draft; planned returns the stored time until
 * the time is touched, and after that what etaAt makes of the choice and the face. The preview and
 * the save share that function but pass different moments. onSave does the storing and its owner
 * closes the sheet, while a failure shows in the footer.
 */
import { useRef, useState } from 'react';
import { type ScrollView, View } from 'react-native';
import type { Order } from '@/domain/records/order';
import { clock } from '@/platform/clock';
import { Button } from '@/ui/controls/button';
import { ChoiceChip } from '@/ui/controls/choice-chip';
import { RtlStrip } from '@/ui/controls/rtl-strip';
import { StatusBadge } from '@/ui/controls/status-badge';
import { TextField } from '@/ui/fields/text-field';
import { Sheet } from '@/ui/sheet/sheet';
import { useSheetContents } from '@/ui/sheet/sheet-contents';
import { AlertLine } from '@/ui/text/alert-line';
import { Text } from '@/ui/text/text';
import { useHaptic } from '@/ui/theme/use-haptic';
import { useMotion } from '@/ui/theme/use-motion';
import { useTheme } from '@/ui/theme/use-theme';
import { PlanBadge } from './plan-badge';
import { PlanClock } from './plan-clock';
import { type ClockFace, etaAt, openingFace, type PlanTimeChoice, planTimeChoices } from './plan-time';

const QUICK_NOTES = 6;

interface PlanSheetProps {
  order: Order;
  /** It is the step before the delivery starts. */
  start: boolean;
  area: string | null;
  /** The captain's notes on other orders. */
  recent: readonly string[];
  /** The owner closes the sheet when it is saved. */
  onSave: (note: string, eta: string | null) => Promise<void>;
  onSkip?: () => void;
  onClose: () => void;
}

/**
 * The area comes first, then the recent notes in their given order. Repeats and blanks are dropped
 * before the cut, so they use up none of the six places: area 'المزة' with recent 'المزة' and 'بعد
 * العصر' leaves two notes.
 */
const quickNotes = (area: string | null, recent: readonly string[]) =>
  [...new Set([area ?? '', ...recent])].filter((note) => note.trim() !== '').slice(0, QUICK_NOTES);

/** The captain's own note and time for an order. */
export function PlanSheet({ order, start, area, recent, onSave, onSkip, onClose }: PlanSheetProps) {
  const { s } = useTheme();
  const tick = useHaptic();
  const animated = useMotion();
  // Serves to bring the clock into view. Once laid out, it is scrolled to if the time was touched;
  // a clock that was there from the start leaves the sheet at its top.
  const scroller = useRef<ScrollView>(null);
  // Read once, when the sheet opens, so the preview counts from one fixed moment and does not
  // shift from render to render.
  const [openedAt] = useState(clock.now);
  const [note, setNote] = useState(order.captain_note ?? '');
  // A stored time starts on 'custom', so the clock is open at once and shows a face made from it.
  const [choice, setChoice] = useState<PlanTimeChoice>(order.captain_eta ? 'custom' : 'none');
  const [face, setFace] = useState(() => openingFace(order.captain_eta, openedAt));
  /** A plan whose time was not touched keeps it: read anew, a late one would move to tomorrow. */
  const [isTimeTouched, setTimeTouched] = useState(false);
  const [isSaving, setSaving] = useState(false);
  const [error, setError] = useState('');
  useSheetContents([note, choice, face]);

  // An untouched time is returned as it was stored: a plan for 14:32 opened at 17:00 keeps 14:32
  // when only the note is edited. In the step before delivery the stored time is not reused, and
  // etaAt works it out even if nothing was touched.
  const planned = (now: number) =>
    !start && !isTimeTouched && order.captain_eta ? order.captain_eta : etaAt(choice, face, now);
  // Looks at the saved order and not at the draft, so a note that is only typed does not bring up
  // the clear button.
  const hasPlan = Boolean(order.captain_note || order.captain_eta);
  // Has just the two fields PlanBadge reads, so the preview can use the real badge for a plan that
  // is not saved yet. The note is trimmed as it is on saving.
  const draft = { captain_note: note.trim(), captain_eta: planned(openedAt) };

  const chooseTime = (next: PlanTimeChoice) => {
    tick();
    // Pressing the chip that is already chosen leaves a stored time alone; only a different choice
    // counts as a touch.
    if (next !== choice) setTimeTouched(true);
    setChoice(next);
  };
  const turnClock = (change: Partial<ClockFace>) => {
    tick();
    // Without this, planned would go on returning the stored time and the turned clock would have
    // no effect.
    setTimeTouched(true);
    setFace({ ...face, ...change });
  };

  const save = async () => {
    if (isSaving) return;
    setSaving(true);
    setError('');
    try {
      // The clock is read again because the sheet may have been open for a while, and a time
      // worked out from the present should count from the moment of saving. The stored time, if
      // untouched, does not depend on it.
      await onSave(note.trim(), planned(clock.now()));
      tick('success');
    } catch (failure) {
      // A failure that is not an Error, or one with an empty message, falls back to the general
      // text, so the alert is never blank.
      setError((failure instanceof Error && failure.message) || 'تعذّر الحفظ، حاول مرة أخرى');
    }
    // Runs after success as well as failure, so the buttons work again if the owner leaves the
    // sheet open.
    setSaving(false);
  };
  const clear = () => {
    setNote('');
    // Needed for a stored time: untouched, planned would still return it and the preview would
    // show a time although the choice is 'none'.
    setTimeTouched(true);
    setChoice('none');
    // The empty values are passed directly, since the state set above can be read only in the next
    // render.
    onSave('', null).catch((failure: Error) => setError(failure.message));
  };

  // The second button depends on the step. It skips the plan when the sheet comes before a
  // delivery and the owner gave onSkip; otherwise it clears the plan, and appears only if the
  // order has one saved.
  const footer = (
    <>
      <AlertLine testID="plan-error" text={error} />
      <Button
        accent
        testID="plan-save"
        icon={start ? 'truck' : 'check'}
        label={isSaving ? 'جارٍ الحفظ…' : start ? 'ابدأ التوصيل' : 'حفظ الخطة'}
        disabled={isSaving}
        onPress={save}
      />
      {start && onSkip ? (
        <Button outline testID="plan-skip" label="ابدأ دون ملاحظة" disabled={isSaving} onPress={onSkip} />
      ) : (
        hasPlan && (
          <Button outline testID="plan-clear" label="مسح الخطة" disabled={isSaving} onPress={clear} />
        )
      )}
    </>
  );

  // Closing is disabled while a save runs, along with the footer buttons, so the outcome still
  // finds the sheet and its draft in place.
  return (
    <Sheet
      title={start ? 'قبل أن تنطلق' : 'خطتك لهذا الطلب'}
      closeDisabled={isSaving}
      onClose={onClose}
      footer={footer}
      scrollRef={scroller}
    >
      <View testID="plan-sheet" style={{ gap: 12 }}>
        <Text style={s.muted}>
          {`#${order.order_no} · ${order.customer_name}. ملاحظة خاصة بك تظهر على بطاقة الطلب وترتّب بها طلباتك، ويراها الإداري.`}
        </Text>
        <Text style={{ fontWeight: '700' }}>ملاحظتك</Text>
        <TextField
          testID="plan-note"
          label="ملاحظتك الخاصة"
          placeholder="مثلاً: المزة، أو بعد العصر"
          maxLength={200}
          value={note}
          onChange={setNote}
        />
        <QuickNotes
          notes={quickNotes(area, recent)}
          chosen={note}
          onChoose={(next) => {
            tick();
            setNote(next);
          }}
        />
        <View testID="plan-preview" style={s.row}>
          <Text style={s.muted}>على البطاقة:</Text>
          {draft.captain_note || draft.captain_eta ? (
            <PlanBadge order={draft} />
          ) : (
            <StatusBadge tone="neutral" label="بلا خطة" />
          )}
        </View>
        <Text style={{ fontWeight: '700' }}>وقتك (اختياري)</Text>
        <View role="radiogroup" style={{ flexDirection: 'row-reverse', flexWrap: 'wrap', gap: 8 }}>
          {planTimeChoices.map(([value, label]) => (
            <ChoiceChip
              key={value}
              testID={`plan-time-${value}`}
              label={label}
              on={value === choice}
              onPress={() => chooseTime(value)}
            />
          ))}
        </View>
        {choice === 'custom' && (
          <PlanClock
            face={face}
            onChange={turnClock}
            // It appears below the edge of the sheet when it is asked for.
            onLayout={() => isTimeTouched && scroller.current?.scrollToEnd({ animated })}
          />
        )}
      </View>
    </Sheet>
  );
}

interface QuickNotesProps {
  notes: string[];
  chosen: string;
  onChoose: (note: string) => void;
}

/**
 * Picking a chip replaces the whole note. A chip is marked only while the note equals it exactly,
 * so one more typed letter unmarks it. The notes serve as keys and must differ, which quickNotes
 * ensures.
 */
function QuickNotes({ notes, chosen, onChoose }: QuickNotesProps) {
  const { card } = useTheme().colors;
  if (notes.length === 0) return null;
  return (
    <RtlStrip fade={card} keyboardShouldPersistTaps="handled">
      <View style={{ flexDirection: 'row-reverse', gap: 8 }}>
        {notes.map((note) => (
          <ChoiceChip
            key={note}
            role="button"
            label={note}
            spoken={`استخدم «${note}»`}
            on={note === chosen}
            onPress={() => onChoose(note)}
          />
        ))}
      </View>
    </RtlStrip>
  );
}
