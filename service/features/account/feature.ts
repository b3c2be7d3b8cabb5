/*
 * Joins the account's endpoints into one feature and answers the export, for which it asks each
 * feature's `exportMember` hook and merges the answers into one object. Its own share is the
 * reminder settings.
 */
import type { Feature } from "../../feature"
import { memberRouter } from "../../http/context"
import { isoTime } from "../../time"
import { deletionControls, deletionEndpoints, receiptEndpoints } from "./deletionEndpoints"
import { reminderEndpoints, reminderSettings, remindersOf } from "./reminders"

const exportEndpoints = memberRouter()

exportEndpoints.get("/api/me/export", (c) => {
  const { community, member, features } = c.var
  const fields = features.flatMap(({ exportMember }) =>
    Object.entries(exportMember?.(community, member) ?? {}),
  )
  // Where two features export the same field name, the later one in the list wins.
  const record: Record<string, unknown> & { exportedAt: string } = {
    exportedAt: isoTime(community.clock.now()),
    ...Object.fromEntries(fields),
  }
  return c.json(record)
})

export const account: Feature = {
  endpoints: [reminderEndpoints, exportEndpoints, deletionEndpoints],
  visitorEndpoints: [receiptEndpoints],
  controls: deletionControls,
  exportMember: (community, { id }) => ({ reminders: remindersOf(community, id) }),
  // `delete` tells whether there was an entry, which counts as 1 or 0 records.
  forgetMember: (community, { id }) => Number(reminderSettings(community).delete(id)),
}
