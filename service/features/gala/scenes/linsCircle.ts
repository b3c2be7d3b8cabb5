/*
 * Builds sample relations around Lin on the evening of the gala: touches, a conversation with one
 * message, and ticks between tickets. Touches and conversations go by member id and ticks by
 * ticket, so names are resolved in two ways here. The tickets of those who greet must be lit
 * first, as only the lighting knows the member.
 */
import { randomUUID } from "node:crypto"
import { GALA_EVENT_AT } from "@/core/gala/clock"
import { GALA_GREETING_ANCHOR } from "@/features/gala/records/markers"
import type { Community } from "../../../community"
import { LIN } from "../../../members/ids"
import { DAY_MS, isoTime, MINUTE_MS } from "../../../time"
import { addMessage, openConversation } from "../../messages/conversations"
import { touchKey, touchLog } from "../../touches/touches"
import { addTick } from "../petals"
import { ticketNamed } from "./admit"

const intoTheEvening = (minutes: number) => GALA_EVENT_AT + minutes * MINUTE_MS

function memberNamed(community: Community, name: string): string {
  const { lighting } = ticketNamed(community, name)
  if (!lighting) throw new Error(`"${name}" has not lit their name.`)
  return lighting.memberId
}

/**
 * The touch is written straight into the log under its own key, unmasked and already seen.
 */
function greet(community: Community, fromId: string, toId: string, at: number): void {
  const touch = { fromId, toId, kind: "poke", anchor: GALA_GREETING_ANCHOR, at } as const
  touchLog(community).set(touchKey(touch), { ...touch, isMasked: false, isSeen: true })
}

/** Gives Lin, who has a ticket, a greeting to answer, one that was answered, and a follow-up that is done. */
export function linsCircle(community: Community): void {
  greet(community, memberNamed(community, "霍启帆"), LIN, intoTheEvening(30))

  const ji = memberNamed(community, "纪南星")
  // The answer to the greeting of minute 5 and the opening of the conversation share this moment;
  // the message follows at minute 14.
  const openedAt = intoTheEvening(12)
  greet(community, LIN, ji, intoTheEvening(5))
  greet(community, ji, LIN, openedAt)
  const thread = openConversation(community, [LIN, ji], { kind: "互相回应", message: "" }, { openedAt })
  addMessage(thread, LIN, "看到你在找做过量产的人。我们刚踩完一轮坑，散场前聊两句？", intoTheEvening(14))

  const lin = ticketNamed(community, "林舟")
  const wen = ticketNamed(community, "闻笛")
  addTick(community, wen, lin, intoTheEvening(21))
  const doneAt = isoTime(intoTheEvening(50))
  // It is done at minute 50, well before it falls due a day after the event's start.
  addTick(community, lin, wen, intoTheEvening(20)).followUp = {
    id: randomUUID(),
    kind: "make_intro",
    note: "她缺一个合奏的人，带她去见隔壁桌拉二胡的师兄。",
    dueAt: isoTime(GALA_EVENT_AT + DAY_MS),
    status: "done",
    outcome: "fulfilled",
    revision: 2,
    completedAt: doneAt,
    createdAt: isoTime(intoTheEvening(20)),
    updatedAt: doneAt,
  }
}
