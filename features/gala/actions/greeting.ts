/*
 * Posts a greeting from the signed-in member and reduces the reply to a small typed answer. If the
 * post fails, the reloaded member record is searched for the same ticket, first among mutual
 * people and then among sent greetings, and a hit is returned as if the service had answered. The
 * request names the receiver by user id while the record is matched by ticket id, so both have to
 * belong to the same member.
 */
import type { QueryClient } from "@tanstack/react-query"
import { GALA_GREETING_ANCHOR } from "../records/markers"
import type { GalaMe } from "../records/me"
import { wallErrorCopy } from "../request/errorCopy"
import { GALA_TIME_LIMIT_MS, HttpError } from "../request/galaRequest"
import { galaText } from "../texts/galaText"
import { sentOrRecorded } from "./failsUnlessRecorded"
import { galaWrite } from "./galaWrite"

export type GalaGreetingAnswer = {
  /** The member had greeted them before. */
  already: boolean
  mutual: boolean
  /** The conversation of a mutual pair. */
  convId: string | null
}

async function postGreeting(userId: string, refused: string | undefined): Promise<GalaGreetingAnswer> {
  const { body = {} } = await galaWrite("/api/touch", {
    body: { to: userId, kind: "poke", anchor: GALA_GREETING_ANCHOR },
    timeLimitMs: GALA_TIME_LIMIT_MS,
    needsOk: true,
    // A 401 gets the sign-in text even if the service sent words; otherwise its own message comes
    // first, then the caller's `refused`, then the general copy for the status.
    refused: ({ status, msg }) =>
      status === 401
        ? galaText("gala.person.greetNeedLogin")
        : (msg ?? refused ?? wallErrorCopy(new HttpError(status))),
  })
  // Anything missing or of another type reads as false or null, so a body of just `ok: true` gives
  // no earlier greeting, no mutual pair and no conversation.
  return {
    already: body.already === true,
    mutual: body.mutual === true,
    convId: typeof body.convId === "string" ? body.convId : null,
  }
}

function greetingIn(
  { mutualPeople, sentGreetings }: GalaMe,
  ticketId: string,
): GalaGreetingAnswer | undefined {
  // Mutual people come first because only they carry a conversation. `already` is false for both
  // finds, even where the greeting is older than this call.
  const friend = mutualPeople.find((person) => person.ticketId === ticketId)
  if (friend) return { already: false, mutual: true, convId: friend.convId }
  const isSent = sentGreetings.some((greeting) => greeting.ticketId === ticketId)
  return isSent ? { already: false, mutual: false, convId: null } : undefined
}

type Greeted = { ticketId: string; userId: string }

/** Greets a member from the gala. `refused` words a refusal that has no words of its own. */
export const sendGalaGreeting = (
  { ticketId, userId }: Greeted,
  cache: QueryClient,
  refused?: string,
): Promise<GalaGreetingAnswer> =>
  sentOrRecorded(postGreeting(userId, refused), cache, (me) => greetingIn(me, ticketId))
