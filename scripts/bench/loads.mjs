/*
 * Measures first loads: when a control becomes usable, how much script was received, and how far
 * the layout shifted. A watcher planted in the page notes the first and the last, while devtools
 * events count the bytes. measureLoads repeats this for several pages and reduces the runs to
 * medians, and reportStart sets the app's first screens against an empty app served beside it.
 */
import { buildEmptyApp } from "./emptyApp.mjs"
import { kb, ms, SLOWDOWNS } from "./figures.mjs"
import { median, openPage } from "./page.mjs"
import { serve } from "./serve.mjs"

/** Runs inside the page: notes when a click on the control would reach it and be handled, and how much moved. */
function watch(selector) {
  globalThis.__layoutShift = 0
  // Buffered entries bring in the shifts that happened before the observer was set up.
  new PerformanceObserver((list) => {
    for (const entry of list.getEntries()) globalThis.__layoutShift += entry.value
  }).observe({ type: "layout-shift", buffered: true })
  const look = () => {
    // The element at the control's centre must be the control or lie within it, so a control under
    // a splash screen or of no size does not count.
    const isReachable = [...document.querySelectorAll(selector)].some((element) => {
      const { x, y, width, height } = element.getBoundingClientRect()
      return width && height && element.contains(document.elementFromPoint(x + width / 2, y + height / 2))
    })
    // The timeout waits for its turn on the main thread, so a task that would delay a click delays
    // this time too. The value counts from the start of the navigation.
    if (isReachable) setTimeout(() => (globalThis.__usableMs = performance.now()))
    else requestAnimationFrame(look)
  }
  requestAnimationFrame(look)
}

async function loadOnce(browser, { url, selector, records }, slowdown) {
  const { context, page, devtools } = await openPage(browser, { records, slowdown })
  // Data events carry no resource type, so the ids of scripts are kept from their responses to
  // pick out their bytes.
  const scripts = new Set()
  let scriptBytes = 0
  let sentBytes = 0
  devtools.on(
    "Network.responseReceived",
    ({ requestId, type }) => type === "Script" && scripts.add(requestId),
  )
  // dataLength is the size after decompression, whereas encodedDataLength below is what came over
  // the network.
  devtools.on("Network.dataReceived", ({ requestId, dataLength }) => {
    if (scripts.has(requestId)) scriptBytes += dataLength
  })
  devtools.on("Network.loadingFinished", ({ requestId, encodedDataLength }) => {
    if (scripts.has(requestId)) sentBytes += encodedDataLength
  })
  await devtools.send("Network.enable")
  // Added before the navigation, so that it runs ahead of the page's own scripts.
  await page.addInitScript(watch, selector)
  await page.goto(url, { waitUntil: "commit" })
  // Polls every 100 ms, which disturbs the loading page less than a check on every frame.
  await page.waitForFunction(() => globalThis.__usableMs, null, { timeout: 60_000, polling: 100 })
  const load = {
    scriptKb: scriptBytes / 1024,
    gzipKb: sentBytes / 1024,
    ...(await page.evaluate(() => ({
      usableMs: globalThis.__usableMs,
      layoutShift: globalThis.__layoutShift,
    }))),
  }
  await context.close()
  return load
}

/** Loads the pages in turns, so that they share the machine's moods, and gives the medians. */
export async function measureLoads(browser, pages, { slowdown, runs }) {
  const rows = pages.map((page) => ({ page, loads: [] }))
  for (const { page } of rows) await loadOnce(browser, page, 1) // Warm-up
  for (let run = 0; run < runs; run++) {
    // Two pages run as A, B, A, B, so a slow spell of the machine falls on both.
    for (const { page, loads } of rows) loads.push(await loadOnce(browser, page, slowdown))
  }
  // Each figure has its own median, so a row may combine values from different runs.
  const figure = (loads, name) => median(loads.map((load) => load[name]))
  return rows.map(({ page, loads }) => ({
    name: page.name,
    usableMs: figure(loads, "usableMs"),
    scriptKb: figure(loads, "scriptKb"),
    gzipKb: figure(loads, "gzipKb"),
    layoutShift: figure(loads, "layoutShift"),
  }))
}

/** The first screens beside an empty app on the same stack. */
export async function reportStart(browser, app) {
  const empty = await serve(await buildEmptyApp())
  try {
    // The shared question must be one that the service knows.
    await app.control("POST", "reset", { scene: "daily-questions" })
    const records = await app.sessionRecords()
    // The empty app must stay first, because loads[0] is the base of the ratios. Pages without
    // records open signed out.
    const pages = [
      { name: "empty app", url: `${empty.url}/web/`, selector: "input" },
      { name: "landing", url: `${app.url}/web/`, selector: "[data-testid=login-plate]" },
      { name: "ready chat", url: `${app.url}/web/`, selector: "textarea:not([readonly])", records },
      {
        name: "shared question",
        url: `${app.url}/web/probe-answer?probeId=probe:47`,
        selector: "[data-testid=probe-options] [role=button]",
      },
    ]
    for (const slowdown of SLOWDOWNS) {
      console.log(`\nFirst load, processor slowed ${slowdown}x (median of the runs)`)
      console.log("                     usable   of empty  script    gzip      layout shift")
      const loads = await measureLoads(browser, pages, { slowdown, runs: 7 })
      const bare = loads[0].usableMs
      for (const { name, usableMs, scriptKb, gzipKb, layoutShift } of loads) {
        // A page usable after 1,500 ms against 600 ms for the empty app shows 2.50x.
        const ratio = `${(usableMs / bare).toFixed(2)}x`.padStart(9)
        console.log(
          `${name.padEnd(18)}${ms(usableMs)} ${ratio} ${kb(scriptKb)} ${kb(gzipKb)}   ${layoutShift.toFixed(3)}`,
        )
      }
    }
  } finally {
    // Runs after a failed load as well, so the server does not outlive the report.
    empty.close()
  }
}
