/*
 * Draws the card at the head of the settlement: the balance owed for delivered shipments, and
 * three tiles with the orders and amount of a bucket. The balance comes from the overview, while
 * the tiles show the summary that the caller picked, so choosing a carrier changes the tiles and
 * not the balance. Pressing a tile hands its key to onTab. The card keeps no state; tab, data and
 * error come from the caller.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { Pressable, View } from 'react-native';
import { type CarrierTabKey, ordersWord, paymentsWord } from '@/domain/carriers/carrier-settlement';
import { type AmountFormat, maskedAmount } from '@/domain/money';
import type { CarrierCompany, CarrierOverview, Tally } from '@/domain/records/carrier';
import { Skeleton } from '@/finance/widgets/skeleton';
import { figures } from '@/kit/finance/figures';
import { Button } from '@/ui/controls/button';
import { Icon } from '@/ui/icons/icon';
import { Text } from '@/ui/text/text';
import { fitFont } from '@/ui/theme/fit-font';
import { useTheme } from '@/ui/theme/use-theme';

/** The figures of all carriers, or of the chosen one. */
export type Figures = Pick<CarrierCompany, 'in_flight' | 'received' | 'flagged'> & { due: Tally };

/**
 * Each key names both a field of Figures and a tab, so one key finds the bucket and is passed to
 * onTab. Without "as const" the keys would widen to string, and neither use would pass the type
 * check.
 */
const tiles = [
  { key: 'due', title: 'لم تُقبض' },
  { key: 'in_flight', title: 'لم تصل' },
  { key: 'received', title: 'مقبوضة' },
] as const;

interface Props {
  overview?: CarrierOverview;
  /**
   * Empty when nothing failed. It is shown only while there is no overview.
   */
  error: string;
  summary?: Figures;
  tab: CarrierTabKey;
  hidden: boolean;
  currency: string;
  onTab: (tab: CarrierTabKey) => void;
  onRetry: () => void;
}

/** What shipped orders put on the captain's account, and what the carriers still hold of it. */
export function SummaryCard({ overview, error, summary, tab, hidden, currency, onTab, onRetry }: Props) {
  const { colors } = useTheme();
  const m = maskedAmount(hidden, currency);
  // Undefined until there is an overview, and this decides what stands in the balance's place: an
  // amount if there is one, else the error with a retry button, else a skeleton. An overview
  // already at hand therefore wins over an error.
  const owed = overview && m(overview.owed_to_company);
  return (
    <LinearGradient
      testID="shipping-summary"
      colors={[colors.navy, colors.action]}
      start={{ x: 1, y: 0 }}
      end={{ x: 0, y: 1 }}
      style={{ gap: 12, padding: 18, borderRadius: 24 }}
    >
      <View>
        <View style={{ flexDirection: 'row-reverse', alignItems: 'center', gap: 6 }}>
          <Icon name="truck" size={18} color={colors.accent} />
          <Text style={{ fontSize: 13, fontWeight: '700', color: colors.headerText }}>رصيد الشحن</Text>
        </View>
        <Text style={{ fontSize: 13, color: colors.headerText }}>ثمن طلبات الشحن المسلَّمة، مستحق للإدارة</Text>
        {owed !== undefined ? (
          <Text
            testID="shipping-owed"
            numberOfLines={1}
            adjustsFontSizeToFit
            minimumFontScale={0.6}
            style={{ fontSize: fitFont(owed, 34), fontWeight: '700', color: '#fff', ...figures }}
          >
            {owed}
          </Text>
        ) : error !== '' ? (
          <View style={{ gap: 10, paddingVertical: 10 }}>
            <Text role="alert" style={{ fontWeight: '700', color: '#fff' }}>
              {error}
            </Text>
            <Button outline icon="refresh" label="إعادة المحاولة" onPress={onRetry} />
          </View>
        ) : (
          <View aria-label="جارٍ التحميل" style={{ paddingVertical: 12, opacity: 0.25 }}>
            <Skeleton height={34} width="60%" />
          </View>
        )}
      </View>
      <View style={{ flexDirection: 'row-reverse', gap: 8 }}>
        {tiles.map(({ key, title }) => (
          <BucketTile
            key={key}
            testID={`shipping-tile-${key}`}
            title={title}
            bucket={summary?.[key]}
            isOn={key === tab}
            m={m}
            bare={maskedAmount(hidden, '')}
            onPress={() => onTab(key)}
          />
        ))}
      </View>
      <Text style={{ fontSize: 12, lineHeight: 20, color: '#fff' }}>
        {`المبالغ أعلاه بـ\u00a0${currency}. ما تقبضه من شركات الشحن بينك وبينها، والإدارة لا تتدخل فيه.`}
      </Text>
    </LinearGradient>
  );
}

interface TileProps {
  title: string;
  /**
   * Missing while the figures are not there yet. The count of payments is optional, as not every
   * bucket has one.
   */
  bucket?: Tally & { payments?: number };
  isOn: boolean;
  /**
   * Used for the spoken label, which has to name the currency itself because it is heard apart
   * from the line below the tiles.
   */
  m: AmountFormat;
  /** Without the currency, which stands below once for all. */
  bare: AmountFormat;
  onPress: () => void;
  testID: string;
}

/**
 * Builds the part of the aria-label after the title: the orders, the total, then the payments if
 * the bucket counts them. With a count of 3 and 2 payments it joins ordersWord(3), m(total) and
 * paymentsWord(2) with Arabic commas.
 */
function spokenBucket(m: AmountFormat, bucket: TileProps['bucket']): string {
  if (!bucket) return 'جارٍ التحميل';
  const { count, total, payments } = bucket;
  // Tests the type and not the truth of the value, so 0 payments are spoken as well, and a bucket
  // without the field says nothing of them.
  const paid = typeof payments === 'number' ? `، الدفعات: ${paymentsWord(payments)}` : '';
  return `${ordersWord(count)}، ${m(total)}${paid}`;
}

function BucketTile({ title, bucket, isOn, m, bare, onPress, testID }: TileProps) {
  const { accent } = useTheme().colors;
  // The dash marks a figure that is not known yet, which keeps it apart from a total of zero.
  const total = bucket ? bare(bucket.total) : '—';
  // A total of up to 9 characters starts at size 17, and one of 10 or more at 14; from there the
  // text may still shrink to 0.7 of its size to stay on one line. The blank in place of a missing
  // count holds that line open.
  return (
    <Pressable
      testID={testID}
      role="button"
      aria-label={`${title}: ${spokenBucket(m, bucket)}`}
      aria-selected={isOn}
      onPress={onPress}
      style={({ pressed }) => ({
        flex: 1,
        minWidth: 0,
        minHeight: 84,
        padding: 10,
        borderRadius: 16,
        borderWidth: 1.5,
        borderColor: isOn ? accent : 'transparent',
        // Any lighter, and white can't be read on it at the bright end of the dark theme.
        backgroundColor: isOn || pressed ? 'rgba(255,255,255,0.1)' : 'rgba(255,255,255,0.05)',
      })}
    >
      <Text style={{ fontSize: 12, fontWeight: '700', color: '#fff' }}>{title}</Text>
      <Text
        numberOfLines={1}
        adjustsFontSizeToFit
        minimumFontScale={0.7}
        style={{ fontSize: total.length > 9 ? 14 : 17, fontWeight: '700', color: '#fff', ...figures }}
      >
        {total}
      </Text>
      <Text numberOfLines={1} style={{ fontSize: 12, color: '#fff' }}>
        {bucket ? ordersWord(bucket.count) : ' '}
      </Text>
    </Pressable>
  );
}
