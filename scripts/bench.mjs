// How fast is the production web build? Apart from the tests, since only ratios hold on a machine that others use.
// With names, only those measurements: `npm run bench -- start wall`.
import { chromium } from "@playwright/test"
import { reportActivities } from "./bench/activities.mjs"
import { reportAlbum } from "./bench/album.mjs"
import { reportAtlas } from "./bench/atlas.mjs"
import { reportBigScreen } from "./bench/bigScreen.mjs"
import { reportCardEditor } from "./bench/cardEditor.mjs"
import { reportCards } from "./bench/cards.mjs"
import { reportDeeds } from "./bench/deeds.mjs"
import { reportExpeditionMap } from "./bench/expeditionMap.mjs"
import { reportExpeditionPoster } from "./bench/expeditionPoster.mjs"
import { reportGala } from "./bench/gala.mjs"
import { reportGuides } from "./bench/guides.mjs"
import { reportHome } from "./bench/home.mjs"
import { reportInvitation } from "./bench/invitation.mjs"
import { reportLists } from "./bench/lists.mjs"
import { reportStart } from "./bench/loads.mjs"
import { reportMeTab } from "./bench/meTab.mjs"
import { reportNotices } from "./bench/notices.mjs"
import { reportPod } from "./bench/pod.mjs"
import { reportReferralPoster } from "./bench/referralPoster.mjs"
import { reportReferralWall } from "./bench/referralWall.mjs"
import { reportReply } from "./bench/reply.mjs"
import { reportSchedule } from "./bench/schedule.mjs"
import { reportScreens } from "./bench/screens.mjs"
import { serve } from "./bench/serve.mjs"
import { reportStarMap } from "./bench/starMap.mjs"
import { reportTimeline } from "./bench/timeline.mjs"
import { reportDailyAnswer, reportWake } from "./bench/wake.mjs"
import { reportWall } from "./bench/wall.mjs"
import { buildWebApp, findChromium, installPackages } from "./tools.mjs"

/** Each measurement by its name: what prints its figures, and their target. */
const MEASUREMENTS = {
  start: [
    reportStart,
    "landing within 1.5 times the empty app, ready chat within 1.8, after at most 500 KB of compressed script",
  ],
  screens: [reportScreens, "each drawn within 100 ms, the last heap within 1.2 times the first"],
  home: [reportHome, "the greeting within 100 ms, no task over 50 ms, 95 % of frames on time"],
  wake: [reportWake, "no task over 50 ms, or 200 ms slowed 4×"],
  dailyAnswer: [reportDailyAnswer, "no task over 100 ms"],
  reply: [reportReply, "no task over 50 ms, 95 % of frames on time"],
  cards: [reportCards, "a card within 100 ms of its reply, no task over 50 ms"],
  invitation: [reportInvitation, "on the other side within 300 ms"],
  lists: [reportLists, "first entry within 100 ms, no task over 50 ms"],
  notices: [reportNotices, "first notice within 100 ms, no task over 50 ms"],
  pod: [reportPod, "no task over 50 ms, no bubble changed"],
  atlas: [reportAtlas, "at most 8 backgrounds, no task over 50 ms"],
  album: [reportAlbum, "no task over 100 ms"],
  report: [reportExpeditionPoster, "no task over 200 ms"],
  me: [reportMeTab, "dossier within 100 ms, no task over 50 ms, no poster painted"],
  editor: [reportCardEditor, "no task over 100 ms"],
  timeline: [reportTimeline, "no task over 50 ms"],
  guides: [reportGuides, "hero within 150 ms, then no task over 50 ms"],
  hunt: [reportExpeditionMap, "no task over 50 ms, 95 % of frames on time"],
  activities: [reportActivities, "drawn within 100 ms, no task over 50 ms, start-up within 1.1 times"],
  schedule: [reportSchedule, "no task over 100 ms"],
  deeds: [reportDeeds, "the card within 300 ms, no task over 50 ms"],
  referralPoster: [reportReferralPoster, "no task over 200 ms"],
  gala: [reportGala, "a name within 1.5 times the chat, no task over 50 ms, or 100 ms for the ticket"],
  bigScreen: [reportBigScreen, "no task over 50 ms, the last heap within 1.2 times the twentieth"],
  starMap: [reportStarMap, "no task over 50 ms, 95 % of frames on time, no script per frame at rest"],
  wall: [reportWall, "no task over 50 ms"],
  referralWall: [reportReferralWall, "first card within 100 ms, no task over 50 ms"],
}

/**
 * The first two arguments are the Node binary and this script, so `npm run bench -- start wall`
 * leaves ["start", "wall"]. An empty list stands for all measurements.
 */
const asked = process.argv.slice(2)
/**
 * Looks at own keys only, so an inherited name such as "toString" counts as unknown too. It finds
 * the first bad name, and does so before the installation and the build, so that a typing mistake
 * costs no waiting.
 */
const unknown = asked.find((name) => !Object.hasOwn(MEASUREMENTS, name))
if (unknown) {
  console.error(`No measurement is called "${unknown}". There are: ${Object.keys(MEASUREMENTS).join(", ")}`)
  // Ends the process at once with status 2, whereas a measurement that throws ends it with Node's
  // usual status 1.
  process.exit(2)
}

// The order counts: the build comes after the packages, and the server is started on "dist" only
// once the build has finished.
await installPackages()
await buildWebApp()
const app = await serve("dist")
/**
 * One browser serves the whole run; the reports get it as an argument. The flags stop Chromium's
 * own background requests, component updates and sync, which could otherwise take time from the
 * page while it is measured.
 */
const browser = await chromium.launch({
  executablePath: await findChromium(),
  args: ["--disable-background-networking", "--disable-component-update", "--disable-sync"],
})

// A report that throws ends the run, so the names after it are not measured, but the browser and
// the server are still closed and the error still reaches Node.
try {
  // Names run in the order they were typed, and a name given twice is measured twice. Without
  // names the order is that of the table's keys.
  for (const name of asked.length > 0 ? asked : Object.keys(MEASUREMENTS)) {
    const [report, target] = MEASUREMENTS[name]
    // The heading is filled up with dashes to 80 characters: "── start " has 9, so 71 follow. The
    // target is only printed for the reader; nothing here compares a figure with it.
    console.log(`\n${`── ${name} `.padEnd(80, "─")}\nTarget: ${target}`)
    // Awaited one by one, since measurements running at the same time would slow each other down.
    await report(browser, app)
  }
} finally {
  await browser.close()
  app.close()
}
