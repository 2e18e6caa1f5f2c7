import { existsSync, readdirSync, statSync } from 'node:fs';
import { join } from 'node:path';
import { type Browser, type CDPSession, chromium, type Page } from '@playwright/test';
import { thousandMovements } from '../backend/seed/thousand-movements';
import { thousandOrders } from '../backend/seed/thousand-orders';
import { thousandParcels } from '../backend/seed/thousand-parcels';
import { workingDay } from '../backend/seed/working-day';
import { type RunningServer, startServer } from '../backend/server';
import type { World } from '../backend/world/world';
import { serveDownloads } from '../e2e/serve-downloads';
import { signIn } from '../e2e/sign-in';
import { answerTime, installProbe, type Smoothness, smoothness, timeUntil } from './bench/probe';
import { slowDown } from './bench/slow-down';
import { findChromium } from './chromium';
import { buildWeb, localBackend, run } from './web-build';

const STARTS = 15;
const ROUNDS = 3;
const builds = 'dist/bench';
const emptyApp = { ...localBackend, START: 'scripts/bench/empty.tsx' };

/** Whether every value is known to keep within its budget. */
let isWithin = true;
/** Whether the machine was too busy for what is noted. */
let isTooBusy = false;

interface Line {
  values: number[];
  unit: string;
  budget?: number;
}

let lines = new Map<string, Line>();

/** For one line of the result; `budget` is the most that it may be. */
function note(what: string, value: number, unit: string, budget?: number) {
  const { values } = lines.get(what) ?? { values: [] };
  lines.set(what, { values: [...values, value], unit, budget });
}

function faultOf(value: number, budget: number) {
  if (isTooBusy) return '; this machine is too busy to tell';
  return value > budget ? ': OVER' : '';
}

/** Prints what was noted, the median where that was done several times. */
function say() {
  for (const [what, { values, unit, budget }] of lines) {
    const value = median(values);
    const fault = budget === undefined ? '' : faultOf(value, budget);
    isWithin &&= fault === '';
    const limit = budget === undefined ? '' : `   (at most ${budget}${fault})`;
    console.log(`${what.padEnd(52)} ${value.toFixed(value < 10 ? 2 : 0).padStart(7)} ${unit}${limit}`);
  }
  lines = new Map();
  isTooBusy = false;
}

const median = (values: number[]): number =>
  [...values].sort((a, b) => a - b)[Math.floor(values.length / 2)] ?? 0;

function sizeOf(folder: string, ending: string): number {
  return readdirSync(folder, { recursive: true, encoding: 'utf8' })
    .filter((file) => file.endsWith(ending))
    .reduce((sum, file) => sum + statSync(join(folder, file)).size / 2 ** 20, 0);
}

const bundleAndroid = (folder: string, env?: Record<string, string>) =>
  run('npx', ['expo', 'export', '--platform', 'android', '--output-dir', folder], env);

async function build() {
  if (process.argv.includes('--reuse') && existsSync(builds)) return;
  console.log('Building this application and an empty one…');
  await Promise.all([buildWeb(`${builds}/captain`), buildWeb(`${builds}/empty`, emptyApp)]);
  await Promise.all([
    bundleAndroid(`${builds}/captain-android`),
    bundleAndroid(`${builds}/empty-android`, emptyApp),
  ]);
}

interface Opened {
  page: Page;
  session: CDPSession;
}

async function open(browser: Browser): Promise<Opened> {
  const context = await browser.newContext({
    viewport: { width: 390, height: 844 },
    // A phone's: on a coarser screen the browser smooths letters in another way, and layers the page for it.
    deviceScaleFactor: 2,
    locale: 'ar-SY',
    timezoneId: 'Asia/Damascus',
    hasTouch: true,
  });
  const page = await context.newPage();
  await installProbe(page);
  return { page, session: await context.newCDPSession(page) };
}

/** Before every measurement: the machine may be busier than at the last. */
async function slow({ page, session }: Opened) {
  if (!(await slowDown(page, session))) isTooBusy = true;
}

interface Start {
  server: RunningServer;
  /** The first screen that is of use. */
  selector: string;
  /** Milliseconds from the address to that screen. */
  times: number[];
}

async function openStart(browser: Browser, { server }: Start, prepare: (page: Page) => Promise<void>) {
  const opened = await open(browser);
  await serveDownloads(opened.page, server);
  await opened.page.goto(server.url);
  await prepare(opened.page);
  return opened;
}

async function measureStart(opened: Opened, { server, selector, times }: Start) {
  const { page } = opened;
  await slow(opened);
  await page.goto(server.url, { waitUntil: 'commit' });
  times.push(await timeUntil(page, selector));
  await page.waitForTimeout(500);
  // Open, it would take its part of the machine from the other.
  await page.goto('about:blank');
}

/** In turns, so that a machine that gets slower or faster meanwhile does so for both. */
async function measureStarts(browser: Browser, day: RunningServer, bare: RunningServer) {
  const empty: Start = { server: bare, selector: '[data-testid="empty"]', times: [] };
  const captain: Start = { server: day, selector: '[data-testid="today-next"]', times: [] };
  const bareApp = await openStart(browser, empty, async () => undefined);
  const captainApp = await openStart(browser, captain, signIn);
  for (let start = 0; start < STARTS; start++) {
    await measureStart(bareApp, empty);
    await measureStart(captainApp, captain);
  }
  await Promise.all([bareApp, captainApp].map(({ page }) => page.context().close()));
  note('start of an empty application', median(empty.times), 'ms');
  note('start to the home screen', median(captain.times), 'ms');
  note('start, against the empty application', median(captain.times) / median(empty.times), '×', 4.6);
}

