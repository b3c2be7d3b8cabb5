import type { IntentKind } from "@/core/chat/intentKinds"
import type { UserKind } from "@/core/queries/portraitPct"
import type { ProfilePrompt } from "../card/prompt"

/** With `opens`, the hint begins with the step that adds to the portrait next. */
const HINTS: ReadonlyArray<{ below: number } & ({ hint: string } | { opens: string })> = [
  { below: 20, opens: "解锁精准匹配" },
  { below: 40, opens: '画像升到"活跃"层' },
  { below: 60, hint: "已超过 60% 同学 · 继续" },
  { below: 80, opens: '解锁"预判推荐"' },
  { below: 95, hint: '快了 · 距离"顶层稀缺"还差一步' },
  { below: 100, hint: "即将解锁最高层：AI 主动为你匹配" },
]

export function portraitHint(pct: number, step: string): string {
  const band = HINTS.find(({ below }) => pct < below)
  if (!band) return "画像已满 · 漾在全力为你运转"
  return "hint" in band ? band.hint : [step, band.opens].filter(Boolean).join("，")
}

const asking = (label: string, seed: string, card: IntentKind = "match"): ProfilePrompt => ({
  label,
  seed,
  about: { card },
})

const WEEKLY = asking("看周报", "本周回顾", "weekly_recap")

/** What the assistant is asked by the two buttons; without a first question the first one opens the persona tests. */
export const QUICK_PROMPTS: Record<
  UserKind | "unknown",
  readonly [primary: ProfilePrompt | undefined, secondary: ProfilePrompt]
> = {
  mover: [asking("⚡ 直接约人", "帮我在圈子里找 3 个这周可以直接约见的人"), WEEKLY],
  scout: [asking("发现新人", "帮我发现几个我还没聊过的圈内人"), WEEKLY],
  curator: [asking("发起一场局", "帮我组织一场这周的主题饭局", "meetup"), WEEKLY],
  lurker: [asking("看看在聊什么", "帮我看看圈子里这周在讨论什么"), WEEKLY],
  builder: [asking("最近有推进？", "帮我记下最近的进展，再推荐一个值得碰撞的人"), WEEKLY],
  thinker: [
    asking("有想法要测试？", "我有个观点想测试，帮我找漏洞或找个可以辩的人"),
    asking("本周值得想什么", "本周有什么值得深入思考的话题，给我提一个让我不舒服的方向"),
  ],
  unknown: [undefined, WEEKLY],
}
