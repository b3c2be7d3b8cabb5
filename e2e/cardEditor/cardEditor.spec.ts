/*
 * Covers the ways in which a member fills the card: from a file in the chat, in the form, by a
 * drafted bio, with a photo and with highlights. The tests act in the page and then read the
 * account back through the service, often after changing it from outside or delaying an answer.
 * That shows whether a form overwrites what it was not asked to change. The photo tests work on
 * pixels: a red mark is put into the picture and looked for again in the crop frame and in the
 * uploaded file.
 */
import type { Page } from "@playwright/test"
import { strToU8, zipSync } from "fflate"
import sharp from "sharp"
import { HOME_SPOKEN_NAMES } from "../home/spokenNames"
import { expectAccessible } from "../support/accessibility"
import { expect, LIN, test, XU } from "../support/app"
import { inputMethodOf } from "../support/inputMethod"

const BIO_FIELD = "自我介绍 / BIO（1-2 段话）"

/**
 * The exact flag matters for strings; Playwright ignores it for a regular expression.
 */
const button = (page: Page, name: string | RegExp) => page.getByRole("button", { name, exact: true })

async function chooseFile(
  page: Page,
  name: string | RegExp,
  file: { name: string; mimeType: string; buffer: Buffer },
) {
  // The wait starts before the click, or a chooser that opens at once would be missed. It is
  // awaited after the click, since it can't finish earlier.
  const chooser = page.waitForEvent("filechooser")
  await button(page, name).click()
  await (await chooser).setFiles(file)
}

test("a deck fills the card from the chat, and a later save keeps what it didn't touch", {
  tag: "@road",
}, async ({ openApp, service }) => {
  const page = await openApp({ as: LIN, path: "chat" })
  await button(page, "上传资料让 AI 帮你填个人介绍").click()
  await expect(page.getByText("让 AI 读你的资料")).toBeVisible()
  await expectAccessible(page, "extraction sheet", { spokenNames: HOME_SPOKEN_NAMES })
  const slide = strToU8("<a:t>公司：远帆科技</a:t><a:t>标签：product design，帆船</a:t>")
  // A .pptx file is a zip of XML parts. One slide with two text runs is enough for the reader
  // under test.
  const buffer = Buffer.from(zipSync({ "ppt/slides/slide1.xml": slide }))
  await chooseFile(page, /传 PPT/, { name: "me.pptx", mimeType: "application/zip", buffer })
  await expect(page.getByLabel("公司", { exact: true })).toHaveValue("远帆科技")
  await button(page, "写入我的个人介绍").click()
  await expect(page.getByText("已写入你的个人介绍 ✓")).toBeVisible()

  await page.goto(`${service.url}/web/card-edit`)
  await expect(page.getByLabel(BIO_FIELD)).toHaveValue(/机械臂/)
  await expectAccessible(page, "card editor")
  await button(page, "取消 ✕").click()

  const headers = { Authorization: `Bearer ${(await service.token(LIN)).token}` }
  const bio = "这一段是在另一台电脑上改的。"
  // Writes past the open browser page, as another device would, so the page has to learn of the
  // new bio from the service.
  await page.request.post(`${service.url}/api/bio`, { headers, data: { bio } })
  await page.goto(`${service.url}/web/card-edit`)
  await page.getByLabel("公司 / 机构").fill("海图量产部")
  // Loaded anew twice before the account has been read.
  await service.fail({ method: "GET", path: "/api/me", isHeld: true, times: 99 })
  // The first reload leaves a form that was filled by hand, the second one a form whose account
  // was never read. Neither may replace the kept entry with an empty one.
  for (const _ of ["filled", "unread"]) {
    await page.reload()
    await expect(page.getByRole("heading", { name: "完善你的名片" })).toBeVisible()
  }
  await service.endFaults()
  await expect(page.getByLabel("公司 / 机构")).toHaveValue("海图量产部")
  // While the form is open.
  await page.request.patch(`${service.url}/api/me`, { headers, data: { city: "青岛" } })
  await button(page, "项目 硕士").click()
  await page.getByRole("radio", { name: "博士", exact: true }).click()
  await button(page, "只存").click()
  await expect(page).toHaveURL(/\/me$/)
  const me = await (await page.request.get(`${service.url}/api/me`, { headers })).json()
  // The values come from different places and must all survive the save: company from the form,
  // city from the patch made meanwhile, tags from the deck, bio from the other device. The degree
  // changes while the year 2025 stays.
  expect(me).toMatchObject({
    company: "海图量产部",
    city: "青岛",
    grade: "2025 · 博士",
    tags: ["product design", "帆船"],
    bio,
  })
})

