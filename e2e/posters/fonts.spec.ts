/*
 * Exports the same poster twice in one page, first while the fonts are still on their way and then
 * after they have come. Equal bytes show that the first export already had the right glyphs and no
 * fallback ones.
 */
import { expect, test } from "../support/app"
import { savePoster } from "../support/posterFile"

test("in a fresh browser with slow fonts, the first export of rare characters equals the second", async ({
  openApp,
  service,
}) => {
  await service.fail({ path: "/web/fonts.css", delayMs: 2_000 })
  await service.fail({ path: "/web/assets/fonts/*", delayMs: 400, times: 200 })
  const poster = new URLSearchParams({ dim: "social", title: "饕餮客", tags: "耄耋,貔貅" })
  const page = await openApp({ path: `share-result?${poster}` })
  const save = page.getByRole("button", { name: "保存人格海报" })
  const first = await savePoster(save)
  expect(first).toMatchObject({
    width: 688,
    height: 1096,
    link: expect.stringContaining("/api/s/card/social"),
  })

  // A save reuses the painted picture, so the poster is opened anew, in the same page, whose fonts have all come.
  await page.evaluate("loadFontSheet().then(() => document.fonts.ready)")
  await page.getByRole("button", { name: /关闭/ }).click()
  // Waiting for this address makes sure that the old poster has closed before it is opened again.
  await expect(page).toHaveURL(/\/sign-in/)
  await page.evaluate((address) => {
    // pushState fires no popstate of its own, so the event is sent by hand. A real navigation
    // would start a new document without the loaded fonts.
    history.pushState(null, "", address)
    dispatchEvent(new PopStateEvent("popstate"))
  }, `/web/share-result?${poster}`)
  const second = await savePoster(save)
  expect(second.bytes.equals(first.bytes)).toBe(true)
})
