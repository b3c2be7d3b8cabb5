/*
 * Follows a handler's code from call to call and gathers the refusals on the way, with the status,
 * words and fields that they can have. `follow` takes what `contentOf` finds in a body, turns the
 * refusals into texts through `valuesOf`, and goes on into the functions that `functionsOf` finds
 * for a call not yet seen. The bindings from `givenBy` go along, so that a code handed down as an
 * argument is still known where the refusal is worded. Contents are kept for all handlers, while
 * the calls seen are counted anew for each.
 */
import ts from "typescript"

/** A refusal as the code words it: texts with "…" for each part that is put in. */
export type Refusal = {
  /** 200 where the answer says `ok: false` alone. */
  status: string
  msg: string | undefined
  /** Its further fields, by which the app decides. */
  fields: [name: string, values: string][]
}

/** What a function was given, as JSON or a type's name, by the symbols of its parameters. */
type Given = Map<ts.Symbol, string[]>

/**
 * A known text is held as JSON and so starts with a quote, while the name of a type, such as
 * `string`, does not.
 */
const isText = (value: string) => value.startsWith('"')

/** One for each of several codes, whose status and words differ. */
const eachAlone = (given: Given): Given[] =>
  [...given].reduce<Given[]>(
    (all, [symbol, values]) =>
      values.length > 1 && values.every(isText)
        ? all.flatMap((one) => values.map((value) => new Map(one).set(symbol, [value])))
        : all,
    [given],
  )

/** Where a function's body throws or returns a refusal, and which functions of the service it calls. */
type Content = { refusals: (ts.CallExpression | ts.ObjectLiteralExpression)[]; calls: ts.CallExpression[] }

