/*
 * Checks the reminder editor at two levels: the pure conversions between the words shown and the
 * tokens stored, and the rendered card with typing, inserting and saving. The component tests pass
 * the stored text as a fixed prop, so what changes on screen afterwards comes from the draft that
 * the card keeps itself.
 */
import { fireEvent, render, screen, userEvent } from '@testing-library/react-native';
import { PickupTemplate } from './pickup-template';
import { displayOf, storedOf, unknownPlaceholders } from './placeholders';

jest.useFakeTimers();
/**
 * A simulated press waits between its events, so those waits have to move the faked clock forward.
 */
const user = userEvent.setup({ advanceTimers: jest.advanceTimersByTime });

const field = () => screen.getByLabelText('نص رسالة تذكير الاستلام');

test('what is edited reads in words, and is stored in short tokens', () => {
  expect(displayOf('مرحباً {name} {days}')).toBe('مرحباً {اسم الزبون} {الأيام}');
  expect(storedOf(' مرحباً {اسم الزبون} {name} ')).toBe('مرحباً {name} {name}');
  // Empty is shown as the usual text, and the usual text is stored as empty again, so opening and
  // saving it untouched keeps the setting empty.
  expect(storedOf(displayOf(''))).toBe('');
  // A run with a space inside is not taken for a placeholder, a bare pair of braces is, and a
  // repeated one is listed once.
  expect(unknownPlaceholders('{foo} {} {name} {a b} {foo}')).toEqual(['{foo}', '{}']);
});

test('another spelling of the same reminder is no change once it is saved', async () => {
  const onSave = jest.fn(async () => undefined);
  render(<PickupTemplate stored="شحنة {name}" onSave={onSave} />);
  // Typing the token form differs from the displayed words, so it counts as a change although it
  // stores the same text. The stored prop stays equal after the save; the draft is rewritten by
  // the save itself.
  fireEvent.changeText(field(), 'شحنة {name}');
  await user.press(screen.getByTestId('template-save'));
  expect(onSave).toHaveBeenCalledWith({ pickupReminderTemplate: 'شحنة {name}' });
  expect(field()).toHaveProp('value', 'شحنة {اسم الزبون}');
  expect(screen.getByRole('button', { name: 'إلغاء التغييرات' })).toBeDisabled();
});

test('a text is measured as it is stored, where a placeholder may be longer', async () => {
  render(<PickupTemplate stored="" onSave={jest.fn()} />);
  const text = 'x'.repeat(592);
  // The field holds 592 + 8 = 600 characters, but the word becomes {company}, 9 characters, which
  // makes 601 in storage. The {days} token below takes 6 and gives 598; inserting it once more
  // gives 604.
  fireEvent.changeText(field(), `${text}{الشركة}`);
  expect(screen.getByRole('alert')).toHaveTextContent('رسالة التذكير أطول من 600 حرف؛ اختصرها.');
  expect(screen.getByTestId('template-save')).toBeDisabled();
  fireEvent.changeText(field(), `${text}{الأيام}`);
  expect(screen.queryByRole('alert')).toBeNull();
  expect(screen.getByTestId('template-save')).toBeEnabled();
  await user.press(screen.getByRole('button', { name: 'إدراج الأيام' }));
  expect(screen.getByRole('alert')).toBeOnTheScreen();
});

test('a placeholder goes where the captain wrote, and one that nobody knows cannot be saved', async () => {
  render(<PickupTemplate stored="شحنة" onSave={jest.fn()} />);
  await user.press(screen.getByRole('button', { name: 'إدراج الأيام' }));
  // The caret starts at the end of the saved text, so without any selection event the word is
  // appended. The preview fills in the sample's 8 days.
  expect(field()).toHaveProp('value', 'شحنة{الأيام}');
  expect(screen.getByTestId('template-preview')).toHaveTextContent('شحنة8');
  fireEvent.changeText(field(), 'شحنة {foo}');
  expect(screen.getByText('متغير غير معروف: {foo}؛ استخدم الأزرار أعلاه.')).toBeVisible();
  expect(screen.getByTestId('template-save')).toBeDisabled();
});
