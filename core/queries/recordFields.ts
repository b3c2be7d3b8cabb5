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

/** Undefined where the field is absent or does not fit. */
export const orUndefined = <Output>(schema: v.GenericSchema<unknown, Output>) =>
  v.fallback(v.optional(schema), undefined)

/** Null where the field is absent or does not fit. */
export const orNull = <Output>(schema: v.GenericSchema<unknown, Output>) =>
  v.fallback(v.nullable(schema), null)

/** A text that is not empty, such as an id. */
export const filledText = v.pipe(v.string(), v.nonEmpty())

export const finiteFigure = v.pipe(v.number(), v.finite())

/** A text that can be read as a time. */
export const timeText = v.pipe(
  v.string(),
  v.check((text) => Number.isFinite(Date.parse(text))),
)

/** A text of a record; whatever else stands there counts as none. */
export const looseText = v.fallback(v.string(), "")

/** What a member without a name is called. */
export const NAMELESS = "同学"

/** Another member's name, which whoever joined by e-mail or photo has yet to give. */
export const peerName = v.fallback(
  v.pipe(
    v.string(),
    v.transform((name) => name.trim() || NAMELESS),
  ),
  NAMELESS,
)

/** A text of a record, where an absent one is not an empty one. */
export const optionalText = orUndefined(v.string())

export const textOrNull = orNull(v.string())

/** A figure that the service may leave out, where 0 would claim too much. */
export const optionalNumber = orUndefined(finiteFigure)
export const numberOrNull = orNull(finiteFigure)

/** A time exactly as `toISOString` writes it. */
export const exactTimeText = v.pipe(
  v.string(),
  v.check((text) => new Date(text).toJSON() === text),
)

/** A figure of a record; whatever else stands there counts as 0. */
export const looseNumber = v.fallback(finiteFigure, 0)

/** A flag of a record; whatever else stands there counts as false. */
export const looseFlag = v.fallback(v.boolean(), false)

/** A list of texts; whatever else stands there counts as an empty one. */
export const looseTexts = v.fallback(v.array(v.string()), [])

/**
 * For the field that a record stands or falls with: it may be missing, but another type fails the read. A record of
 * loose fields alone would read any answer as "nothing there", and a form would then save that.
 */
export const statedText = v.nullish(v.string(), "")

/** The same for a figure, which would otherwise be shown as a false 0. */
export const statedNumber = v.nullish(finiteFigure, 0)
