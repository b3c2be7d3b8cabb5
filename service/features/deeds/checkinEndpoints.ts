/*
 * Lets a member list, save and delete check-ins, the records of deeds they have done. Saving looks
 * the deed up in the catalogue first, so an unknown id is refused before anything changes; then it
 * stores the check-in and drops the mark that said the member wanted to try it.
 */
import * as v from "valibot"
import { DEED_NOTE_LIMIT, DEED_VISIBILITIES } from "@/core/deedCheckin"
import type { DeedCheckinList } from "@/core/queries/deedCheckins"
import { memberRouter, readBody } from "../../http/context"
import { trimmedText } from "../../http/textFields"
import { addCheckin, checkinsOf, removeCheckin } from "./checkins"
import { dropDeedMark, requireDeed } from "./deedMarks"

const PATH = "/api/me/deed-checkins"

const NewCheckinSchema = v.object({
  deedId: v.string(),
  /** This, `school` and `category` are what the app's catalogue says of the deed. The app needs them back. */
  title: v.optional(v.string()),
  school: v.optional(v.string()),
  category: v.optional(v.string()),
  note: v.optional(trimmedText(DEED_NOTE_LIMIT), ""),
  visibility: v.picklist(DEED_VISIBILITIES),
})

export const checkinEndpoints = memberRouter()

checkinEndpoints.get(PATH, (c) =>
  c.json({ ok: true, checkins: checkinsOf(c.var.community, c.var.member.id) } satisfies DeedCheckinList),
)

checkinEndpoints.post(PATH, async (c) => {
  const { community, member } = c.var
  const given = await readBody(c, NewCheckinSchema)
  // These replace whatever the app sent under the same names, since they are spread after `given`
  // below.
  const { title, school, category } = requireDeed(given.deedId)
  // A changed note doesn't move the day on which the deed was done.
  const earlier = checkinsOf(community, member.id).find(({ deedId }) => deedId === given.deedId)
  // Undefined for a first check-in, and then addCheckin's default parameter supplies the current
  // time.
  const at = earlier && Date.parse(earlier.completedAt)
  const checkin = addCheckin(community, member.id, { ...given, title, school, category }, at)
  dropDeedMark(community, member.id, given.deedId)
  return c.json({ ok: true, checkin })
})

// A missing or unknown deedId is no error: the reply says `deleted: false`.
checkinEndpoints.delete(PATH, (c) =>
  c.json({ ok: true, deleted: removeCheckin(c.var.community, c.var.member.id, c.req.query("deedId")) }),
)
