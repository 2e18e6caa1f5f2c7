/*
 * Plays the passing of orders between captains in the browser and checks the outcome on the page
 * as well as in the server's world. The hook opens the application and signs in before each test.
 * Two tests offer order 1016 to a colleague while the server refuses a call, loses an answer or
 * holds one back; the third takes the other side and answers offers made to this captain. A fault
 * is set just before the click that has to meet it, so the order of these lines matters.
 */
import { expect } from '@playwright/test';
import { isRecord } from '@/domain/received-values';
import { captains } from '../backend/seed/people';
import { openCardMenu } from './card-menu';
import { signIn } from './sign-in';
import { test } from './test';

test.beforeEach(async ({ page }) => {
  await page.goto('/');
  await signIn(page);
});

test('an order is offered to a colleague once, even when the answer is lost', async ({ page, server }) => {
  const colleague = server.world.captains.get(captains.neighbour);
  const name = colleague?.name ?? '';
  const send = page.getByRole('button', { name: `إرسال الطلب إلى ${name}` });
  await openCardMenu(page, 1016);
  await page.getByText('إسناد لكابتن آخر', { exact: true }).click();
  await expect(page.getByRole('radio')).toHaveCount(2);
  // Two colleagues can be chosen at first. The phone number narrows the list to one, which shows
  // that the search matches phone numbers.
  await page.getByLabel('ابحث عن كابتن').fill(colleague?.phone ?? '');
  await expect(page.getByRole('radio')).toHaveCount(1);
  await page.getByRole('radio', { name }).click();

  server.control.fail({ name: 'captain_handoff_offer', message: 'الكابتن مشغول الآن' });
  await send.click();
  await expect(page.getByText('الكابتن مشغول الآن')).toBeVisible();
  await page.getByLabel('ملاحظة الإسناد').fill('بعد الخامسة');
  // This time the server records the offer and its answer goes missing, so the success message has
  // to come from what the page finds out afterwards.
  server.control.lose({ name: 'captain_handoff_offer' });
  await send.click();
  await expect(page.getByText(`أُرسل الطلب إلى ${name} بانتظار قبوله`)).toBeVisible();

  const calls = server.control.calls({ name: 'captain_handoff_offer' });
  // The p_id of each call, in the order of the calls: the refused one, then the lost one. They
  // have to differ, because a new attempt after a refusal carries a new id. The empty rest proves
  // that the lost answer led to no third call.
  const [refused, lost, ...more] = calls.map(({ parameters }) => isRecord(parameters) && parameters.p_id);
  expect(refused).not.toBe(lost);
  expect(more).toEqual([]);
  const order = server.world.orders.find(({ order_no }) => order_no === 1016);
  expect(server.world.handoffs.where(({ order_id }) => order_id === order?.id)).toMatchObject([
    { to_id: captains.neighbour, status: 'pending', note: 'بعد الخامسة' },
  ]);
});

test('an offer that the colleague refused before the captain knew of it is made anew', async ({
  page,
  server,
}) => {
  const name = server.world.captains.get(captains.neighbour)?.name ?? '';
  await openCardMenu(page, 1016);
  await page.getByText('إسناد لكابتن آخر', { exact: true }).click();
  await page.getByRole('radio', { name }).click();
  server.control.lose({ name: 'captain_handoff_offer' });
  // Keeps the page's refresh waiting while the offer is turned into a refused one below, so that
  // the refresh then reads a refusal.
  server.control.hold({ name: 'captain_workbench' });
  const order = server.world.orders.find(({ order_no }) => order_no === 1016);
  const offers = () => server.world.handoffs.where(({ order_id }) => order_id === order?.id);
  const send = page.getByRole('button', { name: `إرسال الطلب إلى ${name}` });
  await send.click();
  // The row appears on the server although its answer is lost, so the wait is for the world and
  // not for the page. Without it the loop below could run over an empty list.
  await expect.poll(() => offers().length).toBe(1);
  for (const { id } of offers()) server.world.handoffs.update(id, { status: 'refused' });
  server.control.letGo({ name: 'captain_workbench' });
  await expect(page.getByText('تعذّر الاتصال بالخادم')).toBeVisible();

  await send.click();
  await expect(page.getByText(`أُرسل الطلب إلى ${name} بانتظار قبوله`)).toBeVisible();
  // The refused offer stays as it was and a second one is added after it.
  expect(offers()).toMatchObject([{ status: 'refused' }, { status: 'pending' }]);
});

test('the captain accepts one offer of a colleague and refuses another', async ({ page, server }) => {
  const ownerOf = (no: number) => server.world.orders.find(({ order_no }) => order_no === no)?.captain_id;
  const offers = page.getByTestId('incoming-handoffs');
  // One offer, for order 1061, is waiting already; this second one makes the heading count two.
  server.act.offer_order({ order: 1060 });
  await expect(offers.getByRole('heading')).toHaveText('أُسند إليك (2)');

  await offers.getByRole('button', { name: 'قبول الطلب' }).first().click();
  await expect(page.getByText('قبلت الطلب #1061؛ صار في طلباتك')).toBeVisible();
  await expect(offers.getByRole('heading')).toHaveText('أُسند إليك (1)');
  await offers.getByRole('button', { name: 'رفض' }).click();
  await expect(page.getByText('رفضت الإسناد')).toBeVisible();
  await expect(offers).toBeHidden();
  // Accepting moves order 1061 to this captain, while the refused 1060 stays with the colleague.
  expect([ownerOf(1061), ownerOf(1060)]).toEqual([captains.me, captains.colleague]);
});
