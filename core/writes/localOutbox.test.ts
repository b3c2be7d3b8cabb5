/*
 * Checks the outbox over the web's lasting storage and its phone variant, which stores nothing.
 * The clock is faked and the stored key removed before each test, so the ages of entries are exact
 * to the millisecond.
 */
import { webStorage } from "@/platform/webStorage"
import { createLocalOutbox } from "./createLocalOutbox"
import { localOutbox as phoneOutbox } from "./localOutbox"

const DAY_MS = 86_400_000

const invitation = (ownerUserId: string, id: string, message = "") => ({
  ownerUserId,
  id,
  toUserId: "lin",
  toName: "林舟",
  toSchool: null,
  toGrade: null,
  toCompany: null,
  kind: "喝咖啡",
  message,
  status: "pending",
  createdAt: new Date().toISOString(),
})

const outbox = createLocalOutbox(webStorage.lasting)
const ids = (ownerUserId: string) => outbox.list(ownerUserId).map(({ id }) => id)

beforeEach(() => {
  jest.useFakeTimers({ now: DAY_MS })
  webStorage.lasting.removeItem("kq_local_outbox_v1")
})
afterEach(() => jest.useRealTimers())

test("an invitation stays until the service lists it, or for a week", () => {
  for (const id of ["1", "2", "3"]) outbox.add(invitation("a", id))
  outbox.add(invitation("b", "3"))
  outbox.reconcile("a", new Set(["3"]))
  expect([ids("a"), ids("b")]).toEqual([["2", "1"], ["3"]])

  jest.setSystemTime(2 * DAY_MS)
  // A second add under the same owner and id replaces the entry where it stands and renews its
  // `ts`.
  outbox.add(invitation("a", "1", "改过"))
  expect(outbox.list("a")).toMatchObject([{ id: "2" }, { id: "1", message: "改过", ts: 2 * DAY_MS }])

  jest.setSystemTime(8 * DAY_MS)
  expect(ids("a")).toEqual(["2", "1"])
  // Entry 2 and the one of b date from day 1 and live for seven days: day 8 still counts, a
  // millisecond later doesn't. Entry 1 was renewed on day 2.
  jest.setSystemTime(8 * DAY_MS + 1)
  expect([ids("a"), ids("b")]).toEqual([["1"], []])
})

test("what can't be read counts as nothing", () => {
  // Not JSON, not a list, and a row whose id is a number.
  for (const damaged of ["{", '{"a":1}', '[{"ownerUserId":"a","id":1}]']) {
    webStorage.lasting.setItem("kq_local_outbox_v1", damaged)
    expect(ids("a")).toEqual([])
  }
})

test("the phone keeps nothing, but takes no invitation of nobody", () => {
  phoneOutbox.add(invitation("a", "1"))
  expect(phoneOutbox.list("a")).toEqual([])
  expect(() => phoneOutbox.add(invitation(" ", "1"))).toThrow("local_outbox_requires_authenticated_owner")
})
