/*
 * Lists, adds and removes the member's own places through one path. The list is cached for a
 * minute, and neither write touches that cache, so a caller who needs the change at once must
 * refresh it.
 */
import * as v from "valibot"
import { deleteAction, postAction } from "../api/actions"
import { SCHOOL_CODES } from "../campuses"
import type { HeldIdentity } from "../session/session"
import { SPOT_KINDS, TIP_VISIBILITIES } from "../spots"
import { optionalText, readableList } from "./recordFields"
import { serverQuery } from "./serverQuery"

const PATH = "/api/me/spots"
const FRESH_MS = 60_000

/**
 * An unknown `school` or `kind` fails the whole spot, while an unknown `tipVisibility` merely
 * becomes "anon".
 */
const MySpotSchema = v.object({
  id: v.string(),
  school: v.picklist(SCHOOL_CODES),
  kind: v.picklist(SPOT_KINDS),
  name: v.string(),
  tip: optionalText,
  tipVisibility: v.fallback(v.picklist(TIP_VISIBILITIES), "anon"),
})

export type MySpot = v.InferOutput<typeof MySpotSchema>

/** The places where the member usually eats, studies or walks. */
export const mySpotsQuery = () =>
  serverQuery({
    key: ["me-spots"],
    path: PATH,
    schema: v.object({ spots: readableList(MySpotSchema) }),
    staleTime: FRESH_MS,
    keptOnDevice: true,
  })

export const addMySpot = (spot: Omit<MySpot, "id">) => postAction(PATH, spot)

export const removeMySpot = (id: string, identity?: HeldIdentity) =>
  deleteAction(`${PATH}?id=${encodeURIComponent(id)}`, undefined, identity)
