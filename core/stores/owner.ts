import { isRecord } from "../json"

/** A stored object that belongs to one member. */
export type OwnedRow = Record<string, unknown> & { ownerUserId: string }

/** The signed-in member's id, or none: nobody owns nothing. */
export type OwnerUserId = string | null | undefined

/** Stands in a cache key for the member's id while nobody is signed in. */
export const SIGNED_OUT_OWNER = "__signed-out__"

const OWNER_MAX_LENGTH = 256

/** Whether records may be kept under this member's id; it is stored and compared as it stands. */
export const validOwnerUserId = (value: unknown): value is string =>
  typeof value === "string" && value.trim() !== "" && value.length <= OWNER_MAX_LENGTH

export const isOwnedStoredRow = (value: unknown): value is OwnedRow =>
  isRecord(value) && validOwnerUserId(value.ownerUserId)
