// Fails when the web build in dist/ holds syntax that Chromium 80, the oldest web view admitted, can't read.
import { readdirSync, readFileSync } from "node:fs"
import { join } from "node:path"
import ts from "typescript"
import { ROOT } from "./tools.mjs"

const DIST = join(ROOT, "dist")
const SCRIPTS = join(DIST, "_expo", "static", "js", "web")
const { BarBarEqualsToken, AmpersandAmpersandEqualsToken, QuestionQuestionEqualsToken } = ts.SyntaxKind

const isPrivate = (name) => name !== undefined && ts.isPrivateIdentifier(name)

const TOO_NEW = Object.entries({
  "a logical assignment": ({ kind }) =>
    [BarBarEqualsToken, AmpersandAmpersandEqualsToken, QuestionQuestionEqualsToken].includes(kind),
  "a private method": (node) => ts.isFunctionLike(node) && isPrivate(node.name),
  "a test for a private field": (node) => ts.isBinaryExpression(node) && isPrivate(node.left),
  "a static block": ts.isClassStaticBlockDeclaration,
  "a regular expression with the flag d or v": (node) =>
    ts.isRegularExpressionLiteral(node) && /\/\w*[dv]\w*$/.test(node.text),
})

/**
 * Tests the node itself and then its children, depth first. forEachChild stops at the first truthy
 * answer, so a ||= 1 deep inside a function gives "a logical assignment"; undefined means that
 * nothing was found.
 */
const firstTooNew = (node) =>
  TOO_NEW.find(([, holds]) => holds(node))?.[0] ?? ts.forEachChild(node, firstTooNew)

/**
 * Matches just the tags without attributes, whose code stands in the page itself. The flag s lets
 * that code span lines, and the lazy .*? ends it at the nearest closing tag.
 */
const inPage = readFileSync(join(DIST, "index.html"), "utf8").matchAll(/<script>(.*?)<\/script>/gs)
const scripts = [
  ...[...inPage].map(([, code]) => ["index.html", code]),
  ...readdirSync(SCRIPTS)
    .filter((name) => name.endsWith(".js"))
    .map((name) => [name, readFileSync(join(SCRIPTS, name), "utf8")]),
]

for (const [name, code] of scripts) {
  const found = firstTooNew(ts.createSourceFile("script.js", code, ts.ScriptTarget.Latest))
  if (!found) continue
  console.error(`${name} holds ${found}; babel.config.js must transform it.`)
  // Sets the code without leaving, so the loop goes on and names the first finding of each script
  // in one run.
  process.exitCode = 1
}
