/*
 * Keeps each member's email reminder switch and recap frequency. Both live in one object by member
 * id, and each has its own endpoints to read and change it. Reading stores nothing.
 */
import * as v from "valibot"
import type { EmailReminders, RecapFrequency } from "@/features/settings/reminders/reminders"
import { type Community, defineState } from "../../community"
import { type MemberContext, memberRouter, readBody } from "../../http/context"

type ReminderSettings = EmailReminders & { freq: RecapFrequency }

const DEFAULTS: ReminderSettings = { on: false, freq: "weekly" }

const SwitchSchema = v.object({ on: v.boolean() })
const RecapSchema = v.object({ freq: v.picklist(["weekly", "biweekly", "monthly"]) })

/** By member id, for those who have changed something. */
export const reminderSettings = defineState(() => new Map<string, ReminderSettings>())

export const remindersOf = (community: Community, memberId: string) =>
  reminderSettings(community).get(memberId) ?? DEFAULTS

/**
 * Merges the change over the present settings, so changing one leaves the other: `{ freq:
 * "monthly" }` from a new member stores `{ on: false, freq: "monthly" }`. It builds a new object,
 * since `remindersOf` may return the shared `DEFAULTS`. The change alone is returned, as the
 * endpoint's answer.
 */
function save({ var: { community, member } }: MemberContext, change: Partial<ReminderSettings>) {
  reminderSettings(community).set(member.id, { ...remindersOf(community, member.id), ...change })
  return change
}

export const reminderEndpoints = memberRouter()

reminderEndpoints.get("/api/me/email-reminders", (c) =>
  c.json({ on: remindersOf(c.var.community, c.var.member.id).on } satisfies EmailReminders),
)
reminderEndpoints.patch("/api/me/email-reminders", async (c) =>
  c.json(save(c, await readBody(c, SwitchSchema))),
)

reminderEndpoints.get("/api/me/recap-freq", (c) =>
  c.json({ freq: remindersOf(c.var.community, c.var.member.id).freq }),
)
reminderEndpoints.post("/api/me/recap-freq", async (c) => c.json(save(c, await readBody(c, RecapSchema))))
