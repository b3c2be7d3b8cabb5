import { DEED_BY_ID } from "./catalogue"
import type { Deed } from "./deed"
import { type DeedScene, resolveDeedScene } from "./deedScene"

export const DEED_COMMITMENTS_LIMIT = 100

export type DeedCommitmentInput = DeedScene & Pick<Deed, "title" | "school" | "category">

/** A deed that the member wants to try, as the service sends it. */
export type DeedCommitment = DeedCommitmentInput & { id: string; selectedAt: string }

/** What the service is told of a deed that a member wants to try. Throws for one that the catalogue lacks. */
export function deedCommitmentInput(deedId: string): DeedCommitmentInput {
  const deed = DEED_BY_ID.get(deedId)
  const scene = resolveDeedScene({ contextType: "deed", contextId: deedId })
  if (!deed || !scene) throw new Error("invalid_deed_scene")
  return { deedId, title: deed.title, school: deed.school, category: deed.category, chainId: scene.chainId }
}
