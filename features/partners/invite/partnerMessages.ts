/*
 * Writes the two texts that a draft can send, one to a classmate and one to the campus. Both clean
 * and cut each part first, then join the lines that have something to say. They depend on their
 * arguments alone, so a preview and the message sent from it are the same string.
 */
import { CAMPUS_META } from "@/core/campuses"
import { cleanPartnerText, type PartnerInviteContext } from "@/shell/pending/partnerInvite"
import {
  isPartnerGroupScene,
  PARTNER_GROUP_MAX_MEMBERS,
  PARTNER_SCENE_COPY,
  VENUE_BOOKING_STATE_COPY,
} from "../partnerScenes"

type Plan = { context: PartnerInviteContext; timeLabel: string; note?: string }

/**
 * Drops undefined and empty strings alike, so an optional part can be passed as it is and leaves
 * no blank line.
 */
const joinLines = (lines: ReadonlyArray<string | undefined>): string => lines.filter(Boolean).join("\n")

const bookingSentence = ({ bookingState }: PartnerInviteContext) =>
  bookingState && VENUE_BOOKING_STATE_COPY[bookingState].sentence

/** What one classmate reads in their inbox. */
export function buildPartnerInviteMessage({
  peerName,
  context,
  timeLabel,
  note,
}: Plan & { peerName?: string }): string {
  const { noun, action } = PARTNER_SCENE_COPY[context.scene]
  // A name that is missing or blank cleans to nothing, and the greeting falls back to a general
  // word for a fellow student.
  const name = cleanPartnerText(peerName, 60) || "同学"
  const place = cleanPartnerText(context.place, 120)
  const time = cleanPartnerText(timeLabel, 80)
  const detail = cleanPartnerText(context.detail, 180)
  const ownWords = cleanPartnerText(note, 180)
  return joinLines([
    `${name}你好，我想约一个${noun}：${CAMPUS_META[context.campus].shortName} · 《${place}》，${time}。`,
    detail ? `这次想${action}，${detail}。` : `这次想${action}。`,
    bookingSentence(context),
    ownWords && `${ownWords}。`,
    "如果你也方便，接受后我们在私信里确认细节。",
  ])
}

/** What the whole campus reads. Its parts are cut shorter, so that it fits a shout. */
export function buildPartnerRecruitMessage({ context, timeLabel, note }: Plan): string {
  const { noun, action } = PARTNER_SCENE_COPY[context.scene]
  // With a label of 15 characters such as 12月30日 周三 19:00, the cuts allow 110 + 70 + 100 + 15 =
  // 295, which leaves 105 of the 400 for the fixed words. Raising a cut or lengthening a sentence
  // uses up that room.
  const detail = cleanPartnerText(context.detail, 110)
  const ownWords = cleanPartnerText(note, 70)
  return joinLines([
    `【${noun} · ${CAMPUS_META[context.campus].shortName}】${cleanPartnerText(context.place, 100)}`,
    `时间：${cleanPartnerText(timeLabel, 60)}`,
    detail ? `这次想${action}：${detail}` : `这次想${action}。`,
    bookingSentence(context),
    ownWords && `补充：${ownWords}`,
    isPartnerGroupScene(context.scene)
      ? `想参加可以直接接住；点击即实名加入私聊群，满 ${PARTNER_GROUP_MAX_MEMBERS} 人自动停止招募。`
      : "想参加可以直接接住；接住后我们在私信确认细节。",
  ])
}
