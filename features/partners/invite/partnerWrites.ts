/*
 * Describes the two writes of the invitation page, a direct invitation and a campus recruit, in
 * the shape the write hook takes: how to send, what to refresh, what to say on success or failure.
 * Each sends a request id made from its content along with that content. The answer to a recruit
 * is read leniently and then decides both the success message and the page that follows. Both
 * share one translation of failures.
 */
import * as v from "valibot"
import { postAction } from "@/core/api/actions"
import { ApiError, presentableServerText, refusalOf } from "@/core/api/errors"
import { campusSchool, SCHOOL_SLUG } from "@/core/campuses"
import { cutText } from "@/core/cutText"
import { isRecord } from "@/core/json"
import { ownValue } from "@/core/ownValue"
import { CHANGED_BY_INVITATION } from "@/core/queries/changedByInvitation"
import { podListQuery } from "@/core/queries/pods"
import { looseFlag, looseText } from "@/core/queries/recordFields"
import { ALL_SHOUTS } from "@/core/queries/shouts"
import { type Invitation, keepInOutbox } from "@/features/invitations/invitationWrite"
import type { PartnerInviteContext } from "@/shell/pending/partnerInvite"
import type { Href } from "@/ui/navigation"
import { SENT_INVITATIONS } from "@/ui/navigation"
import type { WriteOptions } from "@/ui/useWrite"
import {
  isPartnerGroupScene,
  PARTNER_GROUP_MAX_MEMBERS,
  PARTNER_GROUP_MIN_MEMBERS,
  PARTNER_SCENE_COPY,
} from "../partnerScenes"

// Neither write waits in the offline queue: it names a time, which may have passed when the network is back.

const GROUP_TITLE_MAX_LENGTH = 80

/**
 * Keyed by the error codes of the service. A code without an entry here is shown as it came if it
 * passes as presentable.
 */
const BY_ERROR: Record<string, string> = {
  cannot_meet_self: "不能邀请自己，换一位同学吧。",
  idempotency_conflict: "这次邀请内容发生了变化，请重新选择后再发。",
}

const BY_STATUS = new Map([
  [401, "登录已失效，请重新登录后再发。"],
  [404, "这位同学暂时不能接收邀请，换一位试试。"],
  [429, "邀请发得有点快，稍后再试。"],
])

/**
 * Goes from the most specific to the most general: the service's own error, then the status, then
 * a sentence about the network. A 404 with a readable reason shows that reason, and one without
 * shows the text for 404. Failures that are no ApiError have no status and get the last sentence.
 */
export function partnerFailureText(failure: unknown): string {
  const error = presentableServerText(refusalOf(failure).error)
  if (error) return ownValue(BY_ERROR, error) ?? error
  return (
    (failure instanceof ApiError && BY_STATUS.get(failure.statusCode)) || "邀请没有送达，请检查网络后重试。"
  )
}

export const directInvitationWrite = {
  async send(invitation, { requestId, identity }) {
    // The same three values are posted and handed to requestId, in this order, so a change of
    // recipient, kind or words also changes what the id is made from. A field added here joins
    // both.
    const content = { toUserId: invitation.to.id, kind: invitation.kind, message: invitation.message }
    const answer = await postAction("/api/meetup", {
      ...content,
      clientRequestId: requestId(Object.values(content)),
    })
    // A replayed one may have been answered since, and is in the service's list anyway.
    if (isRecord(answer) && typeof answer.id === "string" && !answer.replayed)
      keepInOutbox(invitation, answer.id, identity)
  },
  refreshes: CHANGED_BY_INVITATION,
  done: (_answer, { to }) => ({ text: `已送达 ${to.name} · 等 TA 回应`, href: SENT_INVITATIONS, ms: 3_000 }),
  failed: partnerFailureText,
} satisfies WriteOptions<Invitation, void>

export type Recruit = { context: PartnerInviteContext; whenText: string; text: string }

/**
 * A missing or non-numeric maximum becomes the app's own limit, so the message after publishing
 * has a number to show.
 */
const PublishedRecruitSchema = v.object({
  groupMode: looseFlag,
  podId: looseText,
  maxMembers: v.fallback(v.number(), PARTNER_GROUP_MAX_MEMBERS),
})

export type PublishedRecruit = v.InferOutput<typeof PublishedRecruitSchema>

/**
 * Both are needed: the flag without a pod id gives no group page to open, so such a recruit is
 * treated like one for a pair.
 */
const hasGroup = ({ groupMode, podId }: PublishedRecruit) => groupMode && podId !== ""

/** Where its author follows a recruit: in its group, or among their own shouts. */
export const recruitPage = (recruit: PublishedRecruit): Href =>
  hasGroup(recruit)
    ? { pathname: "/pod/[id]", params: { id: recruit.podId } }
    : "/channel?seg=shouts&tab=mine"

/**
 * The group fields are spread in only for a group scene; otherwise false is spread, which adds
 * nothing. The title joins the scene's noun and the place, such as 棋牌桌游搭子 · 新太阳学生中心 B104, and is
 * cut to 80.
 */
const shoutOf = ({ context: { scene, campus, place, venueId }, whenText, text }: Recruit) => ({
  type: "find",
  targetCampus: SCHOOL_SLUG[campusSchool(campus)],
  whenText,
  venueId,
  body: text,
  ...(isPartnerGroupScene(scene) && {
    groupMode: true,
    sceneKey: scene,
    groupTitle: cutText(`${PARTNER_SCENE_COPY[scene].noun} · ${place}`, GROUP_TITLE_MAX_LENGTH),
    minMembers: PARTNER_GROUP_MIN_MEMBERS,
    maxMembers: PARTNER_GROUP_MAX_MEMBERS,
  }),
})

export const recruitWrite = {
  async send(recruit, { requestId }) {
    const shout = shoutOf(recruit)
    // The whole shout goes into the id as JSON. shoutOf writes its keys in a fixed order, so the
    // same recruit gives the same string, and any changed field gives another.
    const clientRequestId = requestId(["partner-recruit", JSON.stringify(shout)])
    const answer = await postAction("/api/shouts", { ...shout, clientRequestId })
    // An answer that is no object is read as an empty one, so the fields take their lenient
    // values.
    return v.parse(PublishedRecruitSchema, isRecord(answer) ? answer : {})
  },
  refreshes: [ALL_SHOUTS, podListQuery()],
  // The count starts at 1 for the author: with a maximum of 5 it reads 1/5.
  done: (recruit) => ({
    text: hasGroup(recruit)
      ? `私聊群已建立 · 等搭子接住（1/${recruit.maxMembers}）`
      : "已发布 48 小时校区招募 · 有人接住后进入私信",
    href: recruitPage(recruit),
    ms: 3_600,
  }),
  failed: partnerFailureText,
} satisfies WriteOptions<Recruit, PublishedRecruit>
