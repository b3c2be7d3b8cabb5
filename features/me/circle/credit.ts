import { CREDIT_TIERS } from "@/core/progression/credit"

const TIER_NAMES = { 新人: "freshman", 活跃: "active", 可信: "trusted", 引荐人: "referrer" } as const

/**
 * Where the member stands, by the service's word for the tier. The word holds also when the count is ahead of it, and
 * one that this app doesn't know counts as the highest, with the way to the assistant left open.
 */
export function creditStanding(tierWord: string, meetups: number) {
  const at = CREDIT_TIERS.findIndex(({ word }) => word === (tierWord || "新人"))
  const held = CREDIT_TIERS[at]
  const next = held && CREDIT_TIERS[at + 1]
  const tier = held ? TIER_NAMES[held.word] : "referrer"
  return {
    tier,
    remain: next ? Math.max(1, next.meetups - meetups) : 0,
    /** Names what the assistant is asked; none at the top. */
    seed: tier !== "referrer" ? tier : held ? undefined : "trusted",
  } as const
}
