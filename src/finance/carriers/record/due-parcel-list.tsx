/*
 * Lists the parcels that a payment may cover, with a switch for all of them, the loading states
 * and the totals. It keeps no state: each row gets its fee and error from the draft by parcel id
 * and reports edits through draft.setFee. The totals come from draft.check and appear once a
 * parcel is chosen.
 */
import { Pressable, View } from 'react-native';
import type { AmountFormat } from '@/domain/money';
import { Line } from '@/finance/carriers/widgets/line';
import { LoadFailure } from '@/finance/widgets/load-failure';
import { FieldError } from '@/ui/fields/field-error';
import { ListLoading } from '@/ui/loading/list-loading';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';
import { DueParcel } from './due-parcel';
import type { RecordDraft } from './use-record';

interface Props {
  draft: RecordDraft;
  m: AmountFormat;
  /**
   * Handed on to the rows, which need it for the expected fee in their placeholder.
   */
  hidden: boolean;
}

/** The parcels that the payment may cover, with what the carrier kept on each. */
export function DueParcels({ draft, m, hidden }: Props) {
  const { colors, s } = useTheme();
  // No parcels yet and an empty list are different cases: the first shows the loading rows, the
  // second says that none are waiting. lines stands for the chosen parcels, so 3 of 3 offers to
  // clear the choice and 2 of 3 offers to select all.
  const { parcels, lines, loadError, check, errors, isLocked } = draft;
  // The switch is left out for an empty list, where 0 chosen of 0 would offer to clear nothing.
  // Rows get single values instead of the draft, so that memo can skip those whose fee and error
  // did not change.
  return (
    <View style={{ gap: 10 }}>
      <View style={[s.row, { justifyContent: 'space-between' }]}>
        <Text style={{ fontWeight: '700' }}>الطلبات التي تشملها الدفعة</Text>
        {parcels && parcels.length > 0 && (
          <Pressable
            role="button"
            aria-disabled={isLocked}
            disabled={isLocked}
            hitSlop={12}
            onPress={draft.toggleAll}
            style={{ flexShrink: 0 }}
          >
            <Text style={{ fontSize: 14, fontWeight: '700', color: colors.primary }}>
              {lines.length === parcels.length ? 'إلغاء التحديد' : 'تحديد الكل'}
            </Text>
          </Pressable>
        )}
      </View>
      <Text style={s.muted}>اترك الرسوم فارغة لتُحسب من تعرفة الشركة، أو اكتب ما خصمته فعلاً.</Text>
      <LoadFailure error={loadError} isAsking={draft.isLoading} onRetry={draft.loadAgain}>
        {!parcels && <ListLoading label="جارٍ تحميل الطلبات" count={2} lines={1} />}
      </LoadFailure>
      {/* As when the payment that is typed again had been recorded after all. */}
      {parcels?.length === 0 && <Text style={{ fontWeight: '700' }}>لا طلبات بانتظار القبض الآن</Text>}
      {parcels?.map((parcel) => (
        <DueParcel
          key={parcel.id}
          parcel={parcel}
          fee={draft.fees.get(parcel.id)}
          isWrong={draft.feeErrors[parcel.id] !== undefined}
          isLocked={isLocked}
          m={m}
          hidden={hidden}
          onFee={draft.setFee}
        />
      ))}
      <FieldError message={errors.orders} />
      {lines.length > 0 && (
        <View
          style={{
            paddingVertical: 8,
            paddingHorizontal: 14,
            borderRadius: 16,
            backgroundColor: colors.soft,
          }}
        >
          <Line label="مجموع ما حصّلته الشركة" value={m(check.gross)} />
          <Line label="رسوم الشركة" value={m(check.fees)} />
          <Line strong label="الصافي المتوقع" value={m(check.net)} />
        </View>
      )}
    </View>
  );
}
