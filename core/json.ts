import * as v from "valibot"

type Reviver = (key: string, value: unknown) => unknown

/** The value of a JSON text; undefined when the text is absent or damaged. */
export function parseJson(text: string | null | undefined, reviver?: Reviver): unknown {
  if (!text) return undefined
  try {
    return JSON.parse(text, reviver)
  } catch {
    return undefined
  }
}

/** A value that fits the schema, or undefined. */
export function readRecord<Output>(
  schema: v.GenericSchema<unknown, Output>,
  value: unknown,
): Output | undefined {
  const result = v.safeParse(schema, value)
  return result.success ? result.output : undefined
}

export const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === "object" && value !== null && !Array.isArray(value)
