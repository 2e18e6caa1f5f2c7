/*
 * Shows one parcel in a sheet that switches between its facts, a form that sets or edits a flag,
 * and a form that clears it. Opening a form fills its state from the parcel's flag; sending checks
 * that state, calls the server and hands the outcome to show or explain. A lost answer leaves open
 * whether the server acted, so isUncertain remembers it until a later call succeeds, and closing
 * passes it on. While a call runs, the form and the closing of the sheet are disabled.
 */
import { useRef, useState } from 'react';
import { type ScrollView, View } from 'react-native';
import { api } from '@/core/backend/client';
import { NetworkError } from '@/core/backend/errors';
import { messageOf } from '@/core/message-of';
import { carrierStateLook, checkFlag, flaggable } from '@/domain/carriers/carrier-state';
import type { AmountFormat } from '@/domain/money';
import type { CarrierFlagKind, CarrierOrder } from '@/domain/records/carrier';
import type { Id } from '@/domain/records/vocabulary';
import { SheetEnd } from '@/finance/carriers/widgets/sheet-end';
import { useBusy } from '@/finance/carriers/widgets/use-busy';
import { useBack } from '@/platform/back';
import { haptic } from '@/platform/haptics';
import { Button } from '@/ui/controls/button';
import { Settled } from '@/ui/controls/settled';
import { BackSheet } from '@/ui/sheet/back-sheet';
import { AlertLine } from '@/ui/text/alert-line';
import { useTheme } from '@/ui/theme/use-theme';
import { ClearForm, FlagForm } from './flag-forms';
import { ParcelFacts } from './parcel-facts';

interface Props {
  parcel: CarrierOrder;
  m: AmountFormat;
  readonly: boolean;
  onBusy: (busy: boolean) => void;
  /** Uncertain when a flag may have changed without an answer. */
  onClose: (uncertain: boolean) => void;
  onOpenOrder: (id: Id) => void;
  onOpenPayment: (id: Id) => void;
  onChanged: (parcel: CarrierOrder, text: string) => void;
}

type Mode = 'view' | 'flag' | 'clear';

const titles: Record<Mode, string> = {
  view: 'طلب',
  flag: 'تعليم الطلب',
  clear: 'إزالة علامة الطلب',
};

