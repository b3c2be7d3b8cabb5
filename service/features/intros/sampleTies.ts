/*
 * Sets up sample data in which two members each have a thread with Cheng, opened by an accepted
 * invitation and followed by a thank-you and an answer. Times are counted back from the
 * community's clock.
 */
import type { Community } from "../../community"
import { applyStep } from "../../scenes"
import { DAY_MS, HOUR_MS } from "../../time"
import { addMessage } from "../messages/conversations"
import { addAcceptedInvitation } from "../messages/scenes/acceptedInvitation"
import { sampleThreads } from "../messages/scenes/sampleThreads"

const CHENG = "u-cheng-mu-yuan"

const TIES = [
  {
    bridgeId: "u-zhou-yu",
    daysAgo: 24,
    kind: "喝咖啡",
    message: "牧远师兄，第一批电池包快出厂了，有几个拿不准的决定，想听听过来人的意见。",
    thanks: "昨天你问的那句「坏了谁去修」，我回去想了一夜。",
    answer: "想一夜算快的。下次把售后的账带来，我们一起算。",
  },
  {
    bridgeId: "u-he-ting-lan",
    daysAgo: 41,
    kind: "吃饭",
    message: "校友会上没聊完，找个中午接着说？我请。",
    thanks: "那家面馆确实好，难怪你不肯告诉别人。",
    answer: "现在你也得保密了。",
  },
]

/** Two members whom Lin knows also know Cheng, whom Lin doesn't. */
export function sampleTies(community: Community) {
  // Supplies Lin's side of the ties; the loop below only makes the threads with Cheng.
  applyStep(community, sampleThreads)
  for (const { bridgeId, daysAgo, thanks, answer, ...cause } of TIES) {
    // With `daysAgo` at 24 the thread opens 24 days back, the thanks come 21 days back and the
    // answer an hour later.
    const openedAt = community.clock.now() - daysAgo * DAY_MS
    const thread = addAcceptedInvitation(community, {
      ...cause,
      fromUserId: bridgeId,
      toUserId: CHENG,
      openedAt,
    })
    addMessage(thread, bridgeId, thanks, openedAt + 3 * DAY_MS)
    const last = addMessage(thread, CHENG, answer, openedAt + 3 * DAY_MS + HOUR_MS)
    // Marks the thread as read up to its last message for both members, so the sample starts with
    // nothing unread in it.
    for (const id of thread.memberIds) thread.readUntil.set(id, last.createdAt)
  }
}
