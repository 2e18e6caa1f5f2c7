/*
 * Plays goods transfers between captains, their proofs and their requests for goods, on the page
 * and in the server's world together. The page acts for the signed-in captain, server.act plays
 * what happens elsewhere, and server.control loses, holds or fails calls by their name. Where an
 * answer is lost, the tests compare the screen with the stock, slots or requests on the server, to
 * show that the work was recorded once. beforeEach leaves each test signed in on the peer
 * transfers screen.
 */
import { expect } from '@playwright/test';
import { availableIn, onHand } from '../backend/rules/stock';
import { captains, warehouses } from '../backend/seed/people';
import { productId } from '../backend/seed/products';
import { goTo } from './go-to';
import { button, newTransfers, sendIt } from './peer-steps';
import { signIn } from './sign-in';
import { test } from './test';

test.beforeEach(async ({ page }) => {
  await page.goto('/');
  await signIn(page);
  await goTo(page, '/peer-transfers');
});

test('goods found by their name wait in a draft, are sent and received', async ({ page, server }) => {
  test.slow(); // the application starts twice
  const { world, act } = server;
  // The last product of the warehouse: the first answer of the server does not reach it.
  const toy = productId('C7');
  const name = world.products.get(toy)?.name ?? '';
  // Reads the stock anew on each call, so the same function serves before the sending, after it
  // and after the receipt.
  const free = () => availableIn(world, warehouses.mazzeh).get(toy) ?? 0;
  const before = free();
  await button(page, 'مناقلة منتجات').click();
  await page.getByRole('radio', { name: /^لمى الحسن/ }).click();
  await button(page, 'متابعة إلى التفاصيل').click();
  // The product is not among those listed at first, so the field found below can only come from
  // the search.
  await expect(page.getByLabel(`كمية ${name}`, { exact: true })).toBeHidden();
  await page.getByLabel('ابحث عن منتج من مستودعك').fill(name);
  const quantity = page.getByLabel(`كمية ${name}`, { exact: true });
  // An Arabic 2 is shown as 2, the letter x is dropped, and the plus button makes it 3, which is
  // what the basket holds after the restart.
  await quantity.fill('٢');
  await expect(quantity).toHaveValue('2');
  await quantity.pressSequentially('x');
  await expect(quantity).toHaveValue('2');
  await button(page, `زيادة كمية ${name}`).click();
  await button(page, 'إغلاق').click();
  await expect(page.getByText('أكمل من حيث توقفت')).toBeVisible();

  await page.reload();
  // Waits until the restarted application is up before goTo leads on.
  await button(page, 'تحديث البيانات').waitFor();
  await goTo(page, '/peer-transfers');
  await page.getByRole('button', { name: /^مسودة محفوظة/ }).click();
  await button(page, 'متابعة إلى التفاصيل').click();
  await button(page, 'السلة (3)').click();
  await expect(quantity).toHaveValue('3');
  await quantity.clear();
  await quantity.fill('3');
  await button(page, 'مراجعة السلة · 3 قطعة').click();
  await sendIt(page);
  await expect(
    page.getByTestId('peer-receipt').getByText('حُجزت الكميات فقط', { exact: false }),
  ).toBeVisible();
  // Sending only reserves: three pieces are no longer available, though nobody has received them
  // yet.
  expect(free()).toBe(before - 3);

  const shelf = onHand(world, warehouses.midan, toy);
  act.answer_peer_transfer({ transfer: newTransfers(server)[0]?.reference ?? '', action: 'accept' });
  expect(onHand(world, warehouses.midan, toy)).toBe(shelf + 3);
  // The receipt turns the reservation into a departure, so availability stays at before - 3 and
  // does not fall to before - 6, while the other shelf gains 3.
  expect(free()).toBe(before - 3);
});

