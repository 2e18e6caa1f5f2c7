/*
 * Puts the draft of a postponement into words: the delivery window, the reminder time, and below
 * them a problem or a softer warning. Everything is derived from the props on each render, so
 * there is no state to keep in step. A non-empty problem hides the warning about working hours, so
 * the two never appear together.
 */
import { when, windowLabel } from '@/domain/damascus';
import type { FollowupSettings } from '@/domain/records/followup';
import { Text } from '@/ui/text/text';
import { useTheme } from '@/ui/theme/use-theme';
import { endOf, isOutsideWork, type PostponeDraft, reminderOf } from './postpone-draft';
import { Preview } from './preview';

interface PostponeSummaryProps {
  draft: PostponeDraft;
  problem: string;
  settings: FollowupSettings;
  now: number;
}

export function PostponeSummary({ draft, problem, settings, now }: PostponeSummaryProps) {
  const { colors } = useTheme();
  // Can be empty, in which case the reminder line is left out; the same value goes into the
  // working-hours check.
  const reminder = reminderOf(draft, now);
  return (
    <Preview icon="hourglass">
      <Text style={{ fontWeight: '700' }}>
        {draft.start ? `التوصيل ${windowLabel(draft.start, endOf(draft), now)}` : 'اختر موعد التوصيل'}
      </Text>
      {reminder && <Text>{`والتذكير ${when(reminder, now)}`}</Text>}
      {problem !== '' && <Text style={{ color: colors.red }}>{problem}</Text>}
      {problem === '' && isOutsideWork(reminder, settings) && (
        <Text style={{ color: colors.warning }}>موعد التذكير خارج ساعات عملك؛ سيصلك في وقته كما اخترت.</Text>
      )}
    </Preview>
  );
}
