export type RefreshButtonProps = { isRefreshing: boolean; onRefresh: () => void }

/** Asks a list for what is new where it can't be pulled down: in the browser. On the phone nothing is drawn. */
export const RefreshButton = (_: RefreshButtonProps) => null
