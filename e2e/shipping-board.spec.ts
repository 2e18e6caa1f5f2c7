/*
 * Works through the shipping board as a captain does: reminding customers, following up carriers,
 * counting goods, setting days and fees. Each test prepares the server's world or its failures if
 * it needs to, opens the page and then compares what it shows with that world. `openBoard` brings
 * most of them to the list, and `fold` clears the upper sections away, since rows far from the
 * screen are not drawn. Orders are named by their seed number and reached through `idOf`, so the
 * numbers in the tests, the ids in the world and the test ids on the page belong together.
 */
import { expect, type Page } from '@playwright/test';
import { placeOrder } from '../backend/rules/orders/placing';
import { captains } from '../backend/seed/people';
import { areaId, carriers } from '../backend/seed/places';
import { productId } from '../backend/seed/products';
import { stableId } from '../backend/seed/stable-id';
import type { RunningServer } from '../backend/server';
import { approveChanges, reviewChanges } from './approve';
import { goTo } from './go-to';
import { signIn } from './sign-in';
import { test } from './test';

const DAY = 24 * 3_600_000;

/**
 * Must build the same text as the seed does, or the updates and test ids below would miss their
 * order.
 */
const idOf = (no: number) => stableId(`order ${no}`);

/** The carrier has had the parcel for so many days. */
const handDaysAgo = ({ world }: RunningServer, no: number, days: number) =>
  world.orders.update(idOf(no), { handed_at: new Date(world.clock.now() - days * DAY).toISOString() });

/**
 * Returns only once the list is visible, so callers can press its parts at once. World changes and
 * failures that the first load should meet have to be set before it is called.
 */
async function openBoard(page: Page) {
  await page.goto('/');
  await signIn(page);
  await page.getByRole('tab', { name: 'الطلبات', exact: true }).click();
  await page.getByTestId('switch-shipping').click();
  await expect(page.getByTestId('shipping-list')).toBeVisible();
}

/** Only what is near the screen is drawn: what stands above goes out of the way. */
async function fold(page: Page, ...sections: string[]) {
  // Pressed one after the other, because folding a section moves the headers below it. The press
  // toggles, so name only sections that are open.
  for (const section of sections) await page.getByTestId(`section-${section}`).click();
}

test('every customer whose parcel waits is reminded, one after the other', async ({ page, server }) => {
  // Together with order 1046 these make the three parcels that wait. The days count back from the
  // world's clock rather than the machine's.
  handDaysAgo(server, 1044, 6);
  handDaysAgo(server, 1045, 8);
  // A phone without digits gives no number to write to, which leads the flow into its refusal in
  // the middle of the row.
  server.world.orders.update(idOf(1045), { customer_phone: 'بلا رقم' });
  await openBoard(page);

  await fold(page, 'confirm', 'ready', 'return_due');
  const strip = page.getByTestId('remind-customers');
  await expect(strip).toHaveAccessibleName('ذكّر الزبائن، 3 من 3 ينتظرون');
  await strip.click();
  const flow = page.getByRole('dialog', { name: 'ذكّر الزبائن بالاستلام' });
  const preview = flow.getByTestId('remind-preview');
  await expect(preview).toContainText('السلام عليكم مايا صقر');
  // The wait for the popup starts before the press that opens it, or a quick one would be missed.
  const chat = page.waitForEvent('popup');
  await flow.getByTestId('remind-open').click();
  await (await chat).close();

  await expect(preview).toContainText('زينة عبود');
  await flow.getByTestId('remind-open').click();
  // No chat opens for this customer and the flow stays with them until they are skipped.
  await expect(page.getByText('لا رقم واتساب صالح لهذا الزبون')).toBeVisible();
  await flow.getByRole('button', { name: 'تخطّي' }).click();

  await expect(preview).toContainText('حلا إسبر');
  const next = page.waitForEvent('popup');
  await flow.getByTestId('remind-open').click();
  await (await next).close();
  // Two of three: the skipped customer is not counted, and so remains as the 1 of 3 on the strip
  // below.
  await expect(flow.getByText('فُتح واتساب لـ 2 من الزبائن')).toBeVisible();
  await flow.getByRole('button', { name: 'تم', exact: true }).click();

  await expect(strip).toHaveAccessibleName('ذكّر الزبائن، 1 من 3 ينتظرون');
  const { links } = await page.evaluate(() => window.device.requests);
  // Picks the number out of each link. The two must come in the order of the flow, with no link
  // for the customer without a number.
  expect(links.map((link) => /9639\d+/.exec(link)?.[0])).toEqual(['963900512366', '963900512364']);

  await page.reload();
  await page.getByRole('tab', { name: 'الطلبات', exact: true }).click();
  await fold(page, 'confirm', 'ready', 'return_due');
  // Who has been reminded outlasts the reload: the filter keeps the skipped order 1045 and leaves
  // out 1046, whose customer was written to.
  await page.getByTestId('filter-pickup_due-chip-todo').click();
  await expect(page.getByTestId(`order-${idOf(1045)}`)).toBeVisible();
  await expect(page.getByTestId(`order-${idOf(1046)}`)).toBeHidden();
});

