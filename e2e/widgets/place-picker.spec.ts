/*
 * Drives the place picker of the gallery through its sheet: opening it by province or by area,
 * searching, going back, picking, and dropping a pick. The small helpers find the parts by role
 * and test id, and the tests chain them as open, tap and check. What the picker tells its owner is
 * read from `picker-events`, whose text lists the events in order. Where the moment matters, a
 * test lets the sheet open in real time, then stops the clock and moves it on by hand.
 */
import { expect, type Page } from '@playwright/test';
import { test } from '../gallery';
import { stopClock } from '../stop-clock';
import { centreOf, drag, grab } from './pointer';

const open = (page: Page, show: string, motion = 'off') =>
  page.goto(`/?show=${show}&theme=cedar&motion=${motion}`);
const sheet = (page: Page) => page.getByRole('dialog');
/**
 * The first button of a picker is taken for its province and the last for its area, so a button
 * added at either end changes what these two find. With a single button both mean the same one.
 */
const province = (page: Page, picker = 'picker') => page.getByTestId(picker).getByRole('button').first();
const area = (page: Page, picker = 'picker') => page.getByTestId(picker).getByRole('button').last();
/**
 * Compares the whole text, so an event too many fails as surely as a missing one.
 */
const happened = (page: Page, events: string) => expect(page.getByTestId('picker-events')).toHaveText(events);

test('an area is picked through its province and reported once the sheet has gone', async ({ page }) => {
  await open(page, 'place-picker');
  await province(page).click();
  await sheet(page).getByRole('button', { name: 'حمص', exact: true }).click();
  await expect(sheet(page).getByRole('radio', { name: 'الوعر' })).toBeVisible();
  // The clock is taken over only once the areas are on show; from here on the page's timers wait
  // for `runFor`.
  await page.clock.install();
  await stopClock(page);
  await sheet(page).getByRole('radio', { name: 'الوعر' }).click();
  // After 200 ms the sheet still stands and a second tap finds its radio. That tap must not
  // replace the first pick: the place reported in the end is الوعر.
  await page.clock.runFor(200);
  await sheet(page).getByRole('radio', { name: 'عكرمة' }).click();
  await happened(page, 'selection picking light');
  await page.clock.runFor(1000);
  await expect(sheet(page)).toBeHidden();
  await happened(page, 'selection picking light حمص/حمص الوعر');
  await expect(province(page)).toHaveText('حمص');
  await expect(area(page)).toHaveText('الوعر');
});

test('the area opens in its province, where the chosen one is in view', async ({ page }) => {
  await open(page, 'place-picker');
  await area(page, 'chosen').click();
  await expect(sheet(page).getByRole('button', { name: 'رجوع إلى المحافظات، دمشق' })).toBeVisible();
  const chosen = sheet(page).getByRole('radio', { checked: true });
  await expect(chosen).toHaveText('ركن الدين');
  await expect(chosen).toBeInViewport({ ratio: 1 });
  // Being in view is not enough: the centre has to lie between 420 and 500, so a row that just
  // shows at an edge fails.
  expect((await centreOf(chosen)).y).toBeGreaterThan(420);
  expect((await centreOf(chosen)).y).toBeLessThan(500);
});

test('back clears the search, then leaves the province, then closes', async ({ page }) => {
  await open(page, 'place-picker');
  await area(page, 'chosen').click();
  const search = sheet(page).getByRole('textbox');
  await search.fill('الوعر');
  await expect(sheet(page).getByText('لا نتائج في مناطق دمشق')).toBeVisible();
  await expect(sheet(page).getByText('في محافظات أخرى · نتيجة واحدة في محافظة واحدة')).toBeVisible();
  await expect(sheet(page).getByRole('radio', { name: 'الوعر، حمص' })).toBeVisible();

  // The state is checked after each Escape, since a press that took back two layers at once would
  // end in the same closed sheet.
  await page.keyboard.press('Escape');
  await expect(search).toHaveValue('');
  await expect(sheet(page).getByRole('button', { name: 'رجوع إلى المحافظات، دمشق' })).toBeVisible();
  await page.keyboard.press('Escape');
  await expect(sheet(page).getByText('8 محافظات')).toBeVisible();
  await page.keyboard.press('Escape');
  await expect(sheet(page)).toBeHidden();
});

test('a search that finds nothing leads back to the provinces', async ({ page }) => {
  await open(page, 'place-picker');
  await area(page, 'chosen').click();
  await sheet(page).getByRole('textbox').fill('xyz');
  await expect(sheet(page).getByText('لا نتائج في مناطق دمشق ولا في غيرها')).toBeVisible();
  await sheet(page).getByRole('button', { name: 'تصفّح المحافظات' }).click();
  await expect(sheet(page).getByText('8 محافظات')).toBeVisible();
});

