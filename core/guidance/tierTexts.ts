import type { IntentKind } from "../chat/intentKinds"

// These lines are sent as the member's own words, so they are in the language of the talk and not in the app's.

export type GuidanceSurface = "chat" | "bottle" | "bottle_reply" | "whisper"

/** One that promises a card names it, "match" for an answer in words or with people: its own words may call another. */
export type ShortReply = string | { text: string; card: IntentKind }

export const textOfReply = (reply: ShortReply): string => (typeof reply === "string" ? reply : reply.text)

export type ThreeReplies = readonly [ShortReply, ShortReply, ShortReply]
/** From the emptiest profile to the fullest. */
type RepliesByTier = readonly [ThreeReplies, ThreeReplies, ThreeReplies, ThreeReplies]

export const GUIDANCE_BY_SURFACE: Record<GuidanceSurface, RepliesByTier> = {
  chat: [
    ["圈子里有哪些人", "说说我在做什么", { text: "帮我找 3 个值得认识的人", card: "match" }],
    ["找和我方向接近的", "再补一句我的方向", "最近谁更新了"],
    [{ text: "帮我写条开场白", card: "opener" }, "谁和我互补", "约 TA 喝杯咖啡"],
    [
      { text: "看今天的圈子简报", card: "briefing" },
      { text: "我想发起一个局", card: "meetup" },
      "谁值得我深耕",
    ],
  ],
  bottle: [
    [
      "你好，看到你也在清北圈，想认识一下。",
      "我们方向好像挺近，想和你聊聊。",
      "冒昧打个招呼——一直想认识做这块的人。",
    ],
    ["我也在做相关的事，或许能聊聊。", "看到你的方向，有点想请教。", "有个想法，想找人碰一下。"],
    ["想找个时间一起喝杯咖啡。", "有件具体的事想和你聊聊。", "最近在张罗一个局，想邀你。"],
    ["想正式邀你参与一件事。", "攒了个局，第一个想到你。", "想约一次深聊，聊聊能怎么合作。"],
  ],
  bottle_reply: [
    ["谢谢你想到我。", "也想跟你说说我自己。", "想问你一个问题。"],
    ["我们好像挺聊得来，约一次？", "聊聊我们的共同点。", "先互相看看名片吧。"],
    ["想约你喝杯咖啡。", "不如一起做点什么。", "我帮你引荐个人。"],
    ["约一次深聊吧。", "邀你进我的局。", "聊聊能怎么合作。"],
  ],
  whisper: [
    ["谢谢你，一直想找机会说。", "只是想匿名跟你打个招呼。", "看到你，想起一些事。"],
    ["一直挺欣赏你做的事。", "想匿名邀你做件小事。", "想跟你说句加油。"],
    ["想找时间一起喝杯咖啡。", "有个念头想跟你碰碰。", "一句迟到的感谢。"],
    ["想正式邀你参与一件事。", "有些话想了很久，匿名说给你。", "想约一次深聊。"],
  ],
}

/** For members who would rather watch than write. */
export const LURKER_CHAT_GUIDANCE: RepliesByTier = [
  ["圈子里最近有什么", "有没有我熟的人", { text: "悄悄看就好", card: "match" }],
  ["谁最近更新了方向", "只看标题", "安静浏览一下"],
  ["看看谁值得了解", "有没有我熟的人", "先收藏起来"],
  [{ text: "看今天的圈子简报", card: "briefing" }, "只挑我关心的", { text: "悄悄看就好", card: "match" }],
]

/** Below the captain's English, where he has named somebody and where he hasn't. */
export const ENGLISH_CHAT_GUIDANCE: Record<"named" | "nobody", ThreeReplies> = {
  named: ["Invite them for coffee", "Tell me more", "Anybody else?"],
  nobody: ["Who's in the circle?", "Find me 3 people worth meeting", "I want to set up a table"],
}
