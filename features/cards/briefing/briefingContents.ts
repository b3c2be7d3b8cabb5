/*
 * Holds the fixed contents of the briefing card: the items it shows when the service has none, and
 * the closing buttons for each kind of member. The Record over UserKind makes the compiler ask for
 * buttons as soon as a new kind is added.
 */
import type { IntentKind } from "@/core/chat/intentKinds"
import type { BriefingItem } from "@/core/queries/briefing"
import type { UserKind } from "@/core/queries/portraitPct"
import type { TextPair } from "@/ui/texts/pairs"

/**
 * BriefingCard recognises the samples by this very array, so pass it on without copying.
 */
export const BRIEFING_SAMPLE_ITEMS: BriefingItem[] = [
  { tone: "yellow", html: "本周圈内活跃人数创近 <b>4 周新高</b>。", actions: [] },
  { tone: "blue", html: "多位同学在聊 <b>AI Agent</b> 落地，你的方向正在聚热。", actions: [] },
  { tone: "red", html: "有 <b>2 个</b>约局座位还没满，都在你兴趣区。", actions: [] },
]

/**
 * The label is shown in the reader's language, while the seed is what gets asked, in Chinese for
 * everybody. Without a card the question goes to "match". The seed is also the button's React key,
 * so it must differ within a kind.
 */
type KindAction = { label: TextPair; seed: string; card?: IntentKind }

/** The card's closing buttons, the primary one first. */
export const BRIEFING_KIND_ACTIONS: Record<UserKind, KindAction[]> = {
  builder: [
    { label: ["本周约个饭", "A meal this week"], seed: "本周约个饭", card: "meetup" },
    { label: ["找在做类似事的人", "Find similar work"], seed: "帮我在圈子里找几个在做类似课题的人" },
  ],
  scout: [
    { label: ["发现新人", "Discover people"], seed: "帮我在圈子里发现几个我完全没想到的人" },
    { label: ["找没聊过的人", "Not met yet"], seed: "帮我找几个我还没聊过的圈子里的人" },
  ],
  mover: [
    { label: ["⚡ 直接约人", "⚡ Invite somebody"], seed: "帮我在圈子里找 3 个这周可以直接约见的人" },
    { label: ["找这周能约的", "Free this week"], seed: "帮我找这周方便约的人" },
  ],
  thinker: [
    { label: ["找个能争论的", "Find an opponent"], seed: "帮我找一个观点和我很不一样的人，我想约来辩一辩" },
    { label: ["本周值得辩什么", "What to debate"], seed: "本周圈子里有什么值得深入讨论的话题" },
  ],
  curator: [
    { label: ["发起一场局", "Start a gathering"], seed: "帮我组织一场这周的主题饭局", card: "meetup" },
    { label: ["帮我组一桌", "Fill a table"], seed: "帮我组一桌，挑几个方向互补的人", card: "meetup" },
  ],
  lurker: [{ label: ["看看在聊什么", "See what is talked about"], seed: "帮我看看圈子里这周在讨论什么" }],
}
