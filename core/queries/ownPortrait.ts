/*
 * Reads two persona test fields out of the account record, under a key for each owner. An empty
 * `userId` keeps the query from running by itself.
 */
import * as v from "valibot"
import { isRecord } from "../json"
import type { OwnerUserId } from "../stores/owner"
import { SIGNED_OUT_OWNER } from "../stores/owner"
import { readableList } from "./readableList"
import { serverQuery } from "./serverQuery"

/**
 * Keeps the text values alone: `{ a: "x", b: 3 }` gives `{ a: "x" }`, and null gives `{}`.
 */
const textsOf = (record: unknown): Record<string, string> =>
  Object.fromEntries(
    Object.entries(isRecord(record) ? record : {}).filter(
      (entry): entry is [string, string] => typeof entry[1] === "string",
    ),
  )

const OwnPortraitSchema = v.object({
  portraitDims: readableList(v.string()),
  portraitDimKeys: v.pipe(v.optional(v.unknown(), {}), v.transform(textsOf)),
})

export const ownPortraitQuery = (userId: OwnerUserId) =>
  serverQuery({
    key: ["me", "portrait", userId || SIGNED_OUT_OWNER],
    path: "/api/me",
    schema: OwnPortraitSchema,
    staleTime: 30_000,
    enabled: Boolean(userId),
  })
