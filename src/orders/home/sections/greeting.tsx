/*
 * Greets the captain by first name and hour above the page title, with the day written out in
 * Arabic.
 */
import { View } from 'react-native';
import { damascus, wallClock } from '@/domain/damascus';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';

/**
 * UTC keeps the zone of the device from shifting the day; the date shown is the one that
 * `wallClock` puts in the UTC fields.
 */
const dayFormat = new Intl.DateTimeFormat('ar-SY-u-nu-latn', {
  timeZone: 'UTC',
  weekday: 'long',
  day: 'numeric',
  month: 'long',
});

/**
 * Hours 0 to 11 are morning, 12 to 17 day, and 18 to 23 evening.
 */
function greeting(hour: number) {
  if (hour < 12) return 'صباح الخير';
  return hour < 18 ? 'نهارك سعيد' : 'مساء الخير';
}

export function Greeting({ name, now }: { name: string; now: number }) {
  const { s } = useTheme();
  // A blank name splits into one empty string, and the greeting then stands without a name or
  // comma.
  const [firstName] = name.trim().split(/\s+/);
  const words = firstName ? `${greeting(damascus(now).h)}، ${firstName}` : greeting(damascus(now).h);
  return (
    <View>
      <Text style={s.muted}>{`${words} · ${dayFormat.format(wallClock(now))}`}</Text>
      <Text role="heading" style={s.pageTitle}>
        اليوم
      </Text>
    </View>
  );
}
