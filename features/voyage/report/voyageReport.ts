/*
 * Reads the signed-in member's quarterly report and prepares its title and counts for display. The
 * schema checks the answer first, and the report types are inferred from it, so a changed field
 * needs changing in one place. An answer without a report is valid and becomes null, which keeps
 * "no report yet" apart from a failed read.
 */
import * as v from "valibot"
import { looseNumber, looseText } from "@/core/queries/recordFields"
import { serverQuery } from "@/core/queries/serverQuery"
import { type OwnerUserId, SIGNED_OUT_OWNER } from "@/core/stores/owner"

export const VOYAGE_REPORT_PATH = "/api/voyage-report"
const FRESH_MS = 300_000

/** In the order in which they are shown. */
const VOYAGE_METRICS = [
  { key: "meetups", label: "约成的局" },
  { key: "bottlesAccepted", label: "接上船" },
  { key: "convStarted", label: "新开对话" },
  { key: "convSurvived", label: "聊活的" },
  { key: "expeditions", label: "出航打卡" },
  { key: "nightReplies", label: "夜航时刻" },
] as const

export type VoyageReportMetric = (typeof VOYAGE_METRICS)[number]["key"]

/**
 * A `quarterKey` that isn't text fails the whole read. A missing or null `posterNarrative` becomes
 * an empty list, so the poster can slice it without a check.
 */
const VoyageReportSchema = v.object({
  /** Begins with the year and ends with the quarter's digit. */
  quarterKey: v.string(),
  headline: v.nullish(v.object({ label: looseText, value: v.number() })),
  hue: v.nullish(v.object({ color: looseText, leanLabel: looseText })),
  narrative: v.array(v.string()),
  posterNarrative: v.nullish(v.array(v.string()), []),
  metrics: v.record(v.string(), looseNumber),
})

export type VoyageReport = v.InferOutput<typeof VoyageReportSchema>

/**
 * The owner is part of the key, so one member's report isn't shown to the next from the cache.
 */
const voyageReportQueryKey = (userId: OwnerUserId) => ["voyage-report", userId || SIGNED_OUT_OWNER]

export const voyageReportQuery = (userId: OwnerUserId) =>
  serverQuery({
    key: voyageReportQueryKey(userId),
    path: VOYAGE_REPORT_PATH,
    schema: v.object({ report: v.nullish(VoyageReportSchema, null) }),
    staleTime: FRESH_MS,
    enabled: Boolean(userId),
    retry: 1,
  })

const SEASONS = ["早春", "盛夏", "金秋", "寒冬"]

/**
 * The last digit picks the season, counted from 1: "2025Q3" gives index 2 and "2025 金秋航季". A key
 * that ends in something else finds no season and gives "2025 航季".
 */
export const quarterTitleOf = (quarterKey: string): string =>
  `${quarterKey.slice(0, 4)} ${SEASONS[Number(quarterKey.at(-1)) - 1] ?? ""}航季`

/** The counts above 0. */
export const presentMetrics = ({ metrics }: VoyageReport) =>
  VOYAGE_METRICS.map(({ key, label }) => ({ label, value: metrics[key] ?? 0 })).filter(
    ({ value }) => value > 0,
  )
