/*
 * Checks that an invoice reaches the server exactly once even when the app never hears the answer.
 * Both tests lose the answer to a submission and then look at how the form settles the doubt: what
 * arrived is taken out of the form, and only what was added later goes out as a new invoice. The
 * server's list is compared from its length at the start, so seeded invoices play no part.
 */
import { expect } from '@playwright/test';
import { warehouses } from '../backend/seed/people';
import { productId } from '../backend/seed/products';
import { goTo } from './go-to';
import { signIn } from './sign-in';
import { test } from './test';

test('an invoice waits as a draft over a restart, and is recorded once', async ({ page, server }) => {
  const { barcode } = server.world.products.get(productId('T5')) ?? {};
  // Taken before anything is sent: with 3 invoices at the start, `slice(3)` later leaves just
  // those of this test.
  const invoices = server.world.invoices.all().length;
  const form = page.getByRole('dialog', { name: 'إضافة فاتورة منتجات' });
  const begin = async () => {
    await goTo(page, '/stock-invoices');
    await page.getByRole('button', { name: 'إضافة فاتورة منتجات' }).click();
  };
  await page.goto('/');
  await signIn(page);
  await begin();
  await form.getByRole('button', { name: 'إضافة كريم مرطب بالصبار 200 مل' }).click();
  // The name contains the number chosen so far. This second piece brings the cream to 2.
  await form.getByRole('button', { name: 'المختار 1، أضف قطعة' }).click();
  await form.getByRole('button', { name: 'مسح باركود' }).click();
  const scanner = page.getByTestId('barcode-scanner');
  await scanner.getByLabel('رقم الباركود').fill(barcode ?? '');
  await scanner.getByRole('button', { name: 'بحث', exact: true }).click();
  await expect(scanner.getByText('أُضيف بطانية خفيفة')).toBeVisible();
  await page.evaluate(() => window.device.back());
  await expect(scanner).toBeHidden();
  // The scan has already added the blanket, and the Arabic '٤' sets its quantity to 4. With 2 of
  // the cream that makes 2 products and 6 pieces.
  await form.getByLabel('كمية بطانية خفيفة').fill('٤');
  await expect(form.getByText('2 صنف · 6 قطعة')).toBeVisible();
  await form.getByRole('button', { name: 'مسودة' }).click();
  await expect(page.getByText('حُفظت مسودة الفاتورة.')).toBeVisible();

  // The draft has to come back after the page and its memory are gone.
  await page.reload();
  await page.getByRole('button', { name: 'تحديث البيانات' }).waitFor();
  await begin();
  await expect(form.getByText('2 صنف · 6 قطعة')).toBeVisible();
  const send = form.getByRole('button', { name: 'إرسال للإدارة للمراجعة' });
  // The server records the invoice, but the form sees only a failed connection and cannot know
  // that.
  server.control.lose({ name: 'inventory_submit_invoice' });
  await send.click();
  await expect(form.getByRole('alert')).toHaveText('تعذّر الاتصال بالخادم');

  // What is added now waits until it is known that the first goods arrived, and goes out on its own.
  await form.getByRole('button', { name: 'زيادة بطانية خفيفة' }).click();
  // This press settles the open question instead of sending 5 blankets. The first invoice arrived
  // with 4, so 1 remains in the form for a press of its own.
  await send.click();
  await expect(form.getByText(/^وصلت فاتورتك الأخيرة/)).toBeVisible();
  await expect(form.getByText('1 صنف · 1 قطعة')).toBeVisible();
  await send.click();
  await expect(page.getByText(/^أُرسلت الفاتورة ذاتية-\w{8} للمراجعة\.$/)).toBeVisible();

  const sent = server.world.invoices.all().slice(invoices);
  expect(sent).toMatchObject([
    { status: 'pending', items: [{ qty: 2 }, { name: 'بطانية خفيفة', qty: 4 }] },
    { status: 'pending', items: [{ name: 'بطانية خفيفة', qty: 1 }] },
  ]);
  for (const { reference } of sent) {
    await expect(page.getByRole('button', { name: `فاتورة ${reference}` })).toBeVisible();
    server.act.approve_invoice({ reference });
  }
  // 4 and 1 make 5 once both invoices are approved. A first invoice recorded twice would show up
  // here as too much stock.
  expect(server.world.stock.get(`${warehouses.mazzeh} ${productId('T5')}`)?.qty).toBe(5);
});

test('an invoice whose answer was lost does not come back once it has arrived', async ({ page, server }) => {
  const invoices = server.world.invoices.all().length;
  const form = page.getByRole('dialog', { name: 'إضافة فاتورة منتجات' });
  const begin = page.getByRole('button', { name: 'إضافة فاتورة منتجات' });
  const send = form.getByRole('button', { name: 'إرسال للإدارة للمراجعة' });
  await page.goto('/');
  await signIn(page);
  await goTo(page, '/stock-invoices');
  await begin.click();
  await form.getByRole('button', { name: 'إضافة كريم مرطب بالصبار 200 مل' }).click();
  server.control.lose({ name: 'inventory_submit_invoice' });
  await send.click();
  await expect(form.getByRole('alert')).toHaveText('تعذّر الاتصال بالخادم');
  await page.evaluate(() => window.device.back());
  // The invoice is on the server although the form reported a failure, so its reference can be
  // read from there.
  const [{ reference } = { reference: '' }] = server.world.invoices.all().slice(invoices);
  await expect(page.getByRole('button', { name: `فاتورة ${reference}` })).toBeVisible();
  // Approved meanwhile by the administration, so the form must also recognise an invoice that is
  // no longer pending.
  server.act.approve_invoice({ reference });

  // The question about the earlier invoice goes unanswered as well. Until it is known, the page
  // offers a retry and does not bring the old goods back, as they might be sent twice.
  server.control.lose({ name: 'inventory_invoice_details' });
  await begin.click();
  await expect(page.getByText('لم نعرف بعد هل وصلت فاتورتك الأخيرة')).toBeVisible();
  await page.getByRole('button', { name: 'إعادة المحاولة' }).click();
  await expect(form.getByText(/^وصلت فاتورتك الأخيرة/)).toBeVisible();
  await expect(form.getByText('لم تختر منتجات بعد')).toBeVisible();
  await expect(page.getByText(`مرجع الفاتورة ${reference}`)).toBeVisible();

  await form.getByRole('button', { name: 'إضافة كريم مرطب بالصبار 200 مل' }).click();
  await send.click();
  await expect(form).toBeHidden();
  // One approved and one pending, each with a single piece: the cream of the first invoice was not
  // carried into the second.
  expect(server.world.invoices.all().slice(invoices)).toMatchObject([
    { status: 'approved', items: [{ qty: 1 }] },
    { status: 'pending', items: [{ qty: 1 }] },
  ]);
});
