/*
 * Builds sample statements from the seeded working day and writes them to /tmp/docs as HTML pages
 * and workbooks, printing suggested file names along the way. The captain's own statements go
 * through the world and its rules, while the carrier statement is fed with rows written out here.
 * The folder has to exist beforehand, because writeFileSync creates files but no folders.
 */
import { writeFileSync } from 'node:fs';
import { createWorld } from './world/world';
import { workingDay } from './seed/working-day';
import { captains } from './seed/people';
import { issueStatement } from './rules/account/statements';
import { periodOf } from './rules/account/period';
import { statementHtml } from '@/finance/statement/documents/statement-html';
import { carrierStatementHtml } from '@/finance/statement/documents/carrier-statement-html';
import { statementXlsx } from '@/finance/statement/workbook/statement-xlsx';
import { carrierStatementXlsx } from '@/finance/statement/workbook/carrier-statement-xlsx';
import { statementName, carrierStatementName } from '@/finance/statement/documents/statement-names';
import { damascusDay, shiftDay } from '@/domain/damascus';
import { carrierStatement } from '@/domain/carriers/carrier-statement';
import { carrierOrder } from '@/domain/carriers/carrier-order.fixture';
const world = createWorld(workingDay);
const me = world.captains.get(captains.me)!;
const today = damascusDay();
// The first item names the output files, the second says how many days before today the period
// starts, and the third picks the kind of entry. With 0 the period starts and ends today; with 40
// it starts forty days back.
for (const [name, days, kind] of [['one',0,'all'],['many',40,'all'],['wages',40,'wages'],['empty',0,'pickups']] as const) {
  const st = issueStatement(world, me, periodOf(world, shiftDay(today,-days), today), kind);
  writeFileSync(`/tmp/docs/${name}.html`, statementHtml(st));
  writeFileSync(`/tmp/docs/${name}.xlsx`, statementXlsx(st));
  console.log(statementName(st,'pdf'));
}
/**
 * The remainders spread the cases over 45 rows. With i = 1 the parcel is in flight and has no
 * delivery day, i = 2 is lost and carries a flag, i = 3 is received and carries payment 12.
 * Overdue rows have i divisible by 8, so they are also due ones. One customer name holds quotes
 * and an ampersand, which HTML and XML must escape.
 */
const orders = Array.from({length: 45}, (_, i) => carrierOrder({ id: `o${i}`, order_no: 1000+i, customer_name: ['روان حلبي','تالا "ميرزا" & أبناؤها','جودي شيخو'][i%3]!, waybill_no: `SH-20${400+i}`, cod_amount: 154000.5+i*1000, expected_fee: 6000, state: (['due','in_flight','lost','received'] as const)[i%4], overdue: i%8===0, handed_at:'2026-12-01', delivered_at: i%4===1? null : '2026-12-05', flag: i%4===2 ? {kind:'lost',note:'قالت الشركة إنه ضاع بين حمص وحلب، ينتظرون الجرد',flagged_at:'2026-12-07T10:00:00Z',base_state:'due'}:null, payment: i%4===3?{id:'p',payment_no:12,received_on:'2026-12-08',fee:6000}:null }));
const tally={count:3,total:300000};
/**
 * These totals are set by hand, not summed from the 45 orders. Payment 12 falls short: 462000 less
 * 18000 in fees is 444000, and 440000 received leaves -4000. Payment 11 balances but is voided.
 */
const cs = carrierStatement({ overview: { owed_to_company: 5, currency:'ل.س', totals: { due:{...tally,fees:5,net:295000}, in_flight: tally, received: tally, flagged:{...tally,lost:1,disputed:2} }, companies: [] }, captain: me.name, orders, issuedAt: new Date().toISOString(), payments: [ {id:'p',payment_no:12,company_id:'c1',company_name:'x',received_on:'2026-12-08',gross_amount:462000,fees_total:18000,expected_net:444000,received_amount:440000,difference:-4000,note:'نقص في الظرف',orders:3}, {id:'q',payment_no:11,company_id:'c1',company_name:'x',received_on:'2026-12-02',gross_amount:162000,fees_total:8000,expected_net:154000,received_amount:154000,difference:0,orders:1,voided_at:'2026-12-03T10:00:00Z',void_reason:'سُجلت مرتين'} ] });
writeFileSync('/tmp/docs/carrier.html', carrierStatementHtml(cs));
writeFileSync('/tmp/docs/carrier.xlsx', carrierStatementXlsx(cs));
console.log(carrierStatementName(cs,'xlsx'));
