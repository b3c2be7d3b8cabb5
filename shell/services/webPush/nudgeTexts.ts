/*
 * Holds the title and text of the notification offer for each kind of nudge, in Chinese and
 * English. `WebPushNudgeCard` passes the table through `useOwnTexts` and picks the entry of its
 * kind.
 */
import type { WebPushNudge } from "@/core/push/webPushNudge"

/**
 * The position tells the language, so Chinese comes first.
 */
type Pair = readonly [zh: string, en: string]

/**
 * Shared by `idea` and `bounty`. Without `as const` it would widen to a list of strings, which is
 * no `Pair`.
 */
const WHEN_TAKEN_UP = ["要不要让漾在有人接住时叫你一声？", "Want a call when someone takes it up?"] as const

/**
 * `satisfies` makes a kind without texts a type error, yet keeps the exact type of each entry.
 */
export const NUDGE_TEXTS = {
  idea: {
    title: WHEN_TAKEN_UP,
    text: [
      "想法已经撒出去了。船员什么时候回应不由你定，可能是十分钟后，也可能是明天。开启浏览器通知，有人接住时你会立刻知道。",
      "Your idea is out. The crew may answer in ten minutes, or tomorrow. With browser notifications you'll know at once.",
    ],
  },
  bounty: {
    title: WHEN_TAKEN_UP,
    text: [
      "悬赏已经发出去了。回应不一定在这一分钟。开启浏览器通知，有人应了你会立刻知道。",
      "Your bounty is out, and an answer may take a while. With browser notifications you'll know at once.",
    ],
  },
  meetup: {
    title: ["要不要让漾在对方回应时叫你一声？", "Want a call when they answer?"],
    text: [
      "邀约已经送到了。对方什么时候看到不由你定。开启浏览器通知，TA 回应时你会立刻知道。",
      "Your invitation has arrived; when they see it is up to them. With browser notifications you'll know as soon as they answer.",
    ],
  },
  bottle: {
    title: ["要不要让漾在有人回信时叫你一声？", "Want a call when someone writes back?"],
    text: [
      "瓶子已经投出去了。回信可能隔很久才来。开启浏览器通知，有人回信时你会立刻知道。",
      "Your bottle is afloat, and a reply can be long in coming. With browser notifications you'll know at once.",
    ],
  },
  du: {
    title: ["要不要让漾在渡口有人回应时叫你一声？", "Want a call when someone answers at the ferry?"],
    text: [
      "你的方向已经开放。有人从渡里找到你并发来邀请时，开启浏览器通知就能及时知道。",
      "Your directions are open. With browser notifications you'll know when someone finds you there and invites you.",
    ],
  },
} as const satisfies Record<WebPushNudge, { title: Pair; text: Pair }>
