import { isMeantFor, lockOn } from "@/features/cards/cardKinds"
import { detectIntent } from "@/features/cards/detectIntent"
import { type Member, portraitPct } from "../../members/member"

/** Whether the app answers a question with a card of its own that this member gets open. */
export function opensCard(question: string, asker: Member): boolean {
  const intent = detectIntent(question)
  if (intent === null || intent === "match" || intent === "profile_build") return false
  return isMeantFor(intent, asker.kind) && !lockOn(intent, asker.kind, portraitPct(asker))
}
