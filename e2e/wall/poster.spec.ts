/*
 * Turns a wall post into a poster image and checks the result in two ways. The pixels of the saved
 * file show that ink lies where the four lines belong, and a recorder on the canvas shows which
 * words were drawn. The recorder has to be in place before the poster is made, and the ground
 * image fails at first, so that saving must wait for a retry.
 */
import sharp from "sharp"
import { expectAccessible } from "../support/accessibility"
import { expect, LIN, test, XU } from "../support/app"
import { savePoster } from "../support/posterFile"

const BODY =
  "手里两份工作一份在北京一份在老家父母嘴上说都行可每次视频都把话题绕回房价我到底该听他们哪一句话才算对"
const BASELINES = [432, 516, 600, 684]

/** How much of a line's room is black. */
async function inkOf(poster: Buffer, baseline: number): Promise<number> {
  // The strip runs from 44 pixels above the baseline to 4 below it. For 432 that is 388 to 436,
  // and the next line's strip starts at 472, so neighbours don't share ink.
  const line = await sharp(poster)
    .extract({ left: 126, top: baseline - 44, width: 600, height: 48 })
    .greyscale()
    .raw()
    .toBuffer()
  // A strip has 600 × 48 = 28,800 pixels, so the limit of 0.25 used below asks for more than 7,200
  // dark ones.
  return line.filter((shade) => shade < 60).length / line.length
}

test("a post becomes a poster with four readable lines, once its ground has come", async ({
  openApp,
  service,
}) => {
  const { token } = await service.token(XU)
  await fetch(`${service.url}/api/undertow/posts`, {
    method: "POST",
    headers: { Authorization: `Bearer ${token}` },
    body: JSON.stringify({ kind: "ask", topic: "career", body: BODY, anonymous: false }),
  })
  await service.fail({ path: "/web/assets/assets/undertow/*", status: 500 })
  const page = await openApp({ as: LIN, path: "undertow" })
  await expect(page.getByText(/许念安/)).toBeVisible()
  // The handle keeps the array itself in the page, so text drawn later is still found when
  // `jsonValue` reads it at the end.
  const lettering = await page.evaluateHandle(() => {
    const texts: string[] = []
    const { fillText } = CanvasRenderingContext2D.prototype
    CanvasRenderingContext2D.prototype.fillText = function (...line) {
      texts.push(line[0])
      // The original method still draws; without this call the poster would have no lettering to
      // measure.
      fillText.apply(this, line)
    }
    return texts
  })
  // The wait starts before the press, or a quick request could be over before anyone listens.
  const posterCode = page.waitForRequest(/PosterSheet/)
  await page.getByRole("button", { name: "制成分享卡" }).click()
  await posterCode

  const save = page.getByRole("button", { name: /^保存潮下图片/ })
  const retry = page.getByRole("button", { name: "底图装载失败 · 重新装载" })
  await expect(retry).toBeVisible()
  await expect(save).toBeDisabled()
  await retry.click()

  const poster = await savePoster(save)
  expect(poster).toMatchObject({
    width: 1024,
    height: 1536,
    name: expect.stringMatching(/^潮下-\d{3}\.png$/),
  })
  for (const baseline of BASELINES) expect(await inkOf(poster.bytes, baseline)).toBeGreaterThan(0.25)
  const printed = (await lettering.jsonValue()).join("")
  expect(printed).toContain(BODY)
  // The post isn't anonymous and the wall showed its author's name above, but the poster must
  // leave it out.
  expect(printed).not.toContain("许念安")
  await expectAccessible(page, "wall poster", { spokenNames: /^(复制潮下分享图片|保存潮下图片|举报并屏蔽)/ })
})
