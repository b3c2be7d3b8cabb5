import { GALA_GREETING_ANCHOR } from "../records/markers"
import { galaText } from "../texts/galaText"
import { wallErrorCopy } from "./errorCopy"
import { GALA_TIME_LIMIT_MS, galaRequest, HttpError } from "./galaRequest"

/** How an action ended, for the section that asked for it. */
export type GalaOutcome<Success = object> = ({ ok: true } & Success) | { ok: false; msg: string }

export type GalaGreetingOutcome = GalaOutcome<{
  /** The member had greeted them before. */
  already: boolean
  mutual: boolean
  /** The conversation of a mutual pair. */
  convId: string | null
}>

/** Greets a member from the gala. Never rejects. `refused` words a refusal that has no words of its own. */
export async function sendGalaGreeting(userId: string, refused?: string): Promise<GalaGreetingOutcome> {
  try {
    const { ok, status, body, msg } = await galaRequest("/api/touch", {
      body: { to: userId, kind: "poke", anchor: GALA_GREETING_ANCHOR },
      timeLimitMs: GALA_TIME_LIMIT_MS,
    })
    if (status === 401) return { ok: false, msg: galaText("gala.person.greetNeedLogin") }
    if (!ok || body?.ok !== true)
      return { ok: false, msg: msg ?? refused ?? wallErrorCopy(new HttpError(status)) }
    return {
      ok: true,
      already: body.already === true,
      mutual: body.mutual === true,
      convId: typeof body.convId === "string" ? body.convId : null,
    }
  } catch (error) {
    return { ok: false, msg: wallErrorCopy(error) }
  }
}
