import * as v from "valibot"

/**
 * A list that keeps the records it can read, so that a bad one doesn't hide the others. A missing list is empty; one
 * of which no record can be read is a failure.
 */
export const readableList = <Item>(schema: v.GenericSchema<unknown, Item>) =>
  v.pipe(
    v.nullish(v.array(v.unknown()), []),
    v.transform((items) => items.map((item) => v.safeParse(schema, item))),
    v.check((results) => results.length === 0 || results.some(({ success }) => success), "unreadable_list"),
    v.transform((results) => results.flatMap((result) => (result.success ? [result.output] : []))),
  )

/** Whatever stands in place of a list counts as an empty one. */
export const listOrNone = <Item>(schema: v.GenericSchema<unknown, Item>) =>
  v.pipe(
    v.optional(v.unknown(), []),
    v.transform((value): unknown[] | null | undefined => (Array.isArray(value) ? value : [])),
    readableList(schema),
  )

/** A text of a record; whatever else stands there counts as none. */
export const looseText = v.fallback(v.string(), "")

/** The same, where an absent text is not an empty one. */
export const optionalText = v.fallback(v.optional(v.string()), undefined)

/** A figure of a record; whatever else stands there counts as 0. */
export const looseNumber = v.fallback(v.pipe(v.number(), v.finite()), 0)

/** A flag of a record; whatever else stands there counts as false. */
export const looseFlag = v.fallback(v.boolean(), false)
