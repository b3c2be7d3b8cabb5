/*
 * Reads, saves and submits the member's fleet application at one address, and defines the cached
 * query under a key that holds the user's id. The answers of the read and of both writes go
 * through the same parser before they are handed on. Neither write touches the cache itself;
 * putting the returned record there is the work of `cacheFleetApplication`.
 */
import { type QueryClient, queryOptions } from "@tanstack/react-query"
import { assertDone, putAction } from "@/core/api/actions"
import { api } from "@/core/api/api"
import { WordedError } from "@/core/api/errors"
import { holdIdentity } from "@/core/session/session"
import { type OwnerUserId, SIGNED_OUT_OWNER } from "@/core/stores/owner"
import {
  applicationFromResponse,
  type FleetApplication,
  type FleetDraft,
  parseFleetApplication,
  trimmedFleetDraft,
} from "../application/fleetApplication"

const PATH = "/api/fleet"

/**
 * Thirty seconds in milliseconds, during which a cached answer counts as fresh. The read of the
 * member's own cohort uses the same span.
 */
export const FLEET_FRESH_MS = 30_000

async function getFleetApplication(): Promise<FleetApplication | null> {
  const application = applicationFromResponse(assertDone(await api(PATH)), "申请接口")
  return application === null ? null : parseFleetApplication(application, "申请接口")
}

/** The member's application; null before their first save. */
export const fleetApplicationQuery = (userId: OwnerUserId) =>
  queryOptions({
    queryKey: ["fleet", userId || SIGNED_OUT_OWNER, "application"],
    queryFn: getFleetApplication,
    staleTime: FLEET_FRESH_MS,
    meta: { keptOnDevice: true },
  })

/** Puts a write's answer into the cache. A read that began before the write would bring the earlier record back. */
export function cacheFleetApplication(
  cache: QueryClient,
  userId: OwnerUserId,
  application: FleetApplication,
) {
  // The key is taken from the query itself, so the record lands where the reads look, also for a
  // signed-out user.
  const { queryKey } = fleetApplicationQuery(userId)
  void cache.cancelQueries({ queryKey })
  cache.setQueryData(queryKey, application)
}

export async function saveFleetDraft(draft: FleetDraft): Promise<FleetApplication> {
  const answer = await putAction(PATH, trimmedFleetDraft(draft))
  return parseFleetApplication(applicationFromResponse(answer, "保存"), "保存")
}

/** Submits what is saved, so it has no body. */
export async function submitFleetApplication(): Promise<FleetApplication> {
  const answer = assertDone(await api(PATH, { method: "POST", identity: holdIdentity() }))
  const application = parseFleetApplication(applicationFromResponse(answer, "提交"), "提交")
  // An answer that still says `draft` is raised as a failure with its own wording, so a returned
  // application is never a draft.
  if (application.status === "draft") throw new WordedError("服务端尚未确认提交状态")
  return application
}
