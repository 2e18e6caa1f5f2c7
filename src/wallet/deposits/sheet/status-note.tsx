/*
 * Explains a deposit that no longer waits. noteOf turns its status into a tone, an icon and a list
 * of lines, with confirmedNote doing so for confirmed ones, and StatusNote draws the result in a
 * NoteBox.
 */
import { depositLook, depositReversed } from '@/domain/deposits/deposit';
import type { IconName, Tone } from '@/domain/looks';
import { money } from '@/domain/money';
import type { InvestDeposit } from '@/domain/records/wallet';
import { Text } from '@/ui/text/text';
import { NoteBox } from '@/wallet/widgets/note-box';
import { when } from '@/wallet/widgets/when';

/**
 * Lines may be false, null, undefined or empty, so a note can write an optional sentence as a
 * condition; StatusNote skips those entries.
 */
type Note = [tone: Tone, icon: IconName, lines: (string | false | null | undefined)[]];

function confirmedNote(task: InvestDeposit, currency: string): Note {
  // The loose comparison catches both null and undefined, while a received amount of 0 is still
  // printed as a figure.
  const received = task.received == null ? 'المبلغ' : money(task.received, currency);
  // The space belongs to the time, so without one the full stop follows the amount directly.
  const at = task.confirmed_at ? ` ${when(task.confirmed_at)}` : '';
  return [
    'success',
    'checkc',
    [
      `سُجّل استلام ${received}${at}.`,
      depositReversed(task) && 'ثم صحّحته الإدارة: خرج المبلغ من عهدتك بقيد «تصحيح إيداع محفظة».',
    ],
  ];
}

function noteOf(task: InvestDeposit, currency: string): Note {
  switch (task.status) {
    case 'declined':
      return [
        'warning',
        'xc',
        [
          'سجّلتَ تعذّر الاستلام: لم يُستلم مبلغ ولم تتغيّر عهدتك.',
          task.decline_reason && `السبب: «${task.decline_reason}»`,
        ],
      ];
    case 'confirmed':
      return confirmedNote(task, currency);
    case 'cancelled':
      return ['neutral', 'info', ['أُلغي هذا الطلب قبل الاستلام: لا تستلم المبلغ، ولم تتغيّر عهدتك.']];
    // A status without wording of its own falls back to the label from depositLook, so the box is
    // not left empty.
    default:
      return ['neutral', 'info', [depositLook(task).label]];
  }
}

/** What became of a deposit that waits no more. */
export function StatusNote({ task, currency }: { task: InvestDeposit; currency: string }) {
  // Each line's text is also its React key, so two lines of one note must not be identical.
  const [tone, icon, lines] = noteOf(task, currency);
  return (
    <NoteBox tone={tone} icon={icon}>
      {lines.map(
        (line) =>
          line && (
            <Text key={line} style={{ fontSize: 14, lineHeight: 24 }}>
              {line}
            </Text>
          ),
      )}
    </NoteBox>
  );
}
