/*
 * Turns a partial catalog activity into what a screen can show: facts or prompts to verify, the
 * source's address and button text, its freshness, a first step and a note on the limits.
 * activityDecisionInfo cleans the free text, asks the formatters and activityRadius for facts, and
 * hands each to decisionItem, which puts a prompt in place of a missing one. Whether outsideUrl
 * yields an address steers the advice about the source, and the scope picks between coming and
 * past wording.
 */
import { outsideUrl } from "@/core/outsideUrl"
import { type Language, textsIn } from "@/ui/texts/pairs"
import type { ActivityScope, CatalogActivity } from "../catalog/activity"
import { activityRadius } from "./activityLabels"
import { formatActivityEffort, formatActivityExactTime, formatSourceTime } from "./activityTimes"

const ACTIVITY_CHECK_FIRST = "请先核对"

/**
 * Pairs hold Chinese first and English second. textsIn keeps the shape of the tree and picks one
 * side, so t.firstStep.bySource[scope] is a plain string.
 */
const TEXTS = {
  labels: {
    time: ["时间", "TIME"],
    location: ["地点", "PLACE"],
    radius: ["半径", "RADIUS"],
    effort: ["投入", "EFFORT"],
    transit: ["到达", "TRANSIT"],
    entry: ["报名", "ENTRY"],
    source: ["来源", "SOURCE"],
  },
  checkFirst: [ACTIVITY_CHECK_FIRST, "Please verify"],
  timeAtSource: ["具体时间以来源为准", "confirm exact time at source"],
  checkRadius: ["范围请核对", "Verify area"],
  checkEffort: ["结束时间未提供 · 时长请核对", "End time unavailable · verify duration"],
  checkRoute: ["出发前用地图核对路线与通行", "Check route and access before leaving"],
  checkEntry: [
    "打开原始来源核对报名、票务与准入",
    "Open the original source to verify registration, tickets, and access",
  ],
  hasSource: ["可打开原始来源核对", "Original source available"],
  openSource: {
    now: ["查看准入/报名", "Check access / register"],
    past: ["查看原始来源", "Open original source"],
  },
  updated: { full: ["来源更新于", "Source updated"], short: ["更新", "Updated"] },
  observed: { full: ["目录采集于", "Catalog observed"], short: ["采集", "Observed"] },
  firstStep: {
    byEntry: [
      "按“报名”一栏进入官方渠道，并在出发前核对当前状态。",
      "Use the Entry row to open the official channel and verify current status before leaving.",
    ],
    bySource: {
      now: [
        "打开原始来源，确认场次、票务、报名和准入。",
        "Open the original source to confirm schedule, tickets, registration, and access.",
      ],
      past: [
        "打开原始来源，回看纪要或后续材料。",
        "Open the original source for recaps or follow-up materials.",
      ],
    },
    byOrganizer: {
      now: ["先向主办方核对时间、地点与准入。", "Verify time, place, and access with the organizer first."],
      past: [
        "向主办方核对是否有可公开回看的材料。",
        "Ask the organizer whether public recap materials are available.",
      ],
    },
  },
  boundary: {
    past: [
      "这是往期回顾，不代表活动仍开放或可以报名。",
      "This is a past event; it may no longer be open for registration.",
    ],
    withSource: [
      "目录只提供活动线索；名额、票务、开放和入校以出发前来源页为准。",
      "The catalog is a lead only; verify capacity, tickets, opening, and campus access at the source before leaving.",
    ],
    withoutSource: [
      "缺少可核对来源，不据此判断名额、票务、开放或入校。",
      "No verifiable source is available; do not infer capacity, tickets, opening, or campus access.",
    ],
  },
} as const

/**
 * Any catalog field may be missing, but not the scope: it is used as a key into the texts, which
 * have no variant without one.
 */
export type DecisionInput = Partial<CatalogActivity> & { scope: ActivityScope }

export type DecisionItem = {
  label: string
  value: string
  /** The value asks the member to verify something, in place of a fact. */
  needsCheck: boolean
}

/**
 * A blank string becomes undefined, so that ?? and decisionItem's check treat it as missing.
 */
const clean = (text: string | undefined) => text?.trim() || undefined

/**
 * Only undefined counts as missing here. An empty string would pass as a fact and show an empty
 * value, so free text has to go through clean first.
 */
const decisionItem = (label: string, fact: string | undefined, prompt: string): DecisionItem => ({
  label,
  value: fact ?? prompt,
  needsCheck: fact === undefined,
})

/** When the source last changed, else when the catalog last read it. */
function freshnessOf({ sourceUpdatedAt, sourceObservedAt }: DecisionInput, language: Language) {
  const t = textsIn(TEXTS, language)
  const updated = formatSourceTime(sourceUpdatedAt, language)
  const time = updated ?? formatSourceTime(sourceObservedAt, language)
  // The wording follows the time that could be formatted, not the field that is filled: an
  // unreadable update time gives way to the observed time together with its own words.
  const { full, short } = updated ? t.updated : t.observed
  return time === undefined ? undefined : { full: `${full} ${time}`, short: `${short} ${time}` }
}

/** A catalog's activity is a lead, not a booking: what is known of it, and what the member must verify first. */
export function activityDecisionInfo(activity: DecisionInput, language: Language) {
  const t = textsIn(TEXTS, language)
  const { labels, checkFirst } = t
  const { startsAt, endsAt, scope } = activity
  const [when, location, entryGuide] = [activity.when, activity.location, activity.entryGuide].map(clean)
  const sourceUrl = outsideUrl(activity.url)
  // An exact time wins over the catalog's own words, which get a reminder to confirm. Without a
  // readable start, 明天下午 becomes 明天下午 · 具体时间以来源为准 and still counts as a fact; without either, the
  // prompt appears.
  const time = formatActivityExactTime(startsAt, endsAt, language) ?? (when && `${when} · ${t.timeAtSource}`)
  // An entry guide points to the Entry row in both scopes. The result is used only when there is a
  // source address; otherwise the step names the organizer.
  const stepWithSource = entryGuide ? t.firstStep.byEntry : t.firstStep.bySource[scope]
  // Used only while the activity isn't past: a past one gets its own note, with or without a
  // source.
  const boundaryAhead = sourceUrl ? t.boundary.withSource : t.boundary.withoutSource
  // Prompts depend on what else is known. With a place but no source address, a missing transit
  // guide asks for a route check, while a missing entry guide gets the general prompt, as there is
  // no source to open.
  return {
    time: decisionItem(labels.time, time, checkFirst),
    location: decisionItem(labels.location, location, checkFirst),
    radius: decisionItem(labels.radius, activityRadius(activity.school, location, language), t.checkRadius),
    effort: decisionItem(labels.effort, formatActivityEffort(startsAt, endsAt, language), t.checkEffort),
    transit: decisionItem(labels.transit, clean(activity.transitGuide), location ? t.checkRoute : checkFirst),
    entry: decisionItem(labels.entry, entryGuide, sourceUrl ? t.checkEntry : checkFirst),
    source: decisionItem(labels.source, sourceUrl && t.hasSource, checkFirst),
    sourceUrl,
    sourceActionLabel: sourceUrl && t.openSource[scope],
    freshness: freshnessOf(activity, language),
    firstStep: sourceUrl ? stepWithSource : t.firstStep.byOrganizer[scope],
    boundary: scope === "past" ? t.boundary.past : boundaryAhead,
  }
}

/**
 * Derived from the returned object, so a field changed there is checked by the compiler wherever
 * this type is used.
 */
export type DecisionRecord = ReturnType<typeof activityDecisionInfo>
