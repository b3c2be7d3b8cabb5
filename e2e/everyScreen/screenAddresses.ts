/*
 * Turns the route files on disk into addresses that a test can open. The file names say which
 * screens exist, and a table of samples fills in the parameters that some of them need. The two
 * are checked against each other: a dynamic route without its sample and a sample without its
 * route both throw, so neither can go stale unnoticed.
 */
import { readdirSync } from "node:fs"
import { ZUR_SECTIONS } from "../../features/freshman/guide/zurSections"
import { SAMPLE_GAMES } from "../../service/features/expeditions/sampleIds"
import { SAMPLE_THREAD } from "../../service/features/messages/sampleIds"
import { SAMPLE_SHOUT } from "../../service/features/shouts/sampleIds"
import { XU } from "../../service/members/ids"

export type ScreenAddress = {
  /** Its file in routes/, without the ending: "(tabs)/chat", "dm/[id]". */
  route: string
  /** With its sample parameters, and without /web: "/chat", "/profile/u-xu-nian-an". */
  address: string
}

/** For the screens that show nothing without parameters. The ids are those of the service's `default` scene. */
const SAMPLE_PARAMS: Record<string, Record<string, string>> = {
  "(share)/probe-answer": { probeId: "probe:41", u: XU, c: "出门乱走" },
  "(share)/shout-view": { id: SAMPLE_SHOUT },
  "activity-detail": {
    id: "repair-marks",
    title: "补过的地方：一百件被修好的日用品",
    school: "zu",
    category: "exhibition",
    when: "今天 · 进行中",
    location: "艺术博物馆一层东厅",
    org: "美术学院器物修复小组",
    url: "https://museum.zur.example/exhibitions/repair-marks",
    entryGuide: "凭校园卡或校友卡直接入馆；周一闭馆，16:30 停止入场。",
    companionEligible: "1",
  },
  "course-detail": {
    data: JSON.stringify({
      id: "econ",
      name: "管理经济学",
      tag: "激励与制度",
      school: "zu",
      program: "MBA",
      lectures: 7,
    }),
  },
  "dm/[id]": { id: SAMPLE_THREAD },
  "expedition/[id]": { id: SAMPLE_GAMES.oldCampus },
  "expedition/codes": { id: SAMPLE_GAMES.lakeside },
  "expedition/report": { id: SAMPLE_GAMES.settled },
  "onboarding-detail": { data: JSON.stringify(ZUR_SECTIONS[0]) },
  "partner-invite": { scene: "walk", campus: "ZUR", place: "荷塘" },
  "pod/[id]": { id: "early-risers" },
  "profile/[id]": { id: XU },
  "referral-share": { id: "ref-robot-lab" },
  "referrals/[id]": { id: "ref-warehouse" },
  "review-detail": {
    data: JSON.stringify({ c: { name: "中国古代史", tier: "rich", recommendPct: 86, samples: 42 } }),
  },
  "share-result": { dim: "social", title: "灯塔守望者", tags: "慢热,靠得住" },
  "undertow/[id]": { id: "post-1" },
}

const NO_SCREEN = /(?:^|\/)(?:_layout|\+native-intent)$/

/**
 * Samples named by a bracketed segment go into the path and the rest into the query. "(tabs)/chat"
 * becomes "/chat", "pod/[id]" becomes "/pod/early-risers", and "share-result" keeps its path and
 * gets "?dim=social&…". A route called "index" leaves no segment, which gives "/" at the top
 * level.
 */
function addressOf(route: string): string {
  const query = new URLSearchParams(SAMPLE_PARAMS[route])
  const path = route
    .split("/")
    .filter((segment) => !segment.startsWith("(") && segment !== "index")
    .map((segment) => {
      if (segment === "+not-found") return "no-such-page"
      const name = /^\[(.+)\]$/.exec(segment)?.[1]
      if (!name) return segment
      const sample = query.get(name)
      if (!sample)
        throw new Error(`routes/${route}.tsx needs a sample "${name}" in e2e/everyScreen/screenAddresses.ts.`)
      // Taken out once used, or the value would appear again in the query.
      query.delete(name)
      return encodeURIComponent(sample)
    })
  const search = query.toString()
  return `/${path.join("/")}${search && `?${search}`}`
}

/** Every screen of the app, read from routes/, so that a screen joins the tests over all of them by itself. */
export function screenAddresses(): ScreenAddress[] {
  // Backslashes become slashes so that the names match the table's keys on Windows too. Sorting
  // gives each worker process the same order, which the walk relies on when it shares out the
  // screens by their position.
  const routes = readdirSync(`${__dirname}/../../routes`, { recursive: true, encoding: "utf8" })
    .filter((file) => file.endsWith(".tsx"))
    .map((file) => file.replaceAll("\\", "/").replace(/\.tsx$/, ""))
    .filter((route) => !NO_SCREEN.test(route))
    .sort()
  const stray = Object.keys(SAMPLE_PARAMS).find((route) => !routes.includes(route))
  if (stray)
    throw new Error(`e2e/everyScreen/screenAddresses.ts has a sample for "${stray}", which is no route.`)
  return routes.map((route) => ({ route, address: addressOf(route) }))
}
