/*
 * Shows what changed in an order since it was last seen, followed by the log of its revisions, and
 * lets the reader acknowledge them. The history is fetched by order id; until it arrives a loading
 * placeholder stands in, and a failure shows as red text. The acknowledge button appears only
 * while the history holds a revision newer than the seen one. With conflict set the steps are the
 * same and just the wording differs.
 */
import { View } from 'react-native';
import { useAnswer } from '@/core/answers/use-answer';
import { api } from '@/core/backend/client';
import { when } from '@/domain/damascus';
import { fieldLabels } from '@/domain/orders/revisions';
import type { OrderRevision, RevisionChange } from '@/domain/records/followup';
import type { Order } from '@/domain/records/order';
import { OrderLine } from '@/orders/widgets/order-line';
import { useAttempt } from '@/ui/hooks/use-attempt';
import { Icon } from '@/ui/icons/icon';
import { ListLoading } from '@/ui/loading/list-loading';
import { Sheet } from '@/ui/sheet/sheet';
import { StateButton } from '@/ui/state-button/state-button';
import { AlertLine } from '@/ui/text/alert-line';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';
import { mergedChanges, valueText } from './merged-changes';

/**
 * Searches the entries instead of indexing, so any string can be passed as a field. A field
 * without a label is shown under its raw name.
 */
const fieldLabel = (field: string): string =>
  Object.entries(fieldLabels).find(([key]) => key === field)?.[1] ?? field;

const actorLabels: Record<string, string> = {
  admin: 'الإدارة',
  marketer: 'المسوّقة',
  captain: 'الكابتن',
};

interface RevisionSheetProps {
  order: Order;
  currency: string;
  /** A delivery was refused because of these changes. */
  conflict?: boolean;
  /**
   * Used by the sheet itself, handed to useAttempt, and run by the timer after an acknowledgement.
   */
  onClose: () => void;
  onAck: (revision: number) => Promise<void>;
}

export function RevisionSheet({ order, currency, conflict = false, onClose, onAck }: RevisionSheetProps) {
  const { colors } = useTheme();
  const { answer, answered, error } = useAnswer(order.id, () => api.orderRevisions(order.id));
  // The answer counts only when it was given for this order's id. Otherwise the history stays
  // undefined, so another order's revisions can't be shown or acknowledged under this one.
  const history = answered === order.id ? answer : undefined;
  const { alert, attempt } = useAttempt(onClose);
  // A missing seen counts as 0: revision 1 with nothing seen is unseen (1 > 0), while revision 3
  // with seen 3 is not, and the footer then has no button.
  const isUnseen = history !== undefined && history.revision > (history.seen ?? 0);

  // Takes the revision number from the history on screen, so what gets acknowledged is what the
  // reader had in front of them, not whatever is newest by then.
  const acknowledge = async (revision: number) => {
    await attempt(() => onAck(revision));
    // Scheduled after the attempt has settled; if the attempt rejects, this line is not reached.
    // The half second leaves the button's done label visible before the sheet goes.
    setTimeout(onClose, 500);
  };

  return (
    <Sheet
      title={conflict ? 'تغيّر الطلب أثناء التأكيد' : 'تعديلات على الطلب'}
      onClose={onClose}
      footer={
        isUnseen && (
          <>
            <AlertLine text={alert} />
            <StateButton
              label={conflict ? 'راجعت البيانات الجديدة' : 'اطّلعت على التعديل'}
              doneLabel="تم"
              onPress={() => acknowledge(history.revision)}
            />
          </>
        )
      }
    >
      <View testID="revision-sheet" style={{ gap: 12 }}>
        <OrderLine order={order} more={conflict ? ' — راجع الفرق ثم أكّد التسليم بالبيانات الجديدة.' : ''} />
        {error && <Text style={{ color: colors.red }}>{error}</Text>}
        {!history && !error && <ListLoading label="جارٍ تحميل التعديلات" count={2} lines={1} />}
        {history && <Changes changes={mergedChanges(history)} currency={currency} />}
        {history && history.revisions.length > 0 && <History revisions={history.revisions} />}
      </View>
    </Sheet>
  );
}

/**
 * Lists each changed field with its old value struck through and the new one beside it. The field
 * name is the React key, so the list must hold a field at most once. With no changes nothing is
 * drawn, not even the closing note. The "back" icon is mirrored so that it points from the old
 * value to the new.
 */
function Changes({ changes, currency }: { changes: RevisionChange[]; currency: string }) {
  const { colors, s } = useTheme();
  if (changes.length === 0) return null;
  return (
    <>
      {changes.map(({ field, before, after }) => (
        <View
          key={field}
          style={{ gap: 4, padding: 12, borderRadius: 14, borderWidth: 1, borderColor: colors.border }}
        >
          <Text style={{ fontWeight: '700' }}>{fieldLabel(field)}</Text>
          <View style={[s.row, { flexWrap: 'wrap' }]}>
            <Text style={[s.muted, { fontSize: 15, textDecorationLine: 'line-through' }]}>
              {valueText(before, currency)}
            </Text>
            <View style={[s.row, { flexShrink: 1 }]}>
              <View style={{ transform: [{ scaleX: -1 }] }}>
                <Icon name="back" size={16} color={colors.muted} />
              </View>
              <Text style={{ fontWeight: '700' }}>{valueText(after, currency)}</Text>
            </View>
          </View>
        </View>
      ))}
      <Text style={[s.muted, { fontSize: 12 }]}>
        الاطلاع لا يعني موافقة مالية أو استبدال البضاعة. إن اختلفت المنتجات عمّا معك فاستخدم «تعديل المنتجات»
        أو الإسناد.
      </Text>
    </>
  );
}

/**
 * Prints the revisions in the order given, naming the fields they touched but not the values. The
 * revision number is the React key and so must be unique in the list. An actor kind missing from
 * actorLabels is shown as the system.
 */
function History({ revisions }: { revisions: OrderRevision[] }) {
  const { colors, s } = useTheme();
  return (
    <>
      <Text style={{ fontWeight: '700', fontSize: 17 }}>السجل</Text>
      {revisions.map(({ revision, actor_kind: kind, actor_name: name, at, reason, changes }) => (
        <View key={revision} style={{ paddingTop: 10, borderTopWidth: 1, borderTopColor: colors.border }}>
          <Text style={{ fontWeight: '700' }}>
            {`مراجعة ${revision} · ${actorLabels[kind] ?? 'النظام'}: ${name} · ${when(at)}`}
          </Text>
          {reason && <Text>{`السبب: ${reason}`}</Text>}
          <Text style={s.muted}>{changes.map(({ field }) => fieldLabel(field)).join('، ')}</Text>
        </View>
      ))}
    </>
  );
}
