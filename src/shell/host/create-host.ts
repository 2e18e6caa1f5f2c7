/*
 * Builds the host by running one factory after another over a single core. The core holds state,
 * notes and scene; the factories return functions that work on it, and some take the results of
 * earlier ones. What comes out is one object: the core's members, the actions grouped under their
 * own key, and the operations that stand beside them.
 */
import type { HostActions } from '@/contract/host';
import { createCore, type HostCore, type HostParts } from './host-core';
import { measure } from './measure';
import { createAccount } from './operations/account';
import { createArranging } from './operations/arranging';
import { createBackButton } from './operations/back-button';
import { createBasket } from './operations/basket';
import { createChanges } from './operations/changes';
import { createConfirmation } from './operations/confirmation';
import { createFingerprint } from './operations/fingerprint';
import { createLinks } from './operations/links';
import { createNavigation } from './operations/navigation';
import { createOpeningOrders } from './operations/opening-orders';
import { createOrderChanges } from './operations/order-changes';
import { createPlans } from './operations/plans';
import { createPushBinding } from './operations/push-binding';
import { createReminders } from './operations/reminders';
import { createSale } from './operations/sale';
import { createSeenOrders } from './operations/seen-orders';
import { createStatusRoad } from './operations/status-road';
import { createUpdates } from './operations/updates';

/** The host of the signed-in application, for the life of the process. */
export function createHost(parts: HostParts) {
  const core: HostCore = createCore(parts);
  // The order follows the arguments: navigation needs updates, and nearly everything needs
  // changes. Those named here are made once and passed on, so that account and back button work
  // with the same instances as the actions.
  const changes = createChanges(core);
  const confirmation = createConfirmation(core, changes);
  const updates = createUpdates(core, changes);
  const navigation = createNavigation(core, changes, updates);
  const fingerprint = createFingerprint(core, changes);
  const orders = createOpeningOrders(core, changes);

  // The type demands that each action comes from somewhere, but it does not reject further members
  // of a spread. Where two spreads share a name, the later one wins.
  const actions: HostActions = {
    set: core.set,
    remember: core.remember,
    measure,
    ...changes,
    ...navigation,
    ...orders,
    ...confirmation,
    ...createStatusRoad(core, changes, confirmation),
    ...createPlans(core, changes),
    ...createOrderChanges(core, changes),
    ...createArranging(core, changes),
    ...createBasket(core),
    ...createSale(core, changes, navigation),
    ...createPushBinding(core, changes),
    ...updates,
    ...fingerprint,
  };

  // Copying the core is harmless to its freshness: state, notes and scene are reached through
  // functions, which read the current value at each call.
  return {
    ...core,
    actions,
    pull: changes.pull,
    refreshData: changes.refreshData,
    refreshStore: changes.refreshStore,
    lockAfterAbsence: fingerprint.lockAfterAbsence,
    ...createAccount(core, fingerprint),
    ...createReminders(core, changes),
    ...createSeenOrders(core),
    ...createLinks(orders),
    ...createBackButton(core, changes, navigation, { ...confirmation, ...updates }),
  };
}

/**
 * Taken from the factory itself, so a new operation shows up in the type without a second
 * declaration.
 */
export type HostObject = ReturnType<typeof createHost>;
