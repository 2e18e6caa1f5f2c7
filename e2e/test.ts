import { test as base } from '@playwright/test';
import { type RunningServer, startServer } from '../backend/server';
import { serveDownloads } from './serve-downloads';

interface Fixtures {
  /** A backend of the test's own, in its own process and on the page's origin. */
  server: RunningServer;
}

/** Several people can test at once, each with a build of their own. */
const build = process.env.TEST_BUILD ?? 'dist/test';

export const test = base.extend<Fixtures>({
  // biome-ignore lint/correctness/noEmptyPattern: Playwright reads the fixtures wanted from the braces
  server: async ({}, use) => {
    const server = await startServer({ root: build });
    await use(server);
    await server.close();
  },
  baseURL: ({ server }, use) => use(server.url),
  page: async ({ page, server }, use) => {
    await serveDownloads(page, server);
    await use(page);
  },
});