test("a bio with an emoji across the quoted length goes to the chat, and its draft comes back", async ({
  openApp,
  service,
}) => {
  const draft = "我在教机械臂叠衣服，想认识做量产的人。"
  // The reply ends in a tagged block. The field must later equal the draft alone, so the block may
  // not leak into it.
  await service.script({ text: `${draft}<save_profile>{"tags":["量产"]}</save_profile>` })
  const page = await openApp({ as: LIN, path: "bio-edit" })
  await expect(page.getByLabel(BIO_FIELD)).toBeInViewport()
  // The emoji takes two UTF-16 units, the 200th and the 201st. A cut after 200 units would leave
  // half of it, so the quote expected below ends after the 199 characters before it.
  await page.getByLabel(BIO_FIELD).fill(`${"海".repeat(199)}🐺和后面的话`)
  await button(page, "✨ 让 AI 帮你起草 / 改写").click()
  await button(page, "不保存，去起草").click()
  await expect(page.getByText(`"${"海".repeat(199)}"`)).toBeVisible()

  // The stored bio arrives a second late, after the draft has been put in the field. Waiting for
  // that answer before the check shows that it doesn't replace the draft.
  await service.fail({ method: "GET", path: "/api/bio", delayMs: 1_000 })
  const stored = page.waitForResponse("**/api/bio")
  await page.getByText(/AI 已起草/).click()
  await stored
  await expect(page.getByLabel(BIO_FIELD)).toHaveValue(draft)
  await button(page, "只存").click()
  await expect(page).toHaveURL(/\/chat$/)
  expect((await service.requests("/api/bio", "POST")).map(({ body }) => JSON.parse(body))).toEqual([
    { bio: draft },
  ])
})

/** Blue, with a red square in the upper left corner as it stands upright. */
async function markedPhoto({ isTurned }: { isTurned: boolean }) {
  const flat = (width: number, height: number, background: string) => ({
    create: { width, height, channels: 3 as const, background },
  })
  // A turned photo is stored lying on its left side, so that its upper left corner is the stored lower left one.
  const mark = { input: flat(450, 450, "red"), left: 0, top: isTurned ? 450 : 0 }
  return sharp(flat(1600, 900, "blue"))
    .composite([mark])
    .withMetadata({ orientation: isTurned ? 6 : 1 })
    .jpeg()
    .toBuffer()
}

/** Whether the red square fills the middle of a picture. */
async function showsMark(picture: Buffer): Promise<boolean> {
  const middle = await sharp(picture).resize(220, 220).toBuffer()
  // stats() describes the input and ignores pending operations such as resize, so the resized
  // picture is first written to a buffer and opened again. The limits leave room for the small
  // colour shifts of JPEG.
  const [red, , blue] = (await sharp(middle).stats()).channels
  return red!.mean > 240 && blue!.mean < 15
}

