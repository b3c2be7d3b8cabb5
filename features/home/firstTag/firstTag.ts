/*
 * Supplies the first-tag card with its two searches, its ranking of candidates and its write. The
 * ranking is a pure function over the pool, while the write reads the card afresh and answers with
 * an outcome that the caller acts on.
 */
import { queryOptions } from "@tanstack/react-query"
import { patchAction } from "@/core/api/actions"
import { hasTag, TAG_LIMITS } from "@/core/cardFields"
import { type SearchResult, searchPeople } from "@/core/queries/peopleSearch"
import type { HeldIdentity } from "@/core/session/session"
import { addToCard } from "@/core/writes/addToCard"

const MOST_CANDIDATES = 6

export const TAG_EDITOR = "/card-edit?section=tags"

/** An empty search answers with those who joined last. */
export const tagPoolQuery = () =>
  queryOptions({
    queryKey: ["first-tag", "pool"],
    queryFn: () => searchPeople({ text: "" }),
    staleTime: 600_000,
    retry: false,
  })

export const tagPayoffQuery = (tag: string) =>
  queryOptions({
    queryKey: ["first-tag", "payoff", tag],
    queryFn: () => searchPeople({ text: tag }),
    staleTime: 60_000,
    retry: false,
  })

/** The tags that the pool uses most and the member doesn't have. */
export function tagCandidates(pool: ReadonlyArray<Pick<SearchResult, "tags">>, ownTags: readonly string[]) {
  // Keys keep their case, so "AI" and "ai" are counted apart, although a member with "go" isn't
  // offered "GO".
  const counts = new Map<string, number>()
  for (const tag of pool.flatMap(({ tags }) => tags.map((one) => one.trim()))) {
    if (tag && !hasTag(ownTags, tag)) counts.set(tag, (counts.get(tag) ?? 0) + 1)
  }
  // Ties go by name, which keeps the order steady: "AI" and "Design" with 3 each come in that
  // order.
  return [...counts]
    .map(([tag, n]) => ({ tag, n }))
    .sort((a, b) => b.n - a.n || a.tag.localeCompare(b.tag))
    .slice(0, MOST_CANDIDATES)
}

export const addTag = (tag: string, identity: HeldIdentity): Promise<"added" | "there" | "full"> =>
  addToCard(async ({ tags }) => {
    // Asked before the limit, so that a full card that already has the tag answers "there".
    if (hasTag(tags, tag)) return "there"
    if (tags.length >= TAG_LIMITS.entries) return "full"
    // Sends the whole list, old tags first, since the service takes it as the new value.
    await patchAction("/api/me", { tags: [...tags, tag] }, identity)
    return "added"
  })
