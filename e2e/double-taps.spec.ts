/*
 * Taps twice in quick succession where a confirming button comes up after the first tap, and
 * checks that the second tap changes nothing on the server while a later one does. `steps`
 * describes each flow by the way to its button, the button that follows and the call to count; the
 * loop at the end makes a test of each. The page runs on an installed clock, so the time between
 * taps is set by the test.
 */
import { expect, type Locator, type Page } from '@playwright/test';
import { stableId } from '../backend/seed/stable-id';
import { goTo } from './go-to';
import { keepPreferences } from './keep-preferences';
import { signIn } from './sign-in';
import { stopClock } from './stop-clock';
import { test } from './test';
import { centreOf } from './widgets/pointer';

test.use({ contextOptions: { reducedMotion: 'no-preference' } });

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });

/** A sheet comes to rest first: one that still moves can slip from under the pointer before that is up again. */
async function press(page: Page, target: Locator) {
  // The target has to exist before time is moved on, or the second would pass before its sheet
  // begins to open.
  await target.waitFor();
  await page.clock.runFor(1000);
  await target.click();
}

/**
 * Taps the point itself, without the waiting and checking that `click` does, so that it lands on
 * whatever lies there, as a finger would.
 */
const tap = async (page: Page, target: Locator) => {
  const { x, y } = await centreOf(target);
  await page.touchscreen.tap(x, y);
};

interface Step {
  /** Leads to the button that a hurried finger taps twice. */
  arrive: (page: Page) => Promise<Locator>;
  /** What has come up by the second tap, and may lie under it. */
  next: (page: Page) => Locator;
  /** What that changes on the server. */
  call: string;
}

const steps: Record<string, Step> = {
  'delivers an order': {
    async arrive(page) {
      await goTo(page, '/orders');
      await press(page, page.getByRole('button', { name: 'حالة قيد التوصيل' }));
      return button(page, 'تم التسليم').first();
    },
    next: (page) => button(page, 'تأكيد التسليم'),
    call: 'captain_deliver_order',
  },
  'cancels a parcel': {
    async arrive(page) {
      const link = `tavrel://captain?order=${stableId('order 1040')}`;
      await page.evaluate((url) => window.device.link(url), link);
      await press(page, button(page, 'تغيير الحالة / ملاحظة'));
      await press(page, page.getByTestId('shipping-op-cancel_by_customer'));
      await press(page, page.getByRole('button', { name: /^سبب سريع/ }).first());
      return button(page, 'متابعة');
    },
    next: (page) => button(page, 'تأكيد نهائي'),
    call: 'shipping_contact',
  },
  'asks for supplies': {
    async arrive(page) {
      await goTo(page, '/orders');
      await press(page, page.getByRole('button', { name: 'بحاجة إجراء توفر' }));
      return page.getByTestId('hold-supply');
    },
    next: (page) => button(page, 'تسجيل الطلب وإنشاء PDF'),
    call: 'captain_supply_request',
  },
};

for (const [does, { arrive, next, call }] of Object.entries(steps)) {
  test(`the second tap of a double one never ${does}`, async ({ page, server }) => {
    const calls = () => server.control.calls({ name: call }).length;
    // Installed before the page loads, so that the timers of the app use this clock from the
    // start.
    await page.clock.install();
    // With 'tap', delivery is confirmed by a plain tap instead of a long press, so a second tap
    // could set it off.
    await keepPreferences(page, server.world, { deliveryHold: 'tap' });
    await page.goto('/');
    await signIn(page);
    const first = await arrive(page);
    // A trial click waits until the button is ready and at rest but does not press it. After the
    // clock stops, nothing would come to rest by itself.
    await first.click({ trial: true });

    await stopClock(page);
    await tap(page, first);
    await page.clock.runFor(200);
    await expect(next(page)).toBeVisible();
    // The second tap comes 200 ms after the first. Another 300 ms pass before the count, so a call
    // that is merely delayed would show.
    await tap(page, next(page));
    await page.clock.runFor(300);
    expect(calls()).toBe(0);

    // At 500 ms after the first tap the same button works, so the guard ends by itself and does
    // not block the captain.
    await tap(page, next(page));
    await page.clock.resume();
    await expect.poll(calls).toBe(1);
  });
}
