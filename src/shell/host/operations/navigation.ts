import type { HostActions } from '@/contract/host';
import type { HostState } from '@/contract/host-state';
import type { ScreenKey } from '@/domain/screen-key';
import { openedFrom } from '@/domain/tab-bar';
import { haptic } from '@/platform/haptics';
import type { HostCore } from '@/shell/host/host-core';
import type { Changes } from './changes';

/** What the host keeps of the place that a screen is opened from. */
const origins: Partial<Record<ScreenKey, (from: ScreenKey) => Partial<HostState>>> = {
  sale: (from) => ({ saleFrom: from }),
  preferences: (from) => ({ preferencesFrom: from }),
  updates: (from) => ({ updatesFrom: from }),
  'invest-deposits': (from) => ({ depositsFrom: openedFrom(from) }),
  'shipping-accounts': (from) => ({ settlementFrom: openedFrom(from) }),
};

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

  const go: HostActions['go'] = (target) => {
    const { screen } = core.scene();
    if (target === 'sale' && screen === 'sale') return core.replace(core.get().saleFrom);

    if (target !== screen) core.set(origins[target]?.(screen) ?? {});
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
      const { screen } = core.scene();
      core.set({
        peerKind: kind ?? null,
        peerId: transfer ?? null,
        peerRequestId: request ?? null,
        ...(screen !== 'peer-transfers' && { peerFrom: screen }),
      });
      core.replace('peer-transfers');
    });
  };

  const openSupply: HostActions['openSupply'] = () => {
    const { screen } = core.scene();
    closeSheet();
    if (screen !== 'supply') core.set({ supplyFrom: screen });
    navigate('supply');
  };

  return { afterGuard, go, navigate, openPeer, openSupply };
}

export type Navigation = ReturnType<typeof createNavigation>;