/** Finds how a handler can refuse, by following what it calls. */
export function createRefusalReader(checker: ts.TypeChecker, files: readonly ts.SourceFile[]) {
  // The keys are functions and whole files alike, since `callsOfMaker` searches the files by the
  // same walk.
  const contents = new Map<ts.Node, Content>()

  function symbolOf(node: ts.Node): ts.Symbol | undefined {
    const symbol = checker.getSymbolAtLocation(node)
    // An imported name has a symbol that stands for the import. The declaration is found only on
    // the symbol behind it.
    return symbol && symbol.flags & ts.SymbolFlags.Alias ? checker.getAliasedSymbol(symbol) : symbol
  }

  /** The functions that a call may reach: several where a router's maker is handed them. */
  function functionsOf(called: ts.Expression): ts.SignatureDeclaration[] {
    if (ts.isFunctionLike(called)) return [called]
    const name = ts.isPropertyAccessExpression(called) ? called.name : called
    const declaration = symbolOf(name)?.valueDeclaration
    // The walk ends at libraries and at files that the reader wasn't given.
    if (!declaration || !files.includes(declaration.getSourceFile())) return []
    if (ts.isParameter(declaration)) {
      const index = declaration.parent.parameters.indexOf(declaration)
      // What a parameter calls is known only where its function is called: for the second
      // parameter, the second argument of each such call is looked up in turn.
      return callsOfMaker(declaration.parent).flatMap((call) => {
        const handed = call.arguments[index]
        return handed ? functionsOf(handed) : []
      })
    }
    const value =
      ts.isVariableDeclaration(declaration) || ts.isPropertyAssignment(declaration)
        ? declaration.initializer
        : declaration
    return value && ts.isFunctionLike(value) ? [value] : []
  }

  /** The calls of a named function that makes a router. */
  const callsOfMaker = (maker: ts.SignatureDeclaration): ts.CallExpression[] =>
    maker.name && checker.typeToString(checker.getTypeAtLocation(maker)).includes("=> Hono<")
      ? files
          .flatMap((file) => contentOf(file).calls)
          .filter(({ expression }) => expression.getText() === maker.name?.getText())
      : []

  function contentOf(body: ts.Node): Content {
    const known = contents.get(body)
    if (known) return known
    const content: Content = { refusals: [], calls: [] }
    contents.set(body, content)
    const visit = (node: ts.Node) => {
      if (ts.isCallExpression(node)) {
        if (node.expression.getText() === "refusal") content.refusals.push(node)
        else content.calls.push(node)
      }
      if (ts.isObjectLiteralExpression(node) && isRefused(node)) content.refusals.push(node)
      // Goes into nested functions as well, so a refusal inside a callback counts as the outer
      // function's and is read with its bindings.
      ts.forEachChild(node, visit)
    }
    visit(body)
    return content
  }

  const fieldsOf = (record: ts.ObjectLiteralExpression) =>
    record.properties.flatMap((field): [string, ts.Expression][] => {
      if (ts.isPropertyAssignment(field)) return [[field.name.getText(), field.initializer]]
      return ts.isShorthandPropertyAssignment(field) ? [[field.name.text, field.name]] : []
    })

  const isRefused = (record: ts.ObjectLiteralExpression) =>
    fieldsOf(record).some(([name, { kind }]) => name === "ok" && kind === ts.SyntaxKind.FalseKeyword)

  const literalsOf = (type: ts.Type): string[] =>
    (type.isUnion() ? type.types : [type]).map((one) =>
      one.isStringLiteral() ? JSON.stringify(one.value) : checker.typeToString(one),
    )

  /** What an expression can be, as JSON, or the name of its type. */
  function valuesOf(node: ts.Expression, given: Given): string[] {
    if (ts.isParenthesizedExpression(node) || ts.isAsExpression(node)) return valuesOf(node.expression, given)
    if (ts.isConditionalExpression(node))
      return [node.whenTrue, node.whenFalse].flatMap((one) => valuesOf(one, given))
    // The words around the gaps are kept: `Only ${count} left` becomes "Only … left", where the
    // type would say no more than `string`.
    if (ts.isTemplateExpression(node))
      return [
        JSON.stringify(node.head.text + node.templateSpans.map(({ literal }) => `…${literal.text}`).join("")),
      ]
    // In `{ msg }` the name stands for both a field and a variable. The variable's symbol is
    // needed here, as the bindings and the declaration hang on that one.
    const symbol = ts.isIdentifier(node)
      ? ts.isShorthandPropertyAssignment(node.parent)
        ? checker.getShorthandAssignmentValueSymbol(node.parent)
        : symbolOf(node)
      : undefined
    // What the caller handed over goes before the declared type, which is often wider.
    const bound = symbol && given.get(symbol)
    if (bound) return bound
    const declaration = symbol?.valueDeclaration
    // A constant put together from a template.
    if (
      declaration &&
      ts.isVariableDeclaration(declaration) &&
      declaration.initializer &&
      ts.isTemplateExpression(declaration.initializer)
    )
      return valuesOf(declaration.initializer, given)
    if (ts.isElementAccessExpression(node)) return elementsOf(node, given).flatMap(literalsOf)
    return literalsOf(
      symbol ? checker.getTypeOfSymbolAtLocation(symbol, node) : checker.getTypeAtLocation(node),
    )
  }

  /** The types behind `TABLE[key][0]`, where the key is known. */
  function elementsOf(
    { expression, argumentExpression }: ts.ElementAccessExpression,
    given: Given,
  ): ts.Type[] {
    // The inner access is settled first: for `TABLE[key][0]` with the key "full", the type of
    // `TABLE.full` is found, and then that of its element `0`. A key that the table lacks adds
    // nothing.
    const tables = ts.isElementAccessExpression(expression)
      ? elementsOf(expression, given)
      : [checker.getTypeAtLocation(expression)]
    const keys = valuesOf(argumentExpression, given).map((key) => key.replace(/^"|"$/g, ""))
    return tables.flatMap((table) =>
      keys.flatMap((key) => {
        const element = table.getProperty(key)
        return element ? checker.getTypeOfSymbol(element) : []
      }),
    )
  }

  const nameOf = (values: string[]) => [...new Set(values)].sort().join(" | ")

  function refusalOf(node: ts.CallExpression | ts.ObjectLiteralExpression, given: Given): Refusal[] {
    if (ts.isObjectLiteralExpression(node)) {
      const { parent } = node
      // In `c.json({ ok: false }, 404)` the status is the text of the argument after the record. A
      // record that stands elsewhere, as in a `return`, gets 200.
      const status = (ts.isCallExpression(parent) && parent.arguments[1]?.getText()) || "200"
      const fields = fieldsOf(node).filter(([name]) => name !== "ok")
      return read(status, fields.find(([name]) => name === "msg")?.[1], fields, given)
    }
    const [status, msg, details] = node.arguments
    if (!status) return []
    const fields = details && ts.isObjectLiteralExpression(details) ? fieldsOf(details) : []
    return read(nameOf(valuesOf(status, given)), msg, fields, given)
  }

  function read(
    status: string,
    words: ts.Expression | undefined,
    given: [string, ts.Expression][],
    bindings: Given,
  ): Refusal[] {
    const fields = given
      .filter(([name]) => name !== "msg")
      .map(([name, value]): [string, string] => [name, nameOf(valuesOf(value, bindings))])
    // Each known text makes a refusal of its own. Where only a type is known, one refusal remains,
    // without a message, so that its status and fields aren't lost.
    const texts = words ? valuesOf(words, bindings).filter(isText) : []
    const messages = texts.length > 0 ? texts.map((text) => JSON.parse(text) as string) : [undefined]
    return messages.map((msg) => ({ status, msg, fields }))
  }

  function givenBy(call: ts.CallExpression, called: ts.SignatureDeclaration, given: Given): Given {
    // Holds the called function's parameters alone. Their values are worked out with the caller's
    // bindings, which carries a code through several calls; a parameter left out takes its
    // default.
    const own: Given = new Map()
    called.parameters.forEach((parameter, index) => {
      const symbol = symbolOf(parameter.name)
      const value = call.arguments[index] ?? parameter.initializer
      if (symbol && value) own.set(symbol, valuesOf(value, given))
    })
    return own
  }

  /** All refusals behind a handler, each once. */
  return function readRefusals(handler: ts.Node): Refusal[] {
    const found = new Map<string, Refusal>()
    const seen = new Set<ts.Node>()

    function follow(body: ts.Node, given: Given) {
      const { refusals, calls } = contentOf(body)
      // Codes are read one at a time to keep pairs together: with `code` as "full" or "late",
      // `refusal(STATUS[code], TEXT[code])` gives two refusals, each with its own status and
      // words, and not both texts under a joined status.
      for (const node of refusals)
        for (const alone of eachAlone(given))
          for (const refusal of refusalOf(node, alone)) found.set(JSON.stringify(refusal), refusal)
      for (const call of calls) {
        // Calls are marked and not functions: a helper called in two places is read with the
        // arguments of both, and functions that call each other still come to an end.
        if (seen.has(call)) continue
        seen.add(call)
        for (const called of functionsOf(call.expression)) follow(called, givenBy(call, called, given))
      }
    }

    follow(handler, new Map())
    return [...found.values()].sort((one, other) => (JSON.stringify(one) < JSON.stringify(other) ? -1 : 1))
  }
}
