import { Pressable, View } from 'react-native';
import type { AmountFormat } from '@/domain/money';
import type { CarrierOrder } from '@/domain/records/carrier';
import { carrierDay } from '@/finance/carriers/widgets/carrier-day';
import { Line } from '@/finance/carriers/widgets/line';
import { numbered } from '@/finance/carriers/widgets/numbered';
import { figures } from '@/kit/finance/figures';
import { TextField } from '@/ui/fields/text-field';
import { Icon } from '@/ui/icons/icon';
import { ListLoading } from '@/ui/loading/list-loading';
import { AlertLine } from '@/ui/text/alert-line';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';
import { FieldError } from './field-error';
import type { RecordDraft } from './use-record';

interface Props {
  draft: RecordDraft;
  m: AmountFormat;
  hidden: boolean;
}

/** The parcels that the payment may cover, with what the carrier kept on each. */
export function DueParcels({ draft, m, hidden }: Props) {
  const { colors, s } = useTheme();
  const { parcels, lines, loadError, check, errors, isLocked } = draft;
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
      <AlertLine text={loadError} />
      {!parcels && loadError === '' && <ListLoading label="جارٍ تحميل الطلبات" count={2} lines={1} />}
      {parcels?.map((parcel) => (
        <DueParcel key={parcel.id} parcel={parcel} draft={draft} m={m} hidden={hidden} />
      ))}
      <FieldError text={errors.orders} />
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

function DueParcel({ parcel, draft, m, hidden }: Props & { parcel: CarrierOrder }) {
  const { colors, s } = useTheme();
  const { id, order_no, customer_name, cod_amount, expected_fee, delivered_at } = parcel;
  const fee = draft.fees.get(id);
  const isOn = fee !== undefined;
  return (
    <View
      style={[
        s.row,
        {
          gap: 10,
          paddingHorizontal: 12,
          borderRadius: 16,
          borderWidth: 1,
          borderColor: isOn ? colors.action : colors.border,
          backgroundColor: isOn ? colors.soft : colors.card,
        },
      ]}
    >
      <Pressable
        role="checkbox"
        aria-label={`طلب ${order_no}، ${customer_name}، ${m(cod_amount)}`}
        aria-checked={isOn}
        aria-disabled={draft.isLocked}
        disabled={draft.isLocked}
        onPress={() => draft.toggle(id)}
        style={[s.row, { flex: 1, gap: 10, minHeight: 64, paddingVertical: 8 }]}
      >
        <CheckBox isOn={isOn} />
        <View style={{ flex: 1 }}>
          <Text numberOfLines={1} style={{ fontSize: 15, fontWeight: '700' }}>
            {`${numbered(order_no)} · ${customer_name}`}
          </Text>
          <Text style={[s.muted, figures]}>{`${m(cod_amount)} · سُلّم ${carrierDay(delivered_at)}`}</Text>
        </View>
      </Pressable>
      {isOn && (
        <TextField
          label={`رسوم الشركة للطلب ${order_no}`}
          placeholder={expected_fee == null || hidden ? 'الرسوم' : String(expected_fee)}
          inputMode="decimal"
          maxLength={12}
          value={fee}
          disabled={draft.isLocked}
          error={draft.feeErrors[id] !== undefined}
          onChange={(text) => draft.typeFee(id, text)}
          style={{ width: 96, minHeight: 46, textAlign: 'center' }}
        />
      )}
    </View>
  );
}

function CheckBox({ isOn }: { isOn: boolean }) {
  const { colors } = useTheme();
  return (
    <View
      style={{
        width: 24,
        height: 24,
        flexShrink: 0,
        borderRadius: 8,
        borderWidth: isOn ? 0 : 2,
        borderColor: colors.field,
        alignItems: 'center',
        justifyContent: 'center',
        backgroundColor: isOn ? colors.action : colors.card,
      }}
    >
      {isOn && <Icon name="check" size={16} color="#fff" />}
    </View>
  );
}
