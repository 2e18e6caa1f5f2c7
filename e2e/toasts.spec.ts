/*
 * Checks that a tap on a toast stays with the toast and does not reach what lies below it. One
 * test is made for each entry of a table of screens with a button at their foot, and a last one
 * does the same with an open sheet. Each brings the screen into a state where a stray tap would
 * show, raises a toast, taps it, waits and looks for traces.
 */
import { expect, type Page } from '@playwright/test';
import { openCardMenu } from './card-menu';
import { goTo } from './go-to';
import { remind } from './remind';
import { signIn } from './sign-in';
import { test } from './test';

/** A finger on the notice, whatever lies below it. */
const tapToast = (page: Page, text: string) =>
  page.getByTestId('toast').filter({ hasText: text }).tap({ force: true });

interface Screen {
  button: string | RegExp;
  /** What brings the button up. */
  first?: (page: Page) => Promise<void>;
  /** What a press of it would show. */
  pressed: string;
}

/**
 * Keyed by path. Where the button needs something to work on, first provides it: the cart is named
 * with 1 piece once a product was clicked.
 */
const screens: Record<string, Screen> = {
  '/round': { button: 'إقفال الجولة للمراجعة', pressed: 'الجولة رقم' },
  '/supply': { button: 'تسجيل الطلب وإنشاء PDF', pressed: 'سُجّل طلب التوريد' },
  '/sale': {
    button: /^السلة، 1 قطعة/,
    first: (page) => page.getByRole('button', { name: /^بطانية أطفال/ }).click(),
    pressed: 'سلة البيع الخاص',
  },
  '/preferences': {
    button: 'مراجعة التغييرات',
    first: (page) => page.getByRole('radio', { name: 'ليل عميق' }).click(),
    pressed: 'مراجعة التغييرات',
  },
};

for (const [path, { button, first, pressed }] of Object.entries(screens)) {
  test(`a tap on a toast does not press the button at the foot of ${path}`, async ({ page, server }) => {
    await page.goto('/');
    await signIn(page);
    await goTo(page, path);
    await first?.(page);
    const foot = page.getByRole('button', { name: button });
    // A trial click waits until the button could be pressed but does not press it. Without it, a
    // disabled or covered button would let the test pass for the wrong reason.
    await foot.click({ trial: true });
    remind(server);
    await tapToast(page, 'حان الاتصال بالطلب #');
    // A check that something is hidden passes at once, so a late press gets half a second to show
    // its effect.
    await page.waitForTimeout(500);
    await expect(page.getByText(pressed)).toBeHidden();
    await expect(foot).toBeVisible();
  });
}

test('a tap on a toast leaves the sheet below it open', async ({ page, server }) => {
  await page.goto('/');
  await signIn(page);
  await openCardMenu(page, 1026);
  await page.getByRole('menuitem', { name: 'الحالة أو ملاحظة' }).click();
  const note = page.getByLabel('ملاحظة الحالة');
  await note.fill('سأعود بعد العصر');
  // The refusal is what raises the toast while the sheet, with its unsaved note, is still open.
  server.control.fail({ name: 'set_order_status', message: 'الخادم مشغول' });
  await page.getByRole('button', { name: 'حفظ', exact: true }).click();
  await tapToast(page, 'الخادم مشغول');
  await page.waitForTimeout(500);
  // The note can be read with its text only if the sheet neither closed nor started afresh.
  await expect(note).toHaveValue('سأعود بعد العصر');
});
