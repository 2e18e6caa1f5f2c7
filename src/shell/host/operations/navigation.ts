import type { HostActions } from '@/contract/host';
import type { OpenedState } from '@/contract/host-state';
import type { ScreenKey } from '@/domain/screen-key';
import { openedFrom } from '@/domain/tab-bar';
import { haptic } from '@/platform/haptics';
import type { HostCore } from '@/shell/host/host-core';
import type { Changes } from './changes';

type Memory = Extract<keyof OpenedState, `${string}From`>;

/** The screens that lead back to where they were opened from, and where the host keeps that. */
export const memories: Partial<Record<ScreenKey, Memory>> = {
  supply: 'supplyFrom',
  sale: 'saleFrom',
  preferences: 'preferencesFrom',
  updates: 'updatesFrom',
  'peer-transfers': 'peerFrom',
  'invest-deposits': 'depositsFrom',
  'shipping-accounts': 'settlementFrom',
};

/** These lead back to a few screens only. */
const payments: readonly ScreenKey[] = ['invest-deposits', 'shipping-accounts'];

/** Moving between screens. The route is always replaced: the host itself knows the way back. */
export function createNavigation(
  core: HostCore,
  { show, closeSheet }: Changes,
  { dismissUpdate }: Pick<HostActions, 'dismissUpdate'>,
) {
  /** Runs the move now, or leaves it to the screen whose changes are not saved yet. */
  function afterGuard(target: ScreenKey, move: () => void) {
    const isLeaving = core.scene().screen === 'preferences' && target !== 'preferences';
    const isHeld = isLeaving && core.notes().leaveGuard?.(move);
    if (!isHeld) move();
  }

  /** Going back opens nothing: two screens that remembered each other would never let the captain out. */
  function rememberOrigin(target: ScreenKey) {
    const { screen } = core.scene();
    const back = memories[screen];
    const isReturn = back !== undefined && core.get()[back] === target;
    const memory = memories[target];
    if (!memory || target === screen || isReturn) return;
    core.set({ [memory]: payments.includes(target) ? openedFrom(screen) : screen });
  }

  const go: HostActions['go'] = (target) => {
    const { screen } = core.scene();
    if (target === 'sale' && screen === 'sale') return core.replace(core.get().saleFrom);

    rememberOrigin(target);
    if (target === 'stock') core.set({ stockFilter: 'all' });
    if (target === 'updates') dismissUpdate();
    if (core.captain().prefs.haptics) haptic('selection');
    core.replace(target);
  };

  /** Why the captain has to stay for a moment. */
  function pendingCall(): string | null {
    const { screen } = core.scene();
    const { depositPending, settlementPending } = core.notes();
    if (screen === 'invest-deposits' && depositPending) {
      return 'انتظر لحظة: يُسجَّل الإيداع الآن وسيظهر وصله هنا.';
    }
    return screen === 'shipping-accounts' && settlementPending
      ? 'انتظر لحظة حتى يصل رد الخادم على الدفعة.'
      : null;
  }

  const navigate: HostActions['navigate'] = (target) => {
    const reason = target === core.scene().screen ? null : pendingCall();
    if (reason) show(reason);
    else afterGuard(target, () => go(target));
  };

  const openPeer: HostActions['openPeer'] = (kind, transfer, request) => {
    closeSheet();
    afterGuard('peer-transfers', () => {
      core.set({ peerKind: kind ?? null, peerId: transfer ?? null, peerRequestId: request ?? null });
      rememberOrigin('peer-transfers');
      core.replace('peer-transfers');
    });
  };

  const openSupply: HostActions['openSupply'] = () => {
    closeSheet();
    navigate('supply');
  };

  return { afterGuard, go, navigate, openPeer, openSupply };
}

export type Navigation = ReturnType<typeof createNavigation>;