test('a parcel that comes in further up leaves the one under the finger where it is', async ({
  page,
  server: { world, act },
}) => {
  // The parcels below borrow area, province and carrier from an order already there, so that they
  // fit together.
  const { area_id, province_id, shipping_company_id } = world.orders.get(idOf(1040)) ?? {};
  const parcel = {
    fulfillment_type: 'shipping',
    status: 'assigned',
    area_id,
    province_id,
    shipping_company_id,
  } as const;
  // Six parcels in one stage make the list long enough to scroll to one with others above it.
  for (const no of [1042, 1043, 1044, 1045, 1046, 1047])
    world.orders.update(idOf(no), { ...parcel, shipping_stage: 'awaiting_handoff' });
  // Belongs to the section for confirmation, so once assigned it comes in above the parcel that is
  // watched.
  world.orders.update(idOf(1060), { ...parcel, shipping_stage: 'awaiting_confirmation' });
  await openBoard(page);
  await page.getByTestId('shipping-list').hover();
  await page.mouse.wheel(0, 1300);
  const card = page.getByTestId(`order-${idOf(1043)}`);
  await expect(card).toBeInViewport();
  // Waits until the list has come to rest.
  await card.hover();
  const place = await card.boundingBox();

  act.assign_order({ order: 1060 });
  // The new count shows that the page has taken the parcel in. Comparing places before that would
  // succeed simply because nothing had happened yet.
  await expect(page.getByTestId('switch-shipping')).toContainText('11');
  await expect.poll(() => card.boundingBox()).toEqual(place);
});

test('a late parcel is asked for at its carrier, and its return is recorded', async ({ page }) => {
  await openBoard(page);
  await fold(page, 'confirm', 'ready');
  await page.getByTestId('follow-company-action').click();
  const sheet = page.getByRole('dialog', { name: 'تابع الشركة' });
  const chat = page.waitForEvent('popup');
  // `disabled: false` passes over shipments whose tracking cannot be pressed and takes the first
  // that can.
  await sheet.getByRole('button', { name: 'تتبّع الشحنة', disabled: false }).first().click();
  await (await chat).close();
  expect((await page.evaluate(() => window.device.requests)).links[0]).toContain('SH-19702');
  // Recording the return closes this sheet and goes on to the shipping dialog of the order itself.
  await sheet.getByRole('button', { name: 'رجعت إليّ' }).first().click();
  await expect(sheet).toBeHidden();
  await expect(page.getByRole('dialog', { name: /^شحن الطلب/ })).toBeVisible();
});

