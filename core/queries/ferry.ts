import * as v from "valibot"
import { DU_DIRECTIONS, type DuDirection } from "../ferry"
import { filledText, looseFlag, looseText, orNull, orUndefined, peerName, readableList } from "./recordFields"
import { serverQuery } from "./serverQuery"

const TopicSchema = v.object({
  userId: filledText,
  name: peerName,
  school: looseText,
  grade: looseText,
  role: looseText,
  topic: looseText,
  isUserAuthored: looseFlag,
  viewerIsAuthor: orUndefined(v.boolean()),
  ugcTargetType: looseText,
  ugcTargetId: looseText,
})

export const DuOpeningSchema = v.object({ direction: v.picklist(DU_DIRECTIONS), topic: looseText })

/** What another member offers or seeks. */
export type DuTopic = v.InferOutput<typeof TopicSchema>
/** The member's own open direction. */
export type DuOpening = v.InferOutput<typeof DuOpeningSchema>

export const BOTH_SHORES = { queryKey: ["du"] }

/** Who has opened this direction; the member's own opening comes with either list. */
export const shoreQuery = (direction: DuDirection) =>
  serverQuery({
    key: [...BOTH_SHORES.queryKey, direction],
    path: `/api/du/list?dir=${direction}`,
    schema: v.object({
      list: readableList(TopicSchema),
      mine: orNull(DuOpeningSchema),
    }),
    staleTime: 30_000,
    retry: false,
    keptOnDevice: true,
  })
