/*
 * Words a first invitation from a person's name, the reason they were suggested and the kind of
 * meetup, and keeps beside each sentence the field it came from. The reason is matched against
 * known patterns and worded anew; one that fits no pattern, or whose new sentence fails
 * draftHonestyViolation, adds no sentence. The trimming, cutting and length check at the end take
 * any text, drafted or typed.
 */
import { cutText } from "@/core/cutText"
import type { MeetupKind } from "@/core/writes/meetupInvite"
import { draftHonestyViolation } from "./draftHonesty"

export const MEETUP_MESSAGE_MIN = 5
export const MEETUP_MESSAGE_MAX = 1_000

export const BERTH_INVITE_KINDS = ["喝咖啡", "吃饭", "线上30分钟"] as const satisfies MeetupKind[]
export type BerthInviteKind = (typeof BERTH_INVITE_KINDS)[number]

export const BERTH_KIND_LABELS: Record<BerthInviteKind, string> = {
  喝咖啡: "喝咖啡",
  吃饭: "吃饭",
  线上30分钟: "线上 30 分钟",
}

const KIND_SENTENCES: Record<BerthInviteKind, string> = {
  喝咖啡: "想约你喝杯咖啡聊聊，30 分钟就行，时间你定。",
  吃饭: "想约你吃顿饭聊聊，时间你定。",
  线上30分钟: "想约你线上聊 30 分钟，时间你定。",
}

/**
 * `shape` must capture the shared thing as its first group: parseBerthReason reads group 1, and
 * reasonSentences hands it to both `text` and `note`.
 */
type ReasonForm = { shape: RegExp; text: (shared: string) => string; note: (shared: string) => string }

/** The forms in which the service words an overlap; the first that fits holds. */
const REASON_FORMS = {
  tag: {
    shape: /^都在关注「(.+)」$/,
    text: (tag) => `看你也在关注「${tag}」，我这边也在看这块。`,
    note: (tag) => `双方标签都有「${tag}」（berth 理由：都在关注「${tag}」）`,
  },
  archetype: {
    shape: /^0*([1-9]\d*) 张人格卡跟你同款$/,
    // The shape drops leading zeros and refuses a bare zero: "03 张人格卡跟你同款" gives 3, while "0
    // 张人格卡跟你同款" gives no reason.
    text: (count) => `我们有 ${count} 张人格卡是同款。`,
    note: (count) => `${count} 个维度选到同一原型（berth 理由：${count} 张人格卡跟你同款）`,
  },
  year: {
    shape: /^同是 ((?:19|20)\d\d) 级$/,
    text: (year) => `我们同是 ${year} 级。`,
    note: (year) => `同届 ${year}（berth 理由：同是 ${year} 级）`,
  },
  school: {
    shape: /^同是(.+)校友$/,
    text: (school) => `我们同是${school}校友。`,
    note: (school) => `同校 ${school}（berth 理由：同是${school}校友）`,
  },
  company: {
    shape: /^同在 (.+)$/,
    text: (company) => `我们同在 ${company}。`,
    note: (company) => `同公司 ${company}（berth 理由：同在 ${company}）`,
  },
} satisfies Record<string, ReasonForm>

type Overlap = keyof typeof REASON_FORMS

export type BerthReason = { type: Overlap; shared: string } | { type: "none" }

export function parseBerthReason(reason = ""): BerthReason {
  for (const type of Object.keys(REASON_FORMS) as Overlap[]) {
    // The captured part is trimmed as well, so 都在关注「 」 leaves an empty string and doesn't count as
    // a match.
    const shared = REASON_FORMS[type].shape.exec(reason.trim())?.[1]?.trim()
    if (shared) return { type, shared }
  }
  return { type: "none" }
}

/** `note` tells the member where the words come from. */
type DraftSentence = {
  text: string
  field: "berth.name" | "berth.reason" | "invite.kind"
  note: string
}

export type BerthInviteDraft = {
  kind: BerthInviteKind
  text: string
  sentences: DraftSentence[]
  reason: BerthReason
}

function reasonSentences(reason: BerthReason): DraftSentence[] {
  if (reason.type === "none") return []
  const form = REASON_FORMS[reason.type]
  const text = form.text(reason.shared)
  // A refused sentence is left out of the draft, yet the draft's `reason` still holds the parsed
  // overlap.
  return draftHonestyViolation(text) ? [] : [{ text, field: "berth.reason", note: form.note(reason.shared) }]
}

/** An invitation made only of what can be shown to be true. */
export function buildBerthInviteDraft(
  person: { name: string; reason?: string },
  kind: BerthInviteKind,
): BerthInviteDraft {
  const name = person.name.trim() || "同学"
  const reason = parseBerthReason(person.reason)
  const sentences: DraftSentence[] = [
    {
      text: `${name}你好，我们还没打过招呼。`,
      field: "berth.name",
      note: `称呼来自 berth.name「${name}」；「还没打过招呼」来自船位候选池只收未建会话的人`,
    },
    ...reasonSentences(reason),
    { text: KIND_SENTENCES[kind], field: "invite.kind", note: `你选的邀约形式：${BERTH_KIND_LABELS[kind]}` },
  ]
  // Joined without a separator, since each sentence brings its own closing punctuation.
  return { kind, text: sentences.map(({ text }) => text).join(""), sentences, reason }
}

export const normalizeInviteMessage = (text: string) => cutText(text.trim(), MEETUP_MESSAGE_MAX)

/**
 * Measured after trimming, so padding doesn't help: three characters among ten spaces count as 3
 * and fall short of 5.
 */
export const inviteMessageIsSendable = (text: string) =>
  normalizeInviteMessage(text).length >= MEETUP_MESSAGE_MIN
