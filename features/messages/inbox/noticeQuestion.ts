import type { IntentKind } from "@/core/chat/intentKinds"
import type { UserKind } from "@/core/queries/portraitPct"
import type { QuestionAbout } from "@/shell/handOffs"
import { type Language, sideOf, type TextPair } from "@/ui/texts/pairs"

const RECAP_SEED: TextPair = ["本周回顾", "My weekly recap"]
const RECAP_SEEDS = new Map<UserKind | null, TextPair>([
  ["thinker", ["帮我找这周最值得反驳的一个判断", "Find the one judgment most worth challenging this week"]],
  [
    "scout",
    ["帮我看看这周圈子里有哪些我可能错过的人", "Show me people in the community I may have missed this week"],
  ],
  ["curator", ["这周的局有没有后续值得跟进的", "Which events from this week are worth following up?"]],
])
const CAPSULE_SEED: TextPair = ["时间胶囊送达了一封", "A time capsule has arrived"]

export type NoticeQuestion = QuestionAbout & { seed: string }

/** What a notice without a link of its own asks in the chat; undefined when it opens nothing. */
export function noticeQuestion(
  kind: string,
  userKind: UserKind | null,
  language: Language,
): NoticeQuestion | undefined {
  const asking = (seed: TextPair, card: IntentKind) => ({ seed: String(sideOf(seed, language)), card })
  const ownRecap = RECAP_SEEDS.get(userKind)
  // "错过" alone would bring the card of near misses.
  if (kind === "weekly_recap")
    return ownRecap ? asking(ownRecap, "match") : asking(RECAP_SEED, "weekly_recap")
  return kind === "capsule" ? asking(CAPSULE_SEED, "time_capsule") : undefined
}
