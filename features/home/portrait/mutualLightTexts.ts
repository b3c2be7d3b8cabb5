/*
 * Turns the member's glow readiness into the title, description and meta line of the mutual-light
 * entry, in the language asked for. Two statuses map straight to fixed texts, while the locked one
 * is filled in with the number of baseline tests done and left.
 */
import type { GlowReadiness } from "@/features/persona/glowBaseline"
import { GLOW_BASELINE_COUNT } from "@/features/persona/glowBaselineTests"
import { type Language, textsIn } from "@/ui/texts/pairs"

const TEXTS = {
  error: {
    title: ["同频亮灯 · 读取失败", "Mutual light · read failed"],
    desc: [
      "画像状态不影响围观候选；进入频道后可重新读取。",
      "Profile status does not block browsing; open the channel to retry.",
    ],
    meta: ["画像状态未读到 · 重新读取", "PROFILE STATUS UNAVAILABLE · RETRY"],
  },
  eligible: {
    title: ["找同频的人 · 双向亮灯", "Find your frequency match"],
    desc: ["双方都亮灯才解锁名片，确认之前不打扰。", "Profiles unlock only after both people light up."],
    meta: ["已解锁 · 进入同频池", "UNLOCKED · ENTER POOL"],
  },
  locked: {
    title: ["同频亮灯 · 双向才揭面", "Mutual light · reveal by consent"],
    desc: [
      (left: number) => `可先围观匿名候选；还差 ${left} 套基线才可亮灯。`,
      (left: number) =>
        `Browse first; ${left} baseline ${left === 1 ? "test" : "tests"} left before lighting.`,
    ],
    meta: [
      (done: string, left: number) => `${done} 基线画像 · 还差 ${left} 套`,
      (done: string, left: number) => `${done} baseline profile · ${left} left`,
    ],
  },
  syncing: {
    title: ["同频亮灯 · 同步中", "Mutual light · syncing"],
    desc: [
      "可先进入频道围观匿名候选；画像状态会继续同步。",
      "Browse anonymous candidates while profile status syncs.",
    ],
    meta: ["社交画像同步中", "SYNCING SOCIAL PROFILE"],
  },
} as const

export function mutualLightTexts(
  { status, baselineDoneCount, missingTests }: GlowReadiness,
  language: Language,
) {
  // Locked desc and meta are functions at this point, unlike those of the other statuses, so the
  // locked entry can't be returned as it is.
  const t = textsIn(TEXTS, language)
  if (status === "error" || status === "eligible") return t[status]
  // Whatever is neither error, eligible nor locked reads as syncing, so a status added to
  // GlowReadiness lands here until it gets its own texts.
  if (status !== "locked") return t.syncing
  // One missing test gives "1 baseline test left" in English, two give "2 baseline tests left".
  const left = missingTests.length
  return {
    title: t.locked.title,
    desc: t.locked.desc(left),
    meta: t.locked.meta(`${baselineDoneCount}/${GLOW_BASELINE_COUNT}`, left),
  }
}
