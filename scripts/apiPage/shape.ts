import ts from "typescript"

/** What a value looks like as JSON. */
export type Shape =
  /** As TypeScript writes it: `string`, `null`, `"open"`, `3`, `unknown`. */
  | { kind: "plain"; text: string }
  | { kind: "list"; item: Shape }
  | { kind: "tuple"; items: Shape[] }
  /** `name` is the code's own, where the record has one. */
  | { kind: "record"; name?: string; fields: Field[]; others?: Shape }
  | { kind: "union"; among: Shape[] }

export type Field = { name: string; isOptional: boolean; shape: Shape; comment: string }

const LINE_WIDTH = 110

const plain = (text: string): Shape => ({ kind: "plain", text })
const isPlain = (shape: Shape, text: string) => shape.kind === "plain" && shape.text === text

/** In one line where it fits. */
function inBraces(fields: string[]): string {
  const line = `{ ${fields.join("; ")} }`
  if (line.length <= LINE_WIDTH && !line.includes("\n")) return line
  return `{\n${fields.map((field) => `  ${field.replaceAll("\n", "\n  ")};\n`).join("")}}`
}

function inUnion(texts: string[]): string {
  const line = texts.join(" | ")
  return line.length <= LINE_WIDTH || line.includes("\n") ? line : texts.join("\n  | ")
}

const fieldText = ({ name, isOptional, shape, comment }: Field) =>
  `${comment && `// ${comment}\n`}${/^\w+$/.test(name) ? name : JSON.stringify(name)}${isOptional ? "?" : ""}: ${shapeText(shape)}`

/** Writes a shape as TypeScript does. */
export function shapeText(shape: Shape): string {
  if (shape.kind === "plain") return shape.text
  if (shape.kind === "union") return inUnion(shape.among.map(shapeText))
  if (shape.kind === "tuple") return `[${shape.items.map(shapeText).join(", ")}]`
  if (shape.kind === "list") {
    const item = shapeText(shape.item)
    return shape.item.kind === "union" ? `(${item})[]` : `${item}[]`
  }
  const fields = shape.fields.map(fieldText)
  if (shape.others) fields.push(`[name: string]: ${shapeText(shape.others)}`)
  return fields.length > 0 ? inBraces(fields) : "{}"
}

/** Reads types as their JSON looks, without the code's names for records, and sorted. */
export function createShapeReader(checker: ts.TypeChecker) {
  /** Those that are being read, since a record may hold others of its kind. */
  const open: ts.Type[] = []

  function field(property: ts.Symbol): Field {
    const shapes = shapesOf(checker.getTypeOfSymbol(property))
    const isOptional =
      !!(property.flags & ts.SymbolFlags.Optional) || shapes.some((shape) => isPlain(shape, "undefined"))
    const comment = commentOn(property) || commentOn(promisedBy(property))
    return { name: property.name, isOptional, shape: union(shapes), comment }
  }

  const commentOn = (property: ts.Symbol | undefined) =>
    ts.displayPartsToString(property?.getDocumentationComment(checker)).replace(/\s+/g, " ")

  /** The same field in the type that the record's literal has to fit, by `satisfies` or as a result. */
  function promisedBy({ name, valueDeclaration }: ts.Symbol): ts.Symbol | undefined {
    const literal = valueDeclaration?.parent
    const promised =
      literal && ts.isObjectLiteralExpression(literal) ? checker.getContextualType(literal) : undefined
    return promised?.getProperty(name)
  }

  function record(type: ts.Type): Shape {
    const fields = checker
      .getPropertiesOfType(type)
      // Records of a union get each other's fields, as `undefined`.
      .filter((property) => !(checker.getTypeOfSymbol(property).flags & ts.TypeFlags.Undefined))
      .map(field)
      .sort((one, other) => (one.name < other.name ? -1 : 1))
    const others = checker.getIndexTypeOfType(type, ts.IndexKind.String)
    const name = type.aliasTypeArguments ? undefined : type.aliasSymbol?.name
    return { kind: "record", name, fields, others: others && readShape(others) }
  }

  function list(type: ts.Type): Shape {
    const items = checker.getTypeArguments(type as ts.TypeReference).map(readShape)
    const [item = plain("never")] = items
    if (checker.isTupleType(type) || isPlain(item, "never"))
      return { kind: "tuple", items: checker.isTupleType(type) ? items : [] }
    return { kind: "list", item }
  }

  function shapeOf(type: ts.Type): Shape {
    if (type.flags & ts.TypeFlags.Any) return plain("unknown")
    if (type.flags & ts.TypeFlags.TemplateLiteral) return plain("string")
    if (type.flags & ts.TypeFlags.TypeParameter)
      return readShape(checker.getBaseConstraintOfType(type) ?? checker.getAnyType())
    if (!(type.flags & (ts.TypeFlags.Object | ts.TypeFlags.Intersection)))
      return plain(checker.typeToString(type))
    if (open.includes(type)) return plain("{ … }")
    open.push(type)
    const shape = checker.isArrayType(type) || checker.isTupleType(type) ? list(type) : record(type)
    open.pop()
    return shape
  }

  function shapesOf(type: ts.Type): Shape[] {
    // One among several is a code. Alone it is for members to read, and may be worded anew.
    if (type.isStringLiteral() && /[^\x20-\x7e]/.test(type.value)) return [plain("string")]
    const shapes = new Map(
      (type.isUnion() ? type.types : [type]).map(shapeOf).map((shape) => [shapeText(shape), shape]),
    )
    if (shapes.has("true") && shapes.has("false")) {
      shapes.delete("true")
      shapes.delete("false")
      shapes.set("boolean", plain("boolean"))
    }
    return [...shapes].sort(([one], [other]) => (one < other ? -1 : 1)).map(([, shape]) => shape)
  }

  function union(shapes: Shape[]): Shape {
    const among = shapes.filter((shape) => !isPlain(shape, "undefined"))
    const [only = plain("null")] = among
    return among.length > 1 ? { kind: "union", among } : only
  }

  const readShape = (type: ts.Type): Shape => union(shapesOf(type))
  return readShape
}