/** One parcel in the settlement, where it can be marked as lost or argued about. */
export function ParcelSheet(props: Props) {
  const { parcel, m, readonly, onBusy, onClose, onOpenOrder, onOpenPayment, onChanged } = props;
  const { colors } = useTheme();
  const [mode, setMode] = useState<Mode>('view');
  const [kind, setKind] = useState<CarrierFlagKind>();
  const [note, setNote] = useState('');
  const [isSaving, hold] = useBusy(onBusy);
  // Only a success sets this back to false. A refusal that follows a lost answer leaves it true,
  // because the refusal does not tell what became of the earlier call.
  const [isUncertain, setUncertain] = useState(false);
  const [failure, setFailure] = useState('');
  const [hasTried, setTried] = useState(false);
  const { id, order_no, flag } = parcel;
  // Worked out on each render, so the message follows what is typed. Clearing has no check and may
  // be sent with an empty note.
  const problem = mode === 'flag' ? checkFlag({ kind, note }) : null;
  // The problem is held back until save is pressed once, so a fresh form does not start with an
  // error.
  const missing = (hasTried && problem) || '';
  const scroller = useRef<ScrollView>(null);
  const close = () => onClose(isUncertain);
  // Closes before navigating, so leaving by a link reports the same uncertainty as closing by
  // hand.
  const leaveTo = (go: (id: Id) => void) => (target: Id) => {
    close();
    go(target);
  };

  // An edit starts from the kind and note of the present flag, while clearing starts with an empty
  // note. The resets drop the error and the input of a form that was left earlier.
  function open(next: Mode) {
    setMode(next);
    setFailure('');
    setTried(false);
    setKind(flag?.kind);
    setNote(next === 'flag' ? (flag?.note ?? '') : '');
  }
  // Keeps isUncertain, since going back to the facts does not settle a lost answer. The kind and
  // note may stay too, as open overwrites them.
  function leaveForm() {
    setMode('view');
    setFailure('');
  }
  // Back leaves an open form. No handler is given during a call, so the form stays in place until
  // the answer is there.
  useBack('screen', mode === 'view' || isSaving ? null : leaveForm);

  // The pair has the order of onChanged's parameters, so show can spread it. Errors are left to
  // explain.
  async function change(): Promise<[CarrierOrder, text: string]> {
    if (mode === 'clear')
      return [await api.clearCarrierFlag(id, note.trim()), `أُزيلت العلامة عن الطلب ${order_no}`];
    const chosen = kind ?? 'lost';
    const marked = await api.flagCarrierOrder(id, chosen, note.trim());
    return [marked, `عُلّم الطلب ${order_no}: ${carrierStateLook(chosen).label}`];
  }

  const show = (changed: [CarrierOrder, text: string]) => {
    haptic('success');
    setUncertain(false);
    setMode('view');
    onChanged(...changed);
  };
  const explain = (error: unknown) => {
    const isLost = error instanceof NetworkError;
    if (isLost) setUncertain(true);
    setFailure(isLost ? 'لم يصل الرد. اضغط مرة أخرى؛ لن تتكرر العلامة.' : messageOf(error));
  };

  function send() {
    // Set before the check, so that a press that is turned down makes the problem visible.
    setTried(true);
    if (problem) return;
    setFailure('');
    hold(true);
    // With both handlers in one then, explain receives failures of the call but not an error
    // thrown inside show. The hold is released in either case.
    void change()
      .then(show, explain)
      .finally(() => hold(false));
  }

  // The empty entry for view is not displayed, as that mode has its own buttons; it only lets
  // every mode be looked up.
  const save = { flag: flag ? 'حفظ التعديل' : 'حفظ العلامة', clear: 'إزالة العلامة', view: '' }[mode];
  const footer =
    mode === 'view' ? (
      <>
        <Button icon="box" label="فتح الطلب" onPress={() => leaveTo(onOpenOrder)(id)} />
        {!readonly && flaggable(parcel) && (
          <Button
            outline
            icon="search"
            testID="carrier-flag"
            label="تعليم: ضائع أو متنازع عليه"
            onPress={() => open('flag')}
          />
        )}
        {!readonly && flag && (
          <View style={{ flexDirection: 'row-reverse', flexWrap: 'wrap', gap: 10 }}>
            <Button
              outline
              icon="edit"
              testID="carrier-flag-edit"
              label="تعديل العلامة"
              style={{ flexGrow: 1 }}
              onPress={() => open('flag')}
            />
            <Button
              outline
              icon="checkc"
              testID="carrier-flag-clear"
              label="إزالة العلامة"
              style={{ flexGrow: 1 }}
              onPress={() => open('clear')}
            />
          </View>
        )}
      </>
    ) : (
      <>
        <Button
          testID="carrier-flag-save"
          color={mode === 'flag' ? colors.dangerAction : undefined}
          label={isSaving ? 'جارٍ الحفظ…' : save}
          disabled={isSaving}
          onPress={send}
        />
        <Button outline label="تراجع" disabled={isSaving} onPress={leaveForm} />
      </>
    );

  // Keying Settled by mode mounts the footer anew at each switch between facts and forms. Both
  // messages are strings, so joining them tests at once whether there is anything to show at the
  // end of the sheet.
  return (
    <BackSheet
      steady
      testID="carrier-order-sheet"
      title={`${titles[mode]} #${order_no}`}
      closeDisabled={isSaving}
      scrollRef={scroller}
      onClose={close}
      footer={<Settled key={mode}>{footer}</Settled>}
    >
      {mode === 'view' && <ParcelFacts parcel={parcel} m={m} onOpenPayment={leaveTo(onOpenPayment)} />}
      {mode === 'flag' && (
        <FlagForm kind={kind} note={note} disabled={isSaving} onKind={setKind} onNote={setNote} />
      )}
      {mode === 'clear' && (
        <ClearForm state={flag?.base_state} note={note} disabled={isSaving} onNote={setNote} />
      )}
      {missing + failure !== '' && (
        <SheetEnd scroller={scroller}>
          <AlertLine text={missing} />
          <AlertLine text={failure} />
        </SheetEnd>
      )}
    </BackSheet>
  );
}