test('a proof is attached once though its upload breaks off, and opened by a signed address', async ({
  page,
  server,
}) => {
  await page.getByRole('button', { name: /^تحويل مالي OV-TR-507/ }).click();
  await button(page, 'مرفقات التسليم الاختيارية').click();
  // Listening begins before the click and is awaited only with setFiles; an await here would wait
  // for a chooser that nothing has opened yet.
  const choosing = page.waitForEvent('filechooser');
  await button(page, 'إرفاق صورة أو PDF').click();
  const photo = server.world.objects.all()[0]?.bytes ?? Buffer.from('%PDF-1.4');
  await (await choosing).setFiles({ name: 'وصل التسليم.png', mimeType: 'image/png', buffer: photo });
  await expect(page.getByLabel('معاينة صورة الإثبات المحددة')).toBeVisible();
  // A visit to the difference report and back must keep the chosen picture, which is not uploaded
  // yet.
  await button(page, 'إبلاغ عن اختلاف').click();
  await expect(page.getByLabel('معاينة صورة الإثبات المحددة')).toBeHidden();
  await button(page, 'رجوع للتفاصيل').click();
  await expect(page.getByLabel('معاينة صورة الإثبات المحددة')).toBeVisible();

  // The confirmation gets no answer, so the page cannot know whether the proof was kept and offers
  // another try.
  server.control.lose({ name: 'peer_proof_confirm' });
  await button(page, 'رفع وحفظ المرفق').click();
  await expect(page.getByText('تعذّر الاتصال بالخادم')).toBeVisible();
  await button(page, 'إعادة المحاولة').click();
  await expect(button(page, 'فتح المرفق')).toBeVisible();
  await expect(button(page, 'رفع وحفظ المرفق')).toBeHidden();
  const proofs = server.world.slots.where(({ name }) => name === 'وصل التسليم.png');
  // toMatchObject compares the length of an array too, so a second slot made by the retry would
  // fail here.
  expect(proofs).toMatchObject([{ kind: 'proof', captain_id: captains.me, size: photo.length }]);

  // The popup can open as soon as the button is clicked, so the wait for it has to be set up
  // first.
  const opening = page.waitForEvent('popup');
  await button(page, 'فتح المرفق').click();
  expect(new URL((await opening).url()).origin).toBe(server.url);
  const [address = ''] = await page.evaluate(() => window.device.requests.links);
  // This fetch runs in the test and not in the page, so it has no session of the captain: the
  // address alone must give the file, byte for byte.
  expect(Buffer.from(await (await fetch(address)).arrayBuffer())).toEqual(photo);
});

test('the captain asks a colleague for goods, once, and supplies another', async ({ page, server }) => {
  test.slow(); // two requests, each from its first step to its last
  const { world } = server;
  const soap = world.products.get(productId('S1'))?.name ?? '';
  await page.getByRole('button', { name: /^طلبات البضاعة بين الكباتن/ }).click();
  await button(page, 'طلب بضاعة من كابتن').click();
  await page.getByRole('radio', { name: /^لمى الحسن/ }).click();
  await button(page, 'اختيار المنتجات').click();
  await page.getByLabel('ابحث في كتالوج المنتجات').fill(soap);
  await page.getByLabel(`كمية طلب ${soap}`, { exact: true }).fill('5');
  await button(page, 'مراجعة الطلب · 5 قطعة').click();
  server.control.lose({ name: 'peer_stock_request_action' });
  await button(page, 'إرسال الطلب للكابتن المزوّد').click();
  await expect(page.getByText(/^لم نحسم نتيجة الإرسال/)).toBeVisible();
  await button(page, 'استئناف الطلب بالمرجع نفسه').click();
  await expect(page.getByTestId('stock-request').getByText('OV-SR-603')).toBeVisible();
  // slice(2) leaves out the requests that were there from the start. Exactly one entry may follow,
  // although the sending was resumed after its answer was lost.
  expect(world.stockRequests.all().slice(2)).toMatchObject([
    {
      status: 'requested',
      provider_id: captains.colleague,
      items: [{ product_id: productId('S1'), qty: 5 }],
    },
  ]);
  await button(page, 'إغلاق').click();

  await page.getByRole('button', { name: /^OV-SR-601/ }).click();
  await button(page, 'مراجعة وتجهيز المناقلة').click();
  await button(page, 'إنشاء مناقلة وحجز المنتجات').click();
  await expect(page.getByText('حُوّل إلى مناقلة')).toBeVisible();
  await button(page, 'فتح المناقلة المرتبطة').click();
  await expect(
    page.getByTestId('peer-detail').getByText('إلى لمى الحسن').or(page.getByText('4 قطعة · 1 منتجات')),
  ).toBeVisible();
  // Supplying the colleague's request makes a pending transfer like any other, with the captain as
  // its sender.
  expect(newTransfers(server)).toMatchObject([
    { status: 'pending', sender_id: captains.me, receiver_id: captains.colleague },
  ]);
});

