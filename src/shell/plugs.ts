/*
 * Merges what the features offer into one record of screens, sheets and layers, in which the host
 * finds them by name. This happens once, when the module is first loaded, and `plugged` is filled
 * in place. A feature takes part only if its plug is imported and also stands in `plugs`.
 */
import type { Plug } from '@/contract/plug';
import { plug as carriers } from '@/finance/carriers/plug';
import { plug as finance } from '@/finance/plug';
import { plug as basket } from '@/orders/basket/plug';
import { plug as details } from '@/orders/details/plug';
import { plug as followups } from '@/orders/followups/plug';
import { plug as forms } from '@/orders/forms/plug';
import { plug as handoff } from '@/orders/handoff/plug';
import { plug as home } from '@/orders/home/plug';
import { plug as itemEdit } from '@/orders/item-edit/plug';
import { plug as lenses } from '@/orders/lenses/plug';
import { plug as payment } from '@/orders/payment/plug';
import { plug as plan } from '@/orders/plan/plug';
import { plug as receipt } from '@/orders/receipt/plug';
import { plug as stockHold } from '@/orders/stock-hold/plug';
import { plug as peers } from '@/peers/plug';
import { plug as settings } from '@/settings/plug';
import { plug as shipping } from '@/shipping/plug';
import { plug as stock } from '@/stock/plug';
import { plug as wallet } from '@/wallet/plug';
import { plug as orders } from './orders/plug';
import { plug as shell } from './screens/plug';

/** One line for every feature that the host draws. */
const plugs: readonly Plug[] = [
  home,
  orders,
  basket,
  lenses,
  plan,
  details,
  forms,
  payment,
  receipt,
  followups,
  stockHold,
  itemEdit,
  handoff,
  shipping,
  stock,
  peers,
  finance,
  carriers,
  wallet,
  settings,
  shell,
];

/** All that the features bring, by what the host asks for. */
export const plugged: Required<Plug> = { screens: {}, sheets: {}, layers: {} };

// The order of `plugs` matters when two of them use the same name: the later one replaces the
// earlier without an error, and `shell` comes last.
for (const { screens, sheets, layers } of plugs) {
  // A plug may bring only some of the three, as the one for orders brings just screens.
  // `Object.assign` passes over an undefined source, so no check is needed.
  Object.assign(plugged.screens, screens);
  Object.assign(plugged.sheets, sheets);
  Object.assign(plugged.layers, layers);
}
