/*
 * Posts a conversation to the chat service and yields the reply as events, line by line. A
 * connection object supplies the abort signal, guards each wait and watches for silence; it is
 * opened first and closed on every way out. A reply ends in "done" or in a single error event,
 * except that a failure of a reply without a body stream is thrown to the caller.
 */
import type { PageEnvironment } from "../api/clientIdentity"
import { API_NETWORK, API_TIMEOUT, apiErrorUserMessage } from "../api/errors"
import { apiBase } from "../api/origin"
import { captureError } from "../telemetry/hooks"
import { type ChatEvent, readChatLine } from "./chatEvent"
import type { ChatMessage } from "./messages"
import { openReplyConnection, type ReplyConnection } from "./replyConnection"

/**
 * Limits the silence between pieces, not the length of the whole reply.
 */
const STREAM_IDLE_TIMEOUT_MS = 60_000

export type ChatTurn = Pick<ChatMessage, "role" | "content">

/** What the member was after in the sibling app that sent them here. */
export type ChatContextRelay = { source: "brinn"; itemId: string; goal: string; label: string }

/**
 * Sends the conversation and tells the reply as it arrives. Repeating a failed request and signing out are left to
 * the caller; leaving the loop early ends the request.
 */
export async function* streamChat(
  messages: readonly ChatTurn[],
  token: string | null,
  signal?: AbortSignal,
  contextRelay?: ChatContextRelay,
): AsyncGenerator<ChatEvent, void, undefined> {
  const connection = openReplyConnection(STREAM_IDLE_TIMEOUT_MS, signal)
  let response: Response | undefined
  try {
    const request = chatRequest(messages, token, contextRelay)
    response = await connection.wait(
      fetch(`${apiBase()}/api/chat`, { ...request, signal: connection.signal }),
    )
    if (!response.ok) {
      yield await refusal(response, connection)
      return
    }
    for await (const line of replyLines(response, connection)) {
      const event = readChatLine(line)
      if (event) yield event
    }
    yield { type: "done" }
  } catch (error) {
    // A reply that comes in one piece has told nothing yet: the caller shows the failure in its own words.
    const comesInOnePiece = response && !response.body
    if (comesInOnePiece) throw error
    // This has to be read before the finally block, because closing the connection aborts the same
    // signal. A timeout and the caller's own abort look alike here, and neither is reported to
    // telemetry.
    const wasEnded = connection.signal.aborted
    if (!wasEnded) captureError(error)
    yield { type: "error", ...(wasEnded ? API_TIMEOUT : API_NETWORK) }
  } finally {
    // Also runs when the caller leaves the loop early, and that is what ends the request then.
    connection.close()
  }
}

function chatRequest(
  messages: readonly ChatTurn[],
  token: string | null,
  contextRelay: ChatContextRelay | undefined,
): RequestInit {
  const headers: Record<string, string> = { "Content-Type": "application/json" }
  if (token) headers.Authorization = `Bearer ${token}`
  if ((globalThis as PageEnvironment).__SILTPATH_PLATFORM__ === "harmony") headers["x-platform"] = "harmony"
  // JSON.stringify leaves out a contextRelay that is undefined, so the field is then absent from
  // the body.
  const body = { messages, contextRelay, capabilities: { matchSurface: "card-v1" } }
  return { method: "POST", headers, body: JSON.stringify(body) }
}

async function refusal(response: Response, connection: ReplyConnection): Promise<ChatEvent> {
  // If the body can't be read, the refusal is still told, with its status and an empty rawBody.
  const rawBody = await connection.wait(response.text()).catch(() => "")
  const { status } = response
  return { type: "error", code: status, ...apiErrorUserMessage(status, rawBody), rawBody }
}

async function* replyLines(response: Response, connection: ReplyConnection): AsyncGenerator<string> {
  if (!response.body) {
    // Must come before the wait: text() gives no sign of life until the whole reply is there.
    connection.allowSilence()
    yield* (await connection.wait(response.text())).split("\n")
    return
  }
  const reader = response.body.getReader()
  const decoder = new TextDecoder()
  let unfinishedLine = ""
  while (true) {
    const { done, value } = await connection.wait(reader.read())
    if (done) break
    connection.heard()
    // With stream set, the decoder holds back the bytes of a character cut between two pieces and
    // completes it with the next.
    const lines = (unfinishedLine + decoder.decode(value, { stream: true })).split("\n")
    // The last part has no line end yet. After "x\ny", the line "x" goes out and "y" waits for the
    // next piece.
    unfinishedLine = lines.pop() ?? ""
    yield* lines
  }
  yield unfinishedLine.trim()
}
