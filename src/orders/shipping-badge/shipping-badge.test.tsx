/*
 * Tests the badge as a captain meets it: which details each density shows, what the copy button
 * reports, and when the text of a new stage appears. The last test takes the loop slots by
 * themselves, through the hook. Time is faked throughout, so each wait is an explicit step of the
 * clock.
 */
import { act, render, renderHook, screen, userEvent } from '@testing-library/react-native';
import { defaults } from '@/domain/preferences';
import type { ShippingStage } from '@/domain/records/shipping';
import { haptic } from '@/platform/haptics';
import { UiContext } from '@/ui/theme/ui-context';
import { ShippingBadge } from './shipping-badge';
import { useLoopSlot } from './use-loop-slot';

jest.useFakeTimers();

/**
 * User events wait between their steps; without advancing the fake clock, a press would never
 * finish.
 */
const user = userEvent.setup({ advanceTimers: jest.advanceTimersByTime });
const press = (name: string) => user.press(screen.getByRole('button', { name }));

const badge = (
  density: 'comfortable' | 'compact' | 'dense',
  onCopy?: (waybill: string) => Promise<boolean>,
) => (
  <ShippingBadge
    stage="in_transit"
    waybill="QD-1"
    company="الشهباء"
    trackingUrl="https://carrier.test/QD-1"
    onTrack={jest.fn()}
    onCopy={onCopy}
    density={density}
    room={390}
  />
);

const details = ['QD-1', 'الشركة: الشهباء', 'تتبّع الشحنة'];
/**
 * Keeps the order of `details`, so the comparisons tell which texts are present, not where they
 * stand.
 */
const shownDetails = () => details.filter((text) => screen.queryByText(text));

test.each([
  ['comfortable', 3],
  ['compact', 1],
  ['dense', 0],
] as const)('a %s badge shows %i of its details before it is opened', async (density, count) => {
  render(badge(density));
  expect(shownDetails()).toHaveLength(count);
  // The comfortable badge already shows all three and has no toggle to press.
  if (count < 3) await press('إظهار تفاصيل الشحنة');
  expect(shownDetails()).toEqual(details);
});

test('says that the waybill was copied only when it was', async () => {
  // The first copy fails and later ones succeed, so one badge goes through both outcomes.
  const onCopy = jest.fn().mockResolvedValueOnce(false).mockResolvedValue(true);
  render(badge('compact', onCopy));
  await press('نسخ رقم البوليصة');
  expect(haptic).not.toHaveBeenCalled();
  await press('نسخ رقم البوليصة');
  expect(haptic).toHaveBeenCalledWith('selection');
  screen.getByRole('button', { name: 'تم النسخ' });
  // After 1400 ms the button must carry its first name again.
  act(() => jest.advanceTimersByTime(1400));
  screen.getByRole('button', { name: 'نسخ رقم البوليصة' });
});

test.each([true, false])('names the new stage once the old one has left (motion %s)', (motion) => {
  const at = (stage: ShippingStage) => (
    <UiContext value={{ prefs: defaults, motion }}>
      <ShippingBadge stage={stage} density="dense" room={390} />
    </UiContext>
  );
  render(at('in_transit'));
  screen.rerender(at('arrived'));
  // Straight after the change, the old name still stands with motion; without it, the new one is
  // there already.
  screen.getByText(motion ? 'في الطريق' : 'تم الوصول');
  act(() => jest.advanceTimersByTime(250));
  screen.getByText('تم الوصول');
});

test('the stage of another parcel is there at once, also while the one before it changes', () => {
  const at = (of: number, stage: ShippingStage) => (
    <UiContext value={{ prefs: defaults, motion: true }}>
      <ShippingBadge of={of} stage={stage} density="dense" room={390} />
    </UiContext>
  );
  render(at(1, 'in_transit'));
  screen.rerender(at(1, 'arrived'));
  // Comes while the first parcel is still changing its text.
  screen.rerender(at(2, 'awaiting_handoff'));
  screen.getByText('جاهزة للتسليم');
  // Lets the time of that change run out, to show that the first parcel's `arrived` does not land
  // on the second.
  act(() => jest.advanceTimersByTime(250));
  screen.getByText('جاهزة للتسليم');
});

test('three badges loop at once; a fourth waits until it wants to anew', () => {
  // The second and third are not named, but stay mounted and hold their slots.
  const [first, , , fourth] = [1, 2, 3, 4].map(() => renderHook(useLoopSlot, { initialProps: true }));
  expect([first?.result.current, fourth?.result.current]).toEqual([true, false]);
  // Frees a slot, yet the fourth does not take it by itself.
  first?.rerender(false);
  expect([first?.result.current, fourth?.result.current]).toEqual([false, false]);
  // Turning the wish off and on again makes the fourth ask anew, and now it finds the free slot.
  fourth?.rerender(false);
  fourth?.rerender(true);
  expect(fourth?.result.current).toBe(true);
});
