import { Hono } from "hono"
import { HTTPException } from "hono/http-exception"
import * as v from "valibot"
import { type Stage, signIn } from "./community"
import { parseJson, pathMatches, type ServiceContext, type ServiceEnv } from "./context"
import { DELETION_STAGES, deletionAt } from "./deletions"
import { closeSockets, tell } from "./realtime"
import { SCENES } from "./scenes"

const text = v.pipe(v.string(), v.minLength(1))
const milliseconds = v.pipe(v.number(), v.minValue(0))

const ResetSchema = v.object({ scene: v.optional(text, "default") })
const MemberSchema = v.object({ memberId: text })
const TokenSchema = v.object({ token: text })
const EventSchema = v.object({ memberId: text, event: text, data: v.optional(v.unknown()) })
const DeletionSchema = v.object({ stage: v.picklist(DELETION_STAGES) })
const FaultSchema = v.object({
  method: v.optional(text),
  path: text,
  times: v.optional(v.pipe(v.number(), v.integer(), v.minValue(1)), 1),
  delayMs: v.optional(milliseconds),
  status: v.optional(v.pipe(v.number(), v.integer(), v.minValue(200), v.maxValue(599))),
  body: v.optional(v.unknown()),
  drop: v.optional(v.picklist(["before", "after"])),
})
const ReplySchema = v.object({
  steps: v.array(
    v.object({
      text: v.optional(v.string()),
      people: v.optional(v.unknown()),
      raw: v.optional(v.pipe(v.string(), v.base64())),
      waitMs: v.optional(milliseconds),
      cut: v.optional(v.boolean()),
    }),
  ),
})

const badRequest = (error: string) =>
  new HTTPException(400, { res: Response.json({ error }, { status: 400 }) })

async function read<Output>(c: ServiceContext, schema: v.GenericSchema<unknown, Output>): Promise<Output> {
  const result = v.safeParse(schema, parseJson((await c.req.text()) || "{}"))
  if (!result.success) throw badRequest(v.summarize(result.issues))
  return result.output
}

/** How tests, and whoever tries the app, steer the service. None of it exists on the real one. */
export function controls(stage: Stage) {
  const app = new Hono<ServiceEnv>()

  const known = (memberId: string) => {
    const member = stage.community.members.get(memberId)
    if (!member) throw badRequest(`no member "${memberId}"`)
    return member
  }

  app.post("/reset", async (c) => {
    const { scene } = await read(c, ResetSchema)
    const begin = SCENES.get(scene)
    if (!begin) throw badRequest(`no scene "${scene}"; there are: ${[...SCENES.keys()].join(", ")}`)
    for (const socket of stage.community.replying) socket.destroy()
    closeSockets(stage.community)
    stage.community = begin()
    return c.json({ ok: true, scene })
  })

  app.get("/members", (c) =>
    c.json(
      [...stage.community.members.values()].map(({ id, name, email, phone, password, school, last4 }) => ({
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

  app.post("/token", async (c) => {
    const { memberId } = await read(c, MemberSchema)
    return c.json(signIn(stage.community, known(memberId)))
  })
  app.delete("/token", async (c) => {
    const { token } = await read(c, TokenSchema)
    return c.json({ ok: stage.community.tokens.delete(token) })
  })

  app.get("/log", (c) => {
    const pattern = c.req.query("path")
    const { log } = stage.community
    return c.json(pattern ? log.filter(({ path }) => pathMatches(pattern, path)) : log)
  })
  app.delete("/log", (c) => {
    stage.community.log.length = 0
    return c.json({ ok: true })
  })

  app.post("/faults", async (c) => {
    stage.community.faults.push(await read(c, FaultSchema))
    return c.json({ ok: true })
  })

  app.post("/chat", async (c) => {
    stage.community.scriptedReplies.push((await read(c, ReplySchema)).steps)
    return c.json({ ok: true })
  })

  app.post("/event", async (c) => {
    const { memberId, event, data } = await read(c, EventSchema)
    tell(stage.community, known(memberId).id, event, data)
    return c.json({ ok: true })
  })

  /** Takes every deletion of an account so far to a stage. */
  app.post("/deletions", async (c) => {
    const { deletions } = stage.community
    const reached = deletionAt((await read(c, DeletionSchema)).stage)
    for (const receipt of deletions.keys()) deletions.set(receipt, reached)
    return c.json({ ok: true, deletions: deletions.size })
  })

  app.get("/mail", (c) => c.json(stage.community.mail))

  return app
}
