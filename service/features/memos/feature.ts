import { randomUUID } from "node:crypto"
import * as v from "valibot"
import { type Community, defineState, deleteWhere } from "../../community"
import type { Feature } from "../../feature"
import { memberRouter, readBody, refusal } from "../../http/context"
import { LIN } from "../../members/ids"
import { DAY_MS, isoTime } from "../../time"
import { isBlockedBetween } from "../safety/blocks"

type Memo = { writerId: string; aboutUserId: string; text: string; createdAt: number }

const MemoSchema = v.object({
  aboutUserId: v.string(),
  text: v.pipe(v.string(), v.trim(), v.minLength(1), v.maxLength(2000)),
})

/** By id, the oldest first. */
const keptMemos = defineState(() => new Map<string, Memo>())

const memosBy = (community: Community, memberId: string | undefined) =>
  [...keptMemos(community).values()].filter(({ writerId }) => writerId === memberId)

const router = memberRouter()

router.post("/api/memos", async (c) => {
  const { community, member } = c.var
  const { aboutUserId, text } = await readBody(c, MemoSchema)
  if (!community.members.has(aboutUserId) || isBlockedBetween(community, member.id, aboutUserId)) {
    throw refusal(404, "没有找到这位同学")
  }
  const memo = { writerId: member.id, aboutUserId, text, createdAt: community.clock.now() }
  keptMemos(community).set(randomUUID(), memo)
  // A badge is seen by both, and would tell the other of the memo.
  return c.json({ ok: true, badgeCreated: false })
})

function sampleMemo(community: Community) {
  keptMemos(community).set(randomUUID(), {
    writerId: LIN,
    aboutUserId: "u-he-ting-lan",
    text: "船停在淀山湖，还没出过海。答应给她讲一次潮汐表，记得带上朱家尖的海图。",
    createdAt: community.clock.now() - 2 * DAY_MS,
  })
}

export const memos: Feature = {
  endpoints: [router],
  defaultSteps: [sampleMemo],
  profileFields(community, member, viewer) {
    const written = memosBy(community, viewer?.id).filter(({ aboutUserId }) => aboutUserId === member.id)
    const latest = written.at(-1)
    return latest
      ? {
          latestMemo: { text: latest.text, createdAt: isoTime(latest.createdAt) },
          myMemo: written.at(-2)?.text,
        }
      : {}
  },
  exportMember: (community, { id }) => ({ memos: memosBy(community, id) }),
  forgetMember: (community, { id }) =>
    deleteWhere(keptMemos(community), ({ writerId, aboutUserId }) => [writerId, aboutUserId].includes(id)),
}
