import type { RefreshBinding } from '@/core/refresh-binding';
import { PullRefresh, type ScrollElement } from './pull-refresh';

interface Props {
  /** Without one the list cannot be pulled. It may come and go: the list keeps its place. */
  refresh?: RefreshBinding | null;
  children: ScrollElement;
}

export const Pull = ({ refresh, children }: Props) => (
  <PullRefresh refreshing={refresh?.refreshing ?? false} onRefresh={refresh?.onRefresh}>
    {children}
  </PullRefresh>
);
