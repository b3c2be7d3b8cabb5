/*
 * Checks what the stored matching preference yields when its record is damaged, shared between
 * accounts or full. The tests write raw text to the store, or go through the module, and then read
 * back; the key is cleared before each test.
 */
import { kv } from "@/core/stores/kv"
import {
  GLOW_MATCHING_PREFERENCE_KEY as KEY,
  LEGACY_GLOW_MATCHING_ACTIVE_KEY,
  readGlowMatchingPreferenceState as read,
  writeGlowMatchingPreference as write,
} from "./matchingPreference"

beforeEach(() => kv.delete(KEY))

test.each(["{", '{"version":1,"byOwner":{"lin":true}}', '{"version":2,"byOwner":[true]}'])(
  "%s is no choice, and is removed",
  (text) => {
    kv.set(KEY, text)
    expect([read("lin"), kv.getString(KEY)]).toEqual([null, undefined])
  },
)

test("a choice belongs to one account: a damaged entry and the switch without an owner speak for nobody", () => {
  kv.set(LEGACY_GLOW_MATCHING_ACTIVE_KEY, "1")
  kv.set(KEY, JSON.stringify({ version: 2, byOwner: { lin: "true", xu: false, su: true } }))
  // "constructor" guards against a lookup that would find an inherited property.
  expect(["lin", "xu", "su", "constructor"].map(read)).toEqual([null, false, true, null])
  expect(kv.getString(LEGACY_GLOW_MATCHING_ACTIVE_KEY)).toBeUndefined()
  expect(["   ", "x".repeat(257), null].map((owner) => write(owner, true))).toEqual([false, false, false])
})

test("a thirteenth account drops the one stored first, even if that has chosen again since", () => {
  // Twelve accounts fill the record. Choosing again keeps m1 in its first place, so m13 pushes it
  // out.
  for (let number = 1; number <= 12; number++) write(`m${number}`, true)
  write("m1", false)
  expect(read("m1")).toBe(false)
  write("m13", true)
  expect(["m1", "m2", "m13"].map(read)).toEqual([null, true, true])
})
