import type { Page } from '@playwright/test';

/** Stops the page's time, a little ahead: it never goes back, and a busy machine takes seconds to pass the word. */
export const stopClock = async (page: Page) =>
  page.clock.pauseAt(await page.evaluate(() => Date.now() + 10_000));
