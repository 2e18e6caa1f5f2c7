/*
 * Joins the groups of operations into one flat object, all built on the same `calls`, so they
 * share one way to the backend. Callers use the result without knowing which group a method comes
 * from.
 */
import type { Calls } from '@/core/backend/calls';
import { snapshotOperations } from '@/core/snapshot/load-snapshot';
import { accountOperations } from './account';
import { carrierOperations } from './carriers';
import { depositOperations } from './deposits';
import { followupOperations } from './followups';
import { handoffOperations } from './handoffs';
import { orderOperations } from './orders';
import { paymentOperations } from './payments';
import { peerOperations } from './peers';
import { proofOperations } from './proofs';
import { receiptOperations } from './receipts';
import { saleOperations } from './sales';
import { shippingOperations } from './shipping';
import { signInOperations } from './sign-in';
import { stockOperations } from './stock';
import { storedFileOperations } from './stored-files';
import { withdrawalOperations } from './withdrawals';

/**
 * Names must be unique across the groups. When two groups define the same one, the later spread
 * replaces the earlier without a type error.
 */
export const createApi = (calls: Calls) => ({
  ...signInOperations(calls),
  ...snapshotOperations(calls),
  ...orderOperations(calls),
  ...paymentOperations(calls),
  ...followupOperations(calls),
  ...handoffOperations(calls),
  ...saleOperations(calls),
  ...shippingOperations(calls),
  ...receiptOperations(calls),
  ...carrierOperations(calls),
  ...stockOperations(calls),
  ...accountOperations(calls),
  ...depositOperations(calls),
  ...withdrawalOperations(calls),
  ...peerOperations(calls),
  ...proofOperations(calls),
  ...storedFileOperations(calls),
});

/**
 * Derived from the function, so a method added to a group appears here without a second
 * declaration.
 */
export type Api = ReturnType<typeof createApi>;
