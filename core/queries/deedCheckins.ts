/*
 * Reads the member's deed check-ins, under a key that holds the user id so that two accounts on
 * one device never share a record. It waits for a signed-in member and does not retry.
 */
import { queryOptions } from "@tanstack/react-query"
import * as v from "valibot"
import { ApiError } from "../api/errors"
import { DeedCheckinSchema } from "../deedCheckin"
import { type OwnerUserId, SIGNED_OUT_OWNER } from "../stores/owner"
import { readableList } from "./recordFields"
import { readFromService } from "./serverQuery"

export const DEED_CHECKINS_PATH = "/api/me/deed-checkins"

const FRESH_MS = 30_000

/**
 * An answer without `ok` counts as true; one with `ok: false` does not fit.
 */
const DeedCheckinListSchema = v.object({
  ok: v.optional(v.literal(true), true),
  checkins: readableList(DeedCheckinSchema),
})

/** The newest first. */
export type DeedCheckinList = v.InferOutput<typeof DeedCheckinListSchema>

const deedCheckinsQueryKey = (userId: OwnerUserId) =>
  ["me", userId || SIGNED_OUT_OWNER, "deed-checkins"] as const

export function deedCheckinsQuery(userId: OwnerUserId) {
  return queryOptions({
    queryKey: deedCheckinsQueryKey(userId),
    queryFn: () => readFromService(DEED_CHECKINS_PATH, DeedCheckinListSchema).catch(noneForNotFound),
    staleTime: FRESH_MS,
    enabled: Boolean(userId),
    retry: false,
  })
}

/** The service may answer 404 for a member who has none. */
function noneForNotFound(error: unknown): DeedCheckinList {
  // Returned as a result, so the empty list is cached like any other; other errors still fail the
  // query.
  if (error instanceof ApiError && error.statusCode === 404) return { ok: true, checkins: [] }
  throw error
}
