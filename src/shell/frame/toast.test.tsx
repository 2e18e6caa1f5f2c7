import { act, render, screen } from '@testing-library/react-native';
import { hideLayer, showLayer } from '@/ui/portal/portal-layers';
import { drawnHost } from './drawn-host.fixture';
import { Toast } from './toast';

const success = { text: 'تم الحفظ', error: false };
const failure = { text: 'تعذّر الحفظ', error: true };
const sheet = { kind: 'basket' } as const;
const confirmation = { title: 'تسجيل الخروج', message: '', work: async () => undefined };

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

test("it makes way for the buttons of a screen's own sheet, once", () => {
  const host = drawnHost({ toast: success });
  render(<Toast host={host} />);
  expect(screen.root).toHaveStyle({ bottom: 90 });
  for (const change of [() => showLayer('sheet', null), () => hideLayer('sheet')]) {
    act(change);
    expect(screen.root).toHaveStyle({ top: 10 });
  }
});
