// node --import tsx scripts/shot.tmp.ts <steps file.ts> ; env: THEME SIZE FONT BUILD=1
import { chromium, type Page } from '@playwright/test';
import { normalizePreferences } from '@/domain/preferences';
import { thousandOrders } from '../backend/seed/thousand-orders';
import { workingDay } from '../backend/seed/working-day';
import { startServer, type RunningServer } from '../backend/server';
import { goTo } from '../e2e/go-to';
import { keepPreferences } from '../e2e/keep-preferences';
import { serveDownloads } from '../e2e/serve-downloads';
import { signIn } from '../e2e/sign-in';
import { buildWeb } from './web-build';

/**
 * What a steps file must export under the name `shot`. It receives the page already signed in;
 * `snap` takes a picture under a name and `go` leads to another screen.
 */
export type Shot = (page: Page, server: RunningServer, snap: (name: string) => Promise<void>, go: (path: string) => Promise<void>) => Promise<void>;
async function main() {
  const root = 'dist/look/application';
  // Any value that isn't empty starts a build; otherwise the one already in the folder is served.
  if (process.env.BUILD) await buildWeb(root);
  // A relative path counts from the folder of this script, not from where the command was given.
  const { shot }: { shot: Shot } = await import(process.argv[2]!);
  const [width = 390, height = 844] = (process.env.SIZE ?? '390x844').split('x').map(Number);
  const browser = await chromium.launch({ executablePath: '/usr/bin/chromium' });
  const server = await startServer({ root, world: process.env.THOUSAND ? thousandOrders : workingDay });
  // At the default of 1.5 pixels to a unit, a window of 390x844 gives a picture of 585x1266.
  const context = await browser.newContext({ viewport: { width, height }, deviceScaleFactor: Number(process.env.DPR ?? 1.5), locale: 'ar-SY', timezoneId: 'Asia/Damascus', reducedMotion: 'reduce' });
  const page = await context.newPage();
  page.on('pageerror', (error) => console.error('PAGE', error.message));
  page.on('console', (message) => { if (message.type() === 'error') console.error('CONSOLE', message.text()); });
  const theme = process.env.THEME ?? 'cedar';
  // PREFS is a JSON object and is spread last, so it overrides the theme, font and motion set
  // before it.
  await keepPreferences(page, server.world, normalizePreferences({ theme, font: process.env.FONT ?? 'normal', motion: 'reduced', ...JSON.parse(process.env.PREFS ?? '{}') }));
  await serveDownloads(page, server);
  await page.goto(server.url);
  await signIn(page);
  await page.waitForTimeout(4500);
  try {
    // The short waits give the screen time to settle: 400 ms before each picture, 700 ms after
    // each move.
    await shot(page, server, async (name) => { await page.waitForTimeout(400); await page.screenshot({ path: `/tmp/shots/${name}.png` }); console.log(name); }, async (path) => { await goTo(page, path); await page.waitForTimeout(700); });
  } finally { await browser.close(); await server.close(); }
}
main().catch((e) => { console.error(e); process.exit(1); });
