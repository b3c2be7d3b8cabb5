/*
 * Reads the member's own title from the service. A missing or null title comes out as null, while
 * one without a `pinText` string fails the whole read.
 */
import * as v from "valibot"
import { looseFlag } from "./recordFields"
import { serverQuery } from "./serverQuery"

const FRESH_MS = 300_000

const TitlesSchema = v.object({
  title: v.nullish(v.object({ pinText: v.string(), isCurrent: looseFlag }), null),
})

/** The title that the member holds or has held. */
export type TitlesRecord = v.InferOutput<typeof TitlesSchema>

export const ownTitleQuery = () =>
  serverQuery({
    key: ["titles", "me"],
    path: "/api/titles",
    schema: TitlesSchema,
    staleTime: FRESH_MS,
    keptOnDevice: true,
  })