test('a touch beside the sheet right after a pick drops the pick', async ({ page }) => {
  await open(page, 'place-picker');
  await province(page).click();
  await expect(sheet(page).getByText('8 محافظات')).toBeVisible();
  await page.clock.install();
  await stopClock(page);
  await sheet(page)
    .getByRole('button', { name: /عنوان الزبونة/ })
    .click();
  // The first test shows that nothing is reported yet 200 ms after a pick, so 100 ms is early
  // enough to drop it. The 2000 ms that follow give a pick that had survived the time to be
  // reported.
  await page.clock.runFor(100);
  await page.mouse.click(200, 20);
  await page.clock.runFor(2000);
  await expect(sheet(page)).toBeHidden();
  await happened(page, 'picking light');
  await expect(area(page)).toHaveText('اختاري المنطقة');
});

test.describe('with motion', () => {
  // Motion has to be allowed twice: by the browser here, and by `motion=on` in the address.
  test.use({ contextOptions: { reducedMotion: 'no-preference' } });

  test('the sheet is pulled down by its top, and comes back from a short pull', async ({ page }) => {
    await open(page, 'place-picker', 'on');
    await province(page).click();
    const title = sheet(page).getByText('أين يصل الطلب؟');
    const top = async () => Math.round((await centreOf(title)).y);
    await expect.poll(top).toBe(105);

    // The hand ends 60 lower, which would put the title at 165. More than 140 is enough, as a drag
    // counts from where its first move ends.
    await grab(page, { x: 200, y: 80 }, { y: 60 });
    expect(await top()).toBeGreaterThan(140);
    // At y 30 the hand is 50 above its start, yet the title may rise by less than 20: from 105 to
    // between 85 and 100.
    await page.mouse.move(200, 30, { steps: 5 });
    // Upward it gives way a little only.
    expect(await top()).toBeGreaterThan(85);
    expect(await top()).toBeLessThan(100);
    await page.waitForTimeout(150);
    await page.mouse.up();
    await expect.poll(top).toBe(105);
    await drag(page, { x: 200, y: 80 }, { y: 200 });
    await expect(sheet(page)).toBeHidden();
    await happened(page, '');
  });

  test('a province flies into the button that leads back', async ({ page }) => {
    await open(page, 'place-picker', 'on');
    await province(page).click();
    await sheet(page).getByRole('button', { name: 'حمص', exact: true }).click();
    const back = sheet(page).getByRole('button', { name: 'رجوع إلى المحافظات، حمص' });
    await expect(back).toHaveCSS('opacity', '1');
    await back.click();
    await expect(sheet(page).getByText('8 محافظات')).toBeVisible();
  });
});

test('other words begin at their best match, however far the list was scrolled', async ({ page }) => {
  await open(page, 'place-picker-lists');
  await province(page, 'thousands').click();
  const search = sheet(page).getByRole('textbox');
  await search.fill('الميدا');
  const best = sheet(page).getByRole('radio', { name: 'الميدان 1، دمشق' });
  await expect(best).toBeInViewport();
  // The wheel scrolls what lies under the pointer, so the pointer has to be over the list first.
  await page.mouse.move(200, 500);
  await page.mouse.wheel(0, 1500);
  await expect(best).not.toBeInViewport();
  await search.fill('الميدان');
  await expect(best).toBeInViewport({ ratio: 1 });
});

test('thousands of areas are searched, and places without provinces or areas have their own ways', async ({
  page,
}) => {
  await open(page, 'place-picker-lists');
  await province(page, 'thousands').click();
  await sheet(page).getByRole('textbox').fill('ا');
  // Four digits without a separator stand for 1000 to 9999 results; the noun may take either form,
  // as Arabic chooses it by the number.
  await expect(sheet(page).getByText(/^\d{4} (نتيجة|نتائج) في 7 محافظات$/)).toBeVisible();
  await sheet(page).getByRole('button', { name: 'إغلاق', exact: true }).click();

  await area(page, 'flat').click();
  await expect(sheet(page).getByText('أبو رمانة')).toBeVisible();
  await sheet(page).getByRole('textbox').fill('xyz');
  // A click needs a single match, and `last` keeps it so if several buttons bear this name.
  await sheet(page).getByRole('button', { name: 'مسح البحث' }).last().click();
  await sheet(page).getByRole('button', { name: 'إغلاق', exact: true }).click();

  await area(page, 'empty').click();
  await sheet(page).getByRole('button', { name: 'رجوع إلى الطلب' }).click();
  await expect(sheet(page)).toBeHidden();
});
