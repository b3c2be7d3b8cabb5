/*
 * Builds the router through which tests steer the running service: its scene, clock, sessions,
 * request log and faults. Request bodies are checked against the schemas before anything changes.
 * Most calls act on the community attached to the request, whereas a reset goes through a callback
 * that replaces that community. createApp mounts the router ahead of logging and faults, so these
 * calls neither fill the log nor use up a fault.
 */
import * as v from "valibot"
import { endTokens } from "./community"
import { controlError, openRouter, pathMatches, readControlBody, requireKnownMember } from "./http/context"
import { endFaults, FaultSchema, pendingFaults } from "./http/faults"
import { requestLog } from "./http/requestLog"
import { startSession } from "./http/session"
import { storedRecords } from "./storedRecords"
import { isoTime } from "./time"

/**
 * A number is taken as milliseconds and a string is parsed: "1970-01-01T00:00:01Z" becomes 1000.
 * An unreadable date becomes NaN, which the last step rejects.
 */
const TimeSchema = v.pipe(
  v.union([v.string(), v.number()]),
  v.transform((time) => new Date(time).getTime()),
  v.number("Expected an ISO time or milliseconds"),
)
const ResetSchema = v.object({
  scene: v.optional(v.union([v.string(), v.array(v.string())]), "default"),
  now: v.optional(TimeSchema),
})
const MemberSchema = v.object({ memberId: v.string() })
const TokenSchema = v.object({ token: v.string() })
const ClockSchema = v.object({ now: TimeSchema })

type Controlled = {
  sceneNames: string[]
  endpoints: string[]
  reset: (sceneNames: string[], now?: number) => void
}

/** How tests, and whoever tries the app, steer the service; features add calls of their own. The real one has none. */
export function controls({ sceneNames, endpoints, reset }: Controlled) {
  const router = openRouter()

  router.post("/reset", async (c) => {
    const { scene, now } = await readControlBody(c, ResetSchema)
    // One name and a list are treated alike from here: "default" becomes ["default"].
    const wanted = [scene].flat()
    const unknown = wanted.find((name) => !sceneNames.includes(name))
    // Checked before the reset, so that a misspelt name leaves the present community untouched.
    if (unknown !== undefined)
      throw controlError(`no scene "${unknown}"; there are: ${sceneNames.join(", ")}`)
    // The request still carries the old community afterwards, so nothing below may read or write
    // `c.var.community`.
    reset(wanted, now)
    return c.json({ ok: true, scene })
  })

  router.post("/clock", async (c) => {
    const { now } = await readControlBody(c, ClockSchema)
    c.var.community.clock.set(now)
    return c.json({ ok: true, now: isoTime(now) })
  })

  router.get("/members", (c) =>
    c.json(
      [...c.var.community.members.values()].map(({ id, name, email, phone, password, school, last4 }) => ({
        id,
        name,
        email,
        phone,
        password,
        school,
        last4,
      })),
    ),
  )

  router.get("/endpoints", (c) => c.json(endpoints))
  router.get("/records", (c) => c.json(storedRecords(c.var.community)))

  router.post("/token", async (c) => {
    const { community } = c.var
    const { memberId } = await readControlBody(c, MemberSchema)
    return c.json(startSession(c, requireKnownMember(community, memberId)))
  })
  router.delete("/token", async (c) => {
    const { token } = await readControlBody(c, TokenSchema)
    // Answers false when no session had this token, so ending the same one twice gives true and
    // then false.
    return c.json({ ok: endTokens(c.var.community, (_memberId, ended) => ended === token) > 0 })
  })

  router.get("/log", (c) => {
    const pattern = c.req.query("path")
    const log = requestLog(c.var.community)
    return c.json(pattern ? log.filter(({ path }) => pathMatches(pattern, path)) : log)
  })
  router.delete("/log", (c) => {
    // Empties the array in place, because the community holds on to this very one.
    requestLog(c.var.community).length = 0
    return c.json({ ok: true })
  })

  router.post("/faults", async (c) => {
    // The body is read before the push happens, so if reading throws, no fault is added.
    pendingFaults(c.var.community).push(await readControlBody(c, FaultSchema))
    return c.json({ ok: true })
  })

  router.delete("/faults", (c) => {
    endFaults(c.var.community)
    return c.json({ ok: true })
  })

  return router
}
