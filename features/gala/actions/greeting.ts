import { GALA_GREETING_ANCHOR } from "../records/markers"
import { wallErrorCopy } from "../request/errorCopy"
import { GALA_TIME_LIMIT_MS, HttpError } from "../request/galaRequest"
import { galaText } from "../texts/galaText"
import { galaWrite } from "./galaWrite"

export type GalaGreetingAnswer = {
  /** The member had greeted them before. */
  already: boolean
  mutual: boolean
  /** The conversation of a mutual pair. */
  convId: string | null
}

/** Greets a member from the gala. `refused` words a refusal that has no words of its own. */
export async function sendGalaGreeting(userId: string, refused?: string): Promise<GalaGreetingAnswer> {
  const { body = {} } = await galaWrite("/api/touch", {
    body: { to: userId, kind: "poke", anchor: GALA_GREETING_ANCHOR },
    timeLimitMs: GALA_TIME_LIMIT_MS,
    needsOk: true,
    refused: ({ status, msg }) =>
      status === 401
        ? galaText("gala.person.greetNeedLogin")
        : (msg ?? refused ?? wallErrorCopy(new HttpError(status))),
  })
  return {
    already: body.already === true,
    mutual: body.mutual === true,
    convId: typeof body.convId === "string" ? body.convId : null,
  }
}
