/*
 * Builds the list of tasks that wait beside the deliveries. `FollowupRow`, `PreparationRow` and
 * `StockRow` each fill the shared `Row` with their own title, spoken label and details, and
 * `NeedsAction` frames whatever rows the caller hands it in one card with a count. The rows hold
 * no state and only report presses, so which of them appear, and in what order, is up to the
 * caller.
 */
import { Fragment, type ReactElement, type ReactNode } from 'react';
import { View } from 'react-native';
import type { FollowupCounts } from '@/contract/host-lists';
import type { IconName, Tone } from '@/domain/looks';
import { type Day, isUrgent, type StockAlert } from '@/orders/home/day';
import { FlipOnce } from '@/orders/home/motion/flip-once';
import { StatusBadge } from '@/ui/controls/status-badge';
import { Icon } from '@/ui/icons/icon';
import { FillBar } from '@/ui/motion/fill-bar';
import { Press } from '@/ui/motion/press';
import { Text } from '@/ui/text/text';
import { toneColors } from '@/ui/theme/tone-colors';
import { useTheme } from '@/ui/theme/use-theme';
import { OpeningChevron } from './opening-chevron';

/**
 * Caps the product names listed in the stock row; the rest are summed up as a number.
 */
const SHOWN_ALERTS = 3;

interface RowProps {
  icon: IconName;
  /**
   * Without a tone the icon is drawn in the primary colour on the soft fill.
   */
  tone?: Tone;
  title: string;
  /** What the screen reader says instead. */
  label: string;
  onPress: () => void;
  testID?: string;
  /**
   * Wraps the icon in `FlipOnce`. `play` matters to this row only when `flips` is set, which is
   * why `PreparationRow` gives its own `play` to the bar instead.
   */
  flips?: boolean;
  play?: boolean;
  children: ReactNode;
}

function Row({ icon, tone, title, label, onPress, testID, flips = false, play = false, children }: RowProps) {
  const { colors, s } = useTheme();
  const { ink, fill } = tone ? toneColors(colors, tone) : { ink: colors.primary, fill: colors.soft };
  // Built once so that the flipping and the still variant show the very same icon.
  const drawn = <Icon name={icon} size={22} color={ink} />;
  return (
    <Press
      depth={0.985}
      testID={testID}
      aria-label={label}
      onPress={onPress}
      style={[s.row, { gap: 12, padding: 14 }]}
    >
      <View
        style={{
          alignSelf: 'flex-start',
          width: 44,
          height: 44,
          borderRadius: 14,
          alignItems: 'center',
          justifyContent: 'center',
          backgroundColor: fill,
        }}
      >
        {flips ? <FlipOnce play={play}>{drawn}</FlipOnce> : drawn}
      </View>
      <View style={{ flex: 1, gap: 6 }}>
        <Text style={{ fontSize: 15, fontWeight: '700' }}>{title}</Text>
        {children}
      </View>
      <OpeningChevron />
    </Press>
  );
}

/**
 * Turns counts into badges and drops those at zero: due 2, late 0, today 1 gives two badges. The
 * text serves as the React key, so it must differ within one call.
 */
const badges = (counted: [count: number, text: string, tone: Tone][]) => (
  <View style={{ flexDirection: 'row-reverse', flexWrap: 'wrap', gap: 6 }}>
    {counted
      .filter(([count]) => count > 0)
      .map(([count, text, tone]) => (
        <StatusBadge key={text} tone={tone} label={`${count} ${text}`} />
      ))}
  </View>
);

export function FollowupRow({
  counts,
  play,
  onPress,
}: {
  counts: FollowupCounts;
  play: boolean;
  onPress: () => void;
}) {
  // `total` is taken as given and not added up from the three counts, so the title and the badges
  // agree only as far as the caller's figures do.
  const { due, late, today, total } = counts;
  return (
    <Row
      flips
      play={play}
      testID="today-followups"
      icon="hourglass"
      tone={isUrgent(counts) ? 'danger' : undefined}
      title={total === 1 ? 'طلب يحتاج متابعتك اليوم' : `${total} طلبات تحتاج متابعتك اليوم`}
      label={`${total} طلب يحتاج متابعتك اليوم، افتح المتابعة`}
      onPress={onPress}
    >
      {badges([
        [due, 'اتصال مستحق', 'danger'],
        [late, 'حان موعدها', 'danger'],
        [today, 'توصيل اليوم', 'info'],
      ])}
    </Row>
  );
}

