/*
 * Compares an answer of the service with the shapes written in docs/api.md and words the first
 * mismatch. The page is read and cut into endpoints once, when the module loads. A request is then
 * matched by method and path, and a recursive walk sets the answer against the shapes of that
 * endpoint. Throughout the walk, undefined means that value and shape fit.
 */
import { readFileSync } from "node:fs"
import { join } from "node:path"
import { isRecord } from "@/core/json"
import { parseShape } from "./parseShape"
import type { Shape } from "./shape"

type Difference = { place: string; says: string }

/** The first thing in a value that differs from its shape. */
function difference(value: unknown, shape: Shape, place = ""): Difference | undefined {
  const differs = (says: string, where = place) => ({ place: where, says })
  const isnt = (expected: string) => differs(`is ${JSON.stringify(value)?.slice(0, 80)}, not ${expected}`)

  if (shape.kind === "union") {
    // An empty union fits nothing and ends as "isn't described". So does a union whose
    // alternatives all fail right at this place, as only a longer place displaces that first
    // result.
    const found = shape.among.map((one) => difference(value, one, place))
    // The shape that fits furthest is the one that was meant.
    return found.includes(undefined)
      ? undefined
      : found.reduce(
          (one, other) => (other && (!one || other.place.length > one.place.length) ? other : one),
          differs("isn't described"),
        )
  }
  if (shape.kind === "list") {
    if (!Array.isArray(value)) return isnt("a list")
    return firstOf(value.map((item, index) => difference(item, shape.item, `${place}[${index}]`)))
  }
  if (shape.kind === "tuple") {
    if (!Array.isArray(value) || value.length !== shape.items.length)
      return isnt(`a list of ${shape.items.length}`)
    return firstOf(shape.items.map((item, index) => difference(value[index], item, `${place}[${index}]`)))
  }
  if (shape.kind === "plain") {
    // The text is either a type or a literal in JSON: string takes any string, "paid" in quotes
    // just that word. Null is met through its JSON text, since typeof calls it an object.
    const fits = ["unknown", typeof value, JSON.stringify(value)].includes(shape.text)
    return fits ? undefined : isnt(shape.text)
  }
  if (!isRecord(value)) return isnt("a record")
  const { fields, others } = shape
  const missing = fields.find(({ name, isOptional }) => !isOptional && value[name] === undefined)
  if (missing) return differs("is missing", `${place}.${missing.name}`)
  return firstOf(
    Object.entries(value).map(([name, own]) => {
      // A name outside the fields is measured by the shape for other keys. Without such a shape,
      // the extra field is itself the difference.
      const described = fields.find((field) => field.name === name)?.shape ?? others
      const where = `${place}.${name}`
      return described ? difference(own, described, where) : differs("isn't described", where)
    }),
  )
}

const firstOf = (differences: (Difference | undefined)[]) => differences.find(Boolean)

type Endpoint = { key: string; path: RegExp; block: string; answers?: Shape[] }

/**
 * One more than the number of parameters, which does for sorting. Fewer come first, because the
 * pattern of /api/places/:id would also match /api/places/near.
 */
const parameterCount = ({ key }: Endpoint) => key.split(":").length

const endpoints = readFileSync(join(__dirname, "../../docs/api.md"), "utf8")
  .split("\n### ")
  .slice(1)
  .map((section): Endpoint => {
    const [key = ""] = section.split("\n")
    const [, block = ""] = /\n```ts\n([\s\S]*?)\n```/.exec(section) ?? []
    return { key, path: new RegExp(`^${key.replace(/:\w+/g, "[^/]+")}$`), block }
  })
  .sort((one, other) => parameterCount(one) - parameterCount(other))

/**
 * A line that doesn't begin with a word and a colon stays with the entry above it. The status is
 * cut off: "gives: 201 { id: string }" is parsed as "{ id: string }".
 */
const answersIn = (block: string): Shape[] =>
  block
    .split(/^(?=\w+: )/m)
    .filter((entry) => entry.startsWith("gives: "))
    .map((entry) => parseShape(entry.replace(/^gives: (\d{3} )?/, "")))

/** Says what in an answer isn't as docs/api.md describes it. Not for refusals, which the page tells in another way. */
export function differenceFromPage(method: string, path: string, answer: unknown): string | undefined {
  const asked = `${method} ${path.split("?")[0]}`
  const endpoint = endpoints.find((one) => one.path.test(asked))
  // A path that the page doesn't list passes like an answer that fits.
  if (!endpoint) return
  endpoint.answers ??= answersIn(endpoint.block)
  const shape: Shape = { kind: "union", among: endpoint.answers }
  // The answer is tried as it came first, so a described "replayed" still counts. What is reported
  // comes from the second try.
  const found = difference(answer, shape) && difference(withoutReplayed(answer), shape)
  return (
    found &&
    `${endpoint.key} answers otherwise than docs/api.md says: ${found.place || "it"} ${found.says}. ` +
      "Run npm run api-page. If that doesn't help, no type in the handler tells it."
  )
}

/** The mark of any answer that is given again. */
function withoutReplayed(answer: unknown): unknown {
  if (!isRecord(answer)) return answer
  const { replayed, ...first } = answer
  return first
}
