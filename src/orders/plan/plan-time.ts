import { damascus } from '@/domain/damascus';

export type PlanTimeChoice = 'none' | '30' | '60' | '120' | 'custom';

export const planTimeChoices: [PlanTimeChoice, string][] = [
  ['none', 'بلا وقت'],
  ['30', 'بعد ٣٠ د'],
  ['60', 'بعد ساعة'],
  ['120', 'بعد ساعتين'],
  ['custom', 'وقت محدد'],
];

/** A time on the clock's face. */
export interface ClockFace {
  /** 1 to 12. */
  hour: number;
  minute: number;
  pm: boolean;
}

const MINUTE = 60_000;
const STEP = 5;

const wholeMinute = (time: number) => Math.floor(time / MINUTE) * MINUTE;

const faceOf = (hour: number, minute: number): ClockFace => ({
  hour: hour % 12 || 12,
  minute,
  pm: hour >= 12,
});

/** The next instant at which the clock in Damascus shows this time; up to an hour ago still means today. */
export function nextAt(hour: number, minute: number, now: number | Date = Date.now()): Date {
  const { h, min } = damascus(now);
  const difference = (hour - h) * 60 + (minute - min);
  const ahead = difference < -60 ? difference + 24 * 60 : difference;
  return new Date(wholeMinute(Number(now)) + ahead * MINUTE);
}

/** Where the clock stands when the sheet opens. */
export function openingFace(eta: string | null | undefined, now: number): ClockFace {
  if (!eta) return faceOf((damascus(now).h + 1) % 24, 0);
  const { h, min } = damascus(eta);
  const minutes = Math.round(min / STEP) * STEP;
  return faceOf((h + Math.floor(minutes / 60)) % 24, minutes % 60);
}

/** The planned time of a choice, seen at `now`. */
export function etaAt(choice: PlanTimeChoice, face: ClockFace, now: number): string | null {
  if (choice === 'none') return null;
  if (choice === 'custom')
    return nextAt((face.hour % 12) + (face.pm ? 12 : 0), face.minute, now).toISOString();
  const time = wholeMinute(now + Number(choice) * MINUTE);
  return new Date(Math.ceil(time / (STEP * MINUTE)) * STEP * MINUTE).toISOString();
}
