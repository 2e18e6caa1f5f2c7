import { damascus, damascusDay, fromDamascus, shiftDay } from '@/domain/damascus';

const HOUR = 60 * 60_000;
const DAYS = 7;

export interface PickedTime {
  day: string;
  hour: number;
  minute: number;
}

export interface DayChoice {
  day: string;
  label: string;
}

const dayLabel = (day: string, index: number): string =>
  ['اليوم', 'غداً'][index] ?? `${day.slice(8)}/${Number(day.slice(5, 7))}`;

/** Today and the six days after it. */
export const dayChoices = (now: number): DayChoice[] =>
  Array.from({ length: DAYS }, (_, index) => {
    const day = shiftDay(damascusDay(now), index);
    return { day, label: dayLabel(day, index) };
  });

/** The parts that a press changes; without a time, the next hour of today. */
export function pickedTime(value: Date | null, now: number): PickedTime {
  const { h, min } = damascus(value ?? now + HOUR);
  return { day: damascusDay(value ?? now), hour: h, minute: value ? min : 0 };
}

/** The hour wraps within the day. */
export function timeOf({ day, hour, minute }: PickedTime): Date {
  const [y = 0, m = 1, d = 1] = day.split('-').map(Number);
  return fromDamascus(y, m, d, (hour + 24) % 24, minute);
}
