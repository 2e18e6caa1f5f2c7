/*
 * Hands a `PendingEditors` down the tree; the default null is how `usePendingChange` knows that no
 * provider stands above it.
 */
import { createContext, type ReactNode } from 'react';
import type { PendingEditors } from './pending-registry';

export const PendingContext = createContext<PendingEditors | null>(null);

export const PendingProvider = ({
  registry,
  children,
}: {
  registry: PendingEditors;
  children: ReactNode;
}) => <PendingContext value={registry}>{children}</PendingContext>;
