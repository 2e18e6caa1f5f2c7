/*
 * Draws the host's current confirmation in a sheet, as a delivery form or a plain question. Both
 * report back through completeConfirmation and closeConfirmation, and the host holds the running
 * and error state.
 */
import type { Host } from '@/contract/host';
import type { ConfirmRequest } from '@/contract/requests';
import { DeliveryConfirm } from '@/orders/delivery/delivery-confirm';
import { Confirm } from '@/orders/forms/confirm';
import { Sheet } from '@/ui/sheet/sheet';

function Question({ host, request }: { host: Host; request: ConfirmRequest }) {
  const { busy, readonly, confirmBusy, confirmError, closeConfirmation } = host;
  // Another operation of the host blocks confirming as well, not just this request's own work.
  const isPending = confirmBusy || busy;
  const complete = () => void host.completeConfirmation();
  // The presence of an order picks the form; only that one receives readonly.
  if (request.delivery) {
    return (
      <DeliveryConfirm
        order={request.delivery}
        currency={host.currency}
        prefs={host.prefs}
        pending={isPending}
        readonly={readonly}
        error={confirmError}
        onCancel={closeConfirmation}
        onConfirm={complete}
      />
    );
  }
  return (
    <Confirm
      message={request.message}
      danger={request.danger}
      label={isPending ? 'جارٍ التنفيذ…' : request.label}
      pending={isPending}
      error={confirmError}
      cancel={closeConfirmation}
      confirm={complete}
    />
  );
}

/** Stays open while its work runs, and when the work fails. */
export function ConfirmationSheet({ host }: { host: Host }) {
  const { confirmation, confirmBusy, closeConfirmation } = host;
  if (!confirmation) return null;
  // Closing is blocked by confirmBusy alone, so the sheet can't vanish under its own running work.
  return (
    <Sheet title={confirmation.title} closeDisabled={confirmBusy} onClose={closeConfirmation}>
      <Question host={host} request={confirmation} />
    </Sheet>
  );
}
