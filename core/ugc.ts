import * as v from "valibot"
import { readAnswer } from "./api/api"
import { presentableServerText, WordedError } from "./api/errors"
import { fetchWithRetry } from "./api/fetchWithRetry"
import { apiBase } from "./api/origin"
import { isRecord, readRecord } from "./json"
import { holdIdentity } from "./session/session"

/** What members write for one another, and can therefore report. */
const REPORT_TARGET_TYPES = [
  "user",
  "profile",
  "idea",
  "bounty",
  "shout",
  "bottle",
  "inbox",
  "meetup",
  "intro",
  "dm_message",
  "whisper",
  "pod_message",
  "undertow_post",
  "undertow_reply",
  "spot_tip",
  "spot_review",
  "referral",
  "secretary",
  "idea_response",
  "bounty_response",
  "bottle_reply",
  "deed_thanks",
  "expedition",
  "du_topic",
  "curator_theme",
  "meetup_plan",
] as const

export type ReportTargetType = (typeof REPORT_TARGET_TYPES)[number]

type Authored = {
  isUserAuthored: boolean
  viewerIsAuthor?: boolean
  ugcTargetType: string
  ugcTargetId: string
}

/** Only what is known to be another member's own words, and has a name under which to report it. */
export const isReportableAs = (type: ReportTargetType, record: Authored): boolean =>
  record.isUserAuthored &&
  record.viewerIsAuthor === false &&
  record.ugcTargetType === type &&
  record.ugcTargetId !== ""

const AppliedSchema = v.looseObject({
  ok: v.literal(true),
  /** What the service wants the member to know. */
  hint: v.pipe(v.optional(v.unknown()), v.transform(presentableServerText)),
})

export type UgcReply = v.InferOutput<typeof AppliedSchema>

/** Anything but a clear yes is a failure: the member must not feel safe for nothing. */
function assertUgcActionApplied(reply: unknown): UgcReply {
  const applied = readRecord(AppliedSchema, reply)
  if (applied) return applied
  const reason = isRecord(reply) ? presentableServerText(reply.reason) : undefined
  if (reason) throw new WordedError(reason)
  throw new WordedError("安全操作没有完成，请稍后再试", "That was not completed, please try again later")
}

/** Posts with the token of who is signed in now, also when a second request follows after a wait. */
function postAsMember() {
  const { token } = holdIdentity()
  const headers = { "Content-Type": "application/json", ...(token && { Authorization: `Bearer ${token}` }) }
  return async (path: string, body: Record<string, string>): Promise<UgcReply> => {
    const request = { method: "POST", headers, body: JSON.stringify(body) }
    return assertUgcActionApplied(await readAnswer(await fetchWithRetry(apiBase() + path, request)))
  }
}

export async function reportContent(
  targetType: ReportTargetType,
  targetId: string,
  reason: string,
): Promise<UgcReply> {
  const post = postAsMember()
  const reply = await post("/api/report", { targetType, targetId, reason })
  // The letters have moderators of their own.
  if (targetType === "bottle") await post("/api/bottle/report", { bottleId: targetId, reason })
  return reply
}

/** The service finds the author. */
export const blockContentAuthor = (targetType: ReportTargetType, targetId: string): Promise<UgcReply> =>
  postAsMember()("/api/block", { targetType, targetId, action: "block" })

export const blockUser = (targetUserId: string, action: "block" | "unblock" = "block"): Promise<UgcReply> =>
  postAsMember()("/api/block", { targetUserId, action })
