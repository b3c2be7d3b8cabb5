/*
 * Serves the wall to members: listing, publishing, reading, reacting, following, answering and
 * connecting. Posts and answers are looked up through the viewer's eyes, so one that a block hides
 * gets the same refusal as one that doesn't exist. Bodies are parsed against a schema, and texts
 * are searched for contact data before they are stored. Publishing and following start a watch,
 * and reading a post marks it seen. Refusals are thrown, so a handler that goes on has passed its
 * checks.
 */
import * as v from "valibot"
import type { WallPage } from "@/features/wall/record/undertowPost"
import { BODY_LENGTH, POLL_OPTIONS, UNDERTOW_KINDS, UNDERTOW_TOPICS } from "@/features/wall/record/vocabulary"
import { holdsContactData } from "../../contactData"
import { type MemberContext, memberRouter, readBody, refusal } from "../../http/context"
import { isRepeatedBy } from "../../records"
import { markWatchSeen, startWatching } from "../watches/feature"
import { connect } from "./connect"
import { answeredPostRecord, postRecord } from "./postRecords"
import { addPost, addReply, findPost, findReply, type Post, visiblePosts } from "./posts"

const LARGEST_PAGE = 30

/**
 * Trimmed before it is measured, so a text of spaces alone has length 0 and fails a minimum of 1.
 */
const text = (least: number, most: number) =>
  v.pipe(v.string(), v.trim(), v.minLength(least), v.maxLength(most))

const WRITING = { body: text(BODY_LENGTH.least, BODY_LENGTH.most), anonymous: v.boolean() }

/**
 * A poll needs its least number of options, and any other kind must have none; left out, they
 * count as an empty list.
 */
const PostSchema = v.pipe(
  v.object({
    ...WRITING,
    kind: v.picklist(UNDERTOW_KINDS.map(({ key }) => key)),
    topic: v.picklist(UNDERTOW_TOPICS.map(({ key }) => key)),
    pollOptions: v.optional(
      v.pipe(v.array(text(1, POLL_OPTIONS.length)), v.maxLength(POLL_OPTIONS.most)),
      [],
    ),
  }),
  v.check(({ kind, pollOptions: { length } }) =>
    kind === "poll" ? length >= POLL_OPTIONS.least : length === 0,
  ),
)
const ReplySchema = v.object({ ...WRITING, connectable: v.boolean() })
const ReactionSchema = v.variant("kind", [
  v.object({ kind: v.literal("metoo") }),
  v.object({ kind: v.literal("poll"), pollIdx: v.number() }),
])

function requirePost(c: MemberContext): Post {
  const post = findPost(c.var.community, c.var.member.id, c.req.param("id") ?? "")
  if (!post) throw refusal(404, "这条已经沉下去了")
  return post
}

function refuseContactData(...texts: string[]) {
  if (!texts.some(holdsContactData)) return
  const reason = "潮下不留联系方式和链接 · 删掉再发就好"
  throw refusal(403, reason, { blocked: true, reason })
}

/** A post's place in time, as a text that sorts. Unlike an offset it stays true when new posts arrive. */
const cursorOf = ({ createdAt, id }: Post) => `${String(createdAt).padStart(15, "0")}_${id}`

export const wallEndpoints = memberRouter()

/** The newest first. */
wallEndpoints.get("/api/undertow/posts", (c) => {
  const { community, member } = c.var
  const { topic, kind, cursor, limit } = c.req.query()
  // Cursors are compared as text, hence their padding with zeros: without it a time of 9 would
  // sort above 10. The id settles equal times, and the strict comparison keeps the last post
  // served from coming again.
  const rest = visiblePosts(community, member.id)
    .filter((post) => (!topic || post.topic === topic) && (!kind || post.kind === kind))
    .filter((post) => !cursor || cursorOf(post) < cursor)
    .sort((one, other) => (cursorOf(one) < cursorOf(other) ? 1 : -1))
  // A limit that is missing, 0 or no number means 30, and 100 is cut to 30.
  const page = rest.slice(0, Math.min(Number(limit) || LARGEST_PAGE, LARGEST_PAGE))
  const last = page.at(-1)
  return c.json({
    items: page.map((post) => postRecord(community, member, post)),
    nextCursor: last && rest.length > page.length ? cursorOf(last) : null,
  } satisfies WallPage)
})

wallEndpoints.post("/api/undertow/posts", async (c) => {
  const { community, member } = c.var
  const given = await readBody(c, PostSchema)
  refuseContactData(given.body, ...given.pollOptions)
  const post = { ...given, authorId: member.id, createdAt: community.clock.now() }
  // A repeat gets the id of the post that already stands, so a request sent twice is answered the
  // same way.
  const { id } = visiblePosts(community, member.id).find(isRepeatedBy(post)) ?? addPost(community, post)
  startWatching(community, member.id, { targetType: "undertow", targetId: id })
  return c.json({ ok: true, id })
})

wallEndpoints.get("/api/undertow/posts/:id", (c) => {
  const { community, member } = c.var
  const post = requirePost(c)
  markWatchSeen(community, member.id, { targetType: "undertow", targetId: post.id })
  return c.json(answeredPostRecord(community, member, post))
})

/** The first me-too and the first vote of a member stand; a repeat changes nothing. */
wallEndpoints.post("/api/undertow/posts/:id/react", async (c) => {
  const { community, member } = c.var
  const { meToos, votes, pollOptions } = requirePost(c)
  const reaction = await readBody(c, ReactionSchema)
  if (reaction.kind === "metoo") {
    if (!meToos.has(member.id)) meToos.set(member.id, community.clock.now())
    return c.json({ ok: true })
  }
  const { pollIdx } = reaction
  // The schema asks for no more than a number, so 7, -1 and 0.5 are caught here: none is a place
  // in a list of two.
  if (pollOptions[pollIdx] === undefined) throw refusal(400, "没有这个选项")
  // Without an earlier vote the choice is compared with itself and passes. The same choice again
  // passes too; another one gets 409.
  if ((votes.get(member.id) ?? pollIdx) !== pollIdx) throw refusal(409, "你已经投过票了")
  votes.set(member.id, pollIdx)
  return c.json({ ok: true })
})

wallEndpoints.post("/api/undertow/posts/:id/follow", (c) => {
  startWatching(c.var.community, c.var.member.id, { targetType: "undertow", targetId: requirePost(c).id })
  return c.json({ ok: true })
})

wallEndpoints.post("/api/undertow/posts/:id/reply", async (c) => {
  const { community, member } = c.var
  const post = requirePost(c)
  const given = await readBody(c, ReplySchema)
  refuseContactData(given.body)
  const reply = { ...given, authorId: member.id, createdAt: community.clock.now() }
  // Searches the stored answers, not just the visible ones, before adding another.
  const { id } = post.replies.find(isRepeatedBy(reply)) ?? addReply(post, reply)
  return c.json({ ok: true, id })
})

wallEndpoints.post("/api/undertow/replies/:id/connect", (c) => {
  const { community, member } = c.var
  const found = findReply(community, member.id, c.req.param("id"))
  if (!found) throw refusal(404, "这条回答已经不在了")
  const { post, reply } = found
  // The order decides the response: the author of a closed answer gets 403, not 400.
  if (!reply.connectable) throw refusal(403, "这位答主暂时没开放连接")
  if (reply.authorId === member.id) throw refusal(400, "这是你自己的回答")
  return c.json({ ok: true, convId: connect(community, member.id, post, reply) })
})
