import { View } from 'react-native';
import type { InvestDepositPage } from '@/domain/records/wallet';
import { rtlRow } from '@/kit/text/layout';
import { RollingNumber } from '@/ui/controls/rolling-number';
import { Icon } from '@/ui/icons/icon';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';
import { RefreshButton } from '@/wallet/parts/refresh-button';
import { hintHeight, useReadingScale } from '@/wallet/parts/use-reading-scale';

export interface FailedRefresh {
  isNetwork: boolean;
  /** When the lists were last read, in epoch milliseconds. */
  at: number | null;
}

interface SummaryProps {
  counts: InvestDepositPage['counts'] | null;
  /** What is to be collected, or why that is not known. */
  status: string;
  refreshing: boolean;
  disabled: boolean;
  failure: FailedRefresh | null;
  onRefresh: () => void;
}

const clockFormat = new Intl.DateTimeFormat('ar-SY-u-nu-latn', { hour: 'numeric', minute: '2-digit' });

/** How many deposits wait, and how much cash that is. */
export function Summary({ counts, status, refreshing, disabled, failure, onRefresh }: SummaryProps) {
  const { colors, s } = useTheme();
  const scale = useReadingScale();
  return (
    <View
      style={{
        gap: 12,
        padding: 18,
        borderRadius: 24,
        borderWidth: colors.dark ? 1 : 0,
        borderColor: colors.border,
        backgroundColor: colors.navy,
      }}
    >
      <View style={s.row}>
        <View
          accessible
          aria-label={`بانتظار الاستلام: ${counts ? counts.open : 'جارٍ العدّ'}`}
          style={{ flex: 1 }}
        >
          <Text style={{ fontSize: 13, color: colors.headerText }}>بانتظار الاستلام</Text>
          {counts ? (
            <RollingNumber
              value={counts.open}
              format={String}
              style={{ fontSize: 31, fontWeight: '700', color: '#fff' }}
            />
          ) : (
            <View style={{ height: 31 * 1.7 * scale, justifyContent: 'center', alignItems: 'flex-end' }}>
              <View
                style={{ width: 44, height: 30, borderRadius: 8, backgroundColor: 'rgba(255,255,255,0.16)' }}
              />
            </View>
          )}
        </View>
        <View
          aria-hidden
          style={{
            width: 56,
            height: 56,
            borderRadius: 28,
            alignItems: 'center',
            justifyContent: 'center',
            backgroundColor: 'rgba(255,255,255,0.1)',
          }}
        >
          <Icon name="walletin" size={28} color={colors.accent} />
        </View>
      </View>
      <View style={{ height: 1, backgroundColor: 'rgba(255,255,255,0.14)' }} />
      <View style={[rtlRow, { gap: 12, minHeight: Math.max(48, hintHeight(scale)) }]}>
        {failure ? (
          <Failure {...failure} />
        ) : (
          <Text numberOfLines={2} style={{ flex: 1, fontSize: 14, lineHeight: 22, color: colors.headerText }}>
            {status}
          </Text>
        )}
        <RefreshButton
          what="الإيداعات"
          busy={refreshing}
          disabled={disabled}
          retry={failure !== null}
          onPress={onRefresh}
        />
      </View>
    </View>
  );
}

function Failure({ isNetwork, at }: FailedRefresh) {
  const { accent } = useTheme().colors;
  const reason = isNetwork ? 'لا اتصال: لم تُحدَّث' : 'تعذّر التحديث';
  return (
    <View role="alert" aria-live="assertive" style={[rtlRow, { flex: 1, gap: 8 }]}>
      <Icon name="info" size={18} color={accent} />
      <Text numberOfLines={2} style={{ flex: 1, fontSize: 13, lineHeight: 21, color: accent }}>
        {at === null ? reason : `${reason}\nآخر تحديث ${clockFormat.format(at)}`}
      </Text>
    </View>
  );
}
