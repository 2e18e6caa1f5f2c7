/*
 * Checks that an order's details open when the wish comes from outside the list: an address, a
 * device link or a pushed notification. Each way carries the order's id, which idOf looks up in
 * the server's world from the number on the order. The details are closed between two orders, so
 * that a dialog left from one cannot pass for the next.
 */
import { expect, type Page } from '@playwright/test';
import type { RunningServer } from '../backend/server';
import { goTo } from './go-to';
import { signIn, submitSignIn } from './sign-in';
import { test } from './test';

const idOf = (server: RunningServer, number: number) => {
  const order = server.world.orders.find(({ order_no }) => order_no === number);
  // Stops here, because an undefined id would end up in the address as plain text.
  if (!order) throw new Error(`There is no order ${number}.`);
  return order.id;
};

const details = (page: Page) => page.getByRole('dialog', { name: 'تفاصيل الطلب' });

async function close(page: Page) {
  await details(page).getByRole('button', { name: 'إغلاق', exact: true }).click();
  await expect(details(page)).toBeHidden();
}

test('a link opens its order, also the one that starts the application', async ({ page, server }) => {
  await page.goto(`/?order=${idOf(server, 1016)}`);
  // The address was opened before anybody signed in, so the wanted order has to outlast the
  // sign-in.
  await submitSignIn(page);
  await expect(details(page)).toContainText('1016');
  await close(page);

  const link = `tavrel://captain?order=${idOf(server, 1017)}`;
  await page.evaluate((address) => window.device.link(address), link);
  await expect(details(page)).toContainText('1017');
});

test('a tapped notification opens its order for the account that it was meant for', async ({
  page,
  server,
}) => {
  await page.goto('/');
  await signIn(page);
  await goTo(page, '/diagnostics');
  await page.getByTestId('diag-enable').click();
  await expect(page.getByText('الإشعارات مفعلة لهذا الحساب')).toBeVisible();
  await page.getByTestId('diag-check').click();
  await expect(page.getByText('محفوظ', { exact: true })).toBeVisible();

  // The default binding is read at each call, so message must be called after the enabling above.
  const message = (number: number, binding = server.world.devices.all()[0]?.id) => ({
    app_scope: 'captain',
    binding_id: binding,
    url: `https://app.tavrel.test/captain?order=${idOf(server, number)}`,
  });
  const open = (data: unknown) => page.evaluate((given) => window.device.push.open(given), data);

  await open(message(1017));
  await expect(details(page)).toContainText('1017');
  await close(page);
  await open(message(1016, 'of somebody else'));
  // launch leaves the running page as it is; 1018 shows only after the reload below.
  await page.evaluate((given) => window.device.push.launch(given), message(1018));
  await expect(details(page)).toBeHidden();

  await page.reload();
  await details(page).waitFor();
  await expect(details(page)).toContainText('1018');

  // A phone that ended the application restores it with what started it first. The new start binds the phone too,
  // which takes longer than opening an order.
  const bindings = () => server.control.calls({ name: 'native-device' }).length;
  const before = bindings();
  await page.reload();
  // A page that is still starting shows no details either, so the check waits for the new binding
  // call first.
  await expect.poll(bindings, { timeout: 20_000 }).toBeGreaterThan(before);
  await expect(details(page)).toBeHidden();
});
