/*
 * Holds the looks and the wording that let one list, one card and one answer hook serve both ideas
 * and bounties. Both tables are keyed by the same two kinds, and both kinds carry the same names
 * beneath, so a caller picks its kind once and reads on without asking again. In the texts each
 * pair puts Chinese first and English second; an entry that needs a count is a pair of functions
 * instead of strings.
 */
import { counted } from "@/core/numbers"
import { MARITIME } from "@/ui/palette"

// All that tells an idea from a bounty.

export const POOL_LOOKS = {
  idea: {
    emoji: "💭",
    color: MARITIME.purple,
    underline: MARITIME.purple,
    // An idea is set in corner brackets, so the body `船` is shown as `「船」`. The stored body stays
    // without them.
    shown: (body: string) => `「${body}」`,
  },
  bounty: {
    emoji: "☕️",
    color: MARITIME.brassDeep,
    underline: MARITIME.brass,
    // A bounty's body goes through unchanged. It is a function all the same, so that a caller can
    // use `shown` for either kind.
    shown: (body: string) => body,
  },
}

/**
 * Shared by the empty public and sent scopes. The received scope has a note of its own, because
 * there the member waits for others and `usePoolList` gives no button to post.
 */
const IDEA_NOTE = ["丢进池子的想法 · 谁都能来回应", "Ideas in the pool · anyone can respond"] as const
const BOUNTY_NOTE = ["一杯咖啡起 · 求解全船的手", "Offer a coffee · ask everyone aboard for help"] as const
/**
 * Serves as `label` and as `receivedLabel`: a bounty reads the same from both sides, while an idea
 * has a wording for each.
 */
const BOUNTY_LABEL = ["悬赏求解", "Bounty for help"] as const

/**
 * The keys under `empty` are the scopes themselves, since `usePoolList` looks up `t.empty[scope]`
 * and spreads the title and note it finds, so a new scope needs an entry under both kinds. `draft`
 * is no toast: `usePoolAnswer` hands it to the thread as the member's first line.
 */
export const POOL_TEXTS = {
  idea: {
    strap: ["想法池 · 公海 · 大家最近在丢什么", "IDEA POOL · OPEN SEA · RECENT POSTS"],
    empty: {
      public: {
        title: ["池子还安静 · 第一个撒一张网？", "The pool is quiet · post the first idea?"],
        note: IDEA_NOTE,
      },
      sent: { title: ["你还没往池子里丢过想法。", "You have not posted an idea yet."], note: IDEA_NOTE },
      received: {
        title: ["还没人把想法丢给你。", "No one has sent you an idea yet."],
        note: ["别人投中你的时候 · 这里会亮", "This lights up when someone sends an idea your way"],
      },
    },
    label: ["丢进池子", "In the pool"],
    receivedLabel: ["有人丢给你", "Sent to you"],
    answer: ["回应 →", "Respond →"],
    answering: ["回应中…", "Responding…"],
    sentTo: [
      (count: number) => `已投给 ${count} 人 · 有人回应会进收件箱`,
      (count: number) => `Sent to ${counted(count, "person", "people")} · responses appear in Inbox`,
    ],
    sent: ["有人回应会进收件箱", "Responses appear in Inbox"],
    received: ["想回应 · 去「公海」找到这条原贴", "To respond, find the original post in Open sea"],
    answered: ["回应成功 · 进入私聊", "Response sent · opening DM"],
    answerFailed: ["回应失败 · 稍后再试", "Response failed · try again later"],
    draft: [
      "我看到了你在想法池里的内容，有些想法想和你接着聊。",
      "I saw your post in the idea pool and would like to continue the conversation.",
    ],
  },
  bounty: {
    strap: ["悬赏 · 公海 · 谁在 ☕ 求解", "BOUNTIES · OPEN SEA · WHO NEEDS HELP"],
    empty: {
      public: {
        title: ["还没人在 ☕ 求解 · 第一个来？", "No one is offering coffee for help yet · be first?"],
        note: BOUNTY_NOTE,
      },
      sent: { title: ["你还没发过悬赏。", "You have not posted a bounty yet."], note: BOUNTY_NOTE },
      received: {
        title: ["还没人向你悬赏。", "No one has sent you a bounty yet."],
        note: ["有人愿意花 ☕ 请你 · 这里会亮", "This lights up when someone offers you coffee for help"],
      },
    },
    label: BOUNTY_LABEL,
    receivedLabel: BOUNTY_LABEL,
    answer: ["我能答 →", "I can help →"],
    answering: ["接单中…", "Accepting…"],
    sentTo: [
      (count: number) => `已发给 ${count} 人 · 有人接会进收件箱`,
      (count: number) => `Sent to ${counted(count, "person", "people")} · takers appear in Inbox`,
    ],
    sent: ["有人接会进收件箱", "Takers appear in Inbox"],
    received: ["想接 · 去「公海」找到这条原贴", "To accept, find the original post in Open sea"],
    answered: ["已接下悬赏 · 进入私聊", "Bounty accepted · opening DM"],
    answerFailed: ["接下失败 · 稍后再试", "Could not accept bounty · try again later"],
    draft: [
      "我看到了你的悬赏，这件事我可以帮忙，我们可以先对一下具体需求。",
      "I saw your bounty and may be able to help. Let us align on the details first.",
    ],
  },
} as const
