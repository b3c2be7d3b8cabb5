import { type Community, createCommunity, defineState } from "./community"

/** Adds records to a community. */
export type SceneStep = (community: Community) => void

/** With `startsAt`, an ISO time, the clock is set before the members or any records are created. */
export type Scene = { steps: SceneStep[]; startsAt?: string }

export type FeatureScenes = {
  /** The scenes that a reset can ask for, by name. */
  scenes?: Record<string, Scene>
  /** The feature's share of the scene `default`. */
  defaultSteps?: SceneStep[]
}

const appliedSteps = defineState(() => new Set<SceneStep>())

/** Runs a step unless it has run already. A step that builds on another calls this first: features have no order. */
export function applyStep(community: Community, step: SceneStep) {
  const applied = appliedSteps(community)
  if (applied.has(step)) return
  applied.add(step)
  step(community)
}

/** Every scene by its name, `quiet` and `default` included. */
export function collectScenes(features: readonly FeatureScenes[]): Map<string, Scene> {
  const scenes = new Map<string, Scene>([
    ["quiet", { steps: [] }],
    ["default", { steps: features.flatMap(({ defaultSteps = [] }) => defaultSteps) }],
  ])
  for (const [name, scene] of features.flatMap((feature) => Object.entries(feature.scenes ?? {}))) {
    if (scenes.has(name)) throw new Error(`Two scenes are named "${name}".`)
    scenes.set(name, scene)
  }
  return scenes
}

/** A fresh community with the named scenes, in their order. Of several start times the last one holds, and `now` over all. */
export function buildCommunity(known: Map<string, Scene>, names: string[], now?: number): Community {
  const scenes = names.flatMap((name) => known.get(name) ?? [])
  const startsAt = scenes.findLast((scene) => scene.startsAt)?.startsAt
  const community = createCommunity(now ?? (startsAt ? Date.parse(startsAt) : undefined))
  for (const step of scenes.flatMap(({ steps }) => steps)) applyStep(community, step)
  return community
}
