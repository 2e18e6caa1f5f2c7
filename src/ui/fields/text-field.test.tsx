/*
 * Types into a TextField inside a portal and watches the native command by which React Native's
 * TextInput replaces the text on the phone. `Sheet` draws the form together with its outlet, and
 * `type` plays the change events the phone would send.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { useState } from 'react';
import { Portal } from '@/ui/portal/portal';
import { PortalOutlet } from '@/ui/portal/portal-outlet';
import { TextField, type TextFieldProps } from './text-field';

// The real one, to see what it writes back to the phone.
jest.unmock('react-native/Libraries/Components/TextInput/TextInput');

const { Commands } = jest.requireActual<{
  Commands: { setTextAndSelection: (field: unknown, eventCount: number, text: string) => void };
}>('react-native/Libraries/Components/TextInput/AndroidTextInputNativeComponent');

const digitsOnly = (text: string) => text.replace(/\D/g, '');

/** Its content is in the portal, which is drawn after its owner. */
function Form({ filter }: Pick<TextFieldProps, 'filter'>) {
  // Lives outside the portal's content, so each letter goes up to here and comes back through the
  // outlet.
  const [text, setText] = useState('');
  return (
    <Portal>
      <TextField label="الاسم" value={text} filter={filter} onChange={setText} />
    </Portal>
  );
}

const Sheet = ({ filter }: Pick<TextFieldProps, 'filter'>) => (
  <>
    <Form filter={filter} />
    <PortalOutlet />
  </>
);

/**
 * Numbers the change events in rising order, as the phone does.
 */
let eventCount = 0;
const type = (text: string) =>
  fireEvent(screen.getByLabelText('الاسم'), 'change', { nativeEvent: { text, eventCount: ++eventCount } });

test('a word being typed in a sheet is left to the phone; only what a filter changes is written back', () => {
  const write = jest.spyOn(Commands, 'setTextAndSelection').mockImplementation(() => undefined);
  const { rerender } = render(<Sheet />);
  for (const text of ['م', 'مز', 'مزة']) type(text);
  expect(write).not.toHaveBeenCalled();

  rerender(<Sheet filter={digitsOnly} />);
  type('12');
  expect(write).not.toHaveBeenCalled();
  // The filter keeps `12` while the phone holds `12a`; that difference causes the single write.
  type('12a');
  expect(write.mock.calls.map(([, , text]) => text)).toEqual(['12']);
});
