/*
 * Lists the kinds of shout with their picture and their tier, and answers questions about a kind
 * from that one table.
 */
import type { ImageSourcePropType } from "react-native"

export type ShoutKind = "campus" | "meal" | "coffee" | "find"

/** What can be shouted for. The texts of each stand in the dictionary under `tabs.chat.shout_<kind>_…`. */
export const SHOUT_KINDS: Record<ShoutKind, { picture: ImageSourcePropType; tier: "heavy" | "light" }> = {
  campus: { picture: require("@/assets/landing/feature-campus-pass.png"), tier: "heavy" },
  meal: { picture: require("@/assets/landing/feature-meal.png"), tier: "heavy" },
  coffee: { picture: require("@/assets/landing/feature-coffee.png"), tier: "light" },
  find: { picture: require("@/assets/landing/feature-find.png"), tier: "light" },
}

/**
 * Looks at own keys, so "constructor" is refused, though the `in` operator would accept it.
 */
export const isShoutKind = (key: string): key is ShoutKind => Object.hasOwn(SHOUT_KINDS, key)

export const isHeavyShout = (kind: ShoutKind): boolean => SHOUT_KINDS[kind].tier === "heavy"
