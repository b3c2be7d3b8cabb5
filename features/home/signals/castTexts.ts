/*
 * Holds the casting section's words as pairs, Chinese first and English second.
 */
import { HEAVY_GATE_PCT } from "@/core/progression/gates"

/**
 * Most entries are spread straight into a component, so their keys have to be its prop names:
 * title and desc for a lane label, for example. The bounty has no meta because the section works
 * it out from the member's completeness. Its locked text takes the percentage from HEAVY_GATE_PCT,
 * so the pill follows a change of the gate without an edit here.
 */
export const CAST_TEXTS = {
  header: {
    title: ["撒一张网", "Cast a signal"],
    right: ["暗投 · 明播 · 4 种方式", "UNSIGNED · PUBLIC · 4 WAYS"],
  },
  privateLane: {
    title: ["暗投", "UNSIGNED"],
    desc: ["只给 1 人 · 或 3–5 人先看，再匿名公开", "1 person · or 3–5 first, then everyone"],
  },
  publicLane: {
    title: ["明播", "PUBLIC"],
    desc: [
      "公开寻人或校友内推 · 让圈里的人看见",
      "Public search or alumni referrals · visible to the community",
    ],
  },
  bottle: {
    title: ["漂流瓶 · 写给可能懂你的人", "Message bottle · Write to someone who may understand"],
    desc: [
      "匿名投给 1 位同学，回应后互见；也可窄播给 3–5 人。",
      "Send anonymously to one classmate and reveal after a reply, or narrowcast to 3–5.",
    ],
    meta: ["投一瓶 · 回应后互见", "CAST ONE · REVEAL AFTER REPLY"],
  },
  bottleScene: ["dodi把漂流瓶投向海面", "Vovirud Izire casts a message bottle into the sea"],
  bounty: {
    title: ["悬赏 · 付咖啡求答案", "Bounty · Offer coffee for an answer"],
    desc: [
      "付 1–3 ☕，指定问题限时求一个具体答案。",
      "Offer 1–3 ☕ for a concrete answer to a specific question.",
    ],
  },
  bountyLocked: [`画像 ${HEAVY_GATE_PCT}% 解锁`, `UNLOCKS AT ${HEAVY_GATE_PCT}% PROFILE`],
  find: {
    title: ["公开寻人", "Public search"],
    desc: [
      "发一张公开寻人贴，路过的船员都能回应。",
      "Post a public people-search card that anyone in the community can answer.",
    ],
  },
  referrals: {
    title: ["校友内推", "Alumni referrals"],
    desc: [
      "可内推 / 求内推，按公司找到能帮你的校友。",
      "Offer or request referrals and find alumni by company.",
    ],
  },
} as const
