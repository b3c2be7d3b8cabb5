import { readFileSync } from "node:fs"
import ts from "typescript"

/** A place in the app that asks an endpoint. */
export type Asker = {
  path: string
  /** With `*` for each part that is put in. */
  address: string
  /** Undefined where the place doesn't tell. */
  method: string | undefined
  /** The valibot schema that reads the answer, where it stands with the request. */
  schema: string | undefined
}

/** The address in a path that is written out, without its query. */
function addressIn(node: ts.Node | undefined): string | undefined {
  if (!node) return
  const text = ts.isTaggedTemplateExpression(node) ? node.template : node
  let path = ""
  if (ts.isStringLiteralLike(text)) path = text.text
  if (ts.isTemplateExpression(text))
    path = text.head.text + text.templateSpans.map(({ literal }) => `*${literal.text}`).join("")
  // Behind the service's origin.
  if (path.startsWith("*/api/")) path = path.slice(1)
  // What is put in right behind a word or an id is a query.
  return path.startsWith("/api/") ? path.split("?")[0]?.replace(/([\w*])\*$/, "$1") : undefined
}

const fieldOf = (record: ts.ObjectLiteralExpression | undefined, name: string) =>
  record?.properties.find((property) => property.name?.getText() === name)

function methodOf({ expression, arguments: given }: ts.CallExpression): string | undefined {
  const called = expression.getText()
  if (/^(serverQuery|pagedQuery|readFromService|galaRead)$/.test(called)) return "GET"
  const action = /^(post|put|patch|delete)Action$/.exec(called)?.[1]
  if (action) return action.toUpperCase()
  if (!/^(api|fetch|galaRequest|galaWrite|requestDirectly)$/.test(called)) return
  const options = given.find(ts.isObjectLiteralExpression)
  const method = fieldOf(options, "method")
  if (method) return /"([A-Z]+)"$/.exec(method.getText())?.[1]
  return fieldOf(options, "body") ? "POST" : "GET"
}

/** Goes outwards from a path, to the request that it is for and the schema that its answer meets. */
function requestAround(path: ts.Node): Pick<Asker, "method" | "schema"> {
  let request: ts.CallExpression | undefined
  let schema: string | undefined
  for (let node = path.parent; !ts.isStatement(node); node = node.parent) {
    const readers = ts.isCallExpression(node)
      ? node.arguments
      : ts.isObjectLiteralExpression(node) && [fieldOf(node, "schema")]
    if (ts.isCallExpression(node)) request ??= node
    for (const reader of readers || [])
      if (reader && !isWithin(path, reader)) schema ??= /\b[A-Z]\w*Schema\b/.exec(reader.getText())?.[0]
  }
  return { method: request && methodOf(request), schema }
}

const isCompared = ({ parent }: ts.Node) =>
  ts.isArrayLiteralExpression(parent) ||
  (ts.isBinaryExpression(parent) && parent.operatorToken.kind !== ts.SyntaxKind.PlusToken)

const isWithin = (node: ts.Node, outer: ts.Node): boolean =>
  node === outer || (!!node.parent && isWithin(node.parent, outer))

const scopeOf = (node: ts.Node): ts.Node =>
  ts.isBlock(node) || ts.isSourceFile(node) ? node : scopeOf(node.parent)

/** Where the app asks the service. Goes by the text alone, which takes no time. */
export function readAppSide(paths: string[]): Asker[] {
  const files = paths
    .map((path) => ({ path, text: readFileSync(path, "utf8") }))
    .filter(({ text }) => /\/api\/|_PATH\b/.test(text))
    .map(({ path, text }) => ts.createSourceFile(path, text, ts.ScriptTarget.Latest, true))
  const constants: { name: string; address: string; scope: ts.Node }[] = []
  const askers: Asker[] = []

  function collect(node: ts.Node) {
    const address = ts.isVariableDeclaration(node) && addressIn(node.initializer)
    if (address) constants.push({ name: node.name.getText(), address, scope: scopeOf(node) })
    ts.forEachChild(node, collect)
  }

  function constantAt(node: ts.Node): string | undefined {
    if (!ts.isIdentifier(node)) return
    const named = constants.filter(({ name }) => name === node.text)
    const own = named.findLast(({ scope }) => isWithin(node, scope))
    // Exported names are unique, so this one comes from another file.
    const imported = node.text.endsWith("_PATH") ? named[0] : undefined
    return (own ?? imported)?.address
  }

  function visit(node: ts.Node) {
    if (ts.isImportDeclaration(node)) return
    if (ts.isVariableDeclaration(node) && addressIn(node.initializer)) return
    const address = addressIn(node) ?? constantAt(node)
    if (!address) ts.forEachChild(node, visit)
    else if (!isCompared(node))
      askers.push({ path: node.getSourceFile().fileName, address, ...requestAround(node) })
  }

  files.forEach(collect)
  files.forEach(visit)
  return askers
}
