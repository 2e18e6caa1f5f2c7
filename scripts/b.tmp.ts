/*
 * Measures how one of two long lists scrolls on a processor slowed fourfold. MODE chooses it:
 * `log`, also the default, takes the ledger, and any other value the orders. The choice decides
 * the address, the list under the mouse and the element whose position is read at the end.
 */
import type { Shot } from './shot.tmp';
import { book } from '../backend/rules/ledger';
import { captains } from '../backend/seed/people';
const MODE = process.env.MODE ?? 'log';
export const shot: Shot = async (page, server, snap, go) => {
  for (let i = 0; i < 3000; i++) book(server.world, captains.me, { kind: i % 3 ? 'collection' : 'admin_payment', amount: i % 3 ? 1000 + i : -1000, why: 'x', party: 'ليلى الحلبي ' + i, order_no: 2000 + i });
  const cdp = await page.context().newCDPSession(page);
  const id = MODE === 'log' ? 'ledger-list' : 'orders-list';
  await go(MODE === 'log' ? '/finance-log' : '/orders');
  // A missing chip is merely logged; the run then measures the orders as they first appear.
  if (MODE !== 'log') await page.getByRole('button', { name: /تم التسليم/ }).first().click().catch(() => console.log('no chip'));
  await page.waitForTimeout(1200);
  await cdp.send('Emulation.setCPUThrottlingRate', { rate: 4 });
  await page.evaluate(`window.long=[];window.frames=[];new PerformanceObserver(l=>{for(const e of l.getEntries())window.long.push(Math.round(e.duration))}).observe({type:'longtask'});let last=performance.now();(function tick(){const t=performance.now();window.frames.push(t-last);last=t;requestAnimationFrame(tick)})()`);
  await page.getByTestId(id).hover();
  for (let i = 0; i < 60; i++) { await page.mouse.wheel(0, 200); await page.waitForTimeout(40); }
  // Passed as text so that `id` is filled in here: code running in the page cannot see this
  // script's variables.
  const r = await page.evaluate(`(()=>{const f=window.frames.sort((a,b)=>b-a);return{long:window.long.length,sum:window.long.reduce((a,b)=>a+b,0),worst:f.slice(0,6).map(Math.round),over34:f.filter(x=>x>34).length,frames:f.length,y:document.querySelector('[data-testid=${id}]').scrollTop}})()`);
  console.log(MODE, JSON.stringify(r));
};
