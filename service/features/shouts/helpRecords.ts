/*
 * Keeps the record of help given on a caught shout. The catcher opens it with recordHelp and the
 * author settles it with answerHelp; both write through storeHelp, which also renews the helper's
 * favour and the pair's badge. These share the record's id, so each later write replaces the
 * earlier one. An unanswered record counts from a set time on, a confirmed one at once, a disputed
 * one not at all.
 */
import { randomUUID } from "node:crypto"
import { resolveDeedScene } from "@/core/deeds/deedScene"
import type { Community } from "../../community"
import { refusal } from "../../http/context"
import { nameOf } from "../../members/memberCard"
import { awardBadge, badges } from "../badges/badges"
import { sendNotice } from "../notices/notices"
import { sendEvent } from "../realtime/channels"
import { favours } from "../standing/standing"
import { type HelpRecord, helpCountsFrom, helpStateOf, type StoredShout } from "./shouts"
import { threadOf } from "./shoutViews"

export type HelpAnswer = { action: "confirm" | "dispute"; thanks?: string }

const BADGE_KINDS: Record<StoredShout["type"], string> = {
  campus: "deed_campus_entry",
  meal: "deed_meal",
  coffee: "deed_coffee",
  find: "deed_find",
  custom: "deed_custom",
}

/** Keeps the helper's profile and the pair's badge in step with the record. */
function storeHelp(community: Community, shout: StoredShout, help: HelpRecord): void {
  const { id, helperId, answer } = help
  shout.help = help
  announcePin(community, shout)
  // Removed before the answer is looked at: a dispute leaves neither behind, and anything else is
  // written anew below.
  favours(community).delete(id)
  badges(community).delete(id)
  if (answer === "disputed") return

  // Undefined means that it counts already. Only an unanswered record waits for its time.
  const countsFrom = answer ? undefined : helpCountsFrom(help)
  const kind = shout.type === "campus" ? "campus_visit" : "shout"
  favours(community).set(id, { helperId, helpedId: shout.authorId, kind, countsFrom })
  // Confirmed after one day, the badge is dated to that moment; confirmed after five, to the third
  // day, when the help began to count by itself.
  awardBadge(community, {
    id,
    kind: BADGE_KINDS[shout.type],
    memberIds: [shout.authorId, helperId],
    place: "",
    occasion: "喊一声",
    createdAt: countsFrom ?? Math.min(community.clock.now(), helpCountsFrom(help)),
    countsFrom,
  })
}

/** The thread of the two may pin another shout for either now. */
function announcePin(community: Community, shout: StoredShout): void {
  const thread = threadOf(community, shout)
  // Where the thread already pins this shout there is nothing new to tell.
  if (!thread || thread.shoutId === shout.id) return
  for (const memberId of thread.memberIds) sendEvent(community, memberId, "dm-plan", { convId: thread.id })
}

/** A repeat changes nothing and succeeds: the first answer may have been lost. */
export function recordHelp(
  community: Community,
  shout: StoredShout,
  helperId: string,
  recordedAt = community.clock.now(),
): void {
  if (shout.catcherId !== helperId) throw refusal(403, "只有接住这声喊的人才能记一笔")
  if (resolveDeedScene(shout)) throw refusal(409, "这件事请回到 100 件事里记")
  // Has to stand before the check for a repeat, which would otherwise report success on a disputed
  // record.
  if (shout.help?.answer === "disputed") throw refusal(409, "对方说这次没办成，不能再记了")
  if (shout.help) return

  // The caller may give an earlier time, which the record and its notice then share.
  storeHelp(community, shout, { id: randomUUID(), helperId, recordedAt })
  sendNotice(community, {
    toUserId: shout.authorId,
    actorId: helperId,
    kind: "deed_reported",
    title: `${nameOf(community, helperId)} 说帮你办好了，确认一下？`,
    body: shout.body,
    payload: { dmId: threadOf(community, shout)?.id, relayCaseId: shout.id },
    createdAt: recordedAt,
  })
}

/** The author's word is final. Help that counts by the clock can still be thanked for, but no longer disputed. */
export function answerHelp(
  community: Community,
  shout: StoredShout,
  help: HelpRecord,
  { action, thanks }: HelpAnswer,
): void {
  const answer = action === "confirm" ? "confirmed" : "disputed"
  // A second confirmation ends here, so it sends no further notice and its thanks aren't taken
  // over.
  if (help.answer === answer) return
  const state = helpStateOf(community, help)
  // Pending help takes either answer. Help confirmed by the clock alone takes only a confirmation,
  // and disputed help can't be turned into confirmed.
  if (state !== "pending" && state !== answer) throw refusal(409, "这一笔已经定下了，不能再改")

  if (answer === "disputed") {
    storeHelp(community, shout, { ...help, answer })
    return
  }
  storeHelp(community, shout, { ...help, answer, thanks })
  sendNotice(community, {
    toUserId: help.helperId,
    actorId: shout.authorId,
    kind: "deed_confirmed",
    title: `${nameOf(community, shout.authorId)} 确认了你的帮忙，已记进你的档案`,
    body: thanks,
    content: thanks ? { type: "deed_thanks", id: help.id } : undefined,
    payload: { dmId: threadOf(community, shout)?.id, relayCaseId: shout.id },
  })
}
