/*
 * Changes the captain's preferences and looks for their effect where they are used: the bottom
 * bar, the order of a list, a message to a customer and the theme. openPreferences comes through
 * the orders, so the way back leads there, and choose picks radio buttons by name. Choices about
 * the display are tried out first and count once approveChanges, or the page's own approval, has
 * confirmed them. Working hours are different: they reach the server's record without that step.
 */
import { expect, type Page } from '@playwright/test';
import { captains } from '../backend/seed/people';
import { approveChanges } from './approve';
import { openCardMenu } from './card-menu';
import { goTo } from './go-to';
import { signIn } from './sign-in';
import { test } from './test';
import { watchFrames } from './watch-frames';

/**
 * A name given as text also matches a part of the whole name, so a choice is found even when a
 * remark such as the current approval follows it.
 */
const choose = (page: Page, name: string | RegExp) => page.getByRole('radio', { name }).click();

/** As a captain gets there: the way back leads to the orders. */
async function openPreferences(page: Page, section?: string) {
  await goTo(page, '/orders');
  await page.getByRole('button', { name: 'تخصيص عرض الطلبات' }).click();
  if (section) await choose(page, section);
}

test.beforeEach(async ({ page }) => {
  await page.goto('/');
  await signIn(page);
});

test('the bottom bar holds what the captain puts there', async ({ page }) => {
  await openPreferences(page, 'التنقل');
  await page.getByRole('button', { name: 'تغيير الطلبات' }).click();
  await choose(page, 'المخزون، يتبادل مكانه');
  await page.getByRole('button', { name: 'تقديم حسابي' }).click();
  await page.getByRole('switch', { name: 'زر + للبيع الخاص' }).click();
  await approveChanges(page);
  await page.getByRole('button', { name: 'رجوع إلى الطلبات' }).click();
  // The list must match in number and order: four tabs, with the stock in second place and the
  // account ahead of the orders.
  await expect(page.getByTestId(/^tab-/)).toHaveText([/اليوم/, /المخزون/, /حسابي/, /الطلبات/]);
});

test('a list of orders opens in the order that the captain chose for it', async ({ page }) => {
  const customers = page.getByRole('button', { name: 'تفاصيل الطلب' });
  await goTo(page, '/orders');
  await page.getByRole('button', { name: 'حالة للمتابعة' }).click();
  await expect(customers).toHaveText(['إيمان طه', 'أمل النجار', 'رغد بركات']);
  await openPreferences(page, 'الطلبات');
  await choose(page, 'للمتابعة: آخر تحديث');
  await approveChanges(page);
  await page.getByRole('button', { name: 'رجوع إلى الطلبات' }).click();
  // The same three customers as before the change, now from the last to the first.
  await expect(customers).toHaveText(['رغد بركات', 'أمل النجار', 'إيمان طه']);
});

test('whoever leaves with changes says what becomes of them', async ({ page }) => {
  const question = page.getByText('لم تُعتمد تغييراتك بعد (تغيير واحد). اعتمادها قبل الخروج؟');
  const large = page.getByRole('radio', { name: 'حجم النص كبير' });
  await openPreferences(page);
  await large.click();
  // Escape is a way out like the back button, so it must ask too and not drop the choice.
  await page.keyboard.press('Escape');
  await expect(question).toBeVisible();
  await page.getByRole('button', { name: 'متابعة التعديل' }).click();
  await expect(question).toBeHidden();
  await expect(large).toBeChecked();

  await page.getByRole('button', { name: 'رجوع إلى الطلبات' }).click();
  await page.getByRole('button', { name: 'الخروج دون حفظ' }).click();
  await expect(page.getByTestId('preferences')).toBeHidden();
  await openPreferences(page);
  // Leaving without saving really forgets the size, although it was chosen and shown.
  await expect(large).not.toBeChecked();

  await large.click();
  // A notice leads elsewhere: the same question comes first.
  await page.getByRole('button', { name: 'الإشعارات' }).click();
  await page.getByRole('tab', { name: 'مناقلات' }).click();
  await page.getByRole('button', { name: 'بضاعة في الطريق إلى مستودعك' }).first().click();
  await page.getByRole('button', { name: 'عرض المناقلات الواردة' }).click();
  await page.getByRole('button', { name: 'اعتماد والخروج' }).click();
  // After the approval the captain arrives where the notice was leading, and is not left on the
  // orders.
  await expect(page.getByText('مناقلة #71').first()).toBeVisible();
  await openPreferences(page);
  await expect(large).toBeChecked();
});