test('what is late cannot be told without the server, and the carriers are asked for again with it', async ({
  page,
  server,
}) => {
  // Both failures are set before the board opens, so its first load meets them. The carrier filter
  // is then there without the carrier's name, and the retry on the one notice has to bring back
  // both the late parcels and the names.
  server.control.fail({ name: 'captain_shipping_due', message: 'الخادم مشغول' });
  server.control.fail({ name: 'shipping_company_lookup', message: 'الخادم مشغول' });
  await openBoard(page);
  const notice = page.getByTestId('shipping-due-error');
  await expect(notice).toContainText('الخادم مشغول');
  await expect(page.getByTestId('filter-confirm-company-all')).toBeVisible();
  await expect(page.getByText('الشهباء للشحن')).toBeHidden();
  await notice.getByRole('button', { name: 'إعادة المحاولة' }).click();
  await expect(notice).toBeHidden();
  await expect(
    page.getByRole('button', { name: 'تصفية حسب الشركة: الشهباء للشحن، 1' }).first(),
  ).toBeVisible();

  // Joins a part of the carrier's name with the number 20011 in Eastern Arabic digits. The match
  // lies among the delivered, a section that the search opens by itself.
  await page.getByTestId('shipping-search').fill('شهباء ٢٠٠١١');
  await expect(page.getByTestId('section-delivered')).toHaveAttribute('aria-expanded', 'true');
  await expect(page.getByTestId(`order-${idOf(1048)}`)).toBeVisible();
  await expect(page.getByTestId('section-confirm')).toBeHidden();
  await page.getByRole('button', { name: 'مسح البحث' }).click();
  // Clearing the search folds the delivered section again and brings the top of the board back
  // into view.
  await expect(page.getByTestId(`order-${idOf(1048)}`)).toBeHidden();
  await expect(page.getByTestId('section-confirm')).toBeInViewport();
});

test('the goods that lie with the carriers are found by company, product and order', async ({ page }) => {
  await openBoard(page);
  await page.getByTestId('open-shipping-stock').click();
  const totals = page.getByTestId('stock-totals');
  await expect(totals.getByLabel('7 قطعة في 7 طلب عند شركات الشحن')).toBeVisible();
  // Choosing a carrier narrows the totals too, from 7 pieces in 7 orders to 5 in 5.
  await page.getByRole('tab', { name: 'الشهباء للشحن: 5 قطعة' }).click();
  await expect(totals.getByLabel('5 قطعة في 5 طلب عند الشهباء للشحن')).toBeVisible();
  // Written with the Arabic decimal separator, this is 1.5 and must find no product. The 4 in
  // Eastern Arabic digits further down must find the one whose name has a Western 4.
  await page.getByTestId('stock-search').fill('١٫٥');
  await expect(page.getByText('لا منتج بهذا الاسم')).toBeVisible();
  await page.getByTestId('stock-search').fill('٤');
  const product = page.getByRole('button', { name: 'حفاضات قياس 4: 1 قطعة في 1 طلب' });
  await product.click();
  await page.getByRole('button', { name: /^الطلب 1044، حلا إسبر، / }).click();
  const details = page.getByRole('dialog', { name: 'تفاصيل الطلب' });
  await expect(details).toContainText('حلا إسبر');
  // The first step back closes the order's details, the second leaves the stock for the board.
  await page.evaluate(() => window.device.back());
  await expect(details).toBeHidden();
  await page.evaluate(() => window.device.back());
  await expect(page.getByTestId('shipping-list')).toBeVisible();
});

