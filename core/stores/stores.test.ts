/*
 * Tests JSON values, owned lists, owned preferences and the age-limited cache, looking both at
 * what a call returns and at what it leaves in the store. The tests share one key, so the store is
 * emptied before each.
 */
import { cacheGet, cacheSet } from "./ageLimitedCache"
import { kv } from "./kv"
import { getOwnedPreference, removeOwnedPreference, setOwnedPreference } from "./ownedPreference"
import { storage } from "./storage"

const KEY = "test"
const NOBODY = ["", "   ", "x".repeat(257), null, undefined]

beforeEach(() => storage.clearAll())

test("a stored value comes back as it was; a damaged text gives the fallback", () => {
  // The text `null` parses to a value of its own, so it comes back as null and not as the
  // fallback.
  for (const [text, expected] of [
    ["null", null],
    ["[1]", [1]],
    ["{", "fallback"],
    ["", "fallback"],
  ] as const) {
    kv.set(KEY, text)
    expect(storage.get(KEY, "fallback")).toEqual(expected)
  }
  expect(storage.get("absent", "fallback")).toBe("fallback")
})

describe("owned lists", () => {
  test("a member reads and replaces only their own items", () => {
    storage.appendOwned(KEY, "a", { text: "a1" })
    storage.appendOwned(KEY, "b", { text: "b1" })
    // This item names b as its owner, but the owner given to the call is written over it, so a2
    // goes to a.
    storage.appendOwned(KEY, "a", { text: "a2", ownerUserId: "b" })
    expect(storage.getOwnedList(KEY, "a").map((item) => item.text)).toEqual(["a1", "a2"])
    storage.setOwnedList(KEY, "a", [{ text: "a3" }])
    expect(storage.get(KEY, null)).toEqual([
      { text: "b1", ownerUserId: "b" },
      { text: "a3", ownerUserId: "a" },
    ])
  })

  test("nobody owns nothing and can write nothing", () => {
    // Only the third row has a valid owner. The refused owners return before the store is read;
    // the read for b then drops the other two rows and writes the rest back.
    storage.set(KEY, [{ text: "stray" }, { ownerUserId: "", text: "blank" }, { ownerUserId: "a" }])
    for (const owner of NOBODY) {
      expect(storage.getOwnedList(KEY, owner)).toEqual([])
      expect(() => storage.appendOwned(KEY, owner, {})).toThrow("owned_storage_requires_authenticated_owner")
    }
    expect(storage.getOwnedList(KEY, "b")).toEqual([])
    expect(storage.get(KEY, null)).toEqual([{ ownerUserId: "a" }])
  })

  test("a value that is no list is deleted", () => {
    storage.set(KEY, { ownerUserId: "a" })
    expect(storage.getOwnedList(KEY, "a")).toEqual([])
    expect(kv.getString(KEY)).toBeUndefined()
  })
})

describe("owned preferences", () => {
  const isTime = (value: unknown): value is number => typeof value === "number" && value >= 0
  const read = (owner: string | null) => getOwnedPreference(KEY, owner, 0, isTime)

  test("the eight members who wrote last keep their value", () => {
    // The second write by a moves it behind h, so i pushes out b, which is the oldest by then.
    for (const owner of ["a", "b", "c", "d", "e", "f", "g", "h", "a", "i"]) setOwnedPreference(KEY, owner, 7)
    expect(["a", "b", "c", "i"].map(read)).toEqual([7, 0, 7, 7])
    for (const owner of ["a", "c", "d", "e", "f", "g", "h", "i"]) removeOwnedPreference(KEY, owner)
    expect(kv.getString(KEY)).toBeUndefined()
  })

  test("a refused value goes alone", () => {
    // Writing doesn't check the value: -1 is stored, and only the read with `isTime` refuses it
    // and removes the entry.
    setOwnedPreference(KEY, "a", -1)
    setOwnedPreference(KEY, "b", 5)
    expect(read("a")).toBe(0)
    expect(storage.get(KEY, null)).toEqual({ v: 1, entries: [{ ownerUserId: "b", value: 5 }] })
  })

  test("damaged records are mended or deleted", () => {
    // One of the four survives: the second is a duplicate of a, the third has no `value`, and null
    // is no record.
    const entries = [
      { ownerUserId: "a", value: 1 },
      { ownerUserId: "a", value: 2 },
      { ownerUserId: "b" },
      null,
    ]
    storage.set(KEY, { v: 1, entries })
    expect(read("a")).toBe(1)
    expect(storage.get(KEY, null)).toEqual({ v: 1, entries: [{ ownerUserId: "a", value: 1 }] })
    storage.set(KEY, { v: 2, entries })
    expect(read("a")).toBe(0)
    expect(kv.getString(KEY)).toBeUndefined()
  })

  test("nobody reads the fallback and can write nothing", () => {
    expect(read(null)).toBe(0)
    expect(() => setOwnedPreference(KEY, " ", 1)).toThrow("owned_preference_requires_authenticated_owner")
  })
})

test("the cache forgets what is older than asked for", () => {
  jest.useFakeTimers({ now: 1_000_000 })
  cacheSet(KEY, { name: "Lin" })
  jest.setSystemTime(1_000_500)
  // The entry is exactly 500 ms old: an age equal to the limit still counts, one above it doesn't.
  expect(cacheGet(KEY, 500)).toEqual({ name: "Lin" })
  expect(cacheGet(KEY, 499)).toBeNull()
  expect(cacheGet("absent", 500)).toBeNull()
  jest.useRealTimers()
})
