import type { ReactNode } from 'react';
import { View } from 'react-native';
import { rtlRow } from '@/kit/text/layout';
import { RollingNumber } from '@/ui/controls/rolling-number';
import { Icon } from '@/ui/icons/icon';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';
import { RefreshButton } from './refresh-button';
import { hintHeight, useReadingScale } from './use-reading-scale';

export interface FailedRefresh {
  isNetwork: boolean;
  /** When the list was last read, in epoch milliseconds. */
  at: number | null;
}

interface WaitingCardProps {
  /** What is counted: "بانتظار الاستلام". */
  caption: string;
  /** Missing until the list is loaded. */
  count: number | undefined;
  mark: ReactNode;
  /** What else there is to say of the list; a failed refresh takes its place. */
  status: string;
  failure: FailedRefresh | null;
  /** How a lost connection reads. */
  offline: string;
  /** What the button refreshes. */
  what: string;
  refreshing: boolean;
  disabled: boolean;
  onRefresh: () => void;
}

const clockFormat = new Intl.DateTimeFormat('ar-SY-u-nu-latn', { hour: 'numeric', minute: '2-digit' });
const COUNT = 31;

/** How much waits for the captain, over a list of the company's tasks. */
export function WaitingCard(props: WaitingCardProps) {
  const { caption, count, mark, status, failure, offline, what, refreshing, disabled, onRefresh } = props;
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
        <View accessible aria-label={`${caption}: ${count ?? 'جارٍ العدّ'}`} style={{ flex: 1 }}>
          <Text style={{ fontSize: 13, color: colors.headerText }}>{caption}</Text>
          {count === undefined ? (
            <View style={{ height: COUNT * 1.7 * scale, justifyContent: 'center', alignItems: 'flex-end' }}>
              <View
                style={{ width: 44, height: 30, borderRadius: 8, backgroundColor: 'rgba(255,255,255,0.16)' }}
              />
            </View>
          ) : (
            <RollingNumber
              value={count}
              format={String}
              style={{ fontSize: COUNT, fontWeight: '700', color: '#fff' }}
            />
          )}
        </View>
        {mark}
      </View>
      <View style={{ height: 1, backgroundColor: 'rgba(255,255,255,0.14)' }} />
      <View style={[rtlRow, { flexWrap: 'wrap', gap: 12, minHeight: Math.max(48, hintHeight(scale)) }]}>
        {failure ? (
          <Failure reason={failure.isNetwork ? offline : 'تعذّر التحديث'} at={failure.at} />
        ) : (
          <Text style={{ flex: 1, fontSize: 14, lineHeight: 22, color: colors.headerText }}>{status}</Text>
        )}
        <RefreshButton
          what={what}
          busy={refreshing}
          disabled={disabled}
          retry={failure !== null}
          onPress={onRefresh}
        />
      </View>
    </View>
  );
}

function Failure({ reason, at }: { reason: string; at: number | null }) {
  const { accent } = useTheme().colors;
  // Where two lines beside the button would not reach to the time, the button moves below.
  const flexBasis = 148 * useReadingScale();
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