test('working hours and messages belong to the account, and shape the next message to a customer', async ({
  page,
  server,
}) => {
  // Reads the server's record on each call. It is undefined for a captain without settings, which
  // the check below would refuse.
  const settings = () => server.world.followupSettings.get(captains.me)?.settings;
  await openPreferences(page, 'الطلبات');
  await page.getByRole('button', { name: 'بداية العمل أبعد' }).click();
  await expect(page.getByText('09:30')).toBeVisible();
  expect(settings()).toMatchObject({ work_start: '09:30' });

  await page.getByRole('button', { name: /^رسالة عدم الرد/ }).click();
  const text = page.getByLabel('نص رسالة عدم الرد');
  await text.fill('مرحباً، اتصلت بك بخصوص طلبك');
  // Puts the cursor at the start, to show that the placeholder goes in where the cursor stands and
  // not at the end.
  await text.press('Home');
  await page.getByRole('button', { name: 'إدراج اسم الزبون' }).click();
  await expect(text).toHaveValue('{اسم_الزبون}مرحباً، اتصلت بك بخصوص طلبك');
  // Ends with a space, which keeps the order number inserted next apart from the last word.
  await text.fill('مرحباً {اسم_الزبون}، اتصلت بك بخصوص طلبك ');
  await text.press('End');
  await page.getByRole('button', { name: 'إدراج رقم الطلب' }).click();
  // Another section does not lose what is written.
  await choose(page, 'المال');
  await approveChanges(page);
  await page.getByRole('button', { name: 'رجوع إلى الطلبات' }).click();

  await openCardMenu(page, 1026);
  await page.getByRole('menuitem', { name: 'الحالة أو ملاحظة' }).click();
  await page.getByRole('radio', { name: 'لم يتم الرد' }).click();
  await page.getByRole('button', { name: 'حفظ', exact: true }).click();
  // Both placeholders are filled in from the order: the customer's name after the greeting and
  // 1026 at the end.
  await expect(page.getByLabel('نص الرسالة لهذه المرة')).toHaveValue(
    'مرحباً وفاء الشهابي، اتصلت بك بخصوص طلبك 1026',
  );
});

test.describe('with motion', () => {
  // Lets motions run in this group, because the frames recorded below must catch the reveal of the
  // theme.
  test.use({ contextOptions: { reducedMotion: 'no-preference' } });

  test('a theme is tried out, reviewed, applied, and still there the next day', async ({ page }) => {
    await openPreferences(page);
    await choose(page, 'ليل عميق');
    await choose(page, 'حجم النص كبير');
    const ground = (look: string) =>
      page.getByTestId(look).evaluate((box) => getComputedStyle(box).backgroundColor);
    // Only the preview wears the night colours so far; the application around it keeps the cedar
    // theme until the approval.
    expect(await ground('theme-preview')).toBe('rgb(11, 20, 16)');
    await expect(page.getByTestId('captain-theme-cedar')).toBeVisible();

    await page.getByRole('button', { name: 'مراجعة التغييرات' }).click();
    // Takes one of the two changes back during the review, so the theme alone is approved and the
    // text keeps its normal size.
    await page.getByRole('button', { name: 'التراجع عن تغيير حجم النص' }).click();
    // Watching starts before the approval, since the reveal is passing and could be over before an
    // ordinary check looks.
    const frames = await watchFrames(page, ['theme-reveal', 'captain-theme-night']);
    await page.getByRole('button', { name: 'اعتماد التفضيلات' }).click();
    // An entry lists the watched parts that are present, each after a space. The last one holds
    // the night theme alone, which means that the reveal has ended.
    await expect.poll(async () => (await frames()).at(-1)).toBe(' captain-theme-night');
    // While the reveal ran, the new theme was already beneath it, so both names stand in one
    // entry.
    expect(await frames()).toContain(' theme-reveal captain-theme-night');

    await page.reload();
    await page.getByRole('button', { name: 'تحديث البيانات' }).waitFor();
    await expect(page.getByTestId('captain-theme-night')).toBeVisible();
    await openPreferences(page);
    await expect(page.getByRole('radio', { name: 'ليل عميق، المعتمد حالياً' })).toBeChecked();
    await expect(page.getByRole('radio', { name: 'حجم النص عادي' })).toBeChecked();
  });
});
