import type { Page } from '@playwright/test';
import type { RunningServer } from '../backend/server';
import { localBackend } from '../scripts/web-build';

/** Lets the page find the releases of the server's own world at the address built into it. */
export const serveDownloads = (page: Page, server: RunningServer) =>
  page.route(`${localBackend.CAPTAIN_DOWNLOAD_ORIGIN}/**`, async (route) => {
    const { pathname } = new URL(route.request().url());
    await route.fulfill({ response: await route.fetch({ url: server.url + pathname }) });
  });
