/*
 * Lets guests submit, list and withdraw messages for the wall, and lets the host decide on them. A
 * submission passes the checks in turn and is stored as pending; a decision or a withdrawal then
 * changes the status of that same stored object. Guests get back their own messages, the host
 * everybody's, and both go through messageRecord, which leaves the writer out. The guests' routes
 * need the event's pass, the review routes only the host's.
 */
import * as v from "valibot"
import { galaPhaseLocal } from "@/core/gala/clock"
import {
  GALA_MESSAGE_DECISIONS,
  GALA_MESSAGE_LENGTH,
  GALA_MESSAGE_PATH,
  GALA_MESSAGE_REVIEW_PATH,
  hasWords,
  OPEN_DECISIONS,
} from "@/features/gala/records/wallMessages"
import type { Community } from "../../../community"
import { holdsContactData } from "../../../contactData"
import { openRouter, readBody, refusal } from "../../../http/context"
import { requireGuest } from "../auction/guest"
import { requireHostPass, requirePass } from "../pass"
import type { LitTicket } from "../tickets"
import {
  addWallMessage,
  messageRecord,
  messagesBy,
  publicMessages,
  type WallMessage,
  wallMessages,
} from "./wallMessages"

/** A whole hall reads the wall, so it is stricter than a letter: no landline either, and no short link. */
const NUMBER_OR_LINK = /\d(?:[\s()-]*\d){6,}|:\/\/|\w\.(?:io|me|cc|app)\b/i

/**
 * Trimming comes before the length checks, so spaces at the ends don't count and aren't stored.
 */
const SubmitSchema = v.object({
  content: v.pipe(
    v.string(),
    v.trim(),
    v.minLength(GALA_MESSAGE_LENGTH.least),
    v.maxLength(GALA_MESSAGE_LENGTH.most),
  ),
  consentToBroadcast: v.optional(v.boolean()),
})
const WithdrawSchema = v.object({ messageId: v.string() })
const DecisionSchema = v.object({ ...WithdrawSchema.entries, status: v.picklist(GALA_MESSAGE_DECISIONS) })

/**
 * Anything else no longer stands: it can't be withdrawn again, and the same words may be submitted
 * anew.
 */
const isStanding = ({ status }: WallMessage) => status === "pending" || status === "approved"
const notFound = () => refusal(404, "没有找到这句话", { err: "not_found" })

const ownList = (community: Community, guest: LitTicket) => ({
  ok: true,
  messages: messagesBy(community, guest).map(messageRecord),
})
const hostList = (community: Community) => ({
  ok: true,
  messages: publicMessages(community).map(messageRecord),
})

export const messageEndpoints = openRouter()

messageEndpoints.get(GALA_MESSAGE_PATH, requirePass, (c) => {
  const { community, guest } = requireGuest(c)
  return c.json(ownList(community, guest))
})

messageEndpoints.post(GALA_MESSAGE_PATH, requirePass, async (c) => {
  const { community, guest } = requireGuest(c)
  const { content, consentToBroadcast } = await readBody(c, SubmitSchema)
  const now = community.clock.now()
  // Only submitting is tied to the live phase. Withdrawing and deciding have no such check.
  if (galaPhaseLocal(now) !== "live") throw refusal(403, "留言墙只在当晚活动进行时开放", { err: "not_live" })
  if (!consentToBroadcast) throw refusal(400, "请先同意这句话匿名上大屏", { err: "no_consent" })
  if (!hasWords(content)) throw refusal(400, "只有标点的话上不了大屏", { err: "no_words" })
  // The pattern needs at least seven digits with nothing but spaces, brackets or hyphens between
  // them: "010-6275 1234" matches, "2026 年 8 月 28 日" doesn't. NFKC turns full-width digits into
  // plain ones first.
  if (holdsContactData(content) || NUMBER_OR_LINK.test(content.normalize("NFKC")))
    throw refusal(400, "大屏上不能出现联系方式或链接，改一改再提交", { err: "unsafe" })

  // Sending the same words twice adds one message and answers with the list both times.
  const standsAlready = messagesBy(community, guest).some((own) => own.content === content && isStanding(own))
  if (!standsAlready) addWallMessage(community, guest, content, now)
  return c.json(ownList(community, guest))
})

messageEndpoints.delete(GALA_MESSAGE_PATH, requirePass, async (c) => {
  const { community, guest } = requireGuest(c)
  const message = wallMessages(community).get((await readBody(c, WithdrawSchema)).messageId)
  // An unknown id gives undefined, which isn't the guest either, so both cases get the same 404.
  if (message?.writer !== guest) throw notFound()
  // Withdrawing a message that no longer stands keeps its status and time, and still succeeds.
  if (isStanding(message)) Object.assign(message, { status: "archived", updatedAt: community.clock.now() })
  return c.json(ownList(community, guest))
})

messageEndpoints.get(GALA_MESSAGE_REVIEW_PATH, requireHostPass, (c) => c.json(hostList(c.var.community)))

messageEndpoints.post(GALA_MESSAGE_REVIEW_PATH, requireHostPass, async (c) => {
  const { community } = c.var
  const { messageId, status } = await readBody(c, DecisionSchema)
  const message = wallMessages(community).get(messageId)
  if (!message) throw notFound()
  // Repeating a decision leaves updatedAt alone. Otherwise a second approval would move the
  // message to the top of the wall.
  if (message.status !== status) {
    // The host's list may be older than a withdrawal, which no approval takes back.
    if (!OPEN_DECISIONS[message.status]?.includes(status))
      throw refusal(409, "这句话已被撤下或处理过了，请重新读取", { err: "already_decided" })
    Object.assign(message, { status, updatedAt: community.clock.now() })
  }
  return c.json(hostList(community))
})
