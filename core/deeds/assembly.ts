import { COMMUNITY_SOURCE, type Deed, type DeedDecision, type DeedSceneReference } from "./deed"

type ByDeedId<Value> = Readonly<Record<string, Value>>

type SideTables = {
  verifiedDecisions: ByDeedId<DeedDecision>
  communityDecisions: ByDeedId<DeedDecision>
  sceneReferences: ByDeedId<readonly DeedSceneReference[]>
}

/** A community deed: whatever it says of itself, it is never shown as verified. */
export const proposal = (deed: Omit<Deed, "source" | "verified">): Deed => ({
  ...deed,
  source: COMMUNITY_SOURCE,
  verified: false,
})

/** Completes a deed from the side tables. What it carries itself comes first. */
export function assembleDeed(deed: Deed, tables: SideTables): Deed {
  const decisions = deed.verified ? tables.verifiedDecisions : tables.communityDecisions
  const decision = deed.decision ?? decisions[deed.id]
  const sceneReferences = deed.sceneReferences ?? tables.sceneReferences[deed.id]
  return { ...deed, ...(decision && { decision }), ...(sceneReferences && { sceneReferences }) }
}
