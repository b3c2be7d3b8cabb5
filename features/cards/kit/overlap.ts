import { characterCount } from "@/core/cutText"
import type { MemberCard } from "@/core/queries/members"

const piecesByMember = new WeakMap<MemberCard, ReadonlySet<string>>()

/** Every piece of one and of two units in a profile. Kept, since a card ranks the whole directory at every key. */
function piecesOf(member: MemberCard): ReadonlySet<string> {
  const known = piecesByMember.get(member)
  if (known) return known
  const words = [member.name, member.company, member.role, ...member.tags].join(" ").toLowerCase()
  const pieces = new Set<string>()
  for (let at = 0; at < words.length; at++) pieces.add(words.charAt(at)).add(words.slice(at, at + 2))
  piecesByMember.set(member, pieces)
  return pieces
}

/** How often a text holds each pair of neighbouring units; its last unit stands alone. */
function countPieces(text: string): Map<string, number> {
  const counts = new Map<string, number>()
  const length = characterCount(text)
  for (let at = 0; at < length; at++) {
    const piece = text.slice(at, at + 2)
    counts.set(piece, (counts.get(piece) ?? 0) + 1)
  }
  return counts
}

/**
 * The members whose profiles share the most with a text, the best first. Equals stay in the directory's order,
 * unless a jitter adds a random amount below it to every score.
 */
export function rankByOverlap(
  members: readonly MemberCard[],
  text: string,
  { count, jitter = 0 }: { count: number; jitter?: number },
): MemberCard[] {
  const counts = countPieces(text.toLowerCase())
  return members
    .map((member) => {
      let score = Math.random() * jitter
      for (const piece of piecesOf(member)) score += counts.get(piece) ?? 0
      return { member, score }
    })
    .sort((one, other) => other.score - one.score)
    .slice(0, count)
    .map(({ member }) => member)
}
