/*
 * Lets members archive posters and read back their own. A posted body must fit one of two schemas,
 * the stance poster or the report, before it becomes a card. The feature also adds a sample poster
 * and takes part in the export and deletion of an account.
 */
import * as v from "valibot"
import type { SpectrumArchive } from "@/core/queries/spectrumArchive"
import type { Community } from "../../community"
import type { Feature } from "../../feature"
import { memberRouter, readBody } from "../../http/context"
import { LIN } from "../../members/ids"
import { DAY_MS } from "../../time"
import { addArchivedPoster, archivedPosters, archiveOf } from "./archivedPosters"

const text = (maxLength: number) => v.pipe(v.string(), v.maxLength(maxLength))
const name = (maxLength: number) => v.pipe(text(maxLength), v.minLength(1))
const count = v.pipe(v.number(), v.integer(), v.minValue(0))
/**
 * Null is accepted, but the field itself must be there.
 */
const percent = v.nullable(v.pipe(v.number(), v.minValue(0), v.maxValue(100)))
/**
 * An empty list passes; a thirteenth row is refused.
 */
const rowsOf = <Row>(row: v.GenericSchema<unknown, Row>) => v.pipe(v.array(row), v.maxLength(12))

/**
 * `kind` may be left out, and the card then takes "spectrum" from `BLANK_CARD`. An explicit
 * undefined would override that blank, which is why the field is `exactOptional`.
 */
const StancePosterSchema = v.object({
  kind: v.exactOptional(v.literal("spectrum")),
  title: name(80),
  samePct: percent,
  rarestPct: percent,
  rareCount: count,
  answeredCount: count,
  readMindTopPct: text(40),
  rows: rowsOf(
    v.object({ text: name(500), stance: v.picklist(["accept", "reject", "note"]), minority: v.boolean() }),
  ),
})

/**
 * Here `kind` is required and shares no value with the stance poster's, so a body fits at most one
 * of the schemas.
 */
const ReportSchema = v.object({
  kind: v.picklist(["expedition", "voyage"]),
  title: name(80),
  personaKey: name(80),
  rows: rowsOf(v.object({ label: name(40), value: text(200) })),
})

const router = memberRouter()

router.get("/api/spectrum/archive", (c) =>
  c.json({ cards: archiveOf(c.var.community, c.var.member.id) } satisfies SpectrumArchive),
)

router.post("/api/spectrum/archive", async (c) => {
  // The schemas drop fields they don't name, so an `id` or `createdAt` in the body never reaches
  // the card.
  const poster = await readBody(c, v.union([StancePosterSchema, ReportSchema]))
  const { id } = addArchivedPoster(c.var.community, c.var.member.id, poster)
  return c.json({ ok: true, id })
})

/** Lin kept a poster after her first three stances. */
function firstStancePoster(community: Community) {
  const poster = {
    title: "清醒浪漫派",
    samePct: 46,
    rarestPct: 14,
    rareCount: 1,
    answeredCount: 3,
    readMindTopPct: "TOP 18%",
    rows: [
      { text: "毕业后先间隔一年，再决定去哪里。", stance: "accept" as const, minority: true },
      { text: "导师深夜发来的消息，应该当晚就回。", stance: "reject" as const, minority: false },
      { text: "最好的朋友，不适合一起创业。", stance: "note" as const, minority: false },
    ],
  }
  // Dated nine days back, so that a poster archived at the present time is listed before it.
  addArchivedPoster(community, LIN, poster, community.clock.now() - 9 * DAY_MS)
}

export const archive: Feature = {
  endpoints: [router],
  defaultSteps: [firstStancePoster],
  exportMember: (community, { id }) => ({ archivedPosters: archiveOf(community, id) }),
  forgetMember: (community, { id }) => {
    // The length is read before the delete, after which the archive would count as empty.
    const { length } = archiveOf(community, id)
    archivedPosters(community).delete(id)
    return length
  },
}
