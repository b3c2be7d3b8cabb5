/*
 * Finds the routes in the service's code and describes what each reads and answers, going by the
 * types that the checker gives. `readServiceSide` looks for calls on a Hono router, takes them
 * apart into path, guards and handler, and has `readHandler` walk the handler and the helpers that
 * get its context. Refusals are left out of the answers and come from their own reader. The result
 * is keyed by method and path, so of two routes with the same key the one visited later stays.
 */
import { relative } from "node:path"
import ts from "typescript"
import { createRefusalReader, type Refusal } from "./refusals"
import { createShapeReader, type Shape, shapeText } from "./shape"

/** A body in JSON, and its status where that isn't 200. */
type Answer = { status: string; shape: Shape }

/** What a handler reads and answers. */
export type Handling = {
  /** Of the service's features. */
  folder: string
  /** The comment above the handler. */
  comment: string
  guards: string[]
  query: string[]
  headers: string[]
  bodies: Shape[]
  answers: Answer[]
  refusals: Refusal[]
}

const membersOf = (type: ts.Type) => (type.isUnion() ? type.types : [type])

export type Endpoint = Handling & {
  method: string
  path: string
  isOpenToVisitors: boolean
  takesCookie: boolean
}

/**
 * Only a literal `false` counts: a record whose `ok` is `boolean` remains an answer.
 */
const isRefusal = (shape: Shape) =>
  shape.kind === "record" &&
  shape.fields.some(({ name, shape: own }) => name === "ok" && shapeText(own) === "false")

/** Whether whatever has the one shape has the other too. */
function covers(wide: Shape, narrow: Shape): boolean {
  // An answer is compared with the whole list, itself included. Without the check for identity a
  // record would cover itself and drop out.
  if (wide.kind !== "record" || narrow.kind !== "record" || wide === narrow) return false
  const fieldOf = ({ fields }: typeof wide, name: string) => fields.find((field) => field.name === name)
  // A field that the wide record requires must be certain in the narrow one, and the narrow one
  // may bring no field that the wide one lacks. So `{ a: string; b?: number }` covers `{ a: string
  // }`, but not the other way round.
  return (
    wide.fields.every(({ name, isOptional }) => isOptional || fieldOf(narrow, name)?.isOptional === false) &&
    narrow.fields.every(({ name, shape }) => {
      const field = fieldOf(wide, name)
      return !!field && shapeText(field.shape) === shapeText(shape)
    })
  )
}

/** The page tells those apart. */
function withoutRefusals(shape: Shape): Shape | undefined {
  if (shape.kind !== "union") return isRefusal(shape) ? undefined : shape
  // With nothing left the result is undefined, and one shape left stands alone, without a union
  // around it.
  const [only, ...others] = shape.among.filter((one) => !isRefusal(one))
  return only && others.length > 0 ? { kind: "union", among: [only, ...others] } : only
}

/** That of the whole statement, without its marks and in one line. */
function commentAbove({ parent }: ts.CallExpression): string {
  const text = parent.getFullText()
  // Of several comments in a row, the nearest to the statement is taken.
  const comment = ts.getLeadingCommentRanges(text, 0)?.at(-1)
  const written = comment ? text.slice(comment.pos, comment.end) : ""
  const isOurs = written.startsWith("/**")
  return isOurs
    ? written
        .slice(3, -2)
        .replace(/\s*\n\s*\*\s*/g, " ")
        .trim()
    : ""
}

const METHODS = ["get", "post", "put", "patch", "delete"]

