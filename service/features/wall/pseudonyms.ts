import { type Community, defineState, deleteWhere } from "../../community"

// The lengths share no factor, so that walking both lists at once meets every pair before any comes again.
const MANNERS = [
  "夜航",
  "逆风",
  "靠岸",
  "追潮",
  "听浪",
  "掌灯",
  "看星",
  "晒网",
  "等雾",
  "早起",
  "绕路",
  "数浪",
  "避雨",
]
const CREATURES = [
  "海鸥",
  "座头鲸",
  "寄居蟹",
  "飞鱼",
  "海獭",
  "信天翁",
  "水母",
  "海马",
  "鹈鹕",
  "旗鱼",
  "海豹",
]

/** By whatever each was given for: a member's id, for the one that stays theirs. */
const givenNames = defineState(() => new Map<string, string>())

/** Counted apart from the names: that of a deleted account is not handed out again. */
const turns = defineState(() => ({ next: 0 }))

/** Handed out in turn, not computed from the key: nobody can work out whose it is. */
export function pseudonymOf(community: Community, key: string): string {
  const known = givenNames(community).get(key)
  if (known) return known
  const turn = turns(community).next++
  const round = Math.floor(turn / (MANNERS.length * CREATURES.length))
  const name = `${MANNERS[turn % MANNERS.length]}的${CREATURES[turn % CREATURES.length]}${round || ""}`
  givenNames(community).set(key, name)
  return name
}

export const forgetPseudonyms = (community: Community, memberId: string) =>
  deleteWhere(givenNames(community), (_name, key) => key.split(" ").includes(memberId))