interface PreparationRowProps {
  /**
   * Goes into the title, the label and the bar unchanged, so it must arrive already rounded for
   * display.
   */
  percent: number;
  orders: number;
  play: boolean;
  onPress: () => void;
}

export function PreparationRow({ percent, orders, play, onPress }: PreparationRowProps) {
  const { colors, s } = useTheme();
  return (
    <Row
      icon="box"
      title={`جهّز منتجات الطلبات ${percent}%`}
      label={`جهّز منتجات الطلبات، ${percent}٪ جاهزة. افتح سلة التجهيز`}
      onPress={onPress}
    >
      <Text style={s.muted}>{`منتجات ${orders} طلب قيد التوصيل`}</Text>
      <FillBar percent={percent} color={colors.accent} track={colors.soft} play={play} />
    </Row>
  );
}

/**
 * Exactly 0 reads as sold out, in red; any other figure is shown as the amount available, so 4
 * becomes "متاح 4" in the warning colour.
 */
function Alert({ name, available }: StockAlert) {
  const { colors, s } = useTheme();
  return (
    <View style={[s.row, { justifyContent: 'space-between' }]}>
      <Text numberOfLines={1} style={{ flex: 1, fontSize: 13 }}>
        {name}
      </Text>
      <Text style={{ fontSize: 13, fontWeight: '700', color: available === 0 ? colors.red : colors.warning }}>
        {available === 0 ? 'نفد' : `متاح ${available}`}
      </Text>
    </View>
  );
}

export function StockRow({ out, low, onPress }: Pick<Day, 'out' | 'low'> & { onPress: () => void }) {
  const { s } = useTheme();
  // Sold-out products come first so that the cut to `SHOWN_ALERTS` drops low ones before them.
  // With 2 sold out and 4 low, the row lists both sold-out products and one low one, then says
  // that 3 more remain.
  const alerts = [...out, ...low];
  // An empty list yields false here and is filtered out, which keeps a stray separator from the
  // label: 2 sold out and none low is spoken as "2 نفد" alone. The caller should mount this row
  // only when at least one list has entries, because the title always states a shortage.
  const counts = [out.length > 0 && `${out.length} نفد`, low.length > 0 && `${low.length} منخفض`].filter(
    Boolean,
  );
  return (
    <Row
      testID="today-stock-alert"
      icon="store"
      tone={out.length > 0 ? 'danger' : 'warning'}
      title={out.length > 0 ? 'منتجات نفدت من مستودعك' : 'منتجات قاربت على النفاد'}
      label={`${counts.join('، ')}، افتح المخزون`}
      onPress={onPress}
    >
      {badges([
        [out.length, 'نفد', 'danger'],
        [low.length, 'منخفض', 'warning'],
      ])}
      {alerts.slice(0, SHOWN_ALERTS).map((alert) => (
        <Alert key={alert.id} {...alert} />
      ))}
      {alerts.length > SHOWN_ALERTS && (
        <Text style={s.muted}>{`و${alerts.length - SHOWN_ALERTS} غيرها`}</Text>
      )}
    </Row>
  );
}

/** What the captain has to do besides driving. */
export function NeedsAction({ isUrgent: isRed, rows }: { isUrgent: boolean; rows: ReactElement[] }) {
  // Each row needs a key of its own, since the `Fragment` that adds the divider takes its key from
  // the row. The prop is renamed to `isRed` because `isUrgent` is also the function imported
  // above. Its value colours only the count; the rows carry their own tones.
  const { colors, s } = useTheme();
  const { ink, fill } = toneColors(colors, isRed ? 'danger' : 'warning');
  return (
    <View style={{ gap: 10 }}>
      <View style={s.row}>
        <Text role="heading" style={s.heading}>
          يحتاج تصرفك
        </Text>
        <View
          style={{ minWidth: 26, height: 26, borderRadius: 13, alignItems: 'center', backgroundColor: fill }}
        >
          <Text style={{ fontSize: 13, lineHeight: 26, fontWeight: '700', textAlign: 'center', color: ink }}>
            {rows.length}
          </Text>
        </View>
      </View>
      <View style={[s.card, { padding: 0 }]}>
        {rows.map((row, index) => (
          <Fragment key={row.key}>
            {index > 0 && (
              <View style={{ height: 1, marginHorizontal: 14, backgroundColor: colors.border }} />
            )}
            {row}
          </Fragment>
        ))}
      </View>
    </View>
  );
}
