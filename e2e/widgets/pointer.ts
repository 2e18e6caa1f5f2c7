import type { Locator, Page } from '@playwright/test';

export interface Point {
  x: number;
  y: number;
}

export async function centreOf(target: Locator): Promise<Point> {
  const box = await target.boundingBox();
  if (!box) throw new Error('Nothing is drawn there.');
  return { x: box.x + box.width / 2, y: box.y + box.height / 2 };
}

/** Puts the pointer down and moves it in steps, as a hand does; it stays down. */
export async function grab(page: Page, from: Point, { x = 0, y = 0 }: Partial<Point>) {
  await page.mouse.move(from.x, from.y);
  await page.mouse.down();
  // A busy browser makes one move of many, and a drag counts from where the first one ends.
  await page.mouse.move(from.x + x / 12, from.y + y / 12);
  await page.waitForTimeout(100);
  await page.mouse.move(from.x + x, from.y + y, { steps: 11 });
}

export async function drag(page: Page, from: Point, way: Partial<Point>) {
  await grab(page, from, way);
  await page.mouse.up();
}
