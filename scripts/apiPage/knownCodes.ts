import { readFileSync } from "node:fs"
import ts from "typescript"
import type { Endpoint } from "./serviceSide"

/** A refusal's code that the app goes by. */
export type KnownCode = {
  code: string
  path: string
  /** What the member reads at it, where that stands beside the code. */
  words: string | undefined
}

const READS_REFUSALS = /refusalOf\(|\.err(or)?\b/

const CHINESE = /[\u4e00-\u9fff]/

function textIn(node: ts.Node): string | undefined {
  if (ts.isStringLiteralLike(node)) return CHINESE.test(node.text) ? node.text : undefined
  return ts.forEachChild(node, textIn)
}

type Entry = { code: string; words?: string }

/** A code with its words, where the node is an entry of a table of codes. */
function entryIn(node: ts.Node): Entry | undefined {
  if (ts.isPropertyAssignment(node) && !ts.isComputedPropertyName(node.name))
    return { code: node.name.text, words: textIn(node.initializer) }
  if (ts.isStringLiteral(node)) return { code: node.text }
  if (!ts.isArrayLiteralExpression(node)) return
  const [code, words] = node.elements
  return code && words && ts.isStringLiteral(code) ? { code: code.text, words: textIn(words) } : undefined
}

function entriesOf(node: ts.Node): Entry[] {
  const listed = ts.isArrayLiteralExpression(node) ? [...node.elements] : []
  const entries = ts.isObjectLiteralExpression(node) ? [...node.properties] : listed
  return entries.flatMap((one) => entryIn(one) ?? []).filter(({ code }) => !CHINESE.test(code))
}

/** The codes by which the app tells refusals apart: those that it compares, and whole tables of them. */
export function readKnownCodes(paths: string[], endpoints: Endpoint[]): KnownCode[] {
  const refused = new Set(
    endpoints
      .flatMap(({ refusals }) =>
        refusals.flatMap(({ fields }) => fields.flatMap(([, values]) => values.split(" | "))),
      )
      .map((value) => value.replaceAll('"', "")),
  )
  const known = new Map<string, KnownCode>()
  /** A single word may stand for anything else. */
  const isCode = (text: string) => text.includes("_") && refused.has(text)

  function readFile(path: string) {
    const text = readFileSync(path, "utf8")
    if (!READS_REFUSALS.test(text)) return
    const add = (code: string, words?: string) => {
      const key = `${code} ${path}`
      known.set(key, { code, path, words: words ?? known.get(key)?.words })
    }
    const visit = (node: ts.Node) => {
      ts.forEachChild(node, visit)
      if (ts.isBinaryExpression(node) && ts.isStringLiteral(node.right) && isCode(node.right.text))
        add(node.right.text)
      const entries = entriesOf(node)
      // With one code that the service answers, the others are codes too.
      if (entries.some(({ code }) => isCode(code))) for (const { code, words } of entries) add(code, words)
    }
    visit(ts.createSourceFile(path, text, ts.ScriptTarget.Latest, true))
  }

  paths.forEach(readFile)
  return [...known.values()].sort((one, other) => (one.code < other.code ? -1 : 1))
}
