import * as v from "valibot"

/** A list that keeps the records it can read, so that a bad one doesn't hide the others; a missing list is empty. */
export const readableList = <Item>(schema: v.GenericSchema<unknown, Item>) =>
  v.pipe(
    v.nullish(v.array(v.unknown()), []),
    v.transform((items) =>
      items.flatMap((item) => {
        const result = v.safeParse(schema, item)
        return result.success ? [result.output] : []
      }),
    ),
  )

/** A text of a record; whatever else stands there counts as none. */
export const looseText = v.fallback(v.string(), "")
