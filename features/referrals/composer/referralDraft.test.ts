/*
 * Checks what the draft store accepts, what it gives back and that its operations keep their
 * order. The first tests feed hand-made text to the parser; the others go through the store
 * itself.
 */
import { asyncStore } from "@/platform/asyncStore"
import {
  clearReferralDraft,
  loadReferralDraft,
  parseReferralDraft,
  type ReferralDraft,
  saveReferralDraft,
} from "./referralDraft"

/**
 * 100 characters is the shortest picture accepted, and a multiple of four.
 */
const IMAGE = { base64: "A".repeat(100), mime: "image/png" } as const
const DRAFT: ReferralDraft = { kind: "broker", company: " 远帆 ", note: "后端", images: [IMAGE] }
/**
 * `changes` is spread last, so each case spoils one field of an otherwise valid record.
 */
const stored = (changes: object) => JSON.stringify({ version: 1, userId: "lin", ...DRAFT, ...changes })

// The two lengths test different rules: 96 is a multiple of four but too short, while 101 is long
// enough but no multiple of four.
test.each([
  ["another member's", { userId: "xu" }],
  ["a later version's", { version: 2 }],
  ["an unknown kind's", { kind: "job" }],
  ["an overlong note's", { note: "长".repeat(201) }],
  ["a short picture's", { images: [{ ...IMAGE, base64: "A".repeat(96) }] }],
  ["a cut picture's", { images: [{ ...IMAGE, base64: "A".repeat(101) }] }],
  ["a HEIC picture's", { images: [IMAGE, { ...IMAGE, mime: "image/heic" }] }],
  ["four pictures'", { images: Array(4).fill(IMAGE) }],
])("%s draft is ignored whole", (_whose, changes) => {
  expect(parseReferralDraft(stored(changes), "lin")).toBeNull()
})

test("a draft comes back as it was typed, cut to its limits, and one that could not be read back is never written", async () => {
  // The emoji takes two UTF-16 units, which makes the note 201 long. Cutting at 200 would leave
  // half of it, so the whole emoji goes and 199 characters remain.
  await saveReferralDraft("lin", { ...DRAFT, note: `${"长".repeat(199)}😀` })
  await expect(saveReferralDraft("lin", { ...DRAFT, images: Array(4).fill(IMAGE) })).rejects.toThrow(
    "too many",
  )
  await expect(saveReferralDraft("lin", { ...DRAFT, images: [{ ...IMAGE, base64: "!" }] })).rejects.toThrow(
    "invalid",
  )
  // The refused saves in between have left the first draft untouched, and the company keeps its
  // outer spaces.
  expect(await loadReferralDraft("lin")).toEqual({ ...DRAFT, note: "长".repeat(199) })
  expect(await loadReferralDraft("xu")).toBeNull()
})

test("a slow save doesn't bring back a draft that was removed after it", async () => {
  // The real function is taken before the spy replaces it, so the delayed write still reaches the
  // store.
  const { setItem } = asyncStore
  jest.spyOn(asyncStore, "setItem").mockImplementationOnce(async (key, value) => {
    await new Promise((resolve) => setTimeout(resolve, 20))
    await setItem(key, value)
  })
  // The removal is asked for while the save is still waiting its 20 ms. Unqueued, it would finish
  // first and the late write would leave a draft behind.
  await Promise.all([saveReferralDraft("lin", DRAFT), clearReferralDraft("lin")])
  expect(await loadReferralDraft("lin")).toBeNull()
})
