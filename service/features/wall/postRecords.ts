/*
 * Turns stored posts and answers into the records that a viewer receives. writingRecord makes the
 * part both share, postRecord adds the counts and the viewer's own choices, and answeredPostRecord
 * puts the answers on top. The author comes down to a label and to whether it is the viewer, so a
 * field added here must not bring authorId back in.
 */
import type { AnsweredPost, UndertowPost } from "@/features/wall/record/undertowPost"
import type { Community } from "../../community"
import type { Member } from "../../members/member"
import { schoolsOfNameless } from "../../members/memberCard"
import { isoTime } from "../../time"
import { isWatching } from "../watches/feature"
import { type Post, visibleReplies, type Writing } from "./posts"
import { pseudonymOf } from "./pseudonyms"

function authorLabel(community: Community, viewer: Member, { authorId, anonymous }: Writing): string {
  const author = community.members.get(authorId)
  if (!anonymous) return [author?.name || "一位同学", author?.school].filter(Boolean).join(" · ")
  const [schoolOf, pseudonym] = [schoolsOfNameless(community), pseudonymOf(community, authorId)]
  const [own, theirs] = [schoolOf(viewer), author ? schoolOf(author) : ""]
  // The pseudonym stands alone only when neither school is known. With one known the two differ,
  // and the label says neighbouring school.
  if (!own && !theirs) return pseudonym
  return `${pseudonym} · ${own === theirs ? "同校船员" : "邻校船员"}`
}

/** Field by field, so that the author's id can't slip through. */
const writingRecord = (community: Community, viewer: Member, writing: Writing) => ({
  id: writing.id,
  body: writing.body,
  createdAt: isoTime(writing.createdAt),
  anonymous: writing.anonymous,
  authorLabel: authorLabel(community, viewer, writing),
  viewerIsAuthor: writing.authorId === viewer.id,
})

/**
 * Me-toos and votes count in full, those of blocked members included, while replyCount leaves out
 * the answers this viewer can't see.
 */
export function postRecord(community: Community, viewer: Member, post: Post): UndertowPost {
  const pollTally: Record<string, number> = {}
  // Votes for options 1, 1 and 0 give { 0: 1, 1: 2 }; an option nobody chose has no key.
  for (const idx of post.votes.values()) pollTally[idx] = (pollTally[idx] ?? 0) + 1
  return {
    ...writingRecord(community, viewer, post),
    kind: post.kind,
    topic: post.topic,
    reactionCount: post.meToos.size,
    myReactions: post.meToos.has(viewer.id) ? ["metoo"] : [],
    pollOptions: post.pollOptions.map((label, idx) => ({ idx, label })),
    pollTally,
    myPollIdx: post.votes.get(viewer.id) ?? null,
    replyCount: visibleReplies(community, viewer.id, post).length,
  }
}

export const answeredPostRecord = (community: Community, viewer: Member, post: Post): AnsweredPost => ({
  ...postRecord(community, viewer, post),
  myFollowing: isWatching(community, viewer.id, { targetType: "undertow", targetId: post.id }),
  replies: visibleReplies(community, viewer.id, post).map((reply) => ({
    ...writingRecord(community, viewer, reply),
    connectable: reply.connectable,
  })),
})
