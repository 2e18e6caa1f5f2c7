/*
 * Takes a picture of one screen or one gallery widget in a chosen theme, size and text size, and
 * prints where it lies. A leading slash decides the way: a screen gets the built application with
 * a running backend, preferences and a sign-in, while a widget gets a small build answered
 * straight from its folder. Both ways leave the same page ready for `main`, which waits, takes the
 * picture and closes everything.
 */
import { existsSync, readdirSync, readFileSync } from 'node:fs';
import { extname, join } from 'node:path';
import { parseArgs } from 'node:util';
import { type Browser, chromium, type Page } from '@playwright/test';
import { normalizePreferences, themeIds } from '@/domain/preferences';
import { screenKeys } from '@/domain/screen-key';
import { pathOf } from '@/shell/host/screens';
import { thousandOrders } from '../backend/seed/thousand-orders';
import { thousandParcels } from '../backend/seed/thousand-parcels';
import { workingDay } from '../backend/seed/working-day';
import { type RunningServer, startServer } from '../backend/server';
import { goTo } from '../e2e/go-to';
import { keepPreferences } from '../e2e/keep-preferences';
import { serveDownloads } from '../e2e/serve-downloads';
import { signIn } from '../e2e/sign-in';
import { findChromium } from './chromium';
import { buildWeb, localBackend } from './web-build';

const usage = `npm run look -- <screen or widget> [theme] [size]

  widget   the name of an exhibit in gallery/exhibits, or "gallery" for all
  screen   the address of a screen, with its slash: /orders
  theme    cedar, coast or night
  size     width x height, 390x844 unless given

  --font large      the captain's large text
  --motion          with animations on; the picture is taken after --wait
  --wait 800        milliseconds before the picture
  --full            the whole length of a gallery page
  --world thousand  a day with a thousand orders instead of the ordinary one; "parcels" ships them all
  --press "…"       presses a button, tab or text of the screen before the picture; may be repeated
  --nav orb         the style of the bottom bar: classic, orb or compact
  --reuse           takes the last build of the same thing`;

const { positionals, values } = parseArgs({
  allowPositionals: true,
  options: {
    font: { type: 'string', default: 'normal' },
    motion: { type: 'boolean', default: false },
    wait: { type: 'string', default: '500' },
    full: { type: 'boolean', default: false },
    reuse: { type: 'boolean', default: false },
    world: { type: 'string', default: 'day' },
    press: { type: 'string', multiple: true, default: [] },
    nav: { type: 'string', default: 'classic' },
  },
});
const [wanted, theme = 'cedar', size = '390x844'] = positionals;

async function openPage(browser: Browser): Promise<Page> {
  // The defaults fill in for a part that is left out: "800" gives a width of 800 and keeps the
  // height of 844.
  const [width = 390, height = 844] = size.split('x').map(Number);
  // With two pixels to a unit, a window of 390x844 gives a picture of 780x1688.
  const context = await browser.newContext({
    viewport: { width, height },
    deviceScaleFactor: 2,
    locale: 'ar-SY',
    timezoneId: 'Asia/Damascus',
    reducedMotion: values.motion ? 'no-preference' : 'reduce',
  });
  const page = await context.newPage();
  // Errors inside the page are passed on to the terminal but don't end the run, so there is still
  // a picture to look at.
  page.on('pageerror', (error) => console.error(error.message));
  page.on('console', (message) => {
    if (message.type() === 'error') console.error(message.text());
  });
  return page;
}

/** Answers the page from a folder, without a server. */
async function serveFolder(page: Page, folder: string) {
  await page.route('http://localhost/**', (route) => {
    const file = join(folder, decodeURIComponent(new URL(route.request().url()).pathname));
    // A path without an extension, such as "/", or one with no file behind it gets index.html, so
    // the page's own script starts whatever the address.
    return route.fulfill({ path: extname(file) && existsSync(file) ? file : join(folder, 'index.html') });
  });
}

/** The file that shows a widget: it alone is built. */
function exhibitFile(widget: string): string {
  const files = readdirSync('gallery/exhibits').map((file) => file.replace('.tsx', ''));
  // Looks for the name as text, without loading the exhibits. An exhibit must therefore write it
  // exactly as `name: '…'` with single quotes; the first file that holds it wins.
  const found = files.find((file) =>
    readFileSync(`gallery/exhibits/${file}.tsx`, 'utf8').includes(`name: '${widget}'`),
  );
  if (found) return found;
  throw new Error(`No exhibit is called "${widget}". They stand in:\n${files.join(', ')}`);
}

