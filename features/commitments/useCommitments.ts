import { queryOptions, useQuery } from "@tanstack/react-query"
import { deleteAction, putAction } from "@/core/api/actions"
import { api } from "@/core/api/api"
import { failureText } from "@/core/failureText"
import { currentActionsQuery } from "@/core/queries/currentActions"
import { useUser } from "@/core/session/InviteAuthProvider"
import { type OwnerUserId, SIGNED_OUT_OWNER } from "@/core/stores/owner"
import { events, track } from "@/core/telemetry/track"
import { type Refreshed, refreshAfterFailure, useWrite } from "@/ui/useWrite"
import {
  COMMITMENT_PATHS,
  type Commitment,
  type CommitmentFormat,
  normalizeCommitmentDeleteResponse,
  normalizeCommitmentPutResponse,
  normalizeCommitmentsResponse,
  withCommitment,
  withoutCommitment,
} from "./commitmentList"

/** All that sets one kind of list apart from the others. */
export type CommitmentVariant = CommitmentFormat & {
  /** The id itself when it is one of this kind. */
  exactItemId: (itemId: string) => string | undefined
  /** For a kind that the service doesn't know by `itemId`: the body that adds a mark, and the query that removes it. */
  requests?: { add: (itemId: string) => object; remove: (itemId: string) => string }
  /** How often a failed read is tried again; once, without. */
  retries?: number
  toasts: { added: string; removed: string; alreadyGone: string; addFailed: string; removeFailed: string }
  /** A failure with words for the member shows them in place of `addFailed` or `removeFailed`. */
  showsFailureWords?: boolean
  /** Read anew after a change, beside the member's actions. */
  alsoRefreshes?: (itemId: string) => Refreshed[]
}

type Change = { itemId: string; operation: "add" | "remove" }
type ChangeResult = { operation: "add"; commitment: Commitment } | { operation: "remove"; deleted: boolean }

const FRESH_MS = 20_000

const BY_ITEM_ID = {
  add: (itemId: string) => ({ itemId }),
  remove: (itemId: string) => `itemId=${encodeURIComponent(itemId)}`,
}

export const commitmentsQuery = (variant: CommitmentVariant, userId: OwnerUserId) =>
  queryOptions({
    queryKey: ["me", userId || SIGNED_OUT_OWNER, `${variant.kind}-commitments`],
    queryFn: async () => normalizeCommitmentsResponse(variant, await api(COMMITMENT_PATHS[variant.kind])),
    enabled: Boolean(userId),
    staleTime: FRESH_MS,
    retry: variant.retries ?? 1,
    meta: { keptOnDevice: true },
  })

async function changeCommitment(
  variant: CommitmentVariant,
  { itemId, operation }: Change,
): Promise<ChangeResult> {
  if (!variant.exactItemId(itemId)) throw new Error(`invalid_${variant.kind}_item_id`)
  const path = COMMITMENT_PATHS[variant.kind]
  const { requests = BY_ITEM_ID } = variant
  if (operation === "add") {
    const answer = await putAction(path, requests.add(itemId))
    return { operation, commitment: normalizeCommitmentPutResponse(variant, answer, itemId) }
  }
  const answer = await deleteAction(`${path}?${requests.remove(itemId)}`)
  return { operation, deleted: normalizeCommitmentDeleteResponse(variant, answer).deleted }
}

/** The member's marks of one kind. They change only by the service's answer; telemetry counts that under a `source`. */
export function useCommitments(variant: CommitmentVariant, source?: string) {
  const { kind, toasts } = variant
  const userId = useUser().user?.id
  const query = commitmentsQuery(variant, userId)
  const { data: list, isError, refetch } = useQuery(query)

  const change = useWrite({
    send: (input: Change) => changeCommitment(variant, input),
    onDone: (result, { itemId, operation }, cache) => {
      // A read under way would bring the list back as it was.
      void cache.cancelQueries(query)
      cache.setQueryData(query.queryKey, (before) =>
        result.operation === "add"
          ? withCommitment(kind, before, result.commitment)
          : withoutCommitment(kind, before, itemId),
      )
      if (source) track(events.activityCommitmentChange, { itemId, source, operation })
    },
    done: (result) => {
      if (result.operation === "add") return toasts.added
      return result.deleted ? toasts.removed : toasts.alreadyGone
    },
    refreshes: ({ itemId }) => [currentActionsQuery(userId), ...(variant.alsoRefreshes?.(itemId) ?? [])],
    onFailed: (_error, _input, cache) => refreshAfterFailure(cache, [query]),
    failed: (error, { operation }) => {
      const usual = operation === "add" ? toasts.addFailed : toasts.removeFailed
      return variant.showsFailureWords ? failureText(error, usual) : usual
    },
  })

  const enabled = Boolean(userId)
  // Also after a later read has failed: the toast of a failed change asks for another press.
  const ready = enabled && list !== undefined
  const { run } = change
  return {
    enabled,
    ready,
    failed: enabled && !ready && isError,
    committedItemIds: new Set(list?.commitments.map(({ itemId }) => itemId)),
    isPending: change.isRunning,
    pendingItemId: change.underWay[0]?.itemId,
    toggle: (itemId: string, committed: boolean) => {
      if (ready) run({ itemId, operation: committed ? "remove" : "add" })
    },
    refetch,
  }
}
