import type { ImageRequireSource } from "react-native"
import { isRecord } from "@/core/json"
import { ownValue } from "@/core/ownValue"
import { DIM_CARD_ART } from "@/features/persona/personaCardArt"
import { archetypeTitleFromKey, personaFromKey, testById } from "@/features/persona/personaTests"
import { wholeCountIfGiven } from "./podLife"

/** A persona that several members of a pod share. */
export type PodCommonCard = {
  dim: string
  key: string
  count: number
  label: string
  title: string
  art: ImageRequireSource | undefined
}

/** The two tests that a pod calls otherwise than their own screen does. */
const POD_DIM_LABELS = { dinner: "饭局人格", decide: "决策人格" }

const podDimLabel = (dim: string): string => ownValue(POD_DIM_LABELS, dim) ?? testById(dim)?.label ?? dim

const trimmed = (value: unknown) => (typeof value === "string" ? value.trim() : "")

/** In the service's order, without the entries that have no title. */
export function resolvePodCommon(raw: unknown): PodCommonCard[] {
  if (!Array.isArray(raw)) return []
  return raw.filter(isRecord).flatMap((entry) => {
    const dim = trimmed(entry.dim)
    const key = trimmed(entry.key)
    // The entry's own test is asked first: several tests use the same keys.
    const title = personaFromKey(dim, key)?.title ?? archetypeTitleFromKey(key)
    if (!dim || !title) return []
    const count = wholeCountIfGiven(entry.count) ?? 0
    return { dim, key, count, label: podDimLabel(dim), title, art: ownValue(DIM_CARD_ART, dim) }
  })
}

export const podCommonSummary = (cards: readonly PodCommonCard[], most = 3): string =>
  cards
    .slice(0, most)
    .map(({ title }) => title)
    .filter(Boolean)
    .join(" · ")
