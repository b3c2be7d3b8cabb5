/*
 * Keeps one set of highlights per member in a map that belongs to the community. A GET reads the
 * set, and a POST replaces it with either the text sent or a draft made from the member. A member
 * without an entry reads as NO_HIGHLIGHTS, in the endpoint and in the export alike.
 */
import * as v from "valibot"
import { HIGHLIGHT_LIMITS, type Highlights, isThinDraft } from "@/core/highlights"
import { type Community, defineState } from "../../community"
import type { Feature } from "../../feature"
import { memberRouter, readBody } from "../../http/context"
import { requiredText, trimmedText } from "../../http/textFields"
import { LIN } from "../../members/ids"
import { draftHighlights, NO_HIGHLIGHTS } from "./draftHighlights"

/** By member id. */
const storedHighlights = defineState(() => new Map<string, Highlights>())

const highlightsOf = (community: Community, memberId: string) =>
  storedHighlights(community).get(memberId) ?? NO_HIGHLIGHTS

const lines = ({ entries, length }: { entries: number; length: number }) =>
  v.pipe(v.array(requiredText(length)), v.maxLength(entries))

/**
 * A save replaces the whole set, and `v.object` drops unknown keys, so a parsed body can be stored
 * as it is.
 */
const WriteSchema = v.union([
  v.object({ regenerate: v.literal(true), preview: v.optional(v.boolean()) }),
  v.object({
    headline: trimmedText(HIGHLIGHT_LIMITS.headline.length),
    points: lines(HIGHLIGHT_LIMITS.points),
    interests: lines(HIGHLIGHT_LIMITS.interests),
  }),
])

const router = memberRouter()

router.get("/api/me/highlights", (c) => c.json(highlightsOf(c.var.community, c.var.member.id)))

/** A draft is stored like a save, unless it is a preview or the card gave nothing to draw on. */
router.post("/api/me/highlights", async (c) => {
  const { community, member } = c.var
  const body = await readBody(c, WriteSchema)
  // Only the first shape of the union has this key, so its presence also narrows the type of
  // `body`.
  const isDraft = "regenerate" in body
  const highlights = isDraft ? draftHighlights(member) : body
  // The draft is returned even when it isn't stored, so the next GET can differ from this answer.
  if (!(isDraft && (body.preview || isThinDraft(highlights))))
    storedHighlights(community).set(member.id, highlights)
  return c.json(highlights satisfies Highlights)
})

function linsHighlights(community: Community) {
  storedHighlights(community).set(LIN, {
    headline: "教会了一只机械臂叠衣服",
    points: ["公开了一万两千段叠衣服的数据", "带队拿过全国机器人大赛二等奖", "研究生会部长"],
    interests: ["十四岁起开帆船，绕过三回普陀山", "连续早起 400 多天"],
  })
}

export const highlights: Feature = {
  endpoints: [router],
  scenes: { highlights: { steps: [linsHighlights] } },
  defaultSteps: [linsHighlights],
  exportMember: (community, { id }) => ({ highlights: highlightsOf(community, id) }),
  // `delete` tells whether there was an entry, which makes the count 1 or 0.
  forgetMember: (community, { id }) => Number(storedHighlights(community).delete(id)),
}
