/*
 * Turns the endpoints into the text of an OpenAPI 3.1.0 document. The shapes of bodies and answers
 * are counted first, so that a record which occurs repeatedly can become a reference to a named
 * component. Building the operations fills the table of those components as a side effect.
 * Refusals go another way: their fields are gathered by status and added to one common schema.
 */
import { STATUS_CODES } from "node:http"
import type { Refusal } from "./refusals"
import type { Endpoint } from "./serviceSide"
import { type Field, type Shape, shapeText } from "./shape"

type Schema = { [keyword: string]: unknown }
type RecordShape = Extract<Shape, { kind: "record" }>

/** A shorter record is written out wherever it occurs. */
const LEAST_NAMED_FIELDS = 3

/**
 * Drops what stands between the words: "get /places/id answer" becomes "GetPlacesIdAnswer".
 */
const capitalized = (words: string) =>
  words.replace(/(?:^|\W+)(\w)/g, (_all, first: string) => first.toUpperCase())

function partsOf(shape: Shape): Shape[] {
  if (shape.kind === "list") return [shape.item]
  if (shape.kind === "tuple") return shape.items
  if (shape.kind === "union") return shape.among
  if (shape.kind === "plain") return []
  return [...shape.fields.map((field) => field.shape), ...(shape.others ? [shape.others] : [])]
}

/** JSON Schemas for shapes. Records that occur more than once stand in `named`, and are referred to. */
function createSchemaWriter(shapes: Shape[]) {
  const counts = new Map<string, number>()
  const names = new Map<string, string>()
  const named: Record<string, Schema> = {}

  function count(shape: Shape): void {
    if (shape.kind === "record") {
      // The text of a record is its identity: two that are written alike count as one, wherever
      // they stand.
      const key = shapeText(shape)
      const before = counts.get(key) ?? 0
      counts.set(key, before + 1)
      // What stands only within one shared record needs no name.
      if (before > 0) return
    }
    partsOf(shape).forEach(count)
  }

  /** `place` is the field that holds a shape: it names records that have no name in the code. */
  function schemaOf(shape: Shape, place: string): Schema {
    if (shape.kind === "plain") return plainSchema(shape.text)
    if (shape.kind === "union") return unionOf(shape.among.map((one) => schemaOf(one, place)))
    // The items are named by the singular of their field: "replies" gives "reply", "photos" gives
    // "photo".
    if (shape.kind === "list")
      return { type: "array", items: schemaOf(shape.item, place.replace(/ies$/, "y").replace(/s$/, "")) }
    if (shape.kind === "tuple") {
      const { length } = shape.items
      const prefixItems = shape.items.map((item) => schemaOf(item, place))
      // Equal bounds fix the length. An empty tuple goes without prefixItems, which JSON Schema
      // doesn't allow to be an empty list.
      return { type: "array", ...(length > 0 && { prefixItems }), minItems: length, maxItems: length }
    }
    const key = shapeText(shape)
    const isShared = (counts.get(key) ?? 0) > 1 && shape.fields.length >= LEAST_NAMED_FIELDS
    return isShared ? { $ref: `#/components/schemas/${nameOf(key, shape, place)}` } : recordSchema(shape)
  }

  // The first place where a shared record is met gives it its name, unless the code has one. Later
  // places get the same name through its key.
  function nameOf(key: string, shape: RecordShape, place: string): string {
    const known = names.get(key)
    if (known) return known
    const usual = capitalized(shape.name ?? place)
    let name = usual
    // Different records may want one name: after Place come Place2 and Place3.
    for (let number = 2; name in named; number++) name = usual + number
    names.set(key, name)
    // Holds the name while the record is written. A record nested in it that wants the same name
    // finds it taken and gets the next number.
    named[name] = {}
    named[name] = recordSchema(shape)
    return name
  }

  // The description may stand beside a $ref, which OpenAPI 3.1 allows in a schema.
  const fieldSchema = ({ name, shape, comment }: Field): Schema => ({
    ...schemaOf(shape, name),
    ...(comment && { description: comment }),
  })

  // Without a shape for other keys nothing is said about them, so the schema lets further fields
  // through.
  function recordSchema({ fields, others }: RecordShape): Schema {
    const required = fields.filter(({ isOptional }) => !isOptional).map(({ name }) => name)
    return {
      type: "object",
      properties: Object.fromEntries(fields.map((field) => [field.name, fieldSchema(field)])),
      ...(required.length > 0 && { required }),
      ...(others && { additionalProperties: schemaOf(others, "") }),
    }
  }

  // Has to run before the first schemaOf: with no counts, every record would be written out in
  // place.
  shapes.forEach(count)
  return { schemaOf, named }
}

function plainSchema(text: string): Schema {
  if (["string", "number", "boolean", "null"].includes(text)) return { type: text }
  if (text === "true" || text === "false") return { const: text === "true" }
  // A quoted word or a number is JSON already, so parsing it gives the constant. Any other text
  // falls through to the empty schema, which accepts every value.
  if (text.startsWith('"') || /^-?\d/.test(text)) return { const: JSON.parse(text) }
  return {}
}

/**
 * Gathers constants into one enum: "a" | "b" | null becomes anyOf with the null type and an enum
 * of a and b. A single remaining schema is returned without anyOf.
 */
function unionOf(schemas: Schema[]): Schema {
  const words = schemas.flatMap((schema) => ("const" in schema ? [schema.const] : []))
  const others = schemas.filter((schema) => !("const" in schema))
  const among = words.length > 0 ? [...others, { enum: words }] : others
  const [only] = among
  return among.length === 1 && only ? only : { anyOf: among }
}

const inJson = (schema: Schema) => ({ "application/json": { schema } })

