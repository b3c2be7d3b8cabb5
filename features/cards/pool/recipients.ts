import type { MemberCard } from "@/core/queries/members"
import { namedIn } from "@/core/sentences/people"
import { rankByOverlap } from "../kit/overlap"

type Wanted = { text: string; query?: string; aiContent?: string; count: number }

/** Whose profiles are nearest to the text or, without one, to the question; else those whom the reply names. */
export function recipientsOf(members: readonly MemberCard[], { text, query = "", aiContent, count }: Wanted) {
  const words = text || query.trim()
  if (words) return rankByOverlap(members, words, { count })
  const named = namedIn(aiContent, members)
  return (named.length > 0 ? named : members).slice(0, count)
}
