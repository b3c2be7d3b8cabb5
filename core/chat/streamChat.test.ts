/*
 * Drives streamChat against a fake service and checks the events it yields, the requests it sends
 * and what it leaves behind. A test registers an answer, often a body whose pieces it feeds by
 * hand, then drains the generator into an array. The clock is faked, so silences of a minute pass
 * at once, and after every test no timer may be left running.
 */
import { type Answer, fakeService } from "@/testing/fakeService"
import { API_NETWORK, API_TIMEOUT, apiErrorUserMessage } from "../api/errors"
import type { ChatEvent } from "./chatEvent"
import { streamChat } from "./streamChat"

const question = [{ role: "user" as const, content: "你好" }]
const bytes = (text: string) => new TextEncoder().encode(text)
const text = (delta: string): ChatEvent => ({ type: "text", delta })
const timedOut: ChatEvent = { type: "error", ...API_TIMEOUT }

const answer = (reply: Answer) => fakeService.answer({ "POST /api/chat": reply })

/** A body that, like the phone's, may not notice that its request was aborted. */
function openBody() {
  // The stream's constructor calls start before it returns, so the controller is set by the time
  // it is handed out.
  let controller!: ReadableStreamDefaultController<Uint8Array>
  const stream = new ReadableStream<Uint8Array>({
    start: (given) => {
      controller = given
    },
  })
  return { response: new Response(stream), controller }
}

async function collect(events: AsyncIterable<ChatEvent>): Promise<ChatEvent[]> {
  const collected: ChatEvent[] = []
  for await (const event of events) collected.push(event)
  return collected
}

// nextTick and queueMicrotask stay real, so that promises and streams can move on while the clock
// stands still.
beforeEach(() => jest.useFakeTimers({ doNotFake: ["nextTick", "queueMicrotask"] }))
// A connection that isn't closed on some way out would leave its idle timer behind and fail here.
afterEach(() => expect(jest.getTimerCount()).toBe(0))

const people = { type: "matches", items: [] }
const noPeople: ChatEvent = { type: "matches", matches: { demandLabel: null, weak: false, items: [] } }

// The second row cuts "你", three bytes long in UTF-8, after its first byte: 0, colon, quote and
// that byte make four. Lines split at "\n" alone, so U+2028 and U+2029 stay inside a text.
// Whatever yields no event is skipped without ending the reply.
test.each<[string, (string | Uint8Array)[], ChatEvent[]]>([
  ["two lines in one piece", ['0:"你"\n0:"好"\n'], [text("你"), text("好")]],
  ["a line cut inside a character", [bytes('0:"你').slice(0, 4), bytes('0:"你"\n').slice(4)], [text("你")]],
  ["a last line without an end, then blanks", ['0:"a"\n 0:"b" '], [text("a"), text("b")]],
  ["line separators inside a text", ['0:"a\u2028b\u2029c"\n'], [text("a\u2028b\u2029c")]],
  [
    "people, alone or in a list",
    [`2:${JSON.stringify(people)}\n2:${JSON.stringify([people])}\n`],
    [noPeople, noPeople],
  ],
  [
    "data without people",
    ['2:[]\n2:null\n2:{"type":"matches"}\n2:{"type":"usage","items":[]}\n0:"a"\n'],
    [text("a")],
  ],
  ["lines that are not text", ['9:"x"\n0:5\n0:null\n0:"broken\n\n0:"end of line"\r\n0:"a"\n'], [text("a")]],
])("reads %s", async (_name, pieces, events) => {
  const { response, controller } = openBody()
  // Pieces put in beforehand stay separate in the queue, so each reaches the reader as its own
  // read.
  for (const piece of pieces) controller.enqueue(typeof piece === "string" ? bytes(piece) : piece)
  controller.close()
  answer(() => response)
  expect(await collect(streamChat(question, "token"))).toEqual([...events, { type: "done" }])
})

