import { randomUUID } from "node:crypto"
import {
  type ElapsedBucket,
  type ExplorationReflection,
  type ExplorationReflectionSource,
  type ReflectionContent,
  reflectionSourceKey,
} from "@/features/reflections/records/reflectionRecords"
import { type Community, defineState } from "../../community"
import { isoTime } from "../../time"

/** What is kept of one source for one member. It outlasts its reflection, so that a revision never falls. */
export type SourceState = {
  revision: number
  reflection?: Omit<ExplorationReflection, "revision">
  /** Tells a repeat of the write that made this revision. */
  lastWrite?: string
}

/** By member id, then by source. */
export const sourceStates = defineState(() => new Map<string, Map<string, SourceState>>())

export const stateOf = (community: Community, memberId: string, source: ExplorationReflectionSource) =>
  sourceStates(community).get(memberId)?.get(reflectionSourceKey(source)) ?? { revision: 0 }

export const reflectionIn = ({ reflection, revision }: SourceState): ExplorationReflection | undefined =>
  reflection && { ...reflection, revision }

/** The last changed first. */
export const reflectionsOf = (community: Community, memberId: string) =>
  [...(sourceStates(community).get(memberId)?.values() ?? [])]
    .flatMap((state) => reflectionIn(state) ?? [])
    .sort((one, other) => other.updatedAt.localeCompare(one.updatedAt))

/** Every write to a source goes through here, also one to its check-in. */
export function reviseSource(
  community: Community,
  memberId: string,
  source: ExplorationReflectionSource,
  changes: Omit<SourceState, "revision"> = {},
): SourceState {
  const { revision, reflection } = stateOf(community, memberId, source)
  const state = { revision: revision + 1, reflection, ...changes }
  const own = sourceStates(community).get(memberId) ?? new Map<string, SourceState>()
  sourceStates(community).set(memberId, own.set(reflectionSourceKey(source), state))
  return state
}

/** A later save keeps the id, the first time and how long the first one took. */
export function writtenReflection(
  { reflection: earlier }: SourceState,
  content: ReflectionContent,
  elapsedBucket: ElapsedBucket,
  at: number,
): SourceState["reflection"] {
  const time = isoTime(at)
  const first = { id: randomUUID(), initialElapsedBucket: elapsedBucket, reflectedAt: time, createdAt: time }
  return { ...(earlier ?? first), ...content, updatedAt: time }
}
