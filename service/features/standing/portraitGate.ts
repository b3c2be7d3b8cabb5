import { refusal } from "../../http/context"
import { type Member, portraitPct } from "../../members/member"

/** What takes other members' time is for those who have told enough about themselves. */
export function requirePortrait(member: Member, requiredPct: number, step = "发出"): void {
  const currentPct = portraitPct(member)
  if (currentPct >= requiredPct) return
  throw refusal(403, `画像达到 ${requiredPct}% 后才能${step}（当前 ${currentPct}%）`, {
    gated: "pct",
    requiredPct,
    currentPct,
  })
}
