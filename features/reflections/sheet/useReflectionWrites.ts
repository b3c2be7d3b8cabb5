/*
 * Runs the save and the withdrawal of one source's reflection and brings the cache in line
 * afterwards. Both cancel running reads before they send. On success the cache is updated in
 * `onDone`, and `onDoneHere` then reads it to choose between success and a conflict. A failure
 * resets the lists and either reports a conflict or resets the source.
 */
import { useQueryClient } from "@tanstack/react-query"
import { deedCheckinsQuery } from "@/core/queries/deedCheckins"
import { type SentForm, useWrite } from "@/ui/useWrite"
import type {
  ExplorationReflection,
  ExplorationReflectionSource,
  SourceAnswer,
} from "../records/reflectionRecords"
import {
  deleteExplorationReflection,
  type ReflectionInput,
  saveExplorationReflection,
} from "../records/reflectionRequests"
import {
  cancelExplorationReflectionReads,
  keepNewerReflection,
  refetchExplorationReflectionCollections,
  refetchExplorationReflectionSource,
  reflectionQuery,
  refreshExplorationReflection,
} from "../reflectionCache"
import { isRevisionConflict, mutationErrorMessage } from "./writeFailure"

type Outcomes = {
  form: SentForm
  onSaved: (reflection: ExplorationReflection) => void
  onWithdrawn: () => void
  /** Another device or screen came between. What it left is missing where that has yet to be read. */
  onConflict: (latest?: SourceAnswer) => void
}

/** Saves and withdraws a reflection, each based on a revision, and keeps the cache true around them. */
export function useReflectionWrites(userId: string, source: ExplorationReflectionSource, outcomes: Outcomes) {
  const cache = useQueryClient()
  const cancelReads = () => cancelExplorationReflectionReads(cache, userId, source)
  const refetchLists = () => refetchExplorationReflectionCollections(cache, userId)
  const refetchSource = () => refetchExplorationReflectionSource(cache, userId, source)
  // Read from the cache at the time of the call, so it includes answers that arrived during the
  // write.
  const latestKnown = () => cache.getQueryData(reflectionQuery(userId, source).queryKey)

  // Only a deed has check-ins to refresh.
  const common = {
    refreshes: source.sourceType === "deed" ? [deedCheckinsQuery(userId)] : [],
    showsFailure: "inline",
    // The service may have taken the write all the same.
    onFailed(error: unknown) {
      refetchLists()
      // A 412 leaves the reading to `onConflict`, called here without a latest answer. Other
      // failures reset the source.
      if (isRevisionConflict(error)) outcomes.onConflict()
      else refetchSource()
    },
  } as const

  const save = useWrite({
    ...common,
    form: outcomes.form,
    async send({ input, revision }: { input: ReflectionInput; revision: number }, { identity }) {
      await cancelReads()
      return saveExplorationReflection(input, revision, identity)
    },
    async onDone(reflection) {
      // Reads may have started since `send`, so they are cancelled again before the result is
      // stored.
      await cancelReads()
      keepNewerReflection(cache, userId, source, { revision: reflection.revision, reflections: [reflection] })
      refetchLists()
    },
    onDoneHere(reflection) {
      const latest = latestKnown()
      const [held] = latest?.reflections ?? []
      // If the save returned revision 5 but the cache already holds 6, somebody else wrote in
      // between, and that is a conflict. An emptied cache ends there too, with no latest answer to
      // pass on.
      if (held?.revision === reflection.revision) outcomes.onSaved(held)
      else outcomes.onConflict(latest)
    },
    failed: (error) => mutationErrorMessage(error, "这条回声还没存上，内容仍在，可以直接重试"),
  })

  const withdraw = useWrite({
    ...common,
    async send({ revision }: { revision: number }, { identity }) {
      await cancelReads()
      return deleteExplorationReflection(source, revision, identity)
    },
    async onDone() {
      // The lists are reset without waiting for the source's read, which may fail; in that case
      // the source is reset as well.
      refetchLists()
      // Its answer names no revision, and somebody may have saved since.
      await refreshExplorationReflection(cache, userId, source).catch(refetchSource)
    },
    onDoneHere() {
      const latest = latestKnown()
      // A reflection found after the delete was saved by somebody else, so the sheet must not
      // report it as withdrawn.
      if (latest?.reflections.length) outcomes.onConflict(latest)
      else outcomes.onWithdrawn()
    },
    failed: (error) => mutationErrorMessage(error, "这条回声还没撤回，可以直接重试"),
  })

  return { save, withdraw }
}
