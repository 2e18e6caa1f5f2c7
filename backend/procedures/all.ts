import { account } from './areas/account';
import { app } from './areas/app';
import { carriers } from './areas/carriers';
import { club } from './areas/club';
import { followups } from './areas/followups';
import { handoffs } from './areas/handoffs';
import { notices } from './areas/notices';
import { orders } from './areas/orders';
import { payments } from './areas/payments';
import { peers } from './areas/peers';
import { sales } from './areas/sales';
import { shipping } from './areas/shipping';
import { stock } from './areas/stock';
import { wallet } from './areas/wallet';
import type { Procedures } from './procedure';

/** Everything that can be called by name. What is not here is answered as missing. */
export const procedures: Procedures = {
  ...account,
  ...app,
  ...carriers,
  ...club,
  ...followups,
  ...handoffs,
  ...notices,
  ...orders,
  ...payments,
  ...peers,
  ...sales,
  ...shipping,
  ...stock,
  ...wallet,
};
