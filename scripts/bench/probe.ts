import type { Page } from '@playwright/test';

export interface Smoothness {
  /** Frames that came later than the screen's own beat, and those that the eye sees. */
  late: number;
  stuck: number;
  /** Milliseconds of scripts or drawing; reading and writing the snapshot's JSON text left out. */
  longestTask: number;
}

interface Span {
  from: number;
  to: number;
}

/** Whatever held up the screen for more than 50 ms. */
interface LongFrame extends PerformanceEntry {
  /** 0 when nothing was drawn. */
  renderStart: number;
  scripts: PerformanceEntry[];
}

declare global {
  interface Window {
    probe: {
      seenAt(selector: string): Promise<number>;
      pressedAt: number;
      start(): void;
      stop(): Smoothness;
    };
  }
}

/** Runs in the page, before anything else. */
function install() {
  const json: Span[] = [];
  const timed =
    <Arguments extends unknown[], Result>(work: (...given: Arguments) => Result) =>
    (...given: Arguments): Result => {
      const from = performance.now();
      const result = work(...given);
      const to = performance.now();
      if (to - from > 1) json.push({ from, to });
      return result;
    };
  JSON.parse = timed(JSON.parse);
  JSON.stringify = timed(JSON.stringify as (value: unknown) => string) as typeof JSON.stringify;

  let frames: number[] = [];
  let tasks: Span[] = [];
  let isOn = false;
  const beat = (time: number) => {
    frames.push(time);
    if (isOn) requestAnimationFrame(beat);
  };
  const spanOf = ({ startTime, duration }: PerformanceEntry): Span => ({
    from: startTime,
    to: startTime + duration,
  });
  // The browser's own work counts in neither: taking in a large answer holds up an empty page as long.
  const keep = (entries: PerformanceEntryList) => {
    for (const frame of entries as LongFrame[]) {
      tasks.push(...frame.scripts.map(spanOf));
      if (frame.renderStart) tasks.push({ from: frame.renderStart, to: spanOf(frame).to });
    }
  };
  const observer = new PerformanceObserver((list) => keep(list.getEntries()));
  const withoutJson = ({ from, to }: Span) =>
    json
      .filter((span) => span.from >= from && span.to <= to)
      .reduce((left, span) => left - (span.to - span.from), to - from);

  addEventListener('pointerdown', () => (window.probe.pressedAt = performance.now()), true);
  window.probe = {
    pressedAt: 0,
    seenAt: (selector) =>
      new Promise((resolve) => {
        const look = () =>
          document.querySelector(selector) ? resolve(performance.now()) : requestAnimationFrame(look);
        look();
      }),
    start() {
      frames = [];
      tasks = [];
      isOn = true;
      observer.observe({ type: 'long-animation-frame' });
      requestAnimationFrame(beat);
    },
    stop() {
      isOn = false;
      keep(observer.takeRecords());
      observer.disconnect();
      const gaps = frames.slice(1).map((time, index) => time - (frames[index] ?? time));
      return {
        late: gaps.filter((gap) => gap > 17.5).length,
        // Three beats may measure a little more than the 50 ms that they are.
        stuck: gaps.filter((gap) => gap > 51).length,
        longestTask: Math.max(0, ...tasks.map(withoutJson)),
      };
    },
  };
}

export async function installProbe(page: Page) {
  // The compiler wraps functions into this helper, which the page does not have.
  await page.addInitScript('globalThis.__name = (value) => value');
  await page.addInitScript(install);
}

export const timeUntil = (page: Page, selector: string): Promise<number> =>
  page.evaluate((wanted) => window.probe.seenAt(wanted), selector);

/** From the finger on the screen until what it asked for is there. */
export const answerTime = (page: Page, selector: string): Promise<number> =>
  page.evaluate(async (wanted) => (await window.probe.seenAt(wanted)) - window.probe.pressedAt, selector);

/** How smooth the page stayed while something happened. */
export async function smoothness(page: Page, work: () => Promise<unknown>): Promise<Smoothness> {
  await page.evaluate(() => window.probe.start());
  await work();
  return page.evaluate(() => window.probe.stop());
}
