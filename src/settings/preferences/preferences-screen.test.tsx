/*
 * Drives the whole preferences screen by its roles and labels, against a small store in memory and
 * a fake clock. `open` renders `Host`, which subscribes to the store and passes its record, its
 * save and its spies to the screen. The tests press, type and move the clock, then look at the
 * store, the spies and what is drawn. Since the clock moves only when told to, a slow save can be
 * caught halfway.
 */
import { act, render, screen, userEvent } from '@testing-library/react-native';
import { type ReactNode, useState } from 'react';
import { Text } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { useStore } from 'zustand';
import { createStore } from 'zustand/vanilla';
import type { LeaveGuard } from '@/contract/host-notes';
import { defaults, normalizePreferences, type Preferences } from '@/domain/preferences';
import { pressBack } from '@/platform/back';
import { foreground } from '@/platform/foreground';
import { TextField } from '@/ui/fields/text-field';
import { usePendingChange } from '@/ui/registry/use-pending-change';
import { KitBridge } from '@/ui/theme/kit-bridge';
import { UiContext } from '@/ui/theme/ui-context';
import { PreferencesScreen } from './preferences-screen';

/**
 * User events wait between their steps, and under fake timers those waits would not end unless the
 * events move the clock themselves.
 */
const user = userEvent.setup({ advanceTimers: jest.advanceTimersByTimeAsync });
/**
 * The async variant lets promises settle between timers, and `act` flushes the state updates they
 * cause.
 */
const later = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));

const button = (name: string) => screen.getByRole('button', { name });
/**
 * The 400 ms leave time for sheets to open and close. They also count towards a running save: one
 * of 10 ms is over when this returns, one of 2000 ms is not.
 */
const press = async (name: string) => {
  await user.press(button(name));
  await later(400);
};
/**
 * Serves options and section tiles alike, since both have the radio role. Unlike `press` it adds
 * no wait afterwards.
 */
const choose = (name: string) => user.press(screen.getByRole('radio', { name }));
const largeText = 'حجم النص كبير';
const normalText = 'حجم النص عادي';

const metrics = {
  frame: { x: 0, y: 0, width: 390, height: 844 },
  insets: { top: 0, right: 0, bottom: 0, left: 0 },
};

/** An editor with a text of its own, which is gone when it is drawn anew. */
function Editor({ apply }: { apply: () => Promise<unknown> }) {
  // The text last applied. The editor counts as one change for as long as the field differs from
  // it.
  const [saved, setSaved] = useState('');
  const [text, setText] = useState('');
  usePendingChange('editor', {
    count: text === saved ? 0 : 1,
    section: 'orders',
    // `saved` moves only once `apply` has resolved, so after a rejection the count stays at 1 and
    // the text can be applied again.
    apply: () => apply().then(() => setSaved(text)),
    discard: () => setText(saved),
  });
  return <TextField label="نص آخر" value={text} onChange={setText} />;
}

/** The store shows what it saves at once, and its earlier record again when that could not be written. */
function createHost() {
  // Starts with the very object `defaults`, so a test can tell by identity that a rollback has put
  // the earlier record back.
  const kept = createStore<Preferences>(() => defaults);
  // Stands for the part of a save that takes time. Tests replace its implementation to make it
  // slow or let it fail.
  const write = jest.fn(async () => undefined);
  return {
    kept,
    write,
    save: async (change: Preferences) => {
      // Taken before the change is shown, since the catch below needs it to restore the store.
      const before = kept.getState();
      // `true` replaces the state instead of merging into it; the merge has already been done in
      // the argument.
      kept.setState(normalizePreferences({ ...before, ...change }), true);
      try {
        await write();
      } catch (failure) {
        kept.setState(before, true);
        // Passed on, because the draft learns of the failure from the rejection.
        throw failure;
      }
    },
    onGuard: jest.fn<void, [LeaveGuard | null]>(),
    left: jest.fn(),
    applyEditor: jest.fn(async () => undefined),
  };
}

interface HostProps {
  host: ReturnType<typeof createHost>;
  motion?: boolean;
  shipping?: ReactNode;
}

/**
 * Subscribes to the store, so the screen gets the new record as `value` while its save is still
 * running.
 */
function Host({ host, motion = false, shipping }: HostProps) {
  const prefs = useStore(host.kept);
  return (
    <SafeAreaProvider initialMetrics={metrics}>
      <UiContext value={{ prefs, motion }}>
        <KitBridge>
          <PreferencesScreen
            value={prefs}
            save={host.save}
            onBack={host.left}
            onGuard={host.onGuard}
            followups={() => <Editor apply={host.applyEditor} />}
            shipping={shipping}
          />
        </KitBridge>
      </UiContext>
    </SafeAreaProvider>
  );
}

