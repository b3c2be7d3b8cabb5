/*
 * Ties the wall into the rest of the service: its endpoints, its scenes, and the hooks through
 * which others ask who wrote something, what is new, and what to export or delete. Lookups made
 * for a viewer go through findPost, findReply and visibleReplies and so respect blocks, while the
 * echo, the export and the deletion work on the whole store. The state kept here is the time of
 * the last look, which markEchoSeen sets and newResonance reads.
 */
import { cutText } from "@/core/cutText"
import { type Community, defineState, deleteWhere } from "../../community"
import type { Feature } from "../../feature"
import type { Member } from "../../members/member"
import { standInFor } from "../safety/standIns"
import { findPost, findReply, posts, visibleReplies, type Writing } from "./posts"
import { forgetPseudonyms, pseudonymOf } from "./pseudonyms"
import { longWall, sampleWall } from "./scenes/sampleWall"
import { wallEndpoints } from "./wallEndpoints"

const SNIPPET_LENGTH = 16

/** When each member last opened their echo. */
const echoSeenAt = defineState(() => new Map<string, number>())

function authorOf(community: Community, writing: Writing | undefined) {
  if (!writing?.anonymous) return writing?.authorId
  const { authorId } = writing
  return standInFor(community, authorId, "wall", `潮下 · ${pseudonymOf(community, authorId)}`)
}

const everyPost = (community: Community) => [...posts(community).values()]

/**
 * The me-toos on the member's posts since the last look, and the post that got most of them. Blocks don't count here:
 * a number that fell with one would tell who had said it.
 */
function newResonance(community: Community, { id }: Member) {
  const since = echoSeenAt(community).get(id) ?? 0
  const counted = everyPost(community)
    .filter(({ authorId }) => authorId === id)
    .map(({ body, meToos }) => ({
      snippet: cutText(body, SNIPPET_LENGTH),
      count: [...meToos].filter(([byId, at]) => at > since && byId !== id).length,
    }))
    .sort((one, other) => other.count - one.count)
  // Undefined for a member without posts. Counts of 3 and 2 name the first post beside a total of
  // 5; with nothing but zeros no post is named.
  const [first] = counted
  return {
    unseen: counted.reduce((sum, { count }) => sum + count, 0),
    post: first?.count ? { snippet: first.snippet } : undefined,
  }
}

function exportMember(community: Community, { id }: Member) {
  const all = everyPost(community)
  const isOwn = ({ authorId }: Writing) => authorId === id
  // Me-toos, votes, answers and threadIds carry other members' ids, so they are taken out of what
  // the member wrote.
  return {
    undertowPosts: all.filter(isOwn).map(({ meToos, votes, replies, ...written }) => written),
    undertowReplies: all.flatMap((post) =>
      post.replies.filter(isOwn).map(({ threadIds, ...written }) => ({ ...written, postId: post.id })),
    ),
    undertowReactions: all
      .filter(({ meToos, votes }) => meToos.has(id) || votes.has(id))
      .map((post) => ({ postId: post.id, meToo: post.meToos.has(id), pollIdx: post.votes.get(id) ?? null })),
  }
}

function forgetMember(community: Community, { id }: Member): number {
  echoSeenAt(community).delete(id)
  forgetPseudonyms(community, id)
  // Own posts go first, each counted as one whatever answers it held, so that the loop counts only
  // what the member left on others' posts.
  let count = deleteWhere(posts(community), ({ authorId }) => authorId === id)
  for (const post of everyPost(community)) {
    const kept = post.replies.filter(({ authorId }) => authorId !== id)
    count +=
      post.replies.length - kept.length + Number(post.meToos.delete(id)) + Number(post.votes.delete(id))
    post.replies = kept
  }
  return count
}

export const wall: Feature = {
  endpoints: [wallEndpoints],
  scenes: { wall: { steps: [sampleWall] }, "long-wall": { steps: [longWall] } },
  defaultSteps: [sampleWall],
  authors: {
    undertow_post: (community, id, viewer) => authorOf(community, findPost(community, viewer.id, id)),
    undertow_reply: (community, id, viewer) =>
      authorOf(community, findReply(community, viewer.id, id)?.reply),
  },
  watchable: {
    undertow(community, id, viewer) {
      const post = findPost(community, viewer.id, id)
      if (!post) return undefined
      const responses = visibleReplies(community, viewer.id, post)
        .filter(({ authorId }) => authorId !== viewer.id)
        .map(({ createdAt }) => ({ at: createdAt }))
      return { text: post.body, route: `/undertow/${id}`, responses }
    },
  },
  echoSignals: (community, member) => ({ echoes: newResonance(community, member) }),
  // A me-too must be later than this time to count as new.
  markEchoSeen: (community, { id }) => void echoSeenAt(community).set(id, community.clock.now()),
  exportMember,
  forgetMember,
}