/** All refusals with one status. Their texts are the local service's, and may be worded otherwise. */
function refusalResponse(refusals: Refusal[]) {
  // Joins the values of a field over all these refusals. With "a" | "b" in one and "b" in another,
  // the set holds a and b once each.
  const fields = new Map<string, Set<string>>()
  for (const refusal of refusals)
    for (const [name, values] of refusal.fields)
      for (const value of values.split(" | ")) fields.set(name, (fields.get(name) ?? new Set()).add(value))
  const own = [...fields].map(([name, values]) => [name, unionOf([...values].map(plainSchema))])
  // Nothing is required here, since a field may belong to just one of the refusals that share the
  // status.
  const schema = { properties: Object.fromEntries(own) }
  return {
    description: refusals.flatMap(({ msg }) => msg ?? []).join("\n"),
    schema: { allOf: [{ $ref: "#/components/schemas/Refusal" }, ...(own.length > 0 ? [schema] : [])] },
  }
}

/**
 * Only ok is required, as a refusal may have no msg.
 */
const REFUSAL: Schema = {
  type: "object",
  properties: { ok: { const: false }, msg: { type: "string", description: "What the member reads." } },
  required: ["ok"],
}

export function writeOpenApi(endpoints: Endpoint[], version: string): string {
  // GET /api/places/:id gives "get /places/id", the stem of the operation's id and of names for
  // records without their own.
  const placeOf = ({ method, path }: Endpoint) => `${method.toLowerCase()} ${path.replace(/^\/api|:/g, "")}`
  const { schemaOf, named } = createSchemaWriter(
    endpoints.flatMap(({ bodies, answers }) => [...bodies, ...answers.map(({ shape }) => shape)]),
  )

  function responsesOf(endpoint: Endpoint) {
    const { answers, refusals, isOpenToVisitors } = endpoint
    const responses: Record<string, { description: string; content?: object }> = {}
    for (const [status, given] of groupedBy(answers, (answer) => answer.status || "200")) {
      const schemas = given.map(({ shape }) => schemaOf(shape, `${placeOf(endpoint)} answer`))
      // OpenAPI requires a description, so a status unknown to Node gets an empty one.
      responses[status] = { description: STATUS_CODES[status] ?? "", content: inJson(unionOf(schemas)) }
    }
    if (answers.length === 0) responses[200] = { description: "No JSON: see docs/api.md." }
    // Set before the refusals, so that a 401 which the endpoint itself describes replaces it.
    if (!isOpenToVisitors) responses[401] = { description: "Without a valid token." }
    for (const [status, given] of groupedBy(refusals, (refusal) => refusal.status)) {
      const { description, schema } = refusalResponse(given)
      // The app also takes `ok: false` with status 200 for a refusal.
      const taken = status === "200" ? answers.filter((answer) => !answer.status) : []
      // The assignment below replaces the 200 from the first loop, so the answers without a status
      // are put in again beside the refusal.
      const schemas = taken.map(({ shape }) => schemaOf(shape, `${placeOf(endpoint)} answer`))
      responses[status] = { description, content: inJson(unionOf([...schemas, schema])) }
    }
    return responses
  }

  // Path parameters must be marked as required in OpenAPI; those in the query and the headers are
  // left optional.
  const parameter = (place: string) => (name: string) => ({
    name,
    in: place,
    required: place === "path",
    schema: { type: "string" },
  })

  function operationOf(endpoint: Endpoint) {
    const { path, folder, comment, bodies, query, headers, isOpenToVisitors } = endpoint
    const pathParameters = [...path.matchAll(/:(\w+)/g)].map(([, name = ""]) => name)
    // Authorization is left out because the security entry already tells it.
    const parameters = [
      ...pathParameters.map(parameter("path")),
      ...query.map(parameter("query")),
      ...headers.filter((name) => name !== "Authorization").map(parameter("header")),
    ]
    const schemas = bodies.map((shape) => schemaOf(shape, `${placeOf(endpoint)} body`))
    // In security, the empty object stands for a request without a token: a visitor may send one
    // or not.
    return {
      tags: [folder],
      operationId: capitalized(placeOf(endpoint)),
      ...(comment && { description: comment }),
      security: isOpenToVisitors ? [{}, { token: [] }] : [{ token: [] }],
      ...(parameters.length > 0 && { parameters }),
      ...(schemas.length > 0 && { requestBody: { required: true, content: inJson(unionOf(schemas)) } }),
      responses: responsesOf(endpoint),
    }
  }

  const paths: Record<string, Record<string, object>> = {}
  for (const endpoint of endpoints) {
    const path = endpoint.path.replace(/:(\w+)/g, "{$1}")
    // Keeps the methods already entered, so GET and POST of one path stand side by side.
    paths[path] = { ...paths[path], [endpoint.method.toLowerCase()]: operationOf(endpoint) }
  }
  // Copies the named records, so it has to come after the loop whose operations fill them.
  const schemas = { Refusal: REFUSAL, ...named }
  const securitySchemes = { token: { type: "http", scheme: "bearer" } }
  const info = {
    title: "The service of SilTPath",
    version,
    description: "What no type tells stands in docs/api.md.",
  }
  return JSON.stringify({ openapi: "3.1.0", info, paths, components: { schemas, securitySchemes } }, null, 2)
}

/**
 * Groups follow the first appearance of their key, and items keep their order within a group.
 */
function groupedBy<Item>(items: Item[], keyOf: (item: Item) => string): Map<string, Item[]> {
  const groups = new Map<string, Item[]>()
  for (const item of items) groups.set(keyOf(item), [...(groups.get(keyOf(item)) ?? []), item])
  return groups
}
