/*
 * Shows the follow-up sheets for one sample order: call reminder, postponement, outcome, WhatsApp
 * message and decision. Sheets that can create or edit appear twice, once without a current record
 * and once with one. The records are built once when the module loads and shared between exhibits,
 * and the callbacks do nothing, so closing or saving has no effect on the gallery.
 */
import type { Decision, Followup } from '@/domain/records/followup';
import { CallReminderSheet } from '@/orders/followups/call-reminder-sheet';
import { DecisionSheet } from '@/orders/followups/decision-sheet';
import { OutcomeSheet } from '@/orders/followups/outcome-sheet';
import { PostponeSheet } from '@/orders/followups/postpone-sheet';
import { WhatsAppSheet } from '@/orders/followups/whatsapp-sheet';
import type { Exhibit } from '../exhibit';
import { inHours, late } from '../sample-orders';

const ignore = () => undefined;
/**
 * The records below take their order_id from this same order, which keeps them matched to the
 * order passed to the sheets.
 */
const { order } = late;

/**
 * An open call due in one hour. It also serves as the base for the postponement, so a field added
 * here appears there too unless it is overridden.
 */
const reminder: Followup = {
  id: 'reminder',
  order_id: order.id,
  kind: 'call',
  status: 'open',
  version: 1,
  due_at: inHours(1),
};

/**
 * The overrides must follow the spread, or the reminder's id, kind and due time would win. The due
 * time at hour 22 falls two hours ahead of the delivery window, which runs from hour 24 to hour
 * 26.
 */
const postponement: Followup = {
  ...reminder,
  id: 'postponement',
  kind: 'postpone',
  due_at: inHours(22),
  reason: 'customer_request',
  note: 'مسافر حتى الغد',
  deliver_from: inHours(24),
  deliver_to: inHours(26),
  confirmed: true,
};

/**
 * A question asked three hours ago and answered one hour ago, with seen still false, so the sheet
 * has an unread answer to present.
 */
const answered: Decision = {
  id: 'decision',
  order_id: order.id,
  reason: 'price',
  note: 'الزبون يقول إن السعر المتفق عليه أقل بعشرة آلاف.',
  status: 'answered',
  seen: false,
  created_at: inHours(-3),
  answer: 'السعر الجديد صحيح، والمسوّقة أبلغت الزبون.',
  answered_by: 'ليلى الحسن',
  answered_at: inHours(-1),
};

export const exhibits: Exhibit[] = [
  {
    name: 'call-reminder',
    draw: () => <CallReminderSheet order={order} onClose={ignore} onSaved={ignore} />,
  },
  {
    name: 'call-reminder-edit',
    draw: () => <CallReminderSheet order={order} current={reminder} onClose={ignore} onSaved={ignore} />,
  },
  {
    name: 'postpone',
    // Empty settings show the sheet without configured working hours; the edit exhibit after it
    // supplies 09:00 to 17:00.
    draw: () => <PostponeSheet order={order} settings={{}} onClose={ignore} onSaved={ignore} />,
  },
  {
    name: 'postpone-edit',
    draw: () => (
      <PostponeSheet
        order={order}
        current={postponement}
        settings={{ work_start: '09:00', work_end: '17:00' }}
        onClose={ignore}
        onSaved={ignore}
      />
    ),
  },
  {
    name: 'outcome',
    draw: () => (
      <OutcomeSheet
        order={order}
        followup={postponement}
        onClose={ignore}
        onSaved={ignore}
        onResume={ignore}
      />
    ),
  },
  {
    name: 'whatsapp',
    draw: () => (
      <WhatsAppSheet
        order={order}
        kind="no_answer"
        captain="سامر الخطيب"
        country=""
        settings={{}}
        onClose={ignore}
        onCustomize={ignore}
      />
    ),
  },
  {
    name: 'decision',
    draw: () => <DecisionSheet order={order} onClose={ignore} onSaved={ignore} onSeen={ignore} />,
  },
  {
    name: 'decision-answered',
    draw: () => (
      <DecisionSheet order={order} current={answered} onClose={ignore} onSaved={ignore} onSeen={ignore} />
    ),
  },
];
