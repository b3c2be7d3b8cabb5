// How fast is the production web build? Apart from the tests, since only ratios hold on a machine that others use.
import { chromium } from "@playwright/test"
import { reportActivities } from "./bench/activities.mjs"
import { reportAlbum } from "./bench/album.mjs"
import { reportAtlas } from "./bench/atlas.mjs"
import { reportCardEditor } from "./bench/cardEditor.mjs"
import { reportDeeds } from "./bench/deeds.mjs"
import { buildEmptyApp } from "./bench/emptyApp.mjs"
import { reportGuides } from "./bench/guides.mjs"
import { measureInvitation } from "./bench/invitation.mjs"
import { LONG_LISTS, measureList } from "./bench/lists.mjs"
import { measureLoads } from "./bench/loads.mjs"
import { reportMeTab } from "./bench/meTab.mjs"
import { reportNotices } from "./bench/notices.mjs"
import { reportPod } from "./bench/pod.mjs"
import { measureReply } from "./bench/reply.mjs"
import { reportSchedule } from "./bench/schedule.mjs"
import { serve } from "./bench/serve.mjs"
import { reportTimeline } from "./bench/timeline.mjs"
import { reportWall } from "./bench/wall.mjs"
import { buildWebApp, findChromium, installPackages } from "./tools.mjs"

const SLOWDOWNS = [1, 4]

await installPackages()
await buildWebApp()
const emptyApp = await buildEmptyApp()
const services = [await serve("dist"), await serve(emptyApp)]
const [app, empty] = services
const browser = await chromium.launch({
  executablePath: await findChromium(),
  args: ["--disable-background-networking", "--disable-component-update", "--disable-sync"],
})

const ms = (value) => `${value.toFixed(0)} ms`.padStart(9)
const kb = (value) => `${value.toFixed(0)} KB`.padStart(9)

try {
  const records = await app.sessionRecords()
  const pages = [
    { name: "empty app", url: `${empty.url}/web/`, selector: "input" },
    { name: "sign-in screen", url: `${app.url}/web/`, selector: "input" },
    { name: "ready chat", url: `${app.url}/web/`, selector: "input:not([readonly])", records },
  ]
  for (const slowdown of SLOWDOWNS) {
    console.log(`\nFirst load, processor slowed ${slowdown}x (median of the runs)`)
    console.log("                     usable   of empty  script    gzip      layout shift")
    const loads = await measureLoads(browser, pages, { slowdown, runs: 7 })
    const bare = loads[0].usableMs
    for (const { name, usableMs, scriptKb, gzipKb, layoutShift } of loads) {
      const ratio = `${(usableMs / bare).toFixed(2)}x`.padStart(9)
      console.log(
        `${name.padEnd(18)}${ms(usableMs)} ${ratio} ${kb(scriptKb)} ${kb(gzipKb)}   ${layoutShift.toFixed(3)}`,
      )
    }
  }
  console.log("\nA reply of 4,000 characters in 1,000 pieces under 200 turns")
  for (const slowdown of SLOWDOWNS) {
    const { longestTaskMs, framesOnTime, seconds } = await measureReply(browser, app, { slowdown })
    console.log(
      `slowed ${slowdown}x: longest task ${ms(longestTaskMs)}, frames on time ${(framesOnTime * 100).toFixed(1)} %, ${seconds.toFixed(1)} s`,
    )
  }
  console.log("\nLong lists, opened with their data cached and scrolled to the end")
  for (const list of LONG_LISTS) {
    const { firstEntryMs, longestTaskMs, framesOnTime } = await measureList(browser, app, list)
    console.log(
      `${list.name.padEnd(28)}first entry ${ms(firstEntryMs)}, longest task ${ms(longestTaskMs)}, frames on time ${(framesOnTime * 100).toFixed(1)} %`,
    )
  }
  await reportNotices(browser, app)
  await reportAtlas(browser, app)
  await reportTimeline(browser, app)
  await reportWall(browser, app)
  await reportPod(browser, app)
  await reportMeTab(browser, app)
  await reportAlbum(browser, app)
  await reportCardEditor(browser, app)
  await reportDeeds(browser, app)
  await reportGuides(browser, app)
  await reportSchedule(browser, app)
  await reportActivities(browser, app)
  const { medianMs, worstMs } = await measureInvitation(browser, app)
  console.log(`\nFrom a tap on "约咖啡" to the other member's inbox: ${ms(medianMs)} (worst ${ms(worstMs)})`)
} finally {
  await browser.close()
  for (const service of services) service.close()
}
