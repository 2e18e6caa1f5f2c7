/*
 * Draws the signed-in account's screen from its view: the role's name, the part that belongs to
 * that role, the orders and a refresh button. Presses call the training object, which reloads the
 * view after each accepted change, so nothing here is updated by hand.
 */
import { View } from 'react-native';
import type { Training, TrainingState } from './training';
import { Action, BoldText, Field, LineText, Row } from './training-parts';
import { orderStates, roleNames, type TrainingOrder, type TrainingView } from './training-records';

interface TrainingRoleProps {
  training: Training;
  view: TrainingView;
  state: TrainingState;
}

/**
 * Approving sends only the id. The row changes from button to text once the reloaded view reports
 * the member as approved.
 */
const Members = ({ training, view, state }: TrainingRoleProps) => (
  <View style={{ gap: 8 }}>
    <BoldText>مسوّقات فريقي</BoldText>
    {view.members.map(({ id, name, approved }) => (
      <Row key={id} text={name}>
        {approved ? (
          <LineText>عضوية معتمدة</LineText>
        ) : (
          <Action label="موافقة" onPress={() => training.approve(id)} disabled={state.busy} />
        )}
      </Row>
    ))}
  </View>
);

function NewOrder({ training, view, state }: TrainingRoleProps) {
  // Without approval the quantity field and the send button are not drawn at all.
  if (!view.user.approved) return <LineText>بانتظار موافقة مشرفة الفريق.</LineText>;
  return (
    <>
      <Field
        kind="quantity"
        label="عدد قطع طلب التدريب"
        value={state.quantity}
        onChange={(quantity) => training.set({ quantity })}
        disabled={state.busy}
      />
      <Action label="إرسال للكابتن" onPress={training.sendOrder} disabled={state.busy} />
    </>
  );
}

/**
 * Keyed by the state that a press leads to, not by the one that the order is in.
 */
const steps = {
  in_delivery: 'بدء التوصيل',
  delivered: 'تأكيد التسليم',
} as const;

function Order({ training, view, state, order }: TrainingRoleProps & { order: TrainingOrder }) {
  // An assigned order moves to in_delivery, and one in delivery to delivered. The same value picks
  // the label and goes to the service, so the two cannot differ.
  const next = order.status === 'assigned' ? 'in_delivery' : 'delivered';
  // A captain sees the button until the order is delivered; other roles see the same row without
  // it.
  const canAdvance = view.user.role === 'captain' && order.status !== 'delivered';
  return (
    <Row text={`${order.quantity} قطعة · ${orderStates.get(order.status) ?? ''}`}>
      {canAdvance && (
        <Action label={steps[next]} onPress={() => training.advance(order.id, next)} disabled={state.busy} />
      )}
    </Row>
  );
}

/** What an account of this role can do. */
export function TrainingRole(props: TrainingRoleProps) {
  const { training, view, state } = props;
  return (
    <>
      <LineText>{roleNames.get(view.user.role) ?? ''}</LineText>
      {view.user.role === 'supervisor' && <Members {...props} />}
      {view.user.role === 'marketer' && <NewOrder {...props} />}
      {view.orders.map((order) => (
        <Order key={order.id} {...props} order={order} />
      ))}
      <Action secondary label="تحديث الحالة" onPress={training.reload} disabled={state.busy} />
    </>
  );
}
