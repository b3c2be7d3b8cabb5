// Writes docs/api.md from the code of both sides. With --check it only says whether the page is out of date, and with
// --openapi it writes the same endpoints into openapi.json instead.
import { readFileSync, writeFileSync } from "node:fs"
import { join, relative } from "node:path"
import ts from "typescript"
import { version } from "../../package.json"
import * as features from "../../service/features"
import { endpointTable } from "../../service/http/featureRoutes"
import { readAppSide } from "./appSide"
import { readKnownCodes } from "./knownCodes"
import { writeOpenApi } from "./openApi"
import { writePage } from "./page"
import { type Endpoint, readServiceSide } from "./serviceSide"

const ROOT = join(__dirname, "../..")
const PAGE = join(ROOT, "docs/api.md")

const { options, fileNames } = ts.parseJsonConfigFileContent(
  ts.readConfigFile(join(ROOT, "tsconfig.json"), ts.sys.readFile).config,
  ts.sys,
  ROOT,
)

function endpointsOfService(): Endpoint[] {
  // The index of the features is the one root; the compiler reaches the handlers through its
  // imports.
  const program = ts.createProgram([join(ROOT, "service/features/index.ts")], options)
  const handlings = readServiceSide(program, join(ROOT, "service"))
  const all = Object.values(features)
  const cookieRequests = all.flatMap(
    (feature) => ("cookieRequests" in feature && feature.cookieRequests) || [],
  )
  // The table of routes decides which endpoints there are, and the types tell what each takes and
  // gives. A route without a handling stops the run, so none drops out of the page unnoticed.
  const endpoints = [...endpointTable(all)].map(([key, { isOpenToVisitors }]) => {
    const handling = handlings.get(key)
    if (!handling) throw new Error(`${key}: no type tells this path. Take it from a constant ("as const").`)
    const [method = "", path = ""] = key.split(" ")
    // The patterns are tested against the whole key, method included.
    const takesCookie = cookieRequests.some((request) => request.test(key))
    return { ...handling, method, path, isOpenToVisitors, takesCookie }
  })
  return endpoints.sort((one, next) => (sortKey(one) < sortKey(next) ? -1 : 1))
}

/**
 * The folder comes first because writePage opens a heading whenever it changes. Path before method
 * keeps the methods of one path together.
 */
const sortKey = ({ folder, path, method }: Endpoint) => `${folder} ${path} ${method}`

/**
 * Tested from the root, so a folder of the same name further down or above the project doesn't
 * count.
 */
const isOfApp = (path: string) =>
  /^(platform|core|ui|shell|features)\//.test(relative(ROOT, path)) && !/\.test\.tsx?$/.test(path)

/**
 * Keeps the page the same wherever the project lies, and lets its links start from the root.
 */
const fromRoot = <Found extends { path: string }>(found: Found) => ({
  ...found,
  path: relative(ROOT, found.path),
})

function pageOf(endpoints: Endpoint[]): string {
  const files = fileNames.filter(isOfApp)
  return writePage(
    endpoints,
    readAppSide(files).map(fromRoot),
    readKnownCodes(files, endpoints).map(fromRoot),
  )
}

const endpoints = endpointsOfService()
// With both flags, --openapi wins and nothing is checked.
if (process.argv.includes("--openapi"))
  writeFileSync(join(ROOT, "openapi.json"), writeOpenApi(endpoints, version))
else if (!process.argv.includes("--check")) writeFileSync(PAGE, pageOf(endpoints))
else if (readFileSync(PAGE, "utf8") !== pageOf(endpoints)) {
  // The whole text is compared, so a single changed character is enough. The exit code makes a
  // calling script fail, while the page stays as it was.
  console.error("docs/api.md is out of date: npm run api-page")
  process.exitCode = 1
}
