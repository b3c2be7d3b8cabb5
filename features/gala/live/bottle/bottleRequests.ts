/*
 * Makes the calls to the bottle service: the inbox read and four writes. Sending, replying and
 * returning share one function that judges the body of the answer, and sending and returning can
 * also be repeated after a lost answer. Adoption goes straight to `galaWrite`. The writes report
 * their endings to telemetry and supply the words for a refusal.
 */
import { queryOptions } from "@tanstack/react-query"
import { presentableServerText, WordedError } from "@/core/api/errors"
import { GALA_EVENT_ID } from "@/core/gala/eventId"
import { events, track } from "@/core/telemetry/track"
import { sendOrFind } from "@/core/writes/sendOrFind"
import { type BottleInbox, BottleInboxSchema } from "@/features/letters/bottleLetters"
import { lookUpTextWith } from "@/ui/texts/locale"
import type { WriteCall } from "@/ui/useWrite"
import { galaWrite } from "../../actions/galaWrite"
import { PAGE_RECORD } from "../../page/useMemberRecords"
import { type GalaAnswer, galaRead } from "../../request/galaRequest"
import { bottleTable } from "./bottleTexts"

/**
 * Encoded because the id stands inside a query string, where a character such as `&` would cut the
 * value short.
 */
const INBOX_PATH = `/api/bottle/inbox?contextType=gala&contextId=${encodeURIComponent(GALA_EVENT_ID)}`

/**
 * The keys also name the failure texts: `send` leads to `gala.bottle.sendFailed`. A new verb needs
 * a text of that form.
 */
const PATHS = { send: "/api/bottle/send", reply: "/api/bottle/reply", return: "/api/bottle/return" }

/**
 * For use outside components, where the hook `useText` cannot be called.
 */
const text = lookUpTextWith(bottleTable)

/** Read only at the member's wish. A sample stands in for the service. */
export const galaInboxQuery = (sample: BottleInbox | undefined) =>
  queryOptions({
    ...PAGE_RECORD,
    enabled: false,
    queryKey: ["gala", "bottles", sample ? "sample" : "own"],
    // The sample has its own query key, so changes made to it in the cache never land among the
    // member's real bottles.
    queryFn: () => sample ?? galaRead(INBOX_PATH, BottleInboxSchema),
    initialData: sample,
  })

/**
 * `hint` is the service's own wording, which the panel prefers to its standard text after a send
 * or a return.
 */
export type BottleAnswer = { hint?: string; dmId?: string }

/**
 * A missing, empty or non-string id becomes undefined, so callers have one case to test.
 */
const dmIdIn = (body: GalaAnswer["body"]) => (typeof body?.dmId === "string" && body.dmId) || undefined

type Report = Parameters<typeof galaWrite>[1]["report"]

/** Only `ok: true` is a success: a proxy's page with status 200 has taken no letter. */
async function postBottle(verb: keyof typeof PATHS, request: object, report: Report): Promise<BottleAnswer> {
  // Prefers the reason given by the service and falls back to the text for the verb. It is used
  // twice: by `galaWrite`, and below for an answer that came through without `ok: true`.
  const refused = ({ body }: GalaAnswer) =>
    presentableServerText(body?.reason) ?? text(`gala.bottle.${verb}Failed`)
  const answer = await galaWrite(PATHS[verb], {
    body: request,
    // `ok` is narrowed to the same test as below. Otherwise a status 200 with `ok: false` would be
    // tracked as a success while the guest sees a failure.
    report: (ending) => report?.({ ...ending, ok: ending.ok && ending.body?.ok === true }),
    refused,
  })
  if (answer.body?.ok !== true) throw new WordedError(refused(answer))
  return { hint: presentableServerText(answer.body.hint), dmId: dmIdIn(answer.body) }
}

/** Sent again where the answer was lost: the service takes the same one once. */
function postRepeatably(...request: Parameters<typeof postBottle>): Promise<BottleAnswer> {
  // One function serves as both the sending and the finding: the unchanged request is posted again
  // to learn how it ended.
  const post = () => postBottle(...request)
  return sendOrFind(post, post)
}

/**
 * The request id is asked for with the trimmed text, so spaces around the same question do not
 * alter its parts. `starter` goes to telemetry only and is not sent to the service.
 */
export function sendGalaBottle(question: string, starter: boolean, { requestId }: WriteCall) {
  const content = question.trim()
  const clientRequestId = requestId(["gala-bottle", GALA_EVENT_ID, content])
  return postRepeatably(
    "send",
    { content, clientRequestId, context: { type: "gala", id: GALA_EVENT_ID } },
    ({ ok, status }) => track(events.galaBottleSend, { ok, status, starter }),
  )
}

/**
 * Posted without the repeat: after a failure, `useBottleWrites` looks in the inbox to see whether
 * the answer arrived.
 */
export const replyToGalaBottle = (bottleId: string, answer: string) =>
  postBottle("reply", { bottleId, content: answer.trim() }, ({ ok, status, body }) => {
    // An ending without a status is not tracked here, whereas a send is tracked either way.
    if (status) track(events.galaBottleReply, { ok, status, dm: !!dmIdIn(body) })
  })

export const returnGalaBottle = (bottleId: string) =>
  postRepeatably("return", { bottleId }, ({ ok, status }) => {
    if (status) track(events.galaBottleAction, { action: "return", ok, status })
  })

export const adoptGalaReply = (bottleId: string) =>
  galaWrite("/api/bottle/adopt", {
    body: { bottleId },
    report: ({ ok, status }) => track(events.galaBottleAdopt, { ok, status }),
    refused: () => text("gala.bottle.adoptFailed"),
  })