test("an area's days and a fee band are saved, and the next order bears the new fee", async ({
  page,
  server,
}) => {
  const { world } = server;
  const soap = world.products.get(productId('S2'));
  if (!soap) throw new Error('The soap is missing.');
  const aleppo = areaId('حلب', 'الفرقان');
  // Places a real order in the world at every call and returns its fee. Calling it after each
  // saved change shows that the server's own calculation uses the new terms, not merely that the
  // page displays them.
  const feeOfNextOrder = () =>
    placeOrder(
      world,
      {
        captain_id: captains.me,
        customer_name: 'رنا',
        customer_phone: '0900',
        fulfillment_type: 'shipping',
        shipping_company_id: carriers.shahba,
        area_id: aleppo,
      },
      [{ product: soap, qty: 1 }],
    ).collection_fee;

  await page.goto('/');
  await signIn(page);
  await goTo(page, '/preferences');
  await page.getByRole('radio', { name: 'الشحن' }).click();
  const pickup = page.getByTestId(`pickup-days-${aleppo}`);
  // A pickup after 14 days does not come before the area's day of return, so the field complains
  // at once and the approval is refused as well.
  await pickup.fill('١٤');
  await expect(page.getByText('يوم الاستلام يجب أن يسبق يوم الاسترداد.')).toBeVisible();
  const approve = await reviewChanges(page);
  await approve.click();
  await expect(page.getByText('صحّح أيام المناطق المعلّمة بالأحمر قبل الاعتماد.')).toBeVisible();
  await page.getByRole('button', { name: 'إغلاق', exact: true }).click();
  await pickup.fill('٣');
  // The first approval fails on the server and its message appears in the dialog, which stays
  // open. The same button then succeeds without the value being entered again.
  server.control.fail({ name: 'captain_shipping_settings', message: 'الخادم مشغول' });
  await reviewChanges(page);
  // The locator from the first review still serves, since it looks for its button anew at each
  // use.
  await approve.click();
  await expect(page.getByRole('dialog').getByText('الخادم مشغول')).toBeVisible();
  await approve.click();
  await expect(pickup).toHaveValue('3');
  expect(world.shippingAreas.find(({ area_id }) => area_id === aleppo)).toMatchObject({ pickup_days: 3 });

  await page.getByRole('button', { name: /^الشهباء للشحن، 3 شرائح/ }).click();
  const editor = page.getByTestId(`fees-${carriers.shahba}-company`);
  await editor.getByLabel('رسوم تحصيل الشريحة 1 بالليرة').fill('٣٥٠٠');
  // An amount to try the bands with: 50,000 falls into the first one, so the fee shown must be the
  // 3,500 just entered.
  await editor.getByLabel('مبلغ طلب للتجربة').fill('50000');
  await expect(editor.getByLabel('3,500 ل.س')).toBeVisible();
  await approveChanges(page);
  await expect(page.getByTestId('fees-saved-company')).toBeVisible();
  // The order of one soap falls into the first band as well, so it bears 3,500.
  expect(feeOfNextOrder()).toBe(3500);

  await page.getByTestId(`fees-${carriers.shahba}-add-exception`).click();
  await page.getByTestId(`fees-pick-${aleppo}`).click();
  const fresh = page.getByTestId(`fees-${carriers.shahba}-new-exception`);
  // The last band goes first, so that the one still to be deleted keeps its number.
  await fresh.getByRole('button', { name: 'حذف الشريحة 3' }).click();
  await fresh.getByRole('button', { name: 'حذف الشريحة 2' }).click();
  await fresh.getByLabel('رسوم تحصيل الشريحة 1 بالليرة').fill('900');
  await approveChanges(page);
  await expect(page.getByText('أُضيف استثناء الفرقان')).toBeVisible();
  await expect(page.getByTestId(`shipping-area-terms-${aleppo}`)).toContainText(
    'استثناء المنطقة · شريحة واحدة',
  );
  // For this area the exception of 900 goes before the carrier's own 3,500.
  expect(feeOfNextOrder()).toBe(900);
});

test('without a connection the board can be read, and says what it cannot do', async ({ page }) => {
  await openBoard(page);
  await fold(page, 'confirm', 'ready', 'return_due');
  // Cut off only after the board has loaded, so there is something left to read. The requests are
  // aborted and the application is told of the loss as well.
  await page.route(/\/(rest|auth|functions)\/v1\//, (route) => route.abort());
  await page.evaluate(() => window.device.network({ isConnected: false, isInternetReachable: false }));
  await expect(page.getByTestId('shipping-offline')).toBeVisible();
  await page.getByTestId('remind-customers').click();
  await expect(page.getByText('التذكير يحتاج اتصالاً')).toBeVisible();
  // Without a connection the press gives a message in place of the dialog, so no reminder can be
  // begun.
  await expect(page.getByRole('dialog', { name: 'ذكّر الزبائن بالاستلام' })).toBeHidden();
  await page.getByTestId('open-shipping-stock').click();
  await expect(page.getByText('الجرد غير متاح دون اتصال')).toBeVisible();
});
