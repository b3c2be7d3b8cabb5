/*
 * Turns pending and saved records into the words that the two sections show. Pending entries are
 * named from their summary where it has a usable name, saved ones by their source type alone.
 */
import { isLongAgo } from "@/core/localTime"
import { DISCOVERY_OPTIONS, NEXT_STEP_OPTIONS } from "../records/questions"
import type { ExplorationReflection, PendingExplorationReflection } from "../records/reflectionRecords"
import { VISIBILITY_OPTIONS } from "../records/visibility"

const SOURCES = {
  relay: { unnamed: "这次见面", kind: "见面之后", saved: "同行经历" },
  expedition: { unnamed: "这次实景局", kind: "实景局之后", saved: "实景探索" },
  deed: { unnamed: "这件 100 件事", kind: "完成之后", saved: "100 件事" },
}

/**
 * Returns unknown because a deed's summary is checked only for being a record, so its fields may
 * hold anything.
 */
function nameOf({ sourceType, summary }: PendingExplorationReflection): unknown {
  if (sourceType === "expedition") return summary.theme
  // `??` passes over null and undefined only: a blank label is still taken, and the title is not
  // tried.
  if (sourceType === "deed") return summary.label ?? summary.title ?? summary.name
  return undefined
}

export function pendingLabel(entry: PendingExplorationReflection): string {
  const name = nameOf(entry)
  return (typeof name === "string" && name.trim()) || SOURCES[entry.sourceType].unnamed
}

export const pendingKind = ({ sourceType }: PendingExplorationReflection) => SOURCES[sourceType].kind

export const savedSourceLabel = ({ sourceType }: ExplorationReflection) => SOURCES[sourceType].saved

/**
 * Gives undefined for a value outside the options; the record schemas admit only values from these
 * same lists.
 */
const labelIn = (options: readonly { value: string; label: string }[], chosen: string) =>
  options.find(({ value }) => value === chosen)?.label

export const savedAnswerLabel = ({ discoveryCode, nextStepCode }: ExplorationReflection) =>
  `${labelIn(DISCOVERY_OPTIONS, discoveryCode)} · ${labelIn(NEXT_STEP_OPTIONS, nextStepCode)}`

export const savedVisibilityLabel = ({ visibility }: ExplorationReflection) =>
  labelIn(VISIBILITY_OPTIONS, visibility)

/**
 * The date is that of the device's time zone. `getMonth` counts from 0, hence the added 1, and the
 * year appears only where `isLongAgo` says so.
 */
export function savedDateLabel({ updatedAt }: ExplorationReflection, now: number): string {
  const date = new Date(updatedAt)
  const year = isLongAgo(date, now) ? `${date.getFullYear()} 年 ` : ""
  return `${year}${date.getMonth() + 1} 月 ${date.getDate()} 日更新`
}
