/*
 * Pins down how polled reads behave when answers fail, come late or never come. The first two
 * tests drive a reader by hand through `openReader`, which leaves the moment and the order of each
 * answer to the test. The last two run the hooks on fake timers. `fetch` is mocked wherever a
 * request is made.
 */
import { act, renderHook } from "@testing-library/react-native"
import * as v from "valibot"
import { createConditionalRead } from "./conditionalRead"
import { useConditionalRead } from "./useConditionalRead"
import { usePolling } from "./usePolling"

// The last test puts a fake `document` on the global object, and `usePolling` reads it at each
// tick; left there, its `hidden` would reach into other tests.
afterEach(() => {
  jest.restoreAllMocks()
  jest.useRealTimers()
  Reflect.deleteProperty(globalThis, "document")
})

/** A reader whose requests wait until the test answers them. */
function openReader() {
  const waiting: ((response: Response) => void)[] = []
  const validators: (string | null)[] = []
  jest.spyOn(globalThis, "fetch").mockImplementation((_, init) => {
    validators.push(new Headers(init?.headers).get("if-none-match"))
    return new Promise((resolve) => waiting.push(resolve))
  })
  const reader = createConditionalRead({ path: "/api/board", schema: v.object({ n: v.number() }) })
  function ask() {
    const done = reader.read("口令")
    // Relies on `read` reaching `fetch` before it first yields: the newest resolver is then the
    // one of this very request, even while older ones are still open.
    const resolve = waiting.at(-1)
    // Returns the promise of the read, so awaiting an answer also waits until the reader has dealt
    // with it. The body defaults to null because a `Response` with status 304 may not have one.
    return (status: number, body: string | null = null, etag = "") => {
      resolve?.(new Response(body, { status, headers: { etag } }))
      return done
    }
  }
  return { ...reader, ask, validators }
}

test("a failure keeps the record, and a validator that came with a broken body is never sent", async () => {
  const { ask, getSnapshot, validators } = openReader()
  await ask()(200, '{"n":', "broken")
  await ask()(200, '{"n":1}', "one")
  await ask()(200, '{"n":"two"}', "two")
  expect(getSnapshot()).toMatchObject({ data: { n: 1 }, error: expect.any(Error) })
  await ask()(304)
  expect(getSnapshot()).toEqual({ data: { n: 1 }, syncedAt: expect.any(Number) })
  // The third answer has a string for `n` and fails the schema, so its "two" is dropped and the
  // fourth request sends "one" again.
  expect(validators).toEqual([null, null, "one", "one"])
})

test("a late answer replaces neither a newer one nor a confirmed change", async () => {
  const { ask, getSnapshot, change, validators } = openReader()
  // All three start before any answer, as turns 1, 2 and 3. Once turn 2 is in, the failure of turn
  // 1 is dropped and leaves no `error`.
  const [first, second, third] = [ask(), ask(), ask()]
  await second(200, '{"n":2}', "two")
  await first(500)
  expect(getSnapshot()).toEqual({ data: { n: 2 }, syncedAt: expect.any(Number) })

  // The change marks all three started turns as settled, so turn 3 comes too late. It also drops
  // the validator, which is why the next request sends none.
  change(() => ({ n: 4 }))
  await third(200, '{"n":3}', "three")
  expect(getSnapshot().data).toEqual({ n: 4 })
  await ask()(500)
  expect(validators.at(-1)).toBeNull()
})

test("an answer that stalls holds up none of the next", async () => {
  jest.useFakeTimers()
  const stalled = new Promise<Response>(() => {})
  jest
    .spyOn(globalThis, "fetch")
    .mockReturnValueOnce(stalled)
    .mockReturnValueOnce(stalled)
    .mockResolvedValue(Response.json({ n: 3 }))
  const source = { path: "/api/board", schema: v.object({ n: v.number() }) }
  const { result } = renderHook(() => {
    const record = useConditionalRead(source, "口令")
    usePolling(record.read, 3_000, { atOnce: true })
    return record
  })
  // Polls go out at 0, 3,000 and 6,000 ms. The first two never end, and the third still brings its
  // record.
  await act(() => jest.advanceTimersByTimeAsync(6_000))
  expect(result.current.data).toEqual({ n: 3 })
})

test("a hidden page skips its ticks", () => {
  jest.useFakeTimers({ now: 0 })
  const page = { hidden: false }
  Object.assign(globalThis, { document: page })
  const polledAt: number[] = []
  renderHook(() => usePolling(() => polledAt.push(Date.now()), 5))
  // Ticks fall at 5, 10 and 15 ms, and the page is hidden only for the one at 10.
  for (const hidden of [false, true, false]) {
    page.hidden = hidden
    jest.advanceTimersByTime(5)
  }
  expect(polledAt).toEqual([5, 15])
})