function open({ motion = false } = {}) {
  const host = createHost();
  render(<Host host={host} motion={motion} />);
  /** Somebody asks the host to go elsewhere; true when the screen holds the way. */
  const navigate = async (go: () => void) => {
    // Calls the guard that the screen handed over last. A guard of null, or none so far, counts as
    // a way that is free.
    const isHeld = act(() => host.onGuard.mock.lastCall?.[0]?.(go) ?? false);
    await later(400);
    return isHeld;
  };
  return { host, kept: host.kept, write: host.write, navigate };
}

/**
 * Builds an implementation for a mock: `slowly(2000, true)` rejects after 2000 ms on the fake
 * clock, `slowly(10)` resolves after 10.
 */
const slowly =
  (ms: number, fails = false) =>
  () =>
    new Promise<undefined>((resolve, reject) => {
      setTimeout(() => (fails ? reject(new Error('full')) : resolve(undefined)), ms);
    });

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

/** The sheet covers the page: who goes on editing closes it. */
async function applyAndGoOn() {
  // The presses on approve and close wait 400 ms each, so about 800 ms of a save have passed when
  // this returns. One of 2000 ms is still running then.
  await press('مراجعة التغييرات');
  await press('اعتماد التفضيلات');
  await press('إغلاق');
}

// Two saves fail before a third succeeds. The switch is flipped during the second, so two changes
// must be left after it, and both must reach the store in the end.
test('a save that fails keeps every edit, also those made while it ran', async () => {
  const { kept, write } = open();
  write.mockImplementation(slowly(2000, true));
  await choose(largeText);
  await applyAndGoOn();
  expect(kept.getState().font).toBe('large');
  await later(2000);
  // The sheet is closed by now, so the reason has to appear outside it, as a toast.
  expect(screen.getByRole('alert')).toHaveTextContent(/تعذّر حفظ التفضيلات على هذا الهاتف/);
  expect(kept.getState()).toBe(defaults);
  expect(screen.getByRole('radio', { name: largeText })).toBeChecked();

  await applyAndGoOn();
  // The second save was sent without this edit, and its failure must not take the edit away.
  await user.press(screen.getByRole('switch', { name: 'الاهتزاز عند التفاعل' }));
  await later(2000);
  expect(screen.getByRole('radio', { name: largeText })).toBeChecked();
  expect(screen.getByText('تغييران')).toBeOnTheScreen();

  write.mockImplementation(slowly(10));
  await press('مراجعة التغييرات');
  await press('اعتماد التفضيلات');
  await later(400);
  expect(kept.getState()).toMatchObject({ font: 'large', haptics: false });
  // With nothing left to approve, the sheet has closed by itself.
  expect(screen.queryByTestId('prefs-review')).toBeNull();
});

// The save sends the large text while the draft goes back to normal. Once it ends, the store holds
// large, so normal is now the one change that waits for approval.
test('an edit made while the changes are saved stays, even one that takes them back', async () => {
  const { kept, write } = open();
  write.mockImplementation(slowly(2000));
  await choose(largeText);
  await applyAndGoOn();
  await choose(normalText);
  await later(2500);
  expect(kept.getState().font).toBe('large');
  expect(screen.getByRole('radio', { name: normalText })).toBeChecked();
  expect(screen.getByLabelText('تغيير واحد لم تُعتمد بعد')).toBeOnTheScreen();
});

test('an untouched draft follows the store; one with edits keeps them', async () => {
  const { kept } = open();
  // Writes past the screen, as another part of the application would.
  const change = (next: Partial<Preferences>) =>
    act(() => kept.setState({ ...kept.getState(), ...next }, true));
  await change({ font: 'large' });
  expect(screen.getByRole('radio', { name: largeText })).toBeChecked();
  // The store says large by now, so normal is an edit here although it is also the default.
  await choose(normalText);
  await change({ haptics: false });
  expect(screen.getByRole('radio', { name: normalText })).toBeChecked();
});

test('the way out is held only while there are changes, and goes on once they are applied', async () => {
  const { kept, write, host, navigate } = open();
  const go = jest.fn();
  // Without changes the guard does not hold the way, and it leaves `go` to whoever asked.
  expect(await navigate(go)).toBe(false);

  write.mockImplementation(slowly(1000));
  await choose(largeText);
  expect(await navigate(go)).toBe(true);
  await press('اعتماد والخروج');
  // The store shows the new record already, so nothing counts as a change any more.
  expect(kept.getState().font).toBe('large');
  // `press` has used about 400 of the 1000 ms. The count is 0 already, yet leaving must wait for
  // the write.
  expect(go).not.toHaveBeenCalled();
  await later(1000);
  expect(go).toHaveBeenCalledTimes(1);
  expect(host.onGuard).toHaveBeenLastCalledWith(null);
});

