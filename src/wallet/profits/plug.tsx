/*
 * Registers the profits screen and feeds it the host's sales summary call, currency and
 * balance-hiding preference.
 */
import type { Plug } from '@/contract/plug';
import { PrivateProfits } from './private-profits';

export const screens: Plug['screens'] = {
  profits: {
    Screen: ({ host }) => (
      <PrivateProfits
        load={host.api.salesSummary}
        currency={host.currency}
        hideBalance={host.prefs.hideBalance}
      />
    ),
  },
};
