/*
 * Fills the ledger with 3,000 bookings, scrolls `/finance-log` on a processor slowed fourfold and
 * prints how the frames held up. The bookings are made before the page opens, and the recorder
 * starts after loading, right before the wheel turns.
 */
import type { Shot } from './shot.tmp';
import { book } from '../backend/rules/ledger';
import { captains } from '../backend/seed/people';
export const shot: Shot = async (page, server, snap, go) => {
  // Every third booking, from `i` = 0 on, is a payment of -1000; the others are collections of
  // 1000 + `i`, so `i` = 1 gives 1001.
  for (let i = 0; i < 3000; i++) book(server.world, captains.me, { kind: i % 3 ? 'collection' : 'admin_payment', amount: i % 3 ? 1000 + i : -1000, why: 'x', party: 'ليلى الحلبي ' + i, order_no: 2000 + i });
  const cdp = await page.context().newCDPSession(page);
  await go('/finance-log');
  await page.waitForTimeout(800);
  await cdp.send('Emulation.setCPUThrottlingRate', { rate: 4 });
  await page.evaluate(`window.long=[];window.frames=[];new PerformanceObserver(l=>{for(const e of l.getEntries())window.long.push(Math.round(e.duration))}).observe({type:'longtask'});let last=performance.now();(function tick(){const t=performance.now();window.frames.push(t-last);last=t;requestAnimationFrame(tick)})()`);
  await page.getByTestId('ledger-list').hover();
  for (let i = 0; i < 150; i++) { await page.mouse.wheel(0, 500); await page.waitForTimeout(40); }
  // Sorting from the longest gap down makes the first eight the worst ones.
  const r = await page.evaluate(() => { const w = window as any; const f = w.frames.sort((a: number, b: number) => b - a); return { long: w.long, worst: f.slice(0, 8).map(Math.round), over34: f.filter((x: number) => x > 34).length, frames: f.length, y: document.querySelector('[data-testid=ledger-list]')?.scrollTop, rows: document.querySelectorAll('[role=button][aria-label^="ت"]').length }; });
  console.log(JSON.stringify(r), server.control.calls({ name: 'captain_custody_log' }).length);
};
