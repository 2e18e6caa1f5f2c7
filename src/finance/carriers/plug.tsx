/*
 * Registers the settlement screen under 'shipping-accounts' and maps the host's state and
 * callbacks onto its props. The way back goes by settlementFrom, and the screen's busy state is
 * stored through remember as settlementPending.
 */
import type { Host } from '@/contract/host';
import type { Plug } from '@/contract/plug';
import { isStillTheirs, tellThem } from '@/core/store/is-still-theirs';
import { backLabel } from '@/domain/back-label';
import { ShippingSettlementScreen } from './settlement-screen';

/**
 * news joins the id and stage of each order into one string, such as "7 a,8 b". It compares equal
 * between renders until an id, a stage or the order of the list changes.
 */
function Settlement({ host }: { host: Host }) {
  const { snapshot, prefs, currency, readonly, settlementFrom, navigate, remember, show } = host;
  return (
    <ShippingSettlementScreen
      currency={currency}
      captain={snapshot.captain.name}
      news={host.shippingOrders.map(({ id, shipping_stage }) => `${id} ${shipping_stage}`).join()}
      hidden={prefs.hideBalance}
      readonly={readonly}
      backLabel={backLabel(settlementFrom, 'رجوع إلى حسابي')}
      onBack={() => navigate(settlementFrom)}
      onOrder={host.openOrder}
      isTheirs={() => isStillTheirs(snapshot.owner)}
      onNotice={tellThem({ snapshot, show })}
      onBusy={(settlementPending) => remember({ settlementPending })}
    />
  );
}

export const plug: Plug = {
  screens: {
    'shipping-accounts': { key: ({ snapshot }) => snapshot.owner, Screen: Settlement },
  },
};
