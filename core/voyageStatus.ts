import * as v from "valibot"
import { ownValue } from "./ownValue"
import { filledText, optionalNumber, optionalText } from "./queries/recordFields"

/** What a member may be in the middle of, in the order of the editor's chips: Chinese, English. */
export const VOYAGE_PRESETS = {
  job: ["在找工作", "Job hunting"],
  exam: ["在备考", "Preparing for exams"],
  startup: ["在创业", "Building a startup"],
  pivot: ["在转行", "Changing careers"],
  lost: ["有点迷茫", "Feeling uncertain"],
  sprint: ["在冲目标", "Chasing a goal"],
} as const

const WITHOUT_WORDS = ["自己写", "My own note"] as const

export const VoyageStatusSchema = v.object({
  /** A preset, "custom", or a kind that only a later app knows. */
  k: filledText,
  customText: optionalText,
  /** When it was set, by the service's clock. */
  ts: optionalNumber,
})

export type VoyageStatus = v.InferOutput<typeof VoyageStatusSchema>

export function labelForVoyage(status: VoyageStatus | null | undefined, language: "zh" | "en"): string {
  if (!status) return ""
  const side = language === "zh" ? 0 : 1
  if (status.k === "custom") return status.customText || WITHOUT_WORDS[side]
  return ownValue(VOYAGE_PRESETS, status.k)?.[side] ?? status.k
}
