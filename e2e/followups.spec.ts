/*
 * Follows up on an order that cannot be delivered yet: a message and a call reminder when the
 * customer does not answer, and a postponement that is later taken back. Both tests use the same
 * order and reach its actions through `openCardMenu`, which goes to the orders and searches by
 * number. That search stays filled in, so it is emptied before a list is checked by status.
 */
import { expect } from '@playwright/test';
import { openCardMenu } from './card-menu';
import { signIn } from './sign-in';
import { test } from './test';

test.beforeEach(async ({ page }) => {
  await page.goto('/');
  await signIn(page);
});

test('a customer who does not answer gets a message, and the captain a reminder', async ({
  page,
  server,
}) => {
  await openCardMenu(page, 1026);
  await page.getByRole('menuitem', { name: 'الحالة أو ملاحظة' }).click();
  await page.getByRole('radio', { name: 'لم يتم الرد' }).click();
  // Saving this status brings up the message for the customer by itself.
  await page.getByRole('button', { name: 'حفظ', exact: true }).click();

  const message = page.getByRole('dialog', { name: 'رسالة واتساب للزبون' });
  await expect(message.getByLabel('نص الرسالة لهذه المرة')).toHaveValue(/طلبك رقم 1026، ولم أتلقَّ رداً/);
  await message.getByRole('button', { name: 'لاحقاً' }).click();
  await expect(message).toBeHidden();

  await openCardMenu(page, 1026);
  await page.getByRole('menuitem', { name: 'ذكّرني أتصل' }).click();
  // The first answer is lost on the way; the reminder stands all the same.
  server.control.lose({ name: 'captain_set_call_reminder' });
  const reminder = page.getByRole('dialog', { name: 'ذكّرني أتصل' });
  await reminder.getByRole('button', { name: 'ذكّرني', exact: true }).click();
  // One press is enough: despite the lost answer the captain sees a success and the dialog closes.
  await expect(page.getByText('سيذكّرك التطبيق بالاتصال')).toBeVisible();
  await expect(reminder).toBeHidden();
  // Exactly one appointment shows on the card, so asking again after the lost answer has not added
  // a second.
  await expect(page.getByRole('button', { name: /^موعد الاتصال اليوم|^موعد الاتصال غداً/ })).toHaveCount(1);
});

test('a postponed order leaves its list and comes back when the captain resumes it', async ({ page }) => {
  await openCardMenu(page, 1026);
  await page.getByRole('menuitem', { name: 'أجّل لوقت متفق عليه' }).click();
  const sheet = page.getByRole('dialog', { name: 'تأجيل الطلب' });
  const save = sheet.getByRole('button', { name: 'تأكيد التأجيل' });
  // A postponement needs both a reason and a time; the button is disabled until they are chosen.
  await expect(save).toBeDisabled();
  await sheet.getByRole('radio', { name: 'طلب الزبون' }).click();
  await sheet.getByRole('radio', { name: 'غداً بعد الرابعة' }).click();
  await save.click();
  await expect(page.getByText('أُجّل الطلب ويبقى في «المؤجلة» حتى موعده')).toBeVisible();

  // With the number still in the search, the lists would be narrowed to this order and say little
  // about the status filter.
  await page.getByLabel('بحث في الطلبات').fill('');
  const customer = page.getByText('وفاء الشهابي');
  await page.getByRole('button', { name: 'حالة قيد التوصيل' }).click();
  await expect(customer).toBeHidden();
  await page.getByRole('button', { name: 'حالة المؤجلة' }).click();
  await expect(customer).toBeVisible();

  // The search goes through all orders, so the card is found although it has left the delivery
  // list.
  await openCardMenu(page, 1026);
  await page.getByRole('menuitem', { name: 'استئناف الطلب الآن' }).click();
  await expect(page.getByText('عاد الطلب إلى قائمة التوصيل')).toBeVisible();
  await page.getByLabel('بحث في الطلبات').fill('');
  await page.getByRole('button', { name: 'حالة قيد التوصيل' }).click();
  // The order is back in the list that it was missing from after the postponement.
  await expect(customer).toBeVisible();
});
