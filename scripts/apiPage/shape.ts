import ts from "typescript"

const LINE_WIDTH = 110

/** In one line where it fits. */
function inBraces(fields: string[]): string {
  const line = `{ ${fields.join("; ")} }`
  if (line.length <= LINE_WIDTH && !line.includes("\n")) return line
  return `{\n${fields.map((field) => `  ${field.replaceAll("\n", "\n  ")};\n`).join("")}}`
}

/** Writes a type out as its JSON looks, without the code's names for records, and sorted. */
export function createShapeWriter(checker: ts.TypeChecker) {
  /** Those that are being written, since a record may hold others of its kind. */
  const open: ts.Type[] = []

  function field(property: ts.Symbol): string {
    const shapes = shapesOf(checker.getTypeOfSymbol(property))
    const isOptional = !!(property.flags & ts.SymbolFlags.Optional) || shapes.includes("undefined")
    const name = /^\w+$/.test(property.name) ? property.name : JSON.stringify(property.name)
    return `${name}${isOptional ? "?" : ""}: ${union(shapes)}`
  }

  function record(type: ts.Type): string {
    const fields = checker
      .getPropertiesOfType(type)
      // Records of a union get each other's fields, as `undefined`.
      .filter((property) => !(checker.getTypeOfSymbol(property).flags & ts.TypeFlags.Undefined))
      .map(field)
      .sort()
    const others = checker.getIndexTypeOfType(type, ts.IndexKind.String)
    if (others) fields.push(`[name: string]: ${writeShape(others)}`)
    return fields.length > 0 ? inBraces(fields) : "{}"
  }

  function list(type: ts.Type): string {
    const items = checker.getTypeArguments(type as ts.TypeReference).map(shapesOf)
    if (checker.isTupleType(type)) return `[${items.map(union).join(", ")}]`
    const [shapes = []] = items
    if (shapes[0] === "never") return "[]"
    return shapes.length === 1 ? `${shapes[0]}[]` : `(${union(shapes)})[]`
  }

  function shapeOf(type: ts.Type): string {
    if (type.flags & ts.TypeFlags.Any) return "unknown"
    if (type.flags & ts.TypeFlags.TypeParameter)
      return writeShape(checker.getBaseConstraintOfType(type) ?? checker.getAnyType())
    if (!(type.flags & (ts.TypeFlags.Object | ts.TypeFlags.Intersection))) return checker.typeToString(type)
    if (open.includes(type)) return "{ … }"
    open.push(type)
    const shape = checker.isArrayType(type) || checker.isTupleType(type) ? list(type) : record(type)
    open.pop()
    return shape
  }

  function shapesOf(type: ts.Type): string[] {
    const shapes = new Set((type.isUnion() ? type.types : [type]).map(shapeOf))
    if (shapes.has("true") && shapes.has("false")) {
      shapes.delete("true")
      shapes.delete("false")
      shapes.add("boolean")
    }
    return [...shapes].sort()
  }

  const union = (shapes: string[]): string => {
    const given = shapes.filter((shape) => shape !== "undefined")
    const line = given.join(" | ")
    return line.length <= LINE_WIDTH || line.includes("\n") ? line : given.join("\n  | ")
  }

  const writeShape = (type: ts.Type): string => union(shapesOf(type)) || "null"
  return writeShape
}
