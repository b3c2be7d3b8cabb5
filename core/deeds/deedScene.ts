import { CHAIN_ID_BY_DEED_ID } from "./chainStops"

/** A deed at its place in its own chain. */
export type DeedScene = { deedId: string; chainId: string }

/** How a scene arrives from a link or a record. Without a chain id, the deed's own chain is meant. */
export type DeedContext = {
  contextType?: unknown
  contextId?: unknown
  contextMeta?: { chainId?: unknown } | null
}

/** Null for a deed that no chain holds, and for one that comes with another chain's id. */
export function resolveDeedScene({ contextType, contextId, contextMeta }: DeedContext): DeedScene | null {
  if (contextType !== "deed" || typeof contextId !== "string") return null
  const chainId = CHAIN_ID_BY_DEED_ID.get(contextId)
  if (!chainId || (contextMeta?.chainId ?? chainId) !== chainId) return null
  return { deedId: contextId, chainId }
}

export const deedSceneQuery = ({ chainId, deedId }: DeedScene): string =>
  `chain=${encodeURIComponent(chainId)}&deed=${encodeURIComponent(deedId)}`

export const deedScenePath = (scene: DeedScene) => `/deeds?${deedSceneQuery(scene)}` as const
