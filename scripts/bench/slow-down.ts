import type { CDPSession, Page } from '@playwright/test';

/** How much slower than a quiet machine the page shall run, and what the work below takes it there, in milliseconds. */
const SLOWED = 4;
const WANTED = 15.2;
const TRIES = 6;

/** Times a small piece of work, always the same one. Runs in the page. */
async function timeWork() {
  const names = Array.from({ length: 4000 }, (_, index) => String((index * 7919) % 4001));
  const times: number[] = [];
  // In the first rounds the browser is still compiling them.
  for (let round = -10; round < 30; round++) {
    const start = performance.now();
    for (let turn = 0; turn < 5; turn++) [...names].sort((a, b) => (a < b ? -1 : 1));
    if (round >= 0) times.push(performance.now() - start);
    // Work that never rests would keep a processor to itself, however busy the machine is.
    await new Promise((resolve) => setTimeout(resolve, 5));
  }
  // What holds up a frame is a slow moment, so a slow round counts and not the usual one.
  return times.sort((a, b) => a - b)[26] ?? 0;
}

/**
 * Slows the page's processor to one and the same speed, whatever else the machine has to do. False when it is slower
 * than that by itself, or never the same for long.
 */
export async function slowDown(page: Page, session: CDPSession): Promise<boolean> {
  let rate = SLOWED;
  for (let attempt = 0; attempt < TRIES; attempt++) {
    await session.send('Emulation.setCPUThrottlingRate', { rate });
    const speed = WANTED / (await page.evaluate(timeWork));
    if (Math.abs(speed - 1) < 0.15) return true;
    if (rate === 1 && speed < 1) return false;
    rate = Math.max(1, rate * speed);
  }
  return false;
}
