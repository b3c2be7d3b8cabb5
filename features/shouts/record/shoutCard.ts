/*
 * Gives a shout card its emoji, its label and its status in the wanted language. Group recruits
 * take a path of their own in all three: they are named by scene, and while open or claimed their
 * status carries a headcount. Unknown types and statuses yield undefined, which callers must allow
 * for.
 */
import { ownValue } from "@/core/ownValue"
import type { Shout } from "@/core/queries/shouts"
import { SHOUT_TYPE_EMOJI } from "@/core/shoutTypeEmoji"
import { type Language, textsIn } from "@/ui/texts/pairs"

const TEXTS = {
  types: {
    campus: ["约进校", "Campus visit"],
    meal: ["约蹭饭", "Campus meal"],
    coffee: ["约咖啡", "Coffee"],
    find: ["找个人", "Find someone"],
    custom: ["一声喊", "Shout"],
  },
  scenes: { boardgame: ["棋牌桌游搭子", "Board-game crew"], music: ["音乐搭子", "Music crew"] },
  otherScene: ["搭子私聊群", "Companion group"],
  statuses: {
    open: ["等接", "Open"],
    claimed: ["已接住", "Caught"],
    done: ["已完成", "Completed"],
    expired: ["已过期", "Expired"],
    cancelled: ["已撤回", "Withdrawn"],
  },
  recruit: {
    running: ["招募中", "Recruiting"],
    runOut: ["已到期", "Expired"],
    full: ["已满员", "Full"],
    closed: ["已结束", "Closed"],
  },
  headcount: [
    (count: number, most: number) => `${count}/${most} 人`,
    (count: number, most: number) => `${count}/${most}`,
  ],
} as const

/**
 * The group fields are optional so that a shout without them, such as the public one, can be named
 * too.
 */
type ShoutKind = Pick<Shout, "type"> & Partial<Pick<Shout, "groupMode" | "sceneKey">>

export function shoutCardEmoji({ type, groupMode, sceneKey }: ShoutKind): string | undefined {
  // Any scene but music, even a missing one, gets the die.
  if (groupMode) return sceneKey === "music" ? "🎵" : "🎲"
  return ownValue(SHOUT_TYPE_EMOJI, type)
}

/** A group recruit is named after its scene, any other shout after its type. */
export function shoutCardLabel(
  { type, groupMode, sceneKey = "" }: ShoutKind,
  language: Language,
): string | undefined {
  const t = textsIn(TEXTS, language)
  return groupMode ? (ownValue(t.scenes, sceneKey) ?? t.otherScene) : ownValue(t.types, type)
}

export function shoutCardStatus(shout: Shout, language: Language, now: number): string | undefined {
  const t = textsIn(TEXTS, language)
  const { groupMode, status, memberCount, maxMembers, expiresAt } = shout
  const counted = (state: string) => `${state} · ${t.headcount(memberCount, maxMembers)}`
  // An unreadable expiry parses to NaN, fails the comparison and counts as run out.
  if (groupMode && status === "open")
    return counted(Date.parse(expiresAt) > now ? t.recruit.running : t.recruit.runOut)
  // With room for five, 5 members read as full and 3 as closed.
  if (groupMode && status === "claimed")
    return counted(memberCount >= maxMembers ? t.recruit.full : t.recruit.closed)
  return ownValue(t.statuses, status)
}
