/*
 * Tries out manual arranging in the gallery with motion on: dragging a row by its handle, and the
 * button that starts arranging after a long hold. Positions and texts are checked while the mouse
 * is still down as well as after its release.
 */
import { expect } from '@playwright/test';
import { test } from '../gallery';
import { centreOf, drag, grab } from './pointer';

test.use({ contextOptions: { reducedMotion: 'no-preference' } });

test('a row dragged by its handle lands in its new place, the others make room', async ({ page }) => {
  await page.goto('/?show=arranging&motion=on');
  const handle = page.getByLabel('اسحب لترتيب مايا صقر');
  const titles = page.getByTestId('arrange-panel').getByText(/^(آية|مايا|نغم|لارا|هدى) /);
  // Held and not released, so the neighbour can be measured while it makes room.
  await grab(page, await centreOf(handle), { y: 160 });
  const neighbour = page.getByTestId('arrange-row-2');
  const top = async () => (await neighbour.boundingBox())?.y ?? 0;
  const before = (await page.getByTestId('arrange-panel').boundingBox())?.y ?? 0;
  // Measured from the top of the panel, so its place on the page does not matter. Polled because
  // the row slides there, and rounded because a box may have fractions of a pixel.
  await expect.poll(async () => Math.round((await top()) - before)).toBe(72);
  await page.mouse.up();
  await expect(titles).toHaveText(['آية ناصر', 'نغم الطويل', 'لارا خوري', 'مايا صقر', 'هدى الأحمد']);

  // Moving 20 pixels is too little to change places, where 160 was enough.
  await drag(page, await centreOf(handle), { y: 20 });
  await expect(titles).toHaveText(['آية ناصر', 'نغم الطويل', 'لارا خوري', 'مايا صقر', 'هدى الأحمد']);
});

test('the button starts after two seconds of holding, and explains a short press', async ({ page }) => {
  await page.goto('/?show=arranging&motion=on');
  const button = page.getByTestId('arrange-hold');
  const hint = page.getByTestId('arrange-hint');
  await button.hover();
  await page.mouse.down();
  await expect(hint).toContainText('استمر بالضغط لبدء الترتيب');
  await page.mouse.up();
  await expect(hint).toContainText('اضغط مطوّلاً ثانيتين للترتيب');
  // The mouse is still over the button. This time it stays down until the label changes, and the
  // check itself waits out the two seconds.
  await page.mouse.down();
  await expect(button).toHaveAttribute('aria-label', /ترتيب يدوي 1/);
  await page.mouse.up();
  await expect(hint).toBeHidden();
});
