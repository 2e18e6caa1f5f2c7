import type { HostActions } from '@/contract/host';
import { backTarget } from '@/domain/tab-bar';
import type { HostCore } from '@/shell/host/host-core';
import type { Changes } from './changes';
import { memories, type Navigation } from './navigation';

/** The host's two answers to the back button; false lets the press pass on. */
export function createBackButton(
  core: HostCore,
  { closeSheet }: Changes,
  { afterGuard }: Navigation,
  actions: Pick<HostActions, 'closeConfirmation' | 'dismissUpdate'> & { updatePrompt: () => unknown },
) {
  function closeOverlay(): boolean {
    const { confirmation, sheet } = core.get();
    if (actions.updatePrompt()) actions.dismissUpdate();
    else if (confirmation) actions.closeConfirmation();
    else if (sheet) closeSheet(sheet);
    else return false;
    return true;
  }

  function leaveScreen(): boolean {
    const { screen } = core.scene();
    if (screen === 'shipping-accounts' && core.notes().settlementPending) return true;
    // Only the bar of the transfers between captains leads back to where they were opened from.
    const memory = screen === 'peer-transfers' ? undefined : memories[screen];
    const target = memory ? core.get()[memory] : backTarget(screen);
    if (!target) return false;
    afterGuard(target, () => core.replace(target));
    return true;
  }

  return { closeOverlay, leaveScreen };
}
