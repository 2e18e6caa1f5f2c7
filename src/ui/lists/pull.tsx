import type { RefreshBinding } from '@/core/refresh-binding';
import { PullRefresh, type ScrollElement } from './pull-refresh';

interface Props {
  /** Without one the list cannot be pulled. */
  refresh?: RefreshBinding | null;
  children: ScrollElement;
}

export const Pull = ({ refresh, children }: Props) =>
  refresh ? (
    <PullRefresh refreshing={refresh.refreshing} onRefresh={refresh.onRefresh}>
      {children}
    </PullRefresh>
  ) : (
    children
  );
