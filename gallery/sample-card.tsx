/*
 * Draws order cards from samples, and lets part of the tree run under other preferences.
 * SampleCard supplies neutral inputs and spreads the sample last, so a sample's own `changing` or
 * handlers win.
 */
import { type ReactNode, useContext } from 'react';
import type { Preferences } from '@/domain/preferences';
import { OrderCard } from '@/orders/card/order-card';
import { UiContext } from '@/ui/theme/ui-context';
import type { Sample } from './sample-orders';

const nothing = () => undefined;

export const SampleCard = (sample: Sample) => (
  <OrderCard
    currency="ل.س"
    business="Olvessa"
    captain="سامر"
    country=""
    requests={[]}
    changing={false}
    actionsDisabled={false}
    onAction={nothing}
    onDetail={nothing}
    onStatus={nothing}
    onError={nothing}
    {...sample}
  />
);

/** Draws its content as a captain sees it who has set these preferences. */
export function With({ children, ...prefs }: Partial<Preferences> & { children: ReactNode }) {
  // Only the named preferences change; the rest, and `motion`, come from the surrounding context.
  const context = useContext(UiContext);
  return <UiContext value={{ ...context, prefs: { ...context.prefs, ...prefs } }}>{children}</UiContext>;
}
