import { expect, type Locator } from '@playwright/test';

/** Rests a finger on a button until the phone lets it feel that this was long enough, then lifts it. */
export async function hold(button: Locator) {
  const page = button.page();
  const answers = () =>
    page.evaluate(() => window.device.requests.haptics.filter((felt) => felt === 'medium').length);
  const before = await answers();
  await button.hover();
  await page.mouse.down();
  await expect.poll(answers).toBeGreaterThan(before);
  await page.mouse.up();
}
