/*
 * Keeps the wall's posts by id, with answers, me-toos and votes nested in their post, so that
 * removing a post removes them too. addPost and addReply write; the visible and find helpers read
 * for a viewer and drop what a block hides. What they return are the stored objects, so a change
 * to a post's maps is a change to the state.
 */
import { randomUUID } from "node:crypto"
import type { UndertowKind, UndertowTopic } from "@/features/wall/record/vocabulary"
import { type Community, defineState } from "../../community"
import { isBlockedBetween } from "../safety/blocks"

export type Writing = { id: string; authorId: string; body: string; anonymous: boolean; createdAt: number }

export type Reply = Writing & {
  connectable: boolean
  /** The conversations that began with it, by the member who asked for each. */
  threadIds: Map<string, string>
}

export type Post = Writing & {
  kind: UndertowKind
  topic: UndertowTopic
  pollOptions: string[]
  /** When each member said it. */
  meToos: Map<string, number>
  /** The place of the option that each member chose. */
  votes: Map<string, number>
  /** Oldest first. */
  replies: Reply[]
}

/** By id. */
export const posts = defineState(() => new Map<string, Post>())

type NewPost = Omit<Post, "id" | "meToos" | "votes" | "replies"> & { id?: string }

export function addPost(community: Community, { id = randomUUID(), ...given }: NewPost): Post {
  const post: Post = { ...given, id, meToos: new Map(), votes: new Map(), replies: [] }
  posts(community).set(id, post)
  return post
}

/**
 * Appends, so the oldest-first order holds only if answers are added in the order of their times.
 */
export function addReply(post: Post, given: Omit<Reply, "id" | "threadIds">): Reply {
  const reply = { ...given, id: randomUUID(), threadIds: new Map() }
  post.replies.push(reply)
  return reply
}

/**
 * An anonymous writing is checked for a block on the wall, a named one without a place. Were both
 * checked alike, posts vanishing after a block by name would show who wrote them.
 */
const visibleOf = <Entry extends Writing>(community: Community, viewerId: string, entries: Entry[]) =>
  entries.filter(
    ({ authorId, anonymous }) =>
      !isBlockedBetween(community, viewerId, authorId, anonymous ? "wall" : undefined),
  )

export const visiblePosts = (community: Community, viewerId: string) =>
  visibleOf(community, viewerId, [...posts(community).values()])

export const visibleReplies = (community: Community, viewerId: string, post: Post) =>
  visibleOf(community, viewerId, post.replies)

export const findPost = (community: Community, viewerId: string, postId: string) =>
  visiblePosts(community, viewerId).find(({ id }) => id === postId)

/**
 * An answer on a post that is hidden from the viewer isn't found, even if its own author isn't
 * blocked.
 */
export function findReply(community: Community, viewerId: string, replyId: string) {
  for (const post of visiblePosts(community, viewerId)) {
    const reply = visibleReplies(community, viewerId, post).find(({ id }) => id === replyId)
    if (reply) return { post, reply }
  }
  return undefined
}
