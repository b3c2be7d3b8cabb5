import { useState } from "react"
import { type DeedFilters, type DeedsParams, viewFromParams } from "./deedFilters"

/** Filters, chain and focus begin as the address says. Later only another deed in the address changes them. */
export function useDeedsView(params: DeedsParams) {
  const requested = viewFromParams(params)
  const [view, setView] = useState(requested)
  if (requested.focusedDeedId && requested.focusedDeedId !== view.focusedDeedId) setView(requested)
  return {
    view,
    filter: (change: Partial<DeedFilters>) =>
      setView((now) => ({ ...now, filters: { ...now.filters, ...change } })),
    selectChain: (chainId: string) => setView((now) => ({ ...now, chainId })),
  }
}
