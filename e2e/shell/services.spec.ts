/*
 * Checks what the app sends by itself when a signed-in member starts it: a near-miss ping with the
 * position, and a claim for old answers under a stored id. Storage and location are prepared
 * first, then the page is loaded twice and the member signs out. The requests that reached the
 * service are the proof.
 */
import type { Page } from "@playwright/test"
import { expect, LIN, test } from "../support/app"

const PREFERENCE = "kq_fast_siltpath:nearmiss.enabled"
const CLAIMED = "kq_fast_siltpath:kq_probe_claimed_anon"

/**
 * A missing key is read as an empty object and so counts as not wanted, without an error.
 */
const isWanted = (page: Page) =>
  page.evaluate(
    (key) => JSON.parse(localStorage.getItem(key) ?? "{}").entries?.[0]?.value === true,
    PREFERENCE,
  )

test("near-miss pings go on at each start until the member signs out; old answers are claimed once", async ({
  openApp,
  service,
}) => {
  const page = await openApp({
    as: LIN,
    stored: {
      [PREFERENCE]: JSON.stringify({ v: 1, entries: [{ ownerUserId: LIN, value: true }] }),
      "kq_fast_siltpath:kq_probe_recipient_anon": "n_1",
    },
    // Permission and position are set while the page is still empty, so the first start can
    // already use them.
    prepare: async (empty) => {
      await empty.context().grantPermissions(["geolocation"])
      await empty.context().setGeolocation({ latitude: 39.99, longitude: 116.31 })
    },
  })

  for (const starts of [1, 2]) {
    if (starts > 1) await page.reload()
    await expect.poll(() => service.requests("/api/nearmiss/ping")).toHaveLength(starts)
    await expect.poll(() => page.evaluate((key) => localStorage.getItem(key), CLAIMED)).toBe("n_1")
  }
  const [ping] = await service.requests("/api/nearmiss/ping")
  expect(JSON.parse(ping!.body)).toEqual({ lat: 39.99, lng: 116.31 })
  const claims = await service.requests("/api/probe/claim")
  // One claim after two starts: the second start pinged again but did not claim again.
  expect(claims.map(({ body }) => JSON.parse(body))).toEqual([{ recipientAnonId: "n_1", consentMerge: true }])

  expect(await isWanted(page)).toBe(true)
  await page.goto(`${service.url}/web/settings`)
  await page.getByRole("button", { name: "退出登录" }).click()
  await expect(page).toHaveURL(/\/sign-in$/)
  expect(await isWanted(page)).toBe(false)
})
