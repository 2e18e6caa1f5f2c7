import type { Page } from '@playwright/test';

/**
 * Notes what stands on the screen at every frame, each change once: parts by their test id, the custody by its
 * amount. What moves is over before a test could look at it.
 */
export async function watchFrames(page: Page, parts: string[]): Promise<() => Promise<string[]>> {
  await page.evaluate((ids) => {
    const seen: string[] = [];
    Object.assign(window, { seenFrames: seen });
    const find = (id: string) => document.querySelector(`[data-testid="${id}"]`);
    const look = () => {
      const custody = find('custody-fab')
        ?.getAttribute('aria-label')
        ?.match(/[\d,.]+/)?.[0];
      const frame = [custody, ...ids.filter(find)].join(' ');
      if (seen.at(-1) !== frame) seen.push(frame);
      requestAnimationFrame(look);
    };
    look();
  }, parts);
  return () => page.evaluate(() => Reflect.get(window, 'seenFrames'));
}
