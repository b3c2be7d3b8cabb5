/*
 * Fixes the rules by which persona results are kept on the device, for one member and for a
 * visitor who hasn't signed in. Results are written under a scope, moved to the member by a claim,
 * and listed for the service until they are marked as sent. The tests follow them along that path,
 * with damaged records, a full device and late marks in the way.
 */
import { kv } from "../stores/kv"
import {
  claimAnonymousPersonaDraft,
  PERSONA_LOCAL_CACHE_KEYS as KEYS,
  markPersonaDimsFlushed,
  type PersonaCacheScope,
  personaDimsFlushed,
  personaDimsForFlush,
  readPersonaSnapshots,
  readPersonaTestsDone,
  savePersonaSnapshot,
  writePersonaTestsDone,
} from "./personaCache"

const result = (key: string) => ({ persona: { key }, tags: [] })
const many = (prefix: string) => Array.from({ length: 30 }, (_, index) => prefix + index)

/**
 * Marks whatever is waiting as sent, as after a successful request.
 */
const sendAll = (owner: string) => markPersonaDimsFlushed(owner, personaDimsForFlush(owner))

beforeEach(() => kv.clearAll())

test("each reads their own results, and nobody any while it isn't known who is there", () => {
  // The padded name is the same member as "lin", and null is the visitor. Undefined, an empty name
  // and one of 257 characters are no scope, so nothing is written for them.
  const scopes: PersonaCacheScope[] = ["lin", " lin ", "mei", null, undefined, "", "x".repeat(257)]
  const readAll = () => scopes.map(readPersonaTestsDone)
  expect(scopes.map((scope) => writePersonaTestsDone(scope, ["a", "a", "", "__proto__", "b"]))).toEqual([
    ...[true, true, true, true],
    ...[false, false, false],
  ])
  // The write for "mei" has displaced that of "lin": one member's results are held at a time,
  // while the visitor's stand apart. Repeats, the empty name and "__proto__" are dropped.
  expect(readAll()).toEqual([[], [], ["a", "b"], ["a", "b"], [], [], []])
  writePersonaTestsDone(" lin ", ["c"])
  expect(readAll()).toEqual([["c"], ["c"], [], ["a", "b"], [], [], []])
  expect(savePersonaSnapshot(undefined, "a", {})).toBe(false)
  expect(savePersonaSnapshot("lin", "__proto__", {})).toBe(false)
})

test.each([
  "{",
  '{"version":1,"ownerUserId":"lin","data":["a"]}',
  '{"version":2,"ownerUserId":"","data":["a"]}',
  '{"version":2,"ownerUserId":"lin","data":{}}',
])("a damaged record is removed: %s", (text) => {
  kv.set(KEYS.testsDone, text)
  kv.set(KEYS.anonymousTestsDone, text)
  // The reading itself removes the records, so it has to come before the look into the store.
  expect([readPersonaTestsDone("mei"), readPersonaTestsDone(null)]).toEqual([[], []])
  expect([kv.getString(KEYS.testsDone), kv.getString(KEYS.anonymousTestsDone)]).toEqual([
    undefined,
    undefined,
  ])
})

describe("a visitor's results", () => {
  test("go to whoever signs in, and replace older ones of the same test", () => {
    writePersonaTestsDone("lin", ["x", "y"])
    savePersonaSnapshot("lin", "x", result("old x"))
    savePersonaSnapshot("lin", "y", result("old y"))
    // With x and y already sent, only what the claim changes can be waiting afterwards.
    sendAll("lin")
    writePersonaTestsDone(null, ["y", "z"])
    savePersonaSnapshot(null, "y", result("new y"))

    const claimed = {
      testsDone: ["x", "y", "z"],
      snapshots: { x: result("old x"), y: result("new y") },
    }
    expect(claimAnonymousPersonaDraft("lin")).toEqual({ claimed: true, ...claimed })
    // "x" was sent before and "z" has no snapshot, which leaves the replaced "y".
    expect(personaDimsForFlush("lin")).toEqual([{ dim: "y", key: "new y" }])
    expect([readPersonaTestsDone(null), readPersonaSnapshots(null)]).toEqual([[], {}])

    sendAll("lin")
    // A second claim finds no draft, yet still returns what the member has.
    expect(claimAnonymousPersonaDraft("lin")).toEqual({ claimed: false, ...claimed })
    expect(personaDimsFlushed("lin")).toBe(true)
  })

  test.each([KEYS.testsDone, KEYS.snapshots, KEYS.dimsFlushed])(
    "stay the visitor's until the device has taken all of the member's: %s",
    (refused) => {
      sendAll("lin")
      writePersonaTestsDone(null, ["z"])
      savePersonaSnapshot(null, "z", result("z"))
      // Taken before the spy is set, so that writes to the other keys still get through and the
      // claim fails halfway.
      const write = kv.setOrThrow
      const full = jest.spyOn(kv, "setOrThrow").mockImplementation((key, value) => {
        if (key === refused) throw new Error("full")
        write(key, value)
      })
      expect(() => claimAnonymousPersonaDraft("lin")).toThrow("full")
      full.mockRestore()
      // The repeated claim finds everything, so the failed one can't have dropped the visitor's
      // copy. "z" also still waits to be sent.
      expect(claimAnonymousPersonaDraft("lin")).toMatchObject({
        testsDone: ["z"],
        snapshots: { z: result("z") },
      })
      expect(personaDimsForFlush("lin")).toEqual([{ dim: "z", key: "z" }])
    },
  )

  test("give way to the member's where there is no room for all", () => {
    writePersonaTestsDone("lin", many("a"))
    writePersonaTestsDone(null, many("b"))
    // The list holds 44 tests: all 30 of the member's, then the visitor's first 14.
    expect(claimAnonymousPersonaDraft("lin").testsDone).toEqual([...many("a"), ...many("b").slice(0, 14)])
  })
})

test("the service gets the persona of each result once, since it may know a newer one by then", () => {
  const personas: Array<[test: string, persona: unknown]> = [
    ["key", { key: " owl ", title: "猫头鹰" }],
    ["title", { key: "", title: "猫头鹰" }],
    ["nameless", {}],
    ["endless", { key: "x".repeat(201) }],
    ["none", null],
  ]
  for (const [dim, persona] of personas) savePersonaSnapshot("lin", dim, { persona })
  // A key is trimmed, and an empty one gives way to the title. A persona with neither, with a key
  // of 201 characters, or of null is left out.
  expect(personaDimsForFlush("lin")).toEqual([
    { dim: "key", key: "owl" },
    { dim: "title", key: "猫头鹰" },
  ])

  sendAll("lin")
  savePersonaSnapshot("lin", "key", result("lark"))
  // A late mark for "owl" doesn't cover "lark", which was saved meanwhile: a mark counts for the
  // persona sent, not for the test as a whole.
  markPersonaDimsFlushed("lin", [{ dim: "key", key: "owl" }])
  expect(personaDimsForFlush("lin")).toEqual([{ dim: "key", key: "lark" }])

  sendAll("lin")
  savePersonaSnapshot("mei", "key", result("owl"))
  // What waits for "mei" doesn't count against "lin".
  expect([personaDimsFlushed("lin"), personaDimsFlushed("mei")]).toEqual([true, false])
})