async function lookAtWidget(page: Page, name: string) {
  const one = name === 'gallery' ? '' : name;
  const file = one && exhibitFile(one);
  // Named after the file, not the widget: widgets that share an exhibit file share its build too.
  // The whole gallery has no single file and falls back to its own name.
  const folder = join('dist/look', file || name);
  // With `--reuse` it is enough that the folder exists; whether the sources have changed since is
  // not looked at.
  if (!values.reuse || !existsSync(folder))
    await buildWeb(folder, { ...localBackend, START: 'gallery/start.ts', EXHIBIT: file });
  await serveFolder(page, folder);
  // The look travels in the address and not in the build, so one build can be shown in every theme
  // and text size.
  const query = new URLSearchParams({
    show: one,
    theme,
    font: values.font,
    motion: values.motion ? 'on' : 'off',
  });
  await page.goto(`http://localhost/?${query}`);
  await page.getByTestId('gallery').waitFor();
  if (!values.full) return;
  const height = await page.getByTestId('gallery').evaluate((list) => list.scrollHeight);
  // Makes the window as tall as the list, so that the picture holds all of it up to the limit: a
  // list of 3000 gives 3000, one of 12000 gives 8000.
  await page.setViewportSize({ width: page.viewportSize()?.width ?? 390, height: Math.min(height, 8000) });
}

/**
 * A name that is not in here, the default "day" included, leads to the ordinary working day in
 * `startScreens`.
 */
const worlds = new Map([
  ['thousand', thousandOrders],
  ['parcels', thousandParcels],
]);

async function startScreens() {
  const root = 'dist/look/application';
  if (!values.reuse || !existsSync(root)) await buildWeb(root);
  return startServer({ root, world: worlds.get(values.world) ?? workingDay });
}

async function lookAtScreen(page: Page, server: RunningServer, address: string) {
  const preferences = normalizePreferences({
    theme,
    font: values.font,
    motion: values.motion ? 'full' : 'reduced',
    navStyle: values.nav,
  });
  // Preferences and downloads are arranged before the first page load, and the sign-in comes
  // before the way to the wanted screen.
  await keepPreferences(page, server.world, preferences);
  await serveDownloads(page, server);
  await page.goto(server.url);
  await signIn(page);
  await goTo(page, address);
  // Presses in the order given, each waiting for its target, so one press may bring up what the
  // next one needs. Where several elements match by label or text, the first in the page is taken.
  for (const name of values.press) await page.getByLabel(name).or(page.getByText(name)).first().click();
}

function refuseUnknown(kind: string, given: string, known: readonly string[]) {
  if (!known.includes(given))
    throw new Error(`No ${kind} is called "${given}". There are:\n${known.join(', ')}`);
}

async function main() {
  if (!wanted) throw new Error(usage);
  const isScreen = wanted.startsWith('/');
  refuseUnknown('theme', theme, themeIds);
  // Checked before the browser starts or anything is built, so a mistyped address is answered at
  // once with the list of screens.
  if (isScreen) refuseUnknown('screen', wanted, screenKeys.map(pathOf));
  const browser = await chromium.launch({ executablePath: findChromium() });
  const page = await openPage(browser);
  // Stays undefined for a widget, and that is what picks the way below.
  const server = isScreen ? await startScreens() : undefined;
  try {
    await (server ? lookAtScreen(page, server, wanted) : lookAtWidget(page, wanted));
    await page.waitForTimeout(Number(values.wait));
    // "/orders" in cedar becomes dist/look/orders-cedar.png; "/" has nothing left after its slash
    // and becomes home-cedar.png.
    const picture = `dist/look/${isScreen ? wanted.slice(1) || 'home' : wanted}-${theme}.png`;
    await page.screenshot({ path: picture });
    console.log(picture);
  } finally {
    // Needed after a success as well: an open browser or server would keep the process from
    // ending.
    await browser.close();
    await server?.close();
  }
}

main().catch((error: Error) => {
  console.error(error.message);
  process.exit(1);
});
