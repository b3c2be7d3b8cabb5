/*
 * Pins down which catalog ids become item ids, and that a link's parameter must pass the same test
 * after its prefix is removed.
 */
import { activityItemIdFromCatalogId, activityReturnItemId } from "./activityItemId"

const item = (id: string) => `tolva:activity:${id}`

test.each([
  ["讲座-7", item("讲座-7")],
  ["a".repeat(180), item("a".repeat(180))],
  [item("walk"), item("walk")],
  ...["", " walk", "a\u3000b", "a?b", "a#b", "a\u007f", "other:walk", "a".repeat(181), 7].map((id) => [
    id,
    undefined,
  ]),
])("the catalog id %j gives the item id %j", (id, itemId) => {
  expect(activityItemIdFromCatalogId(id)).toBe(itemId)
})

test("a link names an activity only by an item id that the catalog could have", () => {
  expect(activityReturnItemId(item("walk"))).toBe(item("walk"))
  // In turn: no prefix, nothing after it, a colon without the full prefix, and one character too
  // many.
  expect(["walk", item(""), item("a:b"), item("a".repeat(181))].filter(activityReturnItemId)).toEqual([])
})
