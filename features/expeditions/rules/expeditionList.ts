/*
 * Checks the service's list of games and reshapes it into items with known fields. The answer is
 * judged as a whole first and throws if it is no list of games; after that, a game that can't be
 * read is dropped without harm to the others. Items are built field by field, so unknown fields of
 * the answer don't get through.
 */
import { isRecord } from "@/core/json"
import { campusNamed } from "@/core/queries/expeditionCampus"
import { finiteNumber } from "./numbers"
import { EXPEDITION_MODES, type ExpeditionCampus, type ExpeditionMode, modeLabel } from "./vocabulary"

/**
 * startAt is text that Date.parse can read. windowSec and pointCount are null rather than zero,
 * and the two author flags are absent when the service sent no boolean.
 */
export type ExpeditionListItem = {
  id: string
  campus: ExpeditionCampus
  mode: ExpeditionMode
  timeMode: "scheduled"
  theme: string
  title: string
  startAt: string
  windowSec: number | null
  capacity: number
  signupCount: number
  minToStart: number
  status: string
  hostLabel: string | null
  pointCount: number | null
  joined: boolean
  viewerIsAuthor?: boolean
  isUserAuthored?: boolean
}

/**
 * Only a value that isn't text gets the fallback; an empty text is kept.
 */
const textOr = <Fallback>(value: unknown, fallback: Fallback) =>
  typeof value === "string" ? value : fallback

function readItem(raw: unknown): ExpeditionListItem | undefined {
  if (!isRecord(raw) || raw.timeMode === "realtime") return undefined
  const { id, viewerIsAuthor, isUserAuthored } = raw
  const campus = campusNamed(raw.campus)
  const mode = EXPEDITION_MODES.find((known) => known === raw.mode)
  const startAt = textOr(raw.startAt, "")
  // A game can't do without these four, so one bad field drops it.
  if (typeof id !== "string" || !campus || !mode || Number.isNaN(Date.parse(startAt))) return undefined

  const theme = textOr(raw.theme, "")
  const title = textOr(raw.title, "")
  // A null maxPlayers is passed over by ??, so with a capacity of "24" the result is the number
  // 24. Number(null) is 0, which is why windowSec and pointCount need || null. A title of blanks
  // gives way to the theme, then to the mode's label.
  return {
    id,
    campus,
    mode,
    timeMode: "scheduled",
    theme,
    title: title.trim() ? title : theme || modeLabel(mode),
    startAt,
    windowSec: finiteNumber(raw.windowSec, null) || null,
    capacity: finiteNumber(raw.maxPlayers ?? raw.capacity, 0),
    signupCount: finiteNumber(raw.signupCount ?? raw.signups, 0),
    minToStart: finiteNumber(raw.minParticipants ?? raw.minToStart, 0),
    status: textOr(raw.status, "open"),
    hostLabel: textOr(raw.hostLabel, null),
    pointCount: finiteNumber(raw.pointCount, null) || null,
    joined: Boolean(raw.joined),
    ...(typeof viewerIsAuthor === "boolean" && { viewerIsAuthor }),
    ...(typeof isUserAuthored === "boolean" && { isUserAuthored }),
  }
}

/**
 * An empty list is fine, and one record with a text id is enough. A list of nothing but unknown
 * shapes has to fail, or it would look like a day without games.
 */
const isUnreadable = (items: unknown[]) =>
  items.length > 0 && !items.some((raw) => isRecord(raw) && typeof raw.id === "string")

/** The scheduled games of the service's list, in its order. Throws for an answer that is no list of games. */
export function normalizeExpeditionListResponse(response: unknown): { items: ExpeditionListItem[] } {
  if (!isRecord(response) || !Array.isArray(response.items) || isUnreadable(response.items))
    throw new Error("expedition list response is invalid")
  return { items: response.items.flatMap((raw) => readItem(raw) ?? []) }
}
