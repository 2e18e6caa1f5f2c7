/*
 * Checks the time and placeholder arithmetic directly, then the whole settings screen against a
 * mocked server call. A small parent holds the settings and passes each answer back down, as a
 * real screen would. The registry stands for the save button around the editors, so the tests can
 * read the waiting changes and apply them.
 */
import { act, render, renderHook, screen, userEvent } from '@testing-library/react-native';
import { useState } from 'react';
import { api } from '@/core/backend/client';
import { defaultTemplates } from '@/domain/orders/whatsapp-templates';
import type { FollowupSettings } from '@/domain/records/followup';
import { PendingProvider } from '@/ui/registry/pending-provider';
import type { PendingEditors } from '@/ui/registry/pending-registry';
import { usePendingRegistry } from '@/ui/registry/use-pending-registry';
import { FollowupPreferences } from './followup-preferences';
import { insert } from './templates';
import { stepTime } from './times';

jest.useFakeTimers();
/**
 * User events wait on timers, which are fake here: unless each wait moves them on, a press would
 * never finish.
 */
const user = userEvent.setup({ advanceTimers: jest.advanceTimersByTimeAsync });
const saveSettings = jest.mocked(api.saveSettings);

// Covers midnight in both directions, seconds that are dropped, and unreadable times. '9' has no
// minutes and so counts as unreadable: 21:00 less 30 minutes gives 20:30.
test.each([
  ['09:00', 30, '09:30'],
  ['23:45', 30, '00:15'],
  ['00:00', -30, '23:30'],
  ['09:00:00', 30, '09:30'],
  ['صباحاً', 30, '21:30'],
  ['9', -30, '20:30'],
])('%s and %i minutes make %s', (time, step, next) => {
  expect(stepTime(time, step, '21:00')).toBe(next);
});

// In the second case 996 letters and a token of 5 make 1001, one more than allowed, so nothing is
// inserted.
test.each([
  ['طلبك بك', { start: 4, end: 7 }, 'طلبك{رقم}'],
  ['أ'.repeat(996), { start: 0, end: 0 }, undefined],
])('a placeholder takes the place of what is selected', (text, selection, expected) => {
  expect(insert(text, '{رقم}', selection)?.text).toBe(expected);
});

interface ScreenProps {
  first: FollowupSettings;
  registry: PendingEditors;
}

function Screen({ first, registry }: ScreenProps) {
  const [settings, setSettings] = useState(first);
  return (
    <PendingProvider registry={registry}>
      <FollowupPreferences settings={settings} captain="سامر" onSaved={setSettings} />
    </PendingProvider>
  );
}

/** Gives what the screen around the editors knows of them. */
function open(first: FollowupSettings) {
  // The result is handed out whole, because its current value is replaced as editors report
  // changes; a copy taken here would go stale.
  const { result } = renderHook(usePendingRegistry);
  render(<Screen first={first} registry={result.current.registry} />);
  return result;
}

const field = () => screen.getByLabelText('نص رسالة عدم الرد');
const type = async (text: string) => {
  await user.clear(field());
  await user.paste(field(), text);
};

test('a press is saved at once, and a failure is told until the next one', async () => {
  open({});
  expect(screen.getByRole('radio', { name: /^متوازن · الافتراضي/ })).toBeChecked();
  // Holds for one call only, so the next save needs an answer of its own.
  saveSettings.mockRejectedValueOnce(new Error('تعذّر الاتصال بالخادم'));
  await user.press(screen.getByRole('radio', { name: /^مكثف/ }));
  expect(screen.getByRole('alert')).toHaveTextContent('تعذّر الاتصال بالخادم');

  saveSettings.mockResolvedValueOnce({ work_start: '09:30' });
  await user.press(screen.getByRole('button', { name: 'بداية العمل أبعد' }));
  // No start was set, so the step counts from the usual 09:00.
  expect(saveSettings).toHaveBeenLastCalledWith({ work_start: '09:30' });
  expect(screen.queryByRole('alert')).toBeNull();
  expect(screen.getByText('09:30')).toBeOnTheScreen();
});

test('a message is kept as a change until the screen around it saves it', async () => {
  const editors = open({});
  await user.press(screen.getByRole('button', { name: /^رسالة عدم الرد · الافتراضية/ }));
  await type('اتصلت بك {الاسم}');
  // The name placeholder typed here isn't a known one, so it survives the filling and blocks the
  // save.
  expect(editors.current).toMatchObject({ count: 1, problem: 'في الرسالة متغير غير معروف؛ استخدم الأزرار.' });

  await type('اتصلت بك، طلب ');
  await user.press(screen.getByRole('button', { name: 'إدراج رقم الطلب' }));
  expect(screen.getByText('اتصلت بك، طلب 1042')).toBeOnTheScreen();
  // The preview shows the sample number 1042, but the placeholder itself must reach the server.
  const text = 'اتصلت بك، طلب {رقم_الطلب}';
  saveSettings.mockResolvedValueOnce({ wa_no_answer: text });
  await act(() => editors.current.applyAll());
  expect(saveSettings).toHaveBeenLastCalledWith({ wa_no_answer: text });
  expect(editors.current.count).toBe(0);
});

test('the default text with spaces around it is no text of the captain, and no change once it is saved', async () => {
  const editors = open({ wa_no_answer: 'نص قديم' });
  await user.press(screen.getByRole('button', { name: /^رسالة عدم الرد/ }));
  await type(` ${defaultTemplates.no_answer}\n`);
  // The answer holds no text of the captain's, so the saved text becomes the default again. The
  // editor must drop the spaces too, or the count would stay at 1.
  saveSettings.mockResolvedValueOnce({});
  await act(() => editors.current.applyAll());
  expect(saveSettings).toHaveBeenLastCalledWith({ wa_no_answer_default: true });
  expect(editors.current.count).toBe(0);
  expect(field()).toHaveDisplayValue(defaultTemplates.no_answer);
});
