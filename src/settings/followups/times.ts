import type { FollowupSettings } from '@/domain/records/followup';

interface TimeRow {
  field: keyof Pick<FollowupSettings, 'work_start' | 'work_end' | 'summary_time'>;
  title: string;
  /** Counts while the captain has set none. */
  usual: string;
  detail?: string;
}

const shapesPostponing = 'تضبط الخيارات السريعة للتأجيل';

export const timeRows: readonly TimeRow[] = [
  { field: 'work_start', title: 'بداية العمل', usual: '09:00', detail: shapesPostponing },
  { field: 'work_end', title: 'نهاية العمل', usual: '21:00', detail: shapesPostponing },
  { field: 'summary_time', title: 'وقت الملخص اليومي', usual: '08:30' },
];

const DAY = 24 * 60;

const minutesOf = (time: string): number => {
  const [hours, minutes] = time.split(':').map(Number);
  return Number(hours) * 60 + Number(minutes);
};

/** A time of day some minutes further, round the clock; an unreadable one is taken for the usual. */
export function stepTime(time: string, step: number, usual: string): string {
  const known = minutesOf(time);
  const minutes = ((Number.isFinite(known) ? known : minutesOf(usual)) + step + DAY) % DAY;
  const digits = (value: number) => String(value).padStart(2, '0');
  return `${digits(Math.floor(minutes / 60))}:${digits(minutes % 60)}`;
}