test('a question that the captain did not answer does not come back with the next change', async () => {
  const { host, navigate } = open();
  await choose(largeText);
  await press('مراجعة التغييرات');
  // Asking to leave closes the review sheet, so that the question does not compete with it.
  expect(await navigate(host.left)).toBe(true);
  expect(screen.queryByTestId('prefs-review')).toBeNull();
  expect(screen.getByTestId('prefs-leave')).toBeOnTheScreen();

  // This takes back the only change while the question is open. The typing that follows raises the
  // count from 0 to 1 without passing through the screen's own `edit`, and a question merely
  // hidden would show again.
  await choose(normalText);
  await choose('الطلبات');
  await user.type(screen.getByLabelText('نص آخر'), 'أ');
  await later(400);
  expect(screen.queryByTestId('prefs-leave')).toBeNull();

  await press('رجوع إلى حسابي');
  // The same once more, but now the count falls to 0 and rises again through the editor alone.
  await user.clear(screen.getByLabelText('نص آخر'));
  await user.type(screen.getByLabelText('نص آخر'), 'ب');
  await later(400);
  expect(screen.queryByTestId('prefs-leave')).toBeNull();

  await press('رجوع إلى حسابي');
  await press('الخروج دون حفظ');
  expect(host.left).toHaveBeenCalledTimes(1);
});

test('editors keep what is typed while another section shows, and are saved with the rest', async () => {
  const { host, navigate } = open();
  await choose('الطلبات');
  await user.type(screen.getByLabelText('نص آخر'), 'مرحباً');
  await choose('المال');
  // Hidden from queries but still mounted, or the text typed before would be lost.
  expect(screen.queryByLabelText('نص آخر')).toBeNull();
  // The tile of a section with changes says so in its label, hence the longer name.
  await choose('الطلبات، فيه تغييرات غير معتمدة');
  expect(screen.getByLabelText('نص آخر')).toHaveDisplayValue('مرحباً');

  // Rejects once only, so the second press on the same button succeeds and leaves.
  host.applyEditor.mockRejectedValueOnce(new Error('تعذّر الاتصال بالخادم'));
  await navigate(host.left);
  await press('اعتماد والخروج');
  expect(screen.getByRole('alert')).toHaveTextContent('تعذّر الاتصال بالخادم');
  expect(host.left).not.toHaveBeenCalled();
  await press('اعتماد والخروج');
  expect(host.left).toHaveBeenCalledTimes(1);
});

test('whoever has no parcels any more is not left in a section that is gone', async () => {
  const host = createHost();
  const { rerender } = render(<Host host={host} shipping={<Text>مناطق الشحن</Text>} />);
  await choose('الشحن');
  expect(screen.getByTestId('pref-section-shipping')).toHaveTextContent('مناطق الشحن');
  // Renders the same screen without the shipping content while that section is chosen; it must
  // fall back to the first one.
  rerender(<Host host={host} />);
  expect(screen.getByRole('radio', { name: 'المظهر' })).toBeChecked();
  expect(screen.getByTestId('pref-section-look')).toBeOnTheScreen();
});

describe('a new theme', () => {
  // Inside this helper `act` is the label of the button to press and hides the imported function
  // of that name.
  const applyNight = async (act: string) => {
    await choose('ليل عميق');
    await later(400);
    await press(act);
  };

  test('is saved when its circle covers the screen, which nobody can touch until it has faded', async () => {
    const { kept, host } = open({ motion: true });
    await applyNight('رجوع إلى حسابي');
    // Pressed without the 400 ms of `press`, as the next steps look at moments within the
    // animation.
    await user.press(button('اعتماد والخروج'));
    await later(350);
    expect(screen.getByTestId('theme-reveal')).toBeOnTheScreen();
    // After 350 ms the circle is still growing and the old theme is in the store. After 100 ms
    // more the new one is saved, and leaving waits for the fade.
    expect(kept.getState().theme).toBe('cedar');
    // True means that the press on back was consumed and goes no further.
    expect(pressBack()).toBe(true);
    await later(100);
    expect(kept.getState().theme).toBe('night');
    expect(host.left).not.toHaveBeenCalled();
    await later(400);
    expect(screen.queryByTestId('theme-reveal')).toBeNull();
    expect(host.left).toHaveBeenCalledTimes(1);
  });

  test('is saved at once when the captain leaves the application', async () => {
    const { kept } = open({ motion: true });
    await applyNight('مراجعة التغييرات');
    await user.press(button('اعتماد التفضيلات'));
    // Calls the registered listener directly. The clock is not moved forward to finish the circle,
    // so the save must come from this event.
    await act(async () => jest.mocked(foreground.onChange).mock.lastCall?.[0]('background'));
    expect(kept.getState().theme).toBe('night');
  });

  test('that can not be saved gives way to the old one, and the apply ends with the reason', async () => {
    const { kept, write } = open({ motion: true });
    write.mockImplementation(slowly(50, true));
    await applyNight('مراجعة التغييرات');
    await press('اعتماد التفضيلات');
    // Long enough for the circle, the failing write of 50 ms and the return to the old theme.
    await later(800);
    expect(kept.getState().theme).toBe('cedar');
    expect(screen.getByRole('alert')).toHaveTextContent(/^تعذّر حفظ/);
    expect(screen.getByText('ليل عميق')).toBeOnTheScreen();
    // The failed apply has ended, so the captain can try again from the same sheet.
    expect(button('اعتماد التفضيلات')).toBeEnabled();
  });
});