/** The service's handlers by "METHOD /path", as the types of their code tell them. */
export function readServiceSide(program: ts.Program, folder: string): Map<string, Handling> {
  const checker = program.getTypeChecker()
  const readShape = createShapeReader(checker)
  const typeOf = (node: ts.Node) => checker.getTypeAtLocation(node)
  // The slash keeps out a neighbouring folder whose name merely begins the same.
  const isOfService = (node: ts.Node) => node.getSourceFile().fileName.startsWith(`${folder}/`)
  const readRefusals = createRefusalReader(
    checker,
    // What any request may meet stands at the page's head.
    program
      .getSourceFiles()
      .filter((file) => isOfService(file) && !file.fileName.startsWith(`${folder}/http/`)),
  )

  /** What a valibot schema takes, or undefined where this is none. */
  function inputOf(node: ts.Node): ts.Type | undefined {
    const types = typeOf(node).getProperty("~types")
    // The type of `~types` allows undefined, which has to come off before its properties can be
    // found. `input` is what a client sends, before the schema transforms it.
    const input = types && checker.getNonNullableType(checker.getTypeOfSymbol(types)).getProperty("input")
    return input && checker.getTypeOfSymbol(input)
  }

  /** A function of the service that gets the request's context. */
  function helperNamed(name: ts.Identifier): ts.Node | undefined {
    const symbol = checker.getSymbolAtLocation(name)
    const named = symbol && symbol.flags & ts.SymbolFlags.Alias ? checker.getAliasedSymbol(symbol) : symbol
    const declaration = named?.valueDeclaration
    const helper =
      declaration && ts.isVariableDeclaration(declaration) ? declaration.initializer : declaration
    // Libraries' functions and plain values end here; the service's own functions must also have a
    // parameter whose type is named like `Context<…>`.
    if (!helper || !ts.isFunctionLike(helper) || !isOfService(helper)) return
    const getsContext = helper.parameters.some((one) => /Context\b/.test(checker.typeToString(typeOf(one))))
    return getsContext ? helper : undefined
  }

  /** The fields that a call asks for: by name, by taking its result apart, or by the schema that reads it. */
  function fieldsAsked({ arguments: [name], parent }: ts.CallExpression): string[] {
    if (name) return ts.isStringLiteral(name) ? [name.text] : []
    // In `const { page, q: text } = c.req.query()` the fields asked for are `page` and `q`; the
    // local name `text` doesn't matter.
    if (ts.isVariableDeclaration(parent) && ts.isObjectBindingPattern(parent.name))
      return parent.name.elements.map(({ propertyName, name: own }) => (propertyName ?? own).getText())
    // Here the call is itself an argument, and the schema is expected first, as in `parse(schema,
    // c.req.query())`. A schema of several kinds gives the fields of them all.
    const input = ts.isCallExpression(parent) && parent.arguments[0] && inputOf(parent.arguments[0])
    return input ? membersOf(input).flatMap((one) => one.getProperties().map((field) => field.name)) : []
  }

  /** Goes through a handler and all that it hands the request's context to, which is always called `c`. */
  function readHandler(handler: ts.Node): Pick<Handling, "query" | "headers" | "bodies" | "answers"> {
    const query = new Set<string>()
    const headers = new Set<string>()
    const bodies = new Map<string, Shape>()
    const answers = new Map<string, Answer>()
    const seen = new Set<ts.Node>()

    const addBody = (shape: Shape) => bodies.set(shapeText(shape), shape)

    function addAnswer(type: ts.Type, status = "") {
      const shape = withoutRefusals(readShape(type))
      // The status is part of the key, so the same shape under two statuses stays two answers.
      if (shape) answers.set(status + shapeText(shape), { status, shape })
    }

    function readCall(call: ts.CallExpression) {
      const [first, second] = call.arguments
      const called = call.expression.getText()
      if (called === "c.req.query") for (const name of fieldsAsked(call)) query.add(name)
      if (called === "c.req.header") for (const name of fieldsAsked(call)) headers.add(name)
      if (called === "c.req.text") addBody({ kind: "plain", text: "string" })
      if (called === "c.json" && first) addAnswer(typeOf(first), second?.getText())
      if (called === "conditionalJson" && second) {
        headers.add("If-None-Match")
        addAnswer(typeOf(second))
        // Leaves before the function's name is visited, so its own body isn't read for this
        // handler.
        return
      }
      // A call with `c` and a schema reads the body, and the schema tells all about it. Other
      // calls have their name visited, which leads into a helper.
      const body = first?.getText() === "c" && second && inputOf(second)
      if (body) addBody(readShape(body))
      else visit(call.expression)
    }

    function visit(node: ts.Node) {
      // Also ends the walk where helpers call each other, as a helper's node is entered once for a
      // handler.
      if (seen.has(node)) return
      seen.add(node)
      const helper = ts.isIdentifier(node) && helperNamed(node)
      if (helper) visit(helper)
      if (!ts.isCallExpression(node)) return void ts.forEachChild(node, visit)
      readCall(node)
      // The called expression is left to `readCall`, which decides whether to go into it; only the
      // arguments are visited here.
      node.arguments.forEach(visit)
    }

    visit(handler)
    const sorted = (found: Set<string>) => [...found].sort()
    const byKey = <Value>(found: Map<string, Value>) =>
      [...found].sort(([one], [other]) => (one < other ? -1 : 1)).map(([, value]) => value)
    return {
      query: sorted(query),
      headers: sorted(headers),
      bodies: byKey(bodies),
      answers: byKey(answers).filter(
        ({ status, shape }, _index, all) =>
          !all.some((other) => other.status === status && covers(other.shape, shape)),
      ),
    }
  }

  /** Several where a path is put together from a few known words. */
  const textsOf = (node: ts.Node) =>
    membersOf(typeOf(node)).flatMap((one) => (one.isStringLiteral() ? one.value : []))

  const handlings = new Map<string, Handling>()

  function visit(node: ts.Node) {
    // Inner calls come first, so routes chained on one router are entered in the order they are
    // written.
    ts.forEachChild(node, visit)
    if (!ts.isCallExpression(node) || !ts.isPropertyAccessExpression(node.expression)) return
    const { name, expression: router } = node.expression
    const isOn = name.text === "on"
    if (!isOn && !METHODS.includes(name.text)) return
    // Maps and other objects have `get` and `delete` too, so the type of the receiver decides.
    if (!checker.typeToString(typeOf(router)).startsWith("Hono<")) return

    // `on` names its methods before the path, as in `on(["GET", "POST"], path, handler)`.
    const [path, ...handlers] = isOn ? node.arguments.slice(1) : node.arguments
    // Taking the last one off leaves in `handlers` just what runs before it, where the guards are
    // looked for below.
    const handler = handlers.pop()
    if (!path || !handler) return
    const methods =
      isOn && node.arguments[0]
        ? (node.arguments[0].getText().match(/\w+/g) ?? [])
        : [name.text.toUpperCase()]
    // The folder is the second part of the path within the service: `features/chat/routes.ts`
    // gives `chat`, and a file at the top gives an empty text.
    const handling = {
      comment: commentAbove(node),
      folder: relative(folder, node.getSourceFile().fileName).split("/")[1] ?? "",
      guards: handlers.map((one) => one.getText()).filter((one) => one.startsWith("require")),
      ...readHandler(handler),
      refusals: readRefusals(handler),
    }
    // Two methods and two paths make four entries, which share one object.
    for (const method of methods)
      for (const text of textsOf(path)) handlings.set(`${method} ${text}`, handling)
  }

  for (const file of program.getSourceFiles()) if (isOfService(file)) visit(file)
  return handlings
}
