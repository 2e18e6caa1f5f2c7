/*
 * Draws the toast over a made-up host and checks three things: what holds it back, when it names
 * its order, and where it stands. The last test also goes through the portal layers, which live
 * outside the host.
 */
import { act, render, screen } from '@testing-library/react-native';
import { testOrder } from '@/domain/order-fixture';
import { hideLayer, showLayer } from '@/ui/portal/portal-layers';
import { drawnHost } from './drawn-host.fixture';
import { Toast } from './toast';

const success = { text: 'تم الحفظ', error: false };
const failure = { text: 'تعذّر الحفظ', error: true };
const sheet = { kind: 'basket' } as const;
const confirmation = { title: 'تسجيل الخروج', message: '', work: async () => undefined };

// The last value says whether the text shows. A card is asked about first, so an error over it
// shows even with a confirmation behind; without a card the same confirmation holds the error
// back.
test.each([
  ['nothing else', { toast: success }, true],
  ['a sheet', { toast: success, sheet }, false],
  ['a sheet, for an error', { toast: failure, sheet }, true],
  ['a confirmation', { toast: failure, confirmation }, false],
  ['the arranging hint', { toast: failure, arrangeHint: { kind: 'hold', at: 1 } }, false],
  ['the lock card', { toast: success, gate: 'access' }, false],
  ['the lock card over a confirmation, for an error', { toast: failure, gate: 'access', confirmation }, true],
] as const)('with %s open', (_name, state, isShown) => {
  render(<Toast host={drawnHost(state)} />);
  expect(screen.queryByText(state.toast.text) !== null).toBe(isShown);
});

// The id is that of the sheet's order, while the toast's order stays 'the same'. Only the
// differing row gets the number in front.
test.each([
  ['the same', false],
  ['another', true],
])('news of an order over the sheet of %s order', (id, isNamed) => {
  const toast = { ...success, isOverSheets: true, order: testOrder({ id: 'the same' }) };
  render(<Toast host={drawnHost({ toast, sheet: { kind: 'details', order: testOrder({ id }) } })} />);
  expect(screen.queryByText(/#101/) !== null).toBe(isNamed);
});

test("it makes way for the buttons of a screen's own sheet, once", () => {
  const host = drawnHost({ toast: success });
  render(<Toast host={host} />);
  expect(screen.root).toHaveStyle({ bottom: 90 });
  // The second step closes the sheet again, and the toast still stands at the top because it was
  // raised once.
  for (const change of [() => showLayer('sheet', null), () => hideLayer('sheet')]) {
    act(change);
    expect(screen.root).toHaveStyle({ top: 10 });
  }
});
