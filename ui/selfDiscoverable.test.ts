/*
 * Runs a table of cards through the check. Own tags are counted by length: 2 tags less 1 probe tag
 * leaves 1, while 1 less 2 stops at 0.
 */
import { isSelfDiscoverable } from "./selfDiscoverable"

test.each([
  ["a role", { name: "林一", role: "产品" }, true],
  ["a tag of the member's own", { name: "林一", tags: ["a", "b"], probeTags: ["b"] }, true],
  ["tags from persona tests alone", { name: "林一", tags: ["a"], probeTags: ["a", "b"] }, false],
  ["blanks alone", { name: "林一", role: " ", company: " " }, false],
  ["an e-mail address for a name", { name: "lin@a.example", role: "产品" }, false],
  ["no record", null, false],
])("a card with %s", (_case, profile, expected) => {
  expect(isSelfDiscoverable(profile)).toBe(expected)
})
