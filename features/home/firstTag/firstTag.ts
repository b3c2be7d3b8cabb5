import { queryOptions } from "@tanstack/react-query"
import { patchAction } from "@/core/api/actions"
import { hasTag, TAG_LIMITS } from "@/core/cardFields"
import { readOwnProfile } from "@/core/queries/ownProfile"
import { type SearchResult, searchPeople } from "@/core/queries/peopleSearch"
import type { HeldIdentity } from "@/core/session/session"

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
  const counts = new Map<string, number>()
  for (const tag of pool.flatMap(({ tags }) => tags.map((one) => one.trim()))) {
    if (tag && !hasTag(ownTags, tag)) counts.set(tag, (counts.get(tag) ?? 0) + 1)
  }
  return [...counts]
    .map(([tag, n]) => ({ tag, n }))
    .sort((a, b) => b.n - a.n || a.tag.localeCompare(b.tag))
    .slice(0, MOST_CANDIDATES)
}

/** The service takes the whole list, so the tag joins the one that it holds now: the cached one may be a day old. */
export async function addTag(tag: string, identity: HeldIdentity): Promise<"added" | "there" | "full"> {
  const { tags, isFallback } = await readOwnProfile()
  if (isFallback) throw new Error("A sample's tags must not replace the member's")
  if (hasTag(tags, tag)) return "there"
  if (tags.length >= TAG_LIMITS.entries) return "full"
  await patchAction("/api/me", { tags: [...tags, tag] }, identity)
  return "added"
}
