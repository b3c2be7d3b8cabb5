import { refusal } from "../../http/context"
import { type Member, portraitPct } from "../../members/member"

/** What takes other members' time is for those who have told enough about themselves. */
export function requirePortrait(member: Member, requiredPct: number): void {
  const currentPct = portraitPct(member)
  if (currentPct >= requiredPct) return
  throw refusal(403, `画像达到 ${requiredPct}% 后才能发出（当前 ${currentPct}%）`, {
    gated: "pct",
    requiredPct,
    currentPct,
  })
}
