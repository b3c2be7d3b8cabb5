import { randomUUID } from "node:crypto"
import type { ReferralKind, ReferralStatus } from "@/features/referrals/record/referral"
import { type Community, defineState } from "../../community"
import { newestFirst } from "../../records"
import { isBlockedBetween } from "../safety/blocks"
import { companyKey, isInDirectory } from "./directory"
import type { RecruitingSheet } from "./sheets"

export type Post = {
  id: string
  authorId: string
  kind: ReferralKind
  /** As it was typed. */
  company: string
  note: string
  status: ReferralStatus
  /** Only a scene has pictures: none can be added. */
  sheets: RecruitingSheet[]
  /** The owner has asked what the pictures say. */
  isSummarised: boolean
  /** Since an edit to a company outside the directory. A new post there is seen by whoever has its link. */
  ownerOnly: boolean
  createdAt: number
}

/** By id. */
export const posts = defineState(() => new Map<string, Post>())

type Given = Pick<Post, "authorId" | "kind" | "company" | "note"> & Partial<Post>

export function addPost(community: Community, given: Given): Post {
  const { id = randomUUID(), status = "open", sheets = [], createdAt = community.clock.now() } = given
  const post = { ...given, id, status, sheets, createdAt, isSummarised: false, ownerOnly: false }
  posts(community).set(id, post)
  return post
}

const allPosts = (community: Community) => [...posts(community).values()].reverse().sort(newestFirst)

export const postsBy = (community: Community, memberId: string) =>
  allPosts(community).filter(({ authorId }) => authorId === memberId)

export const isAt = (company: string) => (post: Post) => companyKey(post.company) === companyKey(company)

const counts = ({ status, company }: Post) => status === "open" && isInDirectory(company)

const isOpenTo = (community: Community, viewerId: string, { kind, status, ownerOnly, authorId }: Post) =>
  kind !== "seek" && status === "open" && !ownerOnly && !isBlockedBetween(community, viewerId, authorId)

/** The offers and passed-on openings on a member's wall, their own included. */
export const openingsFor = (community: Community, viewerId: string) =>
  allPosts(community).filter((post) => counts(post) && isOpenTo(community, viewerId, post))

/** The same for every viewer: a number that fell at a block would tell who has asked. */
export const openRequests = (community: Community) =>
  allPosts(community).filter((post) => post.kind === "seek" && counts(post))

/** Any post of the viewer's own, or an opening, which needn't stand on their wall. */
export function findPost(community: Community, viewerId: string, id: string): Post | undefined {
  const post = posts(community).get(id)
  return post && (post.authorId === viewerId || isOpenTo(community, viewerId, post)) ? post : undefined
}
