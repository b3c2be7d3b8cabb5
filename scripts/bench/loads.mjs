import { median, openPage } from "./page.mjs"

/** Runs inside the page: notes when a click on the control would reach it and be handled, and how much moved. */
function watch(selector) {
  globalThis.__layoutShift = 0
  new PerformanceObserver((list) => {
    for (const entry of list.getEntries()) globalThis.__layoutShift += entry.value
  }).observe({ type: "layout-shift", buffered: true })
  const look = () => {
    const isReachable = [...document.querySelectorAll(selector)].some((element) => {
      const { x, y, width, height } = element.getBoundingClientRect()
      return width && height && element.contains(document.elementFromPoint(x + width / 2, y + height / 2))
    })
    if (isReachable) setTimeout(() => (globalThis.__usableMs = performance.now()))
    else requestAnimationFrame(look)
  }
  requestAnimationFrame(look)
}

async function loadOnce(browser, { url, selector, records }, slowdown) {
  const { context, page, devtools } = await openPage(browser, { records, slowdown })
  const scripts = new Set()
  let scriptBytes = 0
  let sentBytes = 0
  devtools.on(
    "Network.responseReceived",
    ({ requestId, type }) => type === "Script" && scripts.add(requestId),
  )
  devtools.on("Network.dataReceived", ({ requestId, dataLength }) => {
    if (scripts.has(requestId)) scriptBytes += dataLength
  })
  devtools.on("Network.loadingFinished", ({ requestId, encodedDataLength }) => {
    if (scripts.has(requestId)) sentBytes += encodedDataLength
  })
  await devtools.send("Network.enable")
  await page.addInitScript(watch, selector)
  await page.goto(url, { waitUntil: "commit" })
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
    for (const { page, loads } of rows) loads.push(await loadOnce(browser, page, slowdown))
  }
  const figure = (loads, name) => median(loads.map((load) => load[name]))
  return rows.map(({ page, loads }) => ({
    name: page.name,
    usableMs: figure(loads, "usableMs"),
    scriptKb: figure(loads, "scriptKb"),
    gzipKb: figure(loads, "gzipKb"),
    layoutShift: figure(loads, "layoutShift"),
  }))
}