for (const isTurned of [false, true]) {
  test(`the upload of a ${isTurned ? "turned" : "wide"} photo holds what the frame showed, until it is removed`, async ({
    openApp,
    service,
  }) => {
    const page = await openApp({ as: LIN, path: "card-edit" })
    await button(page, "从相册上传照片").click()
    await chooseFile(page, "从相册选择照片", {
      name: "me.jpg",
      mimeType: "image/jpeg",
      buffer: await markedPhoto({ isTurned }),
    })
    await button(page, "放大").click({ clickCount: 4 })
    await expect(page.getByText("2.00×")).toBeVisible()
    const stage = page.getByTestId("crop-stage")
    // Dragging to the lower right pulls the photo's upper left corner, where the mark is, into the
    // frame. Two drags of 200 pixels ask for 400 each way.
    for (let drags = 0; drags < 2; drags++) {
      await stage.dragTo(stage, { sourcePosition: { x: 10, y: 10 }, targetPosition: { x: 210, y: 210 } })
    }
    if (!isTurned) await expectAccessible(page, "photo dialog")
    // A drag is drawn a moment after its last step.
    await expect.poll(async () => showsMark(await stage.screenshot())).toBe(true)

    await service.fail({ path: "/api/me/avatar", status: 500 })
    // After the refusal the same button is pressed again without choosing or cropping anew, so the
    // dialog has to keep the photo and its crop.
    await button(page, "确认上传").click()
    await expect(page.getByText(/上传失败 · /)).toBeVisible()
    // The photo is public then, whether its answer arrives or not.
    await service.fail({ path: "/api/me/avatar", drop: "after" })
    await button(page, "确认上传").click()
    await expect(page.getByText("真实头像已更新")).toBeVisible()

    // The picture is fetched through another member's view of the profile, which shows what others
    // get and not what the uploader's page remembers.
    const headers = { Authorization: `Bearer ${(await service.token(XU)).token}` }
    const { avatarUrl } = await (
      await page.request.get(`${service.url}/api/profile/${LIN}`, { headers })
    ).json()
    expect(await showsMark(await (await page.request.get(avatarUrl)).body())).toBe(true)

    await button(page, "更换 / 撤回照片").click()
    await button(page, "撤回当前照片并删除文件").click()
    await expect(button(page, "从相册上传照片")).toBeVisible()
    // The old address itself must stop working; taking the link off the profile would not be
    // enough.
    expect((await page.request.get(avatarUrl)).status()).toBe(404)
  })
}

test("words in pinyin stay whole in a nearly full field, and only what fits is saved", async ({
  openApp,
  service,
}) => {
  const page = await openApp({ as: LIN, path: "highlights-edit" })
  const headline = page.getByLabel("标题（一句钩子）")
  const { compose, choose } = await inputMethodOf(page)
  const written = "海".repeat(22)
  await headline.fill(written)
  await compose("xiang'chu'men")
  // 22 characters and 13 typed letters make 35, and the field must hold them while the word is
  // being composed. After the choice it is 22 + 5 = 27. The unfinished "ba" makes 29, of which 28
  // are saved, so the last letter falls away.
  await expect(headline).toHaveValue(`${written}xiang'chu'men`)
  await choose("想出门走走")
  await expect(headline).toHaveValue(`${written}想出门走走`)
  await compose("ba")
  // Pressed while "ba" is still being composed, so the save has to cope with an unfinished word.
  await button(page, "存为我的亮点").click()
  await expect(page.getByText("亮点已存")).toBeVisible()
  const [saved] = await service.requests("/api/me/highlights", "POST")
  expect(JSON.parse(saved!.body)).toMatchObject({ headline: `${written}想出门走走b` })
})

// Each source is tried twice in a row. The second click comes without any event for the first
// chooser, so a button that waited for one would stay dead.
test("a chooser that was closed without a word opens again", async ({ openApp }) => {
  const page = await openApp({ as: LIN, path: "chat" })
  await button(page, "上传资料让 AI 帮你填个人介绍").click()
  // Like an older browser, the one under test says nothing when no file is chosen.
  for (const source of [/传图片/, /传图片/, /传 PPT/, /传 PPT/])
    await expect(() =>
      Promise.all([page.waitForEvent("filechooser", { timeout: 1_000 }), button(page, source).click()]),
    ).toPass()
})

test("saved highlights are there at the next opening", async ({ openApp, service }) => {
  const page = await openApp({ as: LIN, path: "highlights-edit" })
  await page.getByLabel("标题（一句钩子）").fill("十四岁起开帆船")
  await expectAccessible(page, "highlights editor")
  await button(page, "存为我的亮点").click()
  await expect(page.getByText("亮点已存")).toBeVisible()
  // A full page load, so the headline can't be left over from the form's memory.
  await page.goto(`${service.url}/web/highlights-edit`)
  await expect(page.getByLabel("标题（一句钩子）")).toHaveValue("十四岁起开帆船")
})
