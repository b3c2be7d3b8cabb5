import type { Community } from "../../../community"
import { LIN, XU } from "../../../members/ids"
import { HOUR_MS, MINUTE_MS } from "../../../time"
import { addMessage } from "../conversations"
import { openLinXuThread } from "./acceptedInvitation"

/** A relay brought Lin and Xu together: a meetup needs both to agree, and nobody has proposed one. */
export function relayThread(community: Community) {
  const now = community.clock.now()
  const conversation = openLinXuThread(
    community,
    {
      kind: "活动同行",
      message: "我们都标了周末的城市行走，从前门走到天坛，一起出发？",
      id: "5b0c7a52-3f1e-4c55-9d0e-6a1f0c2b7e41",
      relayIntentId: "a-walk-that-has-ended",
    },
    now - 5 * HOUR_MS,
  )
  addMessage(conversation, XU, "好呀，这条路我踩过一遍，有两处院子特别值得停。", now - 4 * HOUR_MS)
  addMessage(conversation, LIN, "听你带路。在哪儿碰头合适？", now - 50 * MINUTE_MS)
  conversation.readUntil.set(XU, now).set(LIN, now)
}
