/*
 * Picks the inputs of a step by `op` and draws them as controlled fields. Values come down from
 * one draft, and edits go up as partial drafts for the parent to merge. An issue names its field,
 * and an input shows the message only if the name is its own. A handover is laid out apart: the
 * waybill, then the photo, then the note, with the photo outside the locked wrapper.
 */
import type { ReactNode } from 'react';
import { type Animated, View } from 'react-native';
import type { Order } from '@/domain/records/order';
import type { LossBearer } from '@/domain/records/shipping';
import type { StepIssue } from '@/domain/shipping/step-form';
import { failureReasons, type ShippingOp, shippingOpRules } from '@/domain/shipping/steps';
import { buzz } from '@/shipping/widgets/buzz';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';
import { ConfirmFields } from './fields/confirm-fields';
import { NoteField } from './fields/note-field';
import { OptionalNote } from './fields/optional-note';
import { ReasonField } from './fields/reason-field';
import { ReturnFields } from './fields/return-fields';
import { WaybillField } from './fields/waybill-field';
import type { ParcelView } from './head/parcel-view';
import type { StepDraft } from './step-fields';
import { cancelReasons } from './step-texts';

interface StepFormProps {
  op: ShippingOp;
  order: Order;
  view: ParcelView;
  currency: string;
  draft: StepDraft;
  /**
   * Comes apart from the draft, yet a choice made in the return fields goes back as `bearer` in a
   * draft change.
   */
  bearer: LossBearer;
  issue: StepIssue | null;
  /** Sideways offset of a field with an issue. */
  shake: Animated.Value;
  locked: boolean;
  /** The photo of the carrier's notice, for a handover. */
  photo: ReactNode;
  /** The camera needs the room. */
  isCameraOpen: boolean;
  /**
   * Gets only the keys that changed: typing a note sends `{ note }` and leaves the rest of the
   * draft to the parent.
   */
  onChange: (change: Partial<StepDraft>) => void;
  /** The field with the issue is being mended. */
  onMend: () => void;
}

/** The fields of one step. */
export function StepForm(props: StepFormProps) {
  const { op, order, view, currency, draft, bearer, issue, shake, locked, onChange, onMend } = props;
  // An empty string means no error. With an issue on 'loss', `errorOf('loss')` gives its message
  // while `errorOf('confirm')` gives ''.
  const errorOf = (...fields: StepIssue['field'][]) =>
    issue && fields.includes(issue.field) ? issue.message : '';
  // Skips `onMend`: the optional note shows no error, and an issue with another field, such as the
  // loss, must stay in sight while a note is typed.
  const setNote = (note: string) => onChange({ note });
  // For inputs that show an error and are typed into: the first edit drops the issue, which would
  // otherwise stand beside text that has changed since.
  const mend = (change: Partial<StepDraft>) => {
    onMend();
    onChange(change);
  };
  const note = <OptionalNote value={draft.note} locked={locked} onChange={setNote} />;
  // A required note and a reason are both kept in `draft.note`, so an issue under either name has
  // to show on the same input.
  const required = {
    value: draft.note,
    error: errorOf('reason', 'note'),
    locked,
    onChange: (text: string) => mend({ note: text }),
  };

  // Called as a function, not rendered as `<fields />`. It is made anew on each render, so as a
  // component type it would remount the inputs and lose the focus while typing.
  const fields = () => {
    switch (op) {
      case 'confirm':
        return (
          <>
            <ConfirmFields
              order={order}
              {...view}
              currency={currency}
              infoOk={draft.infoOk}
              amountOk={draft.amountOk}
              error={errorOf('confirm')}
              shake={shake}
              locked={locked}
              onInfo={(infoOk) => onChange({ infoOk })}
              onAmount={(amountOk) => onChange({ amountOk })}
            />
            {note}
          </>
        );
      // The note is left out here because a handover shows it after the photo, and hides it while
      // the camera is open.
      case 'handoff':
        return (
          <WaybillField
            value={draft.waybill}
            error={errorOf('waybill')}
            locked={locked}
            onChange={(waybill) => mend({ waybill })}
          />
        );
      case 'receive_return':
        return (
          <>
            <ReturnFields
              bearer={bearer}
              loss={draft.loss}
              currency={currency}
              error={errorOf('loss')}
              shake={shake}
              locked={locked}
              onBearer={(choice) => {
                buzz('select');
                // Goes round `mend`, so a wrong amount stays marked when only the bearer changes.
                onChange({ bearer: choice });
              }}
              onLoss={(loss) => mend({ loss })}
            />
            {note}
          </>
        );
      case 'contact_other':
        return <NoteField required label="ما الذي جرى مع الزبون؟" {...required} />;
      case 'reopen':
        return <NoteField required label="سبب إعادة التواصل" {...required} />;
      case 'cancel_by_customer':
        return <ReasonField label="سبب إلغاء الزبون" chips={cancelReasons} {...required} />;
      case 'delivery_failed':
        return <ReasonField label="سبب فشل المحاولة" chips={failureReasons} {...required} />;
      // Steps such as 'in_transit' or 'deliver' ask for nothing but the optional note.
      default:
        return note;
    }
  };

  return (
    <View style={{ gap: 14 }}>
      <Text style={useTheme().s.muted}>{shippingOpRules[op].hint}</Text>
      {op === 'handoff' && view.amounts.prepaid && !view.amounts.paid && <UnpaidWarning />}
      <Lockable locked={locked}>{fields()}</Lockable>
      {op === 'handoff' && (
        <>
          {props.photo}
          {!props.isCameraOpen && <Lockable locked={locked}>{note}</Lockable>}
        </>
      )}
    </View>
  );
}

/** Takes no touches while something is saved or uploaded; the photo shows its own progress and stays clear. */
const Lockable = ({ locked, children }: { locked: boolean; children: ReactNode }) => (
  <View style={{ gap: 14, pointerEvents: locked ? 'none' : 'auto', opacity: locked ? 0.6 : 1 }}>
    {children}
  </View>
);

function UnpaidWarning() {
  const { colors, s } = useTheme();
  return (
    <View role="alert" style={s.notice}>
      <Text style={{ fontSize: 14, fontWeight: '700', color: colors.warning }}>
        الزبون اختار الدفع المسبق بشام كاش ولم تؤكده الإدارة بعد؛ لا تسلّم الشحنة للشركة قبل تأكيد الدفع.
      </Text>
    </View>
  );
}
