import { existsSync } from 'node:fs';
import { extname, join } from 'node:path';
import { test as base } from '@playwright/test';

const folder = 'dist/gallery';

/** Opens the gallery's build: `page.goto('/?show=toasts&theme=night')` leaves one widget. */
export const test = base.extend({
  // biome-ignore lint/correctness/noEmptyPattern: Playwright reads the fixtures wanted from the braces
  baseURL: async ({}, use) => use('http://localhost'),
  page: async ({ page }, use) => {
    await page.route('http://localhost/**', (route) => {
      const file = join(folder, decodeURIComponent(new URL(route.request().url()).pathname));
      return route.fulfill({ path: extname(file) && existsSync(file) ? file : join(folder, 'index.html') });
    });
    await use(page);
  },
});