/** By the wheel: this browser's own touch gestures end without having moved anything. */
const scroll = (session: CDPSession, distance: number, speed = 4000) =>
  session.send('Input.synthesizeScrollGesture', {
    x: 195,
    y: 500,
    yDistance: distance,
    speed,
    gestureSourceType: 'mouse',
  });

function noteSmoothness(what: string, { late, stuck, longestTask }: Smoothness, most: Partial<Smoothness>) {
  note(`${what}: frames over 17 ms`, late, '');
  note(`${what}: frames over 50 ms`, stuck, '', most.stuck);
  note(`${what}: longest task`, longestTask, 'ms', most.longestTask);
}

async function openSignedIn(browser: Browser, server: RunningServer) {
  const opened = await open(browser);
  const { page } = opened;
  await serveDownloads(page, server);
  await page.goto(server.url);
  await signIn(page);
  await page.waitForTimeout(1500);
  return opened;
}

/** The list is on the screen: how it scrolls, also while a refresh comes in. */
async function measureScrolling(what: string, opened: Opened, server: RunningServer) {
  const { page, session } = opened;
  // The application refreshes by itself every twenty seconds: between two of them there is time for ten of scrolling.
  await page.waitForResponse((answer) => answer.url().endsWith('working_orders'));
  await page.waitForTimeout(4000);
  const toTheEndAndBack = async () => {
    await scroll(session, -20_000);
    await scroll(session, 20_000);
  };
  await slow(opened);
  noteSmoothness(`${what}, scrolling`, await smoothness(page, toTheEndAndBack), { stuck: 2 });

  const order = server.world.orders.find(({ status }) => status === 'assigned');
  if (!order) throw new Error('There is no order to change.');
  await slow(opened);
  const refreshed = await smoothness(page, async () => {
    server.act.write_note({ order: order.order_no, note: 'يرجى الاتصال قبل الوصول' });
    // The tool that steers the page reads every answer once more, on the page's own time. At full speed the list would
    // go on by a whole screen meanwhile, and then draw it at once.
    await scroll(session, -5000, 2500);
    await page.waitForTimeout(2000);
  });
  // For the same reason frames are no measure here. A task is long from 50 ms on, and the page's speed may be off by 15 %.
  noteSmoothness(`${what}, a refresh meanwhile`, refreshed, { longestTask: 58 });
}

interface LongList {
  /** What opening it is called, and the list itself. */
  title: string;
  name: string;
  world: (world: World) => void;
  /** Any of its rows. */
  row: string;
  /** Ends with the press that opens the list. */
  open: (page: Page) => Promise<void>;
}

const press = (page: Page, role: 'button' | 'tab', name: string) => page.getByRole(role, { name }).click();

const orderList: LongList = {
  title: '1,000 orders: opening the list',
  name: 'orders',
  world: thousandOrders,
  row: '[data-testid="orders-list"] [data-testid^="order-"]',
  open: (page) => press(page, 'tab', 'الطلبات'),
};

const longLists: readonly LongList[] = [
  orderList,
  {
    title: '1,000 parcels: changing to the board',
    name: 'parcels',
    world: thousandParcels,
    row: '[data-testid="shipping-list"] [data-testid^="order-"]',
    async open(page) {
      await press(page, 'tab', 'الطلبات');
      await page.waitForTimeout(1500);
      await page.getByTestId('switch-shipping').click();
    },
  },
  {
    title: '3,000 movements: opening the ledger',
    name: 'movements',
    world: thousandMovements,
    row: '[data-testid="ledger-list"] [aria-label^="تحصيل"]',
    async open(page) {
      await press(page, 'tab', 'حسابي');
      await page.waitForTimeout(1500);
      await press(page, 'button', 'عرض كل الحركات');
    },
  },
];

async function measureTap(opened: Opened) {
  const { page, session } = opened;
  await scroll(session, 20_000);
  await slow(opened);
  await page
    .locator(orderList.row)
    .first()
    .getByRole('button', { name: /^تفاصيل الطلب/ })
    .click();
  note('a tap on a card until its answer', await answerTime(page, '[role="dialog"]'), 'ms');
}

async function measureList(browser: Browser, list: LongList) {
  const server = await startServer({ root: `${builds}/captain`, world: list.world });
  try {
    const opened = await openSignedIn(browser, server);
    const { page } = opened;
    await slow(opened);
    await list.open(page);
    note(list.title, await answerTime(page, list.row), 'ms');
    await measureScrolling(list.name, opened, server);
    if (list === orderList) await measureTap(opened);
    await page.context().close();
  } finally {
    await server.close();
  }
}

async function main() {
  await build();
  const browser = await chromium.launch({ executablePath: findChromium() });
  const [day, bare] = await Promise.all([
    startServer({ root: `${builds}/captain`, world: workingDay }),
    startServer({ root: `${builds}/empty` }),
  ]);
  try {
    await measureStarts(browser, day, bare);
    say();
    for (const list of longLists) {
      for (let round = 0; round < ROUNDS; round++) await measureList(browser, list);
      say();
    }
    note('browser bundle', sizeOf(`${builds}/captain`, '.js'), 'MB');
    note('browser bundle of the empty application', sizeOf(`${builds}/empty`, '.js'), 'MB');
    note('Android bytecode', sizeOf(`${builds}/captain-android`, '.hbc'), 'MB', 7);
    note('Android bytecode of the empty application', sizeOf(`${builds}/empty-android`, '.hbc'), 'MB');
    say();
  } finally {
    await browser.close();
    await Promise.all([day, bare].map((server) => server.close()));
  }
  if (!isWithin) process.exit(1);
}

main().catch((error: Error) => {
  console.error(error.message);
  process.exit(1);
});
