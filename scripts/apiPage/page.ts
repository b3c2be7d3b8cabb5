/*
 * Builds the text of docs/api.md from the endpoints, the app's requests and the refusal codes that
 * the app knows. Two marks in head.md give way to tables, and a section for each endpoint follows
 * under the heading of its folder. The form matters beyond reading: differenceFromPage.ts finds
 * endpoints by "### ", their block by its ts fence and answers by "gives: ", so both have to
 * change together.
 */
import { readFileSync } from "node:fs"
import { basename, join } from "node:path"
import type { Asker } from "./appSide"
import type { KnownCode } from "./knownCodes"
import type { Refusal } from "./refusals"
import type { Endpoint } from "./serviceSide"
import { shapeText } from "./shape"
import { byTopic } from "./topics"

const HEAD = readFileSync(join(__dirname, "head.md"), "utf8")

const code = (words: string[]) => words.map((word) => `\`${word}\``).join(", ")

const asks = ({ address, method }: Asker, endpoint: Endpoint) =>
  address.replaceAll("*", ":") === endpoint.path.replace(/:\w+/g, ":") &&
  (!method || method === endpoint.method)

/**
 * The page lies in docs, hence the step up before a path from the root.
 */
const link = ({ path, schema }: Asker) => `[${schema ?? basename(path)}](../${path})`

function refusalText({ status, msg, fields }: Refusal): string {
  // A field that repeats the message is shown as msg, since the text itself follows behind the
  // braces.
  const told = fields.map(([name, values]) => `${name}: ${values === JSON.stringify(msg) ? "msg" : values}`)
  return ["refuses:", status, told.length > 0 && `{ ${told.join("; ")} }`, msg].filter(Boolean).join(" ")
}

function entry(endpoint: Endpoint, askers: Asker[]): string {
  const { method, path, comment, isOpenToVisitors, takesCookie, guards, query, headers } = endpoint
  const { bodies, answers, refusals } = endpoint
  // Several requests in one file can give the same link, which is shown once. Sorting keeps the
  // page independent of the order in which files are read.
  const links = [...new Set(askers.filter((asker) => asks(asker, endpoint)).map(link))].sort()
  const facts = [
    isOpenToVisitors ? "Anybody" : "Members",
    takesCookie && "token or cookie",
    guards.length > 0 && code(guards),
    query.length > 0 && `query ${code(query)}`,
    headers.length > 0 && `header ${code(headers)}`,
    links.length > 0 && `the app: ${links.join(", ")}`,
  ]
  const lines = [
    ...bodies.map((body) => `takes: ${shapeText(body)}`),
    ...answers.map(({ status, shape }) => `gives: ${status && `${status} `}${shapeText(shape)}`),
    ...refusals.map(refusalText),
  ]
  const block = lines.length > 0 ? `\n\`\`\`ts\n${lines.join("\n")}\n\`\`\`\n` : ""
  const other = answers.length > 0 ? "" : " · gives no JSON"
  const told = comment && `${comment}\n\n`
  return `\n### ${method} ${path}\n\n${told}${facts.filter(Boolean).join(" · ")}${other}\n${block}`
}

function contents(endpoints: Endpoint[]): string {
  const rows = byTopic(endpoints).map(([topic, listed]) => {
    const folders = [...new Set(listed.map(({ folder }) => folder))]
    const chapters = folders.map((folder) => {
      const paths = listed
        .filter((one) => one.folder === folder)
        .map(({ method, path }) => `${method} ${path}`)
      // The anchor is the lowercased folder, to meet the heading that writePage sets for it.
      return `[${folder}](#${folder.toLowerCase()}) ${code(paths)}`
    })
    return `| ${topic} | ${chapters.join("<br>")} |`
  })
  return ["| Members | Endpoints |", "| --- | --- |", ...rows].join("\n")
}

function knownCodesTable(known: KnownCode[]): string {
  const rows = [...new Set(known.map(({ path }) => path))].sort().flatMap((path) => {
    const own = known.filter((one) => one.path === path)
    const wordless = own.filter(({ words }) => !words).map((one) => one.code)
    const worded = own.flatMap(({ code: name, words }) => (words ? `\`${name}\` ${words}` : []))
    // Codes with words get a line each; those without share the last one.
    const told = [...worded, ...(wordless.length > 0 ? [code(wordless)] : [])]
    return `| [${basename(path)}](../${path}) | ${told.join("<br>")} |`
  })
  return [
    "| Read in | Codes, and what the member reads where it stands beside them |",
    "| --- | --- |",
    ...rows,
  ].join("\n")
}

/** docs/api.md: head.md with its two lists, then every endpoint by its feature's folder. */
export function writePage(endpoints: Endpoint[], askers: Asker[], known: KnownCode[]): string {
  // The replacements are functions because replace would read signs such as $& in a plain string
  // as patterns.
  const head = HEAD.replace("<!-- all endpoints -->", () => contents(endpoints)).replace(
    "<!-- codes -->",
    () => knownCodesTable(known),
  )
  const parts = [head]
  let folder = ""
  for (const endpoint of endpoints) {
    // Only the endpoint before is compared, so the list must come grouped by folder, or a heading
    // would appear twice.
    if (endpoint.folder !== folder) {
      folder = endpoint.folder
      parts.push(`\n## [${folder}](../service/features/${folder}/)\n`)
    }
    parts.push(entry(endpoint, askers))
  }
  return parts.join("")
}
