/*
 * Lets members publish, edit, close and answer referral posts. Each handler reads its body against
 * a schema first; the edit, status and summary routes then fetch the post through `requireOwnPost`
 * and change that stored object in place. Publishing and editing share `requireAcceptable`, which
 * must run before anything is written. A new opening is announced to those with an open request
 * for its company, while an edit or a change of status announces nothing. Refusals are thrown, so
 * a handler that gets past its checks goes on to the write.
 */
import * as v from "valibot"
import {
  REFERRAL_KINDS,
  REFERRAL_LIMITS,
  REFERRAL_STATUSES,
  type ReferralKind,
} from "@/features/referrals/record/referral"
import type { Community } from "../../community"
import { type MemberContext, memberRouter, readBody, refusal } from "../../http/context"
import { requiredText, trimmedText } from "../../http/textFields"
import { nameOf } from "../../members/memberCard"
import { bringTogether } from "../messages/bringTogether"
import { sendNotice } from "../notices/notices"
import { isBlockedBetween } from "../safety/blocks"
import { isInDirectory, listedName } from "./directory"
import { addPost, findPost, isAt, openRequests, type Post, posts, postsBy } from "./posts"
import { summaryOf } from "./sheets"

const GONE = "这条内推已下架或不存在"

const DUPLICATE_POST = "已有同公司同类型的发布 · 请进入「我的发布」继续编辑"
const DUPLICATE: Record<ReferralKind, string> = {
  offer: DUPLICATE_POST,
  broker: DUPLICATE_POST,
  seek: "已求过这家公司的内推 · 请进入「我的求推」修改",
}

/**
 * An edit replaces the whole text: leaving out `note` gives "" and so clears the old one. `images`
 * takes items of any shape, so that a filled list gets the refusal in `requireAcceptable` and not
 * a schema error.
 */
const WRITTEN = {
  company: requiredText(REFERRAL_LIMITS.company),
  note: v.optional(trimmedText(REFERRAL_LIMITS.note), ""),
  images: v.optional(v.array(v.unknown())),
}
const PostSchema = v.object({ kind: v.picklist(REFERRAL_KINDS), ...WRITTEN })
const EditSchema = v.object({ id: v.string(), ...WRITTEN })
const StatusSchema = v.object({ id: v.string(), status: v.picklist(REFERRAL_STATUSES) })
const ReachSchema = v.object({ toUserId: v.string(), referralId: v.string() })

/**
 * Returns the stored post itself, so what a handler assigns to it is kept. An unknown id and
 * another member's request get the same 404; another member's offer or broker post gets 403.
 */
function requireOwnPost({ var: { community, member } }: MemberContext, id: string): Post {
  const post = posts(community).get(id)
  if (post?.authorId === member.id) return post
  // To others a request doesn't exist.
  throw post && post.kind !== "seek" ? refusal(403, "当前账号无权修改这条内推") : refusal(404, GONE)
}

type Written = Pick<Post, "kind" | "company"> & { id?: string; images?: unknown[] }

/**
 * A new post comes without an `id`, so any post of the member's with the same company and kind
 * counts as a duplicate. An edit must pass its own `id`, or the post would collide with itself.
 */
function requireAcceptable({ var: { community, member } }: MemberContext, written: Written) {
  if (written.images?.length) throw refusal(422, "新配图暂停，请只发布文字", { code: "image_not_allowed" })
  const isDuplicate = postsBy(community, member.id)
    .filter(isAt(written.company))
    .some(({ id, kind }) => kind === written.kind && id !== written.id)
  if (isDuplicate) throw refusal(409, DUPLICATE[written.kind], { code: "duplicate_referral" })
}

/**
 * Tells those who have asked for the company, and returns how many they are. Nothing is sent across a block, but the
 * number stays: were it to fall, blocking somebody and posting would tell whether they have asked.
 */
function announceOpening(community: Community, { id, authorId, kind, company, note }: Post): number {
  // The author's own request is dropped before the count, blocked seekers only after it. With
  // three other seekers and one of them blocked, two notices go out and 3 is returned.
  const seekerIds = openRequests(community)
    .filter(isAt(company))
    .map((request) => request.authorId)
    .filter((seekerId) => seekerId !== authorId)
  const deed = kind === "broker" ? "在帮朋友招人" : "可以内推"
  for (const toUserId of seekerIds) {
    if (isBlockedBetween(community, authorId, toUserId)) continue
    // An empty note is filtered out of `body`, so the sentence doesn't end in a dangling colon.
    sendNotice(community, {
      toUserId,
      actorId: authorId,
      kind: "referral_new",
      title: `你在等的「${listedName(company)}」有新内推了`,
      body: [`${nameOf(community, authorId)}${deed}`, note].filter(Boolean).join("："),
      payload: { href: `/referrals/${id}` },
      content: { type: "referral", id },
    })
  }
  return seekerIds.length
}

export const writeEndpoints = memberRouter()

writeEndpoints.post("/api/referrals", async (c) => {
  const { community, member } = c.var
  const written = await readBody(c, PostSchema)
  requireAcceptable(c, written)
  const { kind, company, note } = written
  const post = addPost(community, { authorId: member.id, kind, company, note })
  const notified = kind === "seek" ? 0 : announceOpening(community, post)
  return c.json({ ok: true, id: post.id, notified, publiclyListed: isInDirectory(company) })
})

writeEndpoints.patch("/api/referrals", async (c) => {
  const { id, company, note, images } = await readBody(c, EditSchema)
  const post = requireOwnPost(c, id)
  requireAcceptable(c, { id, kind: post.kind, company, images })
  const publiclyListed = isInDirectory(company)
  // A corrected word leaves the post to whoever has its link.
  if (!isAt(company)(post)) post.ownerOnly = post.kind !== "seek" && !publiclyListed
  // This must come after the company comparison above, which needs the old value. Only an empty
  // `images` list can get this far, and it removes the sheets; leaving `images` out keeps them.
  Object.assign(post, { company, note, sheets: images ? [] : post.sheets })
  return c.json({ ok: true, publiclyListed, ownerOnly: post.ownerOnly })
})

writeEndpoints.post("/api/referrals/status", async (c) => {
  const { id, status } = await readBody(c, StatusSchema)
  requireOwnPost(c, id).status = status
  return c.json({ ok: true, status })
})

writeEndpoints.post("/api/referrals/reach", async (c) => {
  const { community, member } = c.var
  const { toUserId, referralId } = await readBody(c, ReachSchema)
  const post = findPost(community, member.id, referralId)
  // Also catches a post that wasn't found, since `undefined` equals no user id. From here on
  // `toUserId` is known to be the author, so the next check can only meet a member who is reaching
  // for their own post.
  if (post?.authorId !== toUserId) throw refusal(404, GONE)
  if (toUserId === member.id) throw refusal(400, "这是你自己发布的内推")
  const message = [post.company, post.note].filter(Boolean).join(" · ")
  const { id } = bringTogether(community, [member.id, toUserId], { kind: "内推", message })
  return c.json({ ok: true, conversationId: id })
})

writeEndpoints.post("/api/referrals/material-summary", async (c) => {
  const { id } = await readBody(c, v.object({ id: v.string() }))
  const post = requireOwnPost(c, id)
  // Only the first sheet is summarised, however many there are. The post is marked as summarised
  // after this check, so a refusal leaves it unchanged.
  const [cover] = post.sheets
  if (!cover) throw refusal(422, "这条内推没有可以提炼的图片")
  post.isSummarised = true
  return c.json({ ok: true, materialSummary: summaryOf(cover) })
})