test("asks in the member's name, with what the sibling app handed over", async () => {
  // A function makes a new Response for each of the two requests; a body can be read only once.
  answer(() => new Response(""))
  const relay = { source: "brinn" as const, itemId: "7", goal: "join", label: "读书会" }
  await collect(streamChat(question, "token", undefined, relay))
  await collect(streamChat(question, null))
  const requests = fakeService.requests()
  const capabilities = { matchSurface: "card-v1" }
  expect(requests.map(({ body }) => body)).toEqual([
    { messages: question, contextRelay: relay, capabilities },
    { messages: question, capabilities },
  ])
  expect(requests.map(({ headers }) => Object.fromEntries(headers))).toEqual([
    { "content-type": "application/json", authorization: "Bearer token" },
    { "content-type": "application/json" },
  ])
})

test("a refusal, a lost connection and a broken reply end in one error", async () => {
  answer(() => new Response("no", { status: 401 }))
  // The message is built from the status alone here, so the body "no" must not change it.
  const refused = { type: "error", code: 401, ...apiErrorUserMessage(401), rawBody: "no" }
  expect(await collect(streamChat(question, "token"))).toEqual([refused])

  const lost = { type: "error", ...API_NETWORK }
  // The text of the error doesn't matter: nothing aborted the connection's signal, so this counts
  // as a network failure, not a timeout.
  answer(() => Promise.reject(new Error("AbortError")))
  expect(await collect(streamChat(question, "token"))).toEqual([lost])

  const { response, controller } = openBody()
  answer(() => response)
  const events = streamChat(question, "token")
  controller.enqueue(bytes('0:"a"\n'))
  expect((await events.next()).value).toEqual(text("a"))
  controller.error(new Error("connection reset"))
  // Collecting goes on with the same generator, after the event already taken. What was told stays
  // told, and no "done" follows the error.
  expect(await collect(events)).toEqual([lost])
})

test("a silence of 60 s ends the reply, a slow one goes on", async () => {
  const { response, controller } = openBody()
  answer(() => response)
  const events = collect(streamChat(question, "token"))
  // The three waits add up to 150 s, yet none reaches 60 s, because each piece starts the count
  // again.
  for (const delta of ["a", "b", "c"]) {
    await jest.advanceTimersByTimeAsync(50_000)
    controller.enqueue(bytes(`0:"${delta}"\n`))
  }
  await jest.advanceTimersByTimeAsync(59_999)
  // One timer still runs 1 ms before the limit; the next millisecond ends the reply.
  expect(jest.getTimerCount()).toBe(1)
  await jest.advanceTimersByTimeAsync(1)
  expect(await events).toEqual([text("a"), text("b"), text("c"), timedOut])
})

test("the caller's signal ends the reply, before it is asked for or while it is awaited", async () => {
  const reply = jest.fn(() => openBody().response)
  answer(reply)
  expect(await collect(streamChat(question, "token", AbortSignal.abort()))).toEqual([timedOut])
  expect(reply).not.toHaveBeenCalled()

  // The body never sends nor fails, so only the caller's abort can end this wait at 10 ms, long
  // before the idle limit.
  const caller = new AbortController()
  const events = collect(streamChat(question, "token", caller.signal))
  await jest.advanceTimersByTimeAsync(10)
  caller.abort()
  expect(await events).toEqual([timedOut])
})

test("leaving the loop ends the request", async () => {
  const { response, controller } = openBody()
  answer(response)
  controller.enqueue(bytes('0:"a"\n0:"b"\n'))
  // Breaking out calls the generator's return, which runs its finally block while "b" is still
  // unread.
  for await (const _event of streamChat(question, "token")) break
  expect(fakeService.requests()[0]?.signal?.aborted).toBe(true)
})

test("a reply that comes in one piece may take its time, and its failure reaches the caller", async () => {
  // A Response built from null has no body stream, which sends streamChat down the path that
  // awaits text() whole.
  const whole = (body: () => Promise<string>) => Object.assign(new Response(null), { text: body })
  // 90 s of silence would end a streamed reply; here it is allowed.
  answer(() => whole(() => new Promise((resolve) => setTimeout(resolve, 90_000, '0:"a"\n0:"b"'))))
  const events = collect(streamChat(question, "token"))
  await jest.advanceTimersByTimeAsync(90_000)
  expect(await events).toEqual([text("a"), text("b"), { type: "done" }])

  answer(() => whole(() => Promise.reject(new Error("connection reset"))))
  // Nothing has been yielded yet, so the failure is thrown rather than turned into an error event.
  await expect(collect(streamChat(question, "token"))).rejects.toThrow("connection reset")
})
