import type { Page } from "@playwright/test"
import { expect, LIN, test } from "../support/app"
import { claimsOfNothingIn } from "./claimsOfNothing"
import { goToScreen, shownPath, waitUntilSettled } from "./goToScreen"
import { screenAddresses } from "./screenAddresses"
import { type Spoiling, spoilReads } from "./spoilReads"
import { wordFaultsIn } from "./wordFaults"

const SPOILINGS: Spoiling[] = ["failing", "of wrong fields", "of wrong leaves"]

/** With the tabs of a screen that have reads of their own, and without the previews, which draw nothing. */
const ADDRESSES = [
  ...screenAddresses()
    .filter(({ route }) => !route.startsWith("dev/"))
    .map(({ address }) => address),
  ...["match", "pod", "notify"].map((tab) => `/inbox?tab=${tab}`),
  ...["idea", "bounty"].map((seg) => `/channel?seg=${seg}`),
]

/** What is true whatever the service answers. */
const RIGHTLY_NOTHING: Record<string, RegExp> = {
  // Today's questions are kept on the device.
  "/history": /^还没有对话/,
  // Says whom the page is for, before it reads anything.
  "/expedition/calibrate": /^这是一页内部校准工具/,
}

async function faultsIn(page: Page): Promise<string[]> {
  const path = shownPath(page)
  const claims = (await claimsOfNothingIn(page)).filter((line) => !RIGHTLY_NOTHING[path]?.test(line))
  const faults = [...(await wordFaultsIn(page)), ...claims.map((line) => `a claim of nothing: ${line}`)]
  return faults.map((fault) => `${path}: ${fault}`)
}

for (const spoiling of SPOILINGS) {
  test(`with every read ${spoiling}, no screen goes blank or says that there is nothing`, async ({
    openApp,
    service,
  }) => {
    test.setTimeout(300_000)
    await service.resetAt("2026-10-14T15:00:00+08:00", "default")
    const page = await openApp({ as: LIN, prepare: (empty) => empty.addInitScript(spoilReads, spoiling) })
    await waitUntilSettled(page)
    const found: string[] = []
    for (const address of ADDRESSES) {
      await goToScreen(page, address)
      found.push(...(await faultsIn(page)))
    }
    expect([...new Set(found)]).toEqual([])
  })
}
