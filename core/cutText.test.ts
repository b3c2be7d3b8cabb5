/*
 * Checks that a cut through an emoji drops it whole.
 */
import { cutText } from "./cutText"

test.each([
  ["你好", 5, "你好"],
  ["你好呀", 2, "你好"],
  ["a👋b", 2, "a"],
  ["a👋b", 3, "a👋"],
])("%s cut at %i is %s", (text, units, cut) => {
  expect(cutText(text, units)).toBe(cut)
})