test('goods whose receipt was recorded without an answer wait no longer in the list', async ({
  page,
  server,
}) => {
  const soap = productId('S1');
  const before = onHand(server.world, warehouses.mazzeh, soap);
  server.act.send_peer_transfer({ items: [{ code: 'S1', qty: 3 }] });
  const { reference } = newTransfers(server)[0] ?? { reference: '' };
  server.act.answer_peer_transfer({ transfer: reference, action: 'handover' });
  await page.getByRole('tab', { name: /^الصادرة/ }).click();
  await page.getByRole('tab', { name: /^الواردة/ }).click();
  const row = page.getByRole('button', { name: new RegExp(reference) });
  await row.click();
  await button(page, 'مراجعة وتأكيد الاستلام').click();
  server.control.lose({ name: 'peer_transfer_action' });
  // With the details lost as well, the page cannot find out what became of the receipt. It shows
  // an error although the server has already added the 3 pieces.
  server.control.lose({ name: 'peer_transfer_details' });
  await button(page, 'تأكيد بالنقر بدلاً من الضغط المطوّل').click();
  await expect(page.getByTestId('peer-detail').getByText('تعذّر الاتصال بالخادم')).toBeVisible();
  expect(onHand(server.world, warehouses.mazzeh, soap)).toBe(before + 3);
  await page.evaluate(() => window.device.back());
  // Going back must drop the row, since the server no longer has this transfer waiting.
  await expect(row).toBeHidden();
});

test('a captain who has left the screen hears that goods were not received, or a request not answered', async ({
  page,
  server,
}) => {
  const failure = 'الخادم مشغول';
  // Holds the named call while decide sets it off, so that the captain reaches the orders before
  // it ends. Letting it go then brings the failure to a screen that did not ask for it. decide has
  // to cause a call of that name, or no toast comes.
  const leaveDuring = async (name: string, decide: () => Promise<void>) => {
    server.control.hold({ name });
    server.control.fail({ name, message: failure });
    await decide();
    await goTo(page, '/orders');
    await expect(page.getByTestId('orders-list')).toBeVisible();
    server.control.letGo({ name });
    await expect(page.getByTestId('toast')).toContainText(failure);
    // The next round expects the same words, so this toast must be gone before it could be taken
    // for the next one.
    await expect(page.getByTestId('toast')).toBeHidden();
    await goTo(page, '/peer-transfers');
  };
  server.act.send_peer_transfer({ items: [{ code: 'S1', qty: 3 }] });
  const { reference } = newTransfers(server)[0] ?? { reference: '' };
  server.act.answer_peer_transfer({ transfer: reference, action: 'handover' });
  await page.getByRole('tab', { name: /^الصادرة/ }).click();
  await page.getByRole('tab', { name: /^الواردة/ }).click();
  await leaveDuring('peer_transfer_action', async () => {
    await page.getByRole('button', { name: new RegExp(reference) }).click();
    await button(page, 'مراجعة وتأكيد الاستلام').click();
    await button(page, 'تأكيد بالنقر بدلاً من الضغط المطوّل').click();
  });
  await leaveDuring('peer_stock_request_action', async () => {
    await page.getByRole('button', { name: /^طلبات البضاعة/ }).click();
    await page.getByRole('button', { name: /^OV-SR-601/ }).click();
    await button(page, 'مراجعة وتجهيز المناقلة').click();
    await button(page, 'إنشاء مناقلة وحجز المنتجات').click();
  });
});
