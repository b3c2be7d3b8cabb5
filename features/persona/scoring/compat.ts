/*
 * Rates how well two social families suit each other and, for someone who came by another's link,
 * adds a name for the inviter. The two families are sorted and joined into one table key, so
 * neither the order of the arguments matters nor does a pair need two rows: "explore" with "deep"
 * looks up `deep|explore` and scores 83.
 */
import { ownValue } from "@/core/ownValue"
import type { Persona, SocialFamily } from "./persona"

const FAM_CN: Readonly<Record<SocialFamily, string>> = {
  connect: "连接型",
  deep: "深思型",
  explore: "探索型",
  drive: "目标型",
}

export type Compatibility = { score: number; kind: string; verdict: string }

/** By the two families in alphabetical order. */
const COMPAT_TABLE: Readonly<Record<string, Compatibility>> = {
  "connect|deep": { score: 92, kind: "互补", verdict: "你带 TA 出门，TA 给你深度——最经典的互补局" },
  "connect|explore": { score: 84, kind: "同频", verdict: "两个都往外冲，热闹好玩，但得有人记得收场" },
  "connect|drive": { score: 81, kind: "搭档", verdict: "你热场子 TA 把事推完，天生的搭档" },
  "connect|connect": { score: 90, kind: "共鸣", verdict: "两个房间中心，一见如故，偶尔抢话" },
  "deep|explore": { score: 83, kind: "互补", verdict: "一个往深一个往广，互相打开新世界" },
  "deep|drive": { score: 87, kind: "互补", verdict: "你想透 TA 做成，最靠谱的那种组合" },
  "deep|deep": { score: 88, kind: "共鸣", verdict: "两口深井，懂彼此的沉默" },
  "drive|explore": { score: 90, kind: "互补", verdict: "TA 探路你落地——探索不再只是想想" },
  "explore|explore": { score: 86, kind: "共鸣", verdict: "永远在路上的两个人，从不无聊" },
  "drive|drive": { score: 83, kind: "共鸣", verdict: "两台推进器，效率拉满，也可能各执一词" },
}

/**
 * The table covers all ten pairs of the four families, so this answers only for a family that
 * isn't one of them, which a link can carry since `Inviter.family` is a plain string.
 */
const UNLIKE: Compatibility = { score: 78, kind: "微妙", verdict: "不是一类人，但说不定正因如此有意思" }

/** How well two social families go together, in either order. */
export const compat = (one: string, other: string): Compatibility =>
  ownValue(COMPAT_TABLE, [one, other].sort().join("|")) ?? UNLIKE

/** Whoever sent the link to the social test, as far as the link tells. */
export type Inviter = { family: string; title?: string }

export type InviterMatch = Compatibility & { fromTitle: string }

export function matchWithInviter({ fam }: Persona, { family, title }: Inviter): InviterMatch | undefined {
  // Undefined for a persona without a family. An empty title counts as missing, and a family
  // without a label ends at "TA".
  return fam && { ...compat(fam, family), fromTitle: title || ownValue(FAM_CN, family) || "TA" }
}
