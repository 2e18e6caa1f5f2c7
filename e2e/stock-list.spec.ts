/*
 * Checks the captain's stock page: its pages, filters and groups, the search by text and by
 * barcode, and what is left of it without a camera or a server. Each test starts signed in on the
 * stock tab. The camera is played by `window.device`, while movements, removed stock and failures
 * are set on the server from outside the page. Figures such as 56 products come from the seeded
 * stock and change with it.
 */
import { expect } from '@playwright/test';
import { moveStock } from '../backend/rules/stock';
import { warehouses } from '../backend/seed/people';
import { productId } from '../backend/seed/products';
import { signIn } from './sign-in';
import { test } from './test';

test.beforeEach(async ({ page }) => {
  await page.goto('/');
  await signIn(page);
  await page.getByRole('tab', { name: 'المخزون' }).click();
});

test('the stock is searched, filtered and grouped over several pages', async ({ page }) => {
  const list = page.getByTestId('stock-list');
  // The rest after the first page: 56 products less the 50 shown.
  const more = page.getByRole('button', { name: 'عرض المزيد (6)' });
  await expect(page.getByText('عرض 50 من 56 منتج')).toBeVisible();
  await page.getByRole('switch', { name: 'عرض المنتجات حسب التصنيف' }).click();
  const kitchen = page.getByRole('button', { name: 'أدوات المطبخ، 7 منتج' });
  await kitchen.click();
  await expect(kitchen).toHaveAttribute('aria-expanded', 'false');
  await expect(page.getByRole('button', { name: 'طنجرة بغطاء زجاجي' })).toBeHidden();

  // The wheel acts on whatever is under the pointer, so the pointer has to be over the list first.
  await list.hover();
  // One turn of the wheel may not reach the end, so scrolling and looking are repeated together.
  // The short timeout makes a miss lead quickly to the next turn instead of waiting at the same
  // spot.
  await expect(async () => {
    await page.mouse.wheel(0, 3000);
    await expect(more).toBeInViewport({ timeout: 300 });
  }).toPass();
  await more.click();
  await expect(page.getByRole('button', { name: 'بدون تصنيف، 2 منتج' })).toBeVisible();
  await expect(more).toBeHidden();
  await page.mouse.wheel(0, -9000);

  await page.getByRole('radio', { name: 'نفد 2' }).click();
  await expect(page.getByText('2 منتج', { exact: true })).toBeVisible();
  // The filters narrow each other: 2 products are sold out, 7 belong to the furnishings, and 1 is
  // both.
  await page.getByRole('radio', { name: 'المفروشات، 7' }).click();
  await expect(page.getByText('1 منتج', { exact: true })).toBeVisible();
  await expect(page.getByRole('button', { name: 'بطانية خفيفة، متاح 0' })).toBeVisible();

  // The search comes on top of both filters and finds nothing. After they are cleared the same
  // word finds 2 products, so it was the filters that hid them.
  await page.getByLabel('بحث في الجرد').fill('شاي');
  await expect(page.getByText('لا نتائج مطابقة')).toBeVisible();
  await page.getByRole('button', { name: 'مسح الفلاتر' }).click();
  await page.getByLabel('بحث في الجرد').fill('شاي');
  await expect(page.getByText('2 منتج', { exact: true })).toBeVisible();
});

test('a pasted message is cut to what the server takes as a search', async ({ page }) => {
  await page.getByLabel('بحث في الجرد').focus();
  // Three letters a hundred times make 300 characters, put in at one stroke as a paste does. The
  // empty result, in place of an error, shows that the search was still accepted.
  await page.keyboard.insertText('شاي'.repeat(100));
  await expect(page.getByText('لا نتائج مطابقة')).toBeVisible();
});

