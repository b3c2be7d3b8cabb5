import { patchAction } from "@/core/api/actions"
import { fitCardText, joinTags } from "@/core/cardFields"
import type { UserKind } from "@/core/queries/portraitPct"
import type { HeldIdentity } from "@/core/session/session"
import { addToCard, readCard } from "@/core/writes/addToCard"
import { ownTexts } from "@/ui/texts/locale"
import type { ProfileChange } from "./profileBlock"

const TEXTS = {
  question: [
    (from: string, to: string) => `把「${from}」改成「${to}」？`,
    (from: string, to: string) => `Change "${from}" to "${to}"?`,
  ],
  kinds: {
    builder: ["动手做事的人", "a builder"],
    scout: ["四处发现的人", "a scout"],
    mover: ["说见就见的人", "a mover"],
    thinker: ["爱追问的人", "a thinker"],
    curator: ["牵线搭桥的人", "a connector"],
    lurker: ["安静看看的人", "a quiet reader"],
  } satisfies Record<UserKind, readonly [string, string]>,
} as const

const FIELDS = ["role", "company", "kind"] as const

/** What a reply would put in the place of something on the member's card. */
export type Replacement = {
  field: (typeof FIELDS)[number]
  from: string
  to: string
  /** Whose card it is. */
  held: HeldIdentity
}

export function replacementQuestion({ field, from, to }: Replacement): string {
  const { question, kinds } = ownTexts(TEXTS)
  const worded = (value: string) => (field === "kind" ? kinds[value as UserKind] : value)
  return question(worded(from), worded(to))
}

/**
 * Fills what is empty on the card and adds tags. A reply may quote what strangers have written, so what would replace
 * something is left to be asked.
 */
export const fillCard = (change: ProfileChange, held: HeldIdentity) =>
  addToCard(async (card) => {
    const tags = joinTags(card.tags, change.tags ?? [])
    const filled: Record<string, unknown> = tags.length > card.tags.length ? { tags } : {}
    const replacements: Replacement[] = []
    for (const field of FIELDS) {
      const to = field === "kind" ? change.kind : fitCardText(field, change[field] ?? "")
      const from = card[field] ?? ""
      if (!to || to === from) continue
      if (from.trim()) replacements.push({ field, from, to, held })
      else filled[field] = to
    }
    await patchAction("/api/me", filled, held)
    return { isChanged: Object.keys(filled).length > 0, replacements }
  })

/** For a member who agrees. Where the card has changed since they were asked, gives what stands there now instead. */
export async function replaceOnCard({ field, from, to, held }: Replacement): Promise<string | undefined> {
  const now = (await readCard())[field] ?? ""
  if (!["", from, to].includes(now)) return now
  await patchAction("/api/me", { [field]: to }, held)
  return undefined
}
