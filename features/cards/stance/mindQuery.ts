/*
 * Builds the query for a member's recorded stances; the member's id is part of the key, so each
 * member has a cache entry apart from the others'.
 */
import * as v from "valibot"
import { looseText, readableList } from "@/core/queries/recordFields"
import { serverQuery } from "@/core/queries/serverQuery"

const StanceSchema = v.object({ id: v.string(), topic: looseText, stance: looseText, createdAt: looseText })

/** What the member made of the counter-arguments so far. */
export const mindQuery = (memberId: string | undefined) =>
  serverQuery({
    key: ["mind", memberId],
    path: "/api/mind",
    schema: v.object({ items: readableList(StanceSchema) }),
    staleTime: 10_000,
    keptOnDevice: true,
  })
