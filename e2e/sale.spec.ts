/*
 * Sells from the captain's own shop and checks the server's orders against what the page shows.
 * The first test takes one sale from the cart through a refused profit and a lost answer to the
 * delivery and the profit screen. The second one keeps the outcome of a sale unknown while the
 * next cart is filled with the same goods, then lets it come to light. Both count the sales
 * beforehand and expect exact increases, so a sale sent twice would show.
 */
import { expect } from '@playwright/test';
import { money } from '@/domain/money';
import { captains } from '../backend/seed/people';
import { keepPreferences } from './keep-preferences';
import { signIn } from './sign-in';
import { test } from './test';

test('a private sale is recorded once in spite of a lost answer, and its profit shows after the delivery', async ({
  page,
  server,
}) => {
  await keepPreferences(page, server.world, { privateProfit: true, deliveryHold: 'tap' });
  const sales = () =>
    server.world.orders.where(
      (order) => order.captain_id === captains.me && order.order_source === 'captain_sale',
    );
  const before = sales().length;
  await page.goto('/');
  await signIn(page);
  await page.getByRole('tab', { name: 'بيع خاص: إضافة طلب لصالحك' }).click();

  // A missing cap counts as 0, so the product found has a cap above 0 and its profit can be filled
  // in below.
  const product = server.world.products.find(({ profit_cap }) => (profit_cap ?? 0) > 0);
  if (!product) throw new Error('Nothing can be sold with a profit.');
  await page.getByRole('textbox', { name: 'ابحث عن منتج' }).fill(product.name);
  const card = page.getByRole('button', { name: new RegExp(`^${product.name}، `) });
  await card.click();
  // The second press makes it two pieces, on which the cart's label, its total and the profit at
  // the end depend.
  await card.click();
  await page.getByRole('button', { name: /^السلة، 2 قطعة/ }).click();

  const sheet = page.getByRole('dialog', { name: 'سلة البيع الخاص' });
  // A number written as a word cannot be read as an amount, so the sheet asks for the profit to be
  // checked.
  await sheet.getByRole('textbox', { name: `ربحك لـ ${product.name}` }).fill('مئة');
  await expect(sheet.getByText(`راجع ربح ${product.name}`)).toBeVisible();
  // What could not be read goes with its sheet, and the cart has its price again.
  await page.evaluate(() => window.device.back());
  await expect(sheet).toBeHidden();
  // The total is that of the bare goods: with a price of 5,000 the button must say 10,000, with
  // nothing left of the unreadable profit.
  await page.getByRole('button', { name: `السلة، 2 قطعة، ${money(2 * product.admin_price)}` }).click();
  await expect(sheet.getByRole('button', { name: 'إتمام الطلب' })).toBeEnabled();

  // Eastern Arabic digits are read as a number, here 9,999,999. That is above the cap, so the
  // order cannot be completed.
  await sheet.getByRole('textbox', { name: `ربحك لـ ${product.name}` }).fill('٩٩٩٩٩٩٩');
  await expect(sheet.getByText(`ربحك يتجاوز سقف ${product.name}`)).toBeVisible();
  await expect(sheet.getByRole('button', { name: 'إتمام الطلب' })).toBeDisabled();
  // This is 100 for each piece; with two pieces in the cart the profit screen must show 200 at the
  // end.
  await sheet.getByRole('textbox', { name: `ربحك لـ ${product.name}` }).fill('١٠٠');

  server.control.lose({ name: 'captain_sale_submit' });
  await sheet.getByRole('button', { name: 'إتمام الطلب' }).click();
  await expect(page.getByText(/^أُنشئ الطلب الخاص/)).toBeVisible();
  // The sale is there once, although its first answer did not arrive.
  expect(sales()).toHaveLength(before + 1);

  // Counts on the orders coming in the order they were added, so that the last one is the sale
  // just made.
  const sale = sales().at(-1);
  await expect(
    page.getByRole('button', { name: new RegExp(`^طلب خاص رقم ${sale?.order_no}`) }),
  ).toBeVisible();
  await page.getByRole('button', { name: 'تم التسليم' }).first().click();
  const question = page.getByRole('dialog', { name: 'تأكيد التسليم' });
  await question.getByRole('button', { name: 'تأكيد التسليم' }).click();
  const receipt = page.getByRole('dialog', { name: 'إيصال التسليم' });
  await receipt.getByRole('button', { name: 'إغلاق', exact: true }).first().click();

  await page.getByRole('tab', { name: 'حسابي' }).click();
  await page.getByRole('button', { name: /متجرك/ }).click();
  await page.getByRole('button', { name: 'أرباحي', exact: true }).click();
  // The amount and its currency are joined by a no-break space; with `exact` an ordinary space in
  // the page's text would have to be written as such here.
  await expect(page.getByText('200\u00a0ل.س', { exact: true }).first()).toBeVisible();
  await expect(page.getByText(product.name)).toBeVisible();
});

test('a sale that comes to light late leaves the next customer their cart, with the same goods', async ({
  page,
  server,
}) => {
  // Triples the time allowed, since the sale alone may take up to 25 seconds to come to light.
  test.slow();
  await page.goto('/');
  await signIn(page);
  await page.getByRole('tab', { name: 'بيع خاص: إضافة طلب لصالحك' }).click();
  const sales = () => server.world.orders.where((order) => order.order_source === 'captain_sale');
  const before = sales().length;
  // Takes a product of which at least ten are available, so that two sales of one piece each
  // cannot run out of it.
  const card = page.getByRole('button', { name: /، المتاح \d{2}/ }).first();
  const cart = page.getByRole('button', { name: /^السلة، 1 قطعة/ });
  const sheet = page.getByRole('dialog', { name: 'سلة البيع الخاص' });
  const submit = sheet.getByRole('button', { name: 'إتمام الطلب' });
  await card.click();
  await cart.click();
  server.control.lose({ name: 'captain_sale_submit' });
  // The orders cannot be read either, so the page has no way to learn from them that the sale went
  // through.
  server.control.lose({ name: 'working_orders', times: 50 });
  await submit.click();
  await expect(page.getByText('تعذّر الاتصال بالخادم')).toBeVisible();

  // Taking off the single piece empties the cart of the first sale. The same product is then added
  // for the next customer, so the goods alone cannot tell the two carts apart.
  await sheet.getByRole('button', { name: /^إنقاص/ }).click();
  await page.evaluate(() => window.device.back());
  await card.click();
  await cart.click();
  await sheet.getByLabel('ملاحظة الطلب').fill('للجارة');
  // Takes back what is left of the 50 lost answers. It has to come before the page hears of a
  // connection, or its next reading would be lost too.
  server.control.lose({ name: 'working_orders', times: 0 });
  await page.evaluate(() => window.device.network({ isConnected: true }));
  await expect(page.getByText(/^أُنشئ الطلب الخاص/)).toBeVisible({ timeout: 25_000 });
  // The late sale counts once, and the cart of the next customer has not been sent along with it.
  expect(sales()).toHaveLength(before + 1);

  // The note belongs to the second cart; had the late sale cleared the cart, it would be gone.
  await expect(sheet.getByLabel('ملاحظة الطلب')).toHaveValue('للجارة');
  await submit.click();
  await expect(sheet).toBeHidden();
  expect(sales()).toHaveLength(before + 2);
});
