/*
 * Parses small records through `readableList` and `peerName` to show what is left when a list or a
 * name can't be fully read.
 */
import * as v from "valibot"
import { peerName, readableList } from "./recordFields"

const Schema = v.object({ items: readableList(v.object({ id: v.string() })) })

test.each([
  ["keeps what it can read", { items: [{ id: "a" }, { id: 7 }] }, [{ id: "a" }]],
  ["is empty when it is missing", {}, []],
  ["fails when nothing in it can be read", { items: [{ id: 7 }, null] }, undefined],
])("a list %s", (_case, answer, items) => {
  const result = v.safeParse(Schema, answer)
  expect(result.success ? result.output.items : undefined).toEqual(items)
})

test.each([{ name: " 林舟 " }, { name: " " }, { name: null }, {}])(
  "the member of %j has a name",
  (record) => {
    // A blank name becomes 同学 by the trim, a null or absent one by the schema's fallback.
    expect(v.parse(v.object({ name: peerName }), record).name).toBe(record.name?.trim() || "同学")
  },
)
