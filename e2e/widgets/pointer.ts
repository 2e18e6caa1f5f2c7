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
export async function grab(page: Page, from: Point, way: Partial<Point>) {
  await page.mouse.move(from.x, from.y);
  await page.mouse.down();
  await page.mouse.move(from.x + (way.x ?? 0), from.y + (way.y ?? 0), { steps: 12 });
}

export async function drag(page: Page, from: Point, way: Partial<Point>) {
  await grab(page, from, way);
  await page.mouse.up();
}
