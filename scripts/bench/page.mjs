/** Opens an empty browser profile at a phone's size, with the given records in its local storage. */
export async function openPage(browser, { records = {}, slowdown, deviceScaleFactor = 1 }) {
  const viewport = { width: 390, height: 844 }
  const context = await browser.newContext({ viewport, deviceScaleFactor, locale: "zh-CN" })
  if (records.kq_ss_kq_session_auth_v2) {
    // The record is itself a JSON string, and its token also goes into a cookie, so that requests
    // carry the same session as local storage.
    const { token } = JSON.parse(records.kq_ss_kq_session_auth_v2)
    await context.addCookies([{ name: "siltpath_session", value: token, domain: "127.0.0.1", path: "/" }])
  }
  const page = await context.newPage()
  const devtools = await context.newCDPSession(page)
  await devtools.send("Emulation.setCPUThrottlingRate", { rate: slowdown })
  // Runs before the page's own scripts on every load, so a reload writes the records again over
  // what the app stored.
  await page.addInitScript((entries) => {
    for (const [key, value] of Object.entries(entries)) localStorage.setItem(key, value)
  }, records)
  return { context, page, devtools }
}

export function median(values) {
  const sorted = [...values].sort((a, b) => a - b)
  // An even count gives the upper of the two middle values: four values give index 2. An empty
  // list gives undefined.
  return sorted[sorted.length >> 1]
}
