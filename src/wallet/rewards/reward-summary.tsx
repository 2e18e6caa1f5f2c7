import { View } from 'react-native';
import { rtlRow } from '@/kit/text/layout';
import { RollingNumber } from '@/ui/controls/rolling-number';
import { Icon } from '@/ui/icons/icon';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';
import { RefreshButton } from '@/wallet/parts/refresh-button';
import { hintHeight, useReadingScale } from '@/wallet/parts/use-reading-scale';
import type { ClubCounts } from './club-rules';
import { PlusMark } from './plus-mark';

const clockFormat = new Intl.DateTimeFormat('ar-SY-u-nu-latn', { hour: 'numeric', minute: '2-digit' });

interface RewardSummaryProps {
  /** Missing until the claims are loaded. */
  counts?: ClubCounts;
  refreshing: boolean;
  disabled: boolean;
  failure: { isNetwork: boolean; at: number | null } | null;
  onRefresh: () => void;
}

/** How many rewards the captain can hand over now. */
export function RewardSummary({ counts, refreshing, disabled, failure, onRefresh }: RewardSummaryProps) {
  const { colors, s } = useTheme();
  const scale = useReadingScale();
  const caption = 'جاهزة للتسليم الآن';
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
        <View accessible aria-label={`${caption}: ${counts ? counts.ready : 'جارٍ العدّ'}`} style={{ flex: 1 }}>
          <Text style={{ fontSize: 13, color: colors.headerText }}>{caption}</Text>
          {counts ? (
            <RollingNumber
              value={counts.ready}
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
        <PlusMark inverse size={28} />
      </View>
      <View style={{ height: 1, backgroundColor: 'rgba(255,255,255,0.14)' }} />
      <View style={[rtlRow, { flexWrap: 'wrap', gap: 12, minHeight: Math.max(48, hintHeight(scale)) }]}>
        {failure ? (
          <Failure {...failure} />
        ) : (
          <Text numberOfLines={2} style={{ flex: 1, fontSize: 13, lineHeight: 22, color: colors.headerText }}>
            {counts
              ? `${counts.preparing}\u00a0قيد التجهيز لدى الإدارة\u00a0· ${counts.delivered}\u00a0مسلّمة`
              : 'جارٍ جلب الجوائز…'}
          </Text>
        )}
        <RefreshButton
          what="الجوائز"
          busy={refreshing}
          disabled={disabled}
          retry={failure !== null}
          onPress={onRefresh}
        />
      </View>
    </View>
  );
}

function Failure({ isNetwork, at }: { isNetwork: boolean; at: number | null }) {
  const { accent } = useTheme().colors;
  // Where two lines beside the button would not reach to the time, the button moves below.
  const flexBasis = 148 * useReadingScale();
  const reason = isNetwork ? 'تعذّر التحديث دون اتصال' : 'تعذّر التحديث';
  return (
    <View
      role="alert"
      aria-live="assertive"
      style={[rtlRow, { flexGrow: 1, flexShrink: 1, flexBasis, gap: 8 }]}
    >
      <Icon name="info" size={18} color={accent} />
      <Text numberOfLines={2} style={{ flex: 1, fontSize: 13, lineHeight: 21, color: accent }}>
        {at === null ? reason : `${reason}\nآخر تحديث ${clockFormat.format(at)}`}
      </Text>
    </View>
  );
}