test('a product is found by its barcode, with everything that came and went', async ({ page, server }) => {
  const { barcode, name } = server.world.products.get(productId('B4')) ?? {};
  if (!barcode || !name) throw new Error('The product has no barcode.');
  // The 52 new movements push the older ones off the first page of the history, so the transfer
  // numbered 70 can be reached only through the button for older movements.
  for (let count = 0; count < 52; count += 1)
    moveStock(server.world, warehouses.mazzeh, productId('B4'), { kind: 'adjust', qty: 1 });

  await page.getByRole('button', { name: 'مسح باركود' }).click();
  const scanner = page.getByRole('dialog', { name: 'البحث بالباركود' });
  await scanner.getByRole('button', { name: 'السماح بالكاميرا' }).click();
  // The space is dropped before the search, as the text 'الباركود 99990000' shows further down.
  await page.evaluate(() => window.device.camera.code('9999 0000'));
  await expect(scanner.getByText('لا منتج بهذا الباركود')).toBeVisible();
  // The scanner still shows its last result, so a code read now is passed over, even a valid one.
  // It counts only after the button to scan again.
  await page.evaluate((code) => window.device.camera.code(code), barcode);
  await expect(scanner.getByText('الباركود 99990000')).toBeVisible();
  await scanner.getByRole('button', { name: 'امسح مرة أخرى' }).click();
  await page.evaluate((code) => window.device.camera.code(code), barcode);

  const sheet = page.getByRole('dialog', { name });
  await expect(scanner).toBeHidden();
  await sheet.getByRole('button', { name: 'عرض حركات أقدم' }).click();
  await expect(sheet.getByLabel('مناقلة واردة، +6، مناقلة #70')).toBeVisible();
  await expect(sheet.getByRole('button', { name: 'عرض حركات أقدم' })).toBeHidden();
  await sheet.getByRole('button', { name: 'إغلاق', exact: true }).click();

  // The product itself stays known, only its stock in this warehouse goes. The scanner must
  // therefore name the product and say that it is not there, instead of calling the barcode
  // unknown.
  server.world.stock.remove(`${warehouses.mazzeh} ${productId('B4')}`);
  await page.getByRole('button', { name: 'مسح باركود' }).click();
  await scanner.getByLabel('رقم الباركود').fill(barcode);
  await scanner.getByRole('button', { name: 'بحث', exact: true }).click();
  await expect(scanner.getByText(`«${name}» ليس في مستودعك`)).toBeVisible();
});

test('a camera that cannot be used leaves a way out, and the typed code', async ({ page }) => {
  // Two obstacles at once, met one after the other: first the blocked permission, which leads to
  // the settings, then a camera that fails although it is now allowed.
  await page.evaluate(() => {
    window.device.camera.permission('blocked');
    window.device.fail('camera');
  });
  await page.getByRole('button', { name: 'مسح باركود' }).click();
  await page.getByRole('button', { name: 'فتح الإعدادات' }).click();
  // The device notes the link that was asked for, and the comparison allows no other beside it.
  expect(await page.evaluate(() => window.device.requests.links)).toEqual(['app-settings:']);

  await page.evaluate(() => window.device.camera.permission('granted'));
  await expect(page.getByText('تعذّر تشغيل الكاميرا')).toBeVisible();
  await page.evaluate(() => window.device.fail('camera', false));
  await page.getByRole('button', { name: 'إعادة المحاولة' }).click();
  await expect(page.getByRole('switch', { name: 'ضوء الكاميرا' })).toBeVisible();

  // The typed way has its own check: '12' is answered with a hint, and the scanner stays open
  // until the back button.
  await page.getByLabel('رقم الباركود').fill('12');
  await page.getByLabel('رقم الباركود').press('Enter');
  await expect(page.getByRole('alert')).toHaveText(/^اكتب الرقم كما هو تحت الباركود/);
  await page.evaluate(() => window.device.back());
  await expect(page.getByTestId('barcode-scanner')).toBeHidden();
  await expect(page).toHaveURL('/stock');
});

test('without the server the saved stock shows, and the captain can ask for it again', async ({
  page,
  server,
}) => {
  // The first page must have arrived before the failures begin, or there would be no saved stock
  // to fall back on.
  await expect(page.getByText('عرض 50 من 56 منتج')).toBeVisible();
  await page.getByRole('radio', { name: 'الأطفال، 6' }).click();
  await expect(page.getByText('6 منتج', { exact: true })).toBeVisible();
  // Two failures, used up by the click on the filter and by the first attempt to reconnect. The
  // second attempt gets through.
  server.control.fail({ name: 'captain_stock_page', message: 'network', times: 2 });
  await page.getByRole('radio', { name: /^منخفض/ }).click();
  await expect(page.getByText('تعذّر الوصول إلى الخادم؛ تعرض آخر جرد محفوظ.')).toBeVisible();
  await expect(page.getByRole('radio', { name: 'الأطفال، 6' })).toBeChecked();
  // The saved stock is still filtered without the server, by the category and by low stock
  // together.
  await expect(page.getByRole('button', { name: 'حفاضات قياس 4، متاح 2' })).toBeVisible();
  await page.getByRole('button', { name: 'إعادة الاتصال' }).click();
  await expect(page.getByText('تعذّر الوصول إلى الخادم؛ تعرض آخر جرد محفوظ.')).toBeVisible();
  await page.getByRole('button', { name: 'إعادة الاتصال' }).click();
  await expect(page.getByRole('button', { name: 'إعادة الاتصال' })).toBeHidden();
  await expect(page.getByRole('radio', { name: 'الأطفال، 6' })).toBeChecked();
});
