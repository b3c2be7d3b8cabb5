/*
 * Words a result for the panels and the poster: the rarity bucket picks the share line and the
 * captain's note, and fallbacks fill in for a missing description or missing tags.
 */
import { rarityBucket } from "@/features/posters/rarityTiers"
import { type PersonaResult, type PersonaTest, resultKeyOf } from "../scoring/persona"

export function shareHookLine(title: string, rarity: number): string {
  const bucket = rarityBucket(rarity)
  if (bucket === "legendary") return `抽到「${title}」的人，不多解释，发群自然有人来认领`
  if (bucket === "epic") return `这张「${title}」很适合发群，等同款同学自己跳出来`
  return `「${title}」不是标签，是一张能被同类看见的社交名片`
}

export function captainNote(rarity: number): string {
  const bucket = rarityBucket(rarity)
  if (bucket === "legendary") return "隐藏款已盖章 · 发群会有人来认领"
  if (bucket === "epic") return "高辨识度已盖章 · 很适合截图留档"
  return "同款信号已盖章 · 等一个同类上船"
}

export const readingOf = ({ label }: PersonaTest, { persona }: PersonaResult): string =>
  persona.desc ||
  `你在「${label}」里更接近“${persona.subtitle}”。这不是固定标签，而是你在当前阶段最稳定的一组反应。`

export function posterTagsOf(test: PersonaTest, { persona, tags }: PersonaResult): string[] {
  const own = tags.length > 0 ? tags : test.tagsOf(resultKeyOf(persona))
  // The order decides what the cut drops: own tags A, B, C and label L give A, B, C, L, and the
  // fixed tag falls away. Own tags A, A give A, L and the fixed tag.
  return [...new Set([...own, test.label, "清北同频"])].slice(0, 4)
}
