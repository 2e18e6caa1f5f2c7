/** What a screen needs to be pulled for a refresh. */
export interface RefreshBinding {
  refreshing: boolean;
  onRefresh: () => void;
}
