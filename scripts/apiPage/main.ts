// Writes docs/api.md from the code of both sides. With --check it only says whether the page is out of date.
import { readFileSync, writeFileSync } from "node:fs"
import { basename, join, relative } from "node:path"
import ts from "typescript"
import * as features from "../../service/features"
import { endpointTable } from "../../service/http/featureRoutes"
import { type Asker, readAppSide } from "./appSide"
import type { Refusal } from "./refusals"
import { type Handling, readServiceSide } from "./serviceSide"

const ROOT = join(__dirname, "../..")
const PAGE = join(ROOT, "docs/api.md")

const INTRO = `# The service's endpoints

\`npm run api-page\` writes this page from the code of the local service and of the app, and \`npm test\` says when it is out
of date. What the service must guard, and what a block hides, is in [safeguards.md](safeguards.md).

- **Members** send \`Authorization: Bearer <token>\` and get 401 without a valid one. **Anybody** needs none, though some of
  these handlers answer less without it, or refuse. The gala's page in a browser sends the session's cookie instead, where
  that is said. \`requirePass\` wants the gala's passphrase in \`x-gala-pass\`, \`requireHostPass\` the host's in \`x-gala-admin\`.
- **takes** is the JSON body, **gives** the JSON answer, with its status where that isn't 200. Of several, each is for a case
  of its own. \`unknown\` is any value, or one that the types of the code don't tell. How long a text may be, and what else a
  handler checks, stands in the folder that the heading leads to.
- **The app** names the files that ask, by the schema with which they read the answer, where it has a name: it says which
  fields may be missing. Files that put the address together in another way are not found.
- A refusal has a status from 400 on and \`{ ok: false; msg: string }\`, where \`msg\` is what the member reads.
- A write with a \`clientRequestId\` in its body is done once: sent again, it gets the first answer with \`replayed: true\`.
`

type Endpoint = Handling & { method: string; path: string; isOpenToVisitors: boolean; takesCookie: boolean }

const { options, fileNames } = ts.parseJsonConfigFileContent(
  ts.readConfigFile(join(ROOT, "tsconfig.json"), ts.sys.readFile).config,
  ts.sys,
  ROOT,
)

function endpointsOfService(): Endpoint[] {
  const program = ts.createProgram([join(ROOT, "service/features/index.ts")], options)
  const handlings = readServiceSide(program, join(ROOT, "service"))
  const all = Object.values(features)
  const cookieRequests = all.flatMap(
    (feature) => ("cookieRequests" in feature && feature.cookieRequests) || [],
  )
  return [...endpointTable(all)].map(([key, { isOpenToVisitors }]) => {
    const handling = handlings.get(key)
    if (!handling) throw new Error(`${key}: no type tells this path. Take it from a constant ("as const").`)
    const [method = "", path = ""] = key.split(" ")
    const takesCookie = cookieRequests.some((request) => request.test(key))
    return { ...handling, method, path, isOpenToVisitors, takesCookie }
  })
}

const isOfApp = (path: string) =>
  /^(platform|core|ui|shell|features)\//.test(relative(ROOT, path)) && !/\.test\.tsx?$/.test(path)

const asks = ({ address, method }: Asker, endpoint: Endpoint) =>
  address.replaceAll("*", ":") === endpoint.path.replace(/:\w+/g, ":") &&
  (!method || method === endpoint.method)

const link = ({ path, schema }: Asker) => `[${schema ?? basename(path)}](../${relative(ROOT, path)})`

const code = (words: string[]) => words.map((word) => `\`${word}\``).join(", ")

const refusalText = ({ status, msg, fields }: Refusal) => {
  const told = fields.map(([name, values]) => `${name}: ${values}`).join("; ")
  return `refuses: ${[status, told && `{ ${told} }`, msg].filter(Boolean).join(" ")}`
}

function entry(endpoint: Endpoint, askers: Asker[]): string {
  const { method, path, isOpenToVisitors, takesCookie, guards, query, headers, bodies, answers, refusals } =
    endpoint
  const links = [...new Set(askers.filter((asker) => asks(asker, endpoint)).map(link))].sort()
  const facts = [
    isOpenToVisitors ? "Anybody" : "Members",
    takesCookie && "cookie",
    guards.length > 0 && code(guards),
    query.length > 0 && `query ${code(query)}`,
    headers.length > 0 && `header ${code(headers)}`,
    links.length > 0 && `the app: ${links.join(", ")}`,
  ]
  const shapes = [
    ...bodies.map((body) => `takes: ${body}`),
    ...answers.map((answer) => `gives: ${answer}`),
    ...refusals.map(refusalText),
  ]
  const block = shapes.length > 0 ? `\n\`\`\`ts\n${shapes.join("\n")}\n\`\`\`\n` : ""
  const other = answers.length > 0 ? "" : " · gives no JSON"
  return `\n### ${method} ${path}\n\n${facts.filter(Boolean).join(" · ")}${other}\n${block}`
}

function writePage(): string {
  const askers = readAppSide(fileNames.filter(isOfApp))
  const sorted = endpointsOfService().sort((one, next) => (sortKey(one) < sortKey(next) ? -1 : 1))
  const parts = [INTRO]
  let folder = ""
  for (const endpoint of sorted) {
    if (endpoint.folder !== folder) {
      folder = endpoint.folder
      parts.push(`\n## [${folder}](../service/features/${folder}/)\n`)
    }
    parts.push(entry(endpoint, askers))
  }
  return parts.join("")
}

const sortKey = ({ folder, path, method }: Endpoint) => `${folder} ${path} ${method}`

const page = writePage()
if (!process.argv.includes("--check")) writeFileSync(PAGE, page)
else if (readFileSync(PAGE, "utf8") !== page) {
  console.error("docs/api.md is out of date: npm run api-page")
  process.exitCode = 1
}
