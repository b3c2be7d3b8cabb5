import * as v from "valibot"
import type { InboxNotice } from "@/core/queries/inbox"
import type { UserKind } from "@/core/queries/portraitPct"
import { looseText } from "@/core/queries/recordFields"
import type { ReportTargetType } from "@/core/ugc"
import { resolvePushHref } from "@/shell/services/pushHref"
import { type Href, threadHref } from "@/ui/navigation"
import type { Language } from "@/ui/texts/pairs"
import { withBeijingTime } from "@/ui/withBeijingTime"
import { type NoticeQuestion, noticeQuestion } from "../noticeQuestion"

const CHAT = "/(tabs)/chat"

const PayloadSchema = v.object({
  convId: looseText,
  dmId: looseText,
  /** Of the conversation's meetups the one that the notice is about. */
  relayCaseId: looseText,
  /** A question for the captain, in Chinese and in English. */
  seed: looseText,
  seedEn: looseText,
  href: looseText,
  peerId: looseText,
  introId: looseText,
  introStatus: looseText,
  fromUserId: looseText,
  sourceId: looseText,
  bottleId: looseText,
  proposalId: looseText,
  /** The time that the notice's body tells, by Beijing's clock. */
  meetingAt: looseText,
})

type Payload = v.InferOutput<typeof PayloadSchema>

const payloadOf = ({ payload }: InboxNotice): Payload => v.parse(PayloadSchema, payload ?? {})

/** Says whose time it tells where the device's clock shows another. */
export const toldBody = (notice: InboxNotice, language: Language): string =>
  withBeijingTime(notice.body, new Date(payloadOf(notice).meetingAt), language)

/** An answer to something of the member's own, which they can reward. */
export type Adoption =
  { of: "bounty" | "idea"; sourceId: string; actorId: string } | { of: "bottle"; bottleId: string }

export type IntroOffer = { form: "intro"; introId: string; status: string; requesterId: string }
export type PersonOffer = {
  form: "person"
  peerId: string
  destination: Href | undefined
  /** What the chat is asked, where that is the destination. */
  question: NoticeQuestion | undefined
}
export type LinkOffer = {
  form: "link"
  destination: Href
  /** What the chat is asked where the notice has no page of its own. */
  question: NoticeQuestion | undefined
  leadsTo: "thread" | "referral" | "page"
  adoption: Adoption | undefined
}

/** What a member can do with a notice. A bare one can only be marked as read. */
export type NoticeOffer = IntroOffer | PersonOffer | LinkOffer | { form: "bare" }

const seedIn = ({ seed, seedEn }: Payload, language: Language) => (language === "en" && seedEn) || seed

function pageOf(payload: Payload, language: Language): Href | undefined {
  const { convId, dmId, relayCaseId, href } = payload
  const seed = seedIn(payload, language)
  if (convId || dmId) return threadHref({ id: convId || dmId, meetupId: relayCaseId })
  // Like that of a push, an address that would leave the app counts as absent.
  const page = resolvePushHref({ href, seed }) ?? (seed && resolvePushHref({ href: CHAT, seed }))
  return page ? (page as Href) : undefined
}

const asksChat = (page: Href | undefined) => typeof page === "string" && /^(\/\(tabs\))?\/chat\?/.test(page)

function adoptionOf(kind: string, { sourceId, fromUserId, bottleId }: Payload): Adoption | undefined {
  if (kind === "bottle_reply" && bottleId) return { of: "bottle", bottleId }
  if (!sourceId || !fromUserId) return undefined
  if (kind === "bounty_response") return { of: "bounty", sourceId, actorId: fromUserId }
  return kind === "idea_response" ? { of: "idea", sourceId, actorId: fromUserId } : undefined
}

export function offerOf(notice: InboxNotice, userKind: UserKind | null, language: Language): NoticeOffer {
  const { kind } = notice
  const payload = payloadOf(notice)
  const { introId, introStatus, fromUserId, peerId, convId, dmId, relayCaseId } = payload
  if (kind === "intro_request" && introId)
    return { form: "intro", introId, status: introStatus || "pending", requesterId: fromUserId }
  const page = pageOf(payload, language)
  const question = page ? undefined : noticeQuestion(kind, userKind, language)
  const destination = page ?? (question && CHAT)
  // What is about a meetup leads there, and not to whom it is with.
  if (peerId && !relayCaseId) {
    const seed = seedIn(payload, language)
    const opener = seed && asksChat(page) ? ({ seed, personId: peerId, card: "opener" } as const) : undefined
    return { form: "person", peerId, destination, question: opener ?? question }
  }
  if (!destination) return { form: "bare" }
  return {
    form: "link",
    destination,
    question,
    leadsTo: convId || dmId ? "thread" : kind === "referral_new" ? "referral" : "page",
    adoption: adoptionOf(kind, payload),
  }
}

type ReportTarget = { targetType: ReportTargetType; targetId: string }

const REPORTABLE = ["idea_response", "bounty_response", "deed_thanks", "secretary"] as const

function contentOf(notice: InboxNotice): ReportTarget | undefined {
  const { kind, viewerIsAuthor, ugcTargetType, ugcTargetId } = notice
  const targetType = REPORTABLE.find((type) => type === ugcTargetType)
  if (viewerIsAuthor === false && targetType && ugcTargetId) return { targetType, targetId: ugcTargetId }
  const { proposalId } = payloadOf(notice)
  return kind === "secretary_invite" && proposalId
    ? { targetType: "secretary", targetId: proposalId }
    : undefined
}

/** What others wrote that stands behind a notice. */
export function reportTargetsOf(notice: InboxNotice, offer: NoticeOffer): ReportTarget[] {
  const intro: ReportTarget | undefined =
    offer.form === "intro" ? { targetType: "intro", targetId: offer.introId } : undefined
  return [intro, contentOf(notice)].filter((target) => target !== undefined)
}
