/*
 * Renders the name card screen against a faked service and a faked poster device, then presses its
 * buttons as a member would. `open` lays a test's answers over the shared ones and waits before
 * handing back; `tap` presses and gives the work behind the press a turn. A device has to be faked
 * before `open`, since the tests program its `capture` first and read its deliveries afterwards.
 * Expected results are toasts, button states and what reached the device, the clipboard or the
 * service.
 */
import { fireEvent, screen } from "@testing-library/react-native"
import { setStringAsync } from "expo-clipboard"
import { type Answers, fakeService, inTurn, status } from "@/testing/fakeService"
import { fakePosterDevice, settlePosterPictures } from "@/testing/posterDevice"
import { pass, renderScreen } from "@/testing/renderScreen"
import { ShareCardScreen } from "./ShareCardScreen"

/**
 * The check-ins are refused here, and the tests still expect a card: that refusal mustn't keep the
 * screen from loading.
 */
const ANSWERS: Answers = {
  "GET /api/me": { name: "林舟" },
  "GET /api/me/invite-code": { code: "LIN123", ownerId: "lin" },
  "GET /api/me/highlights": {},
  "GET /api/me/deed-checkins": status(403),
}

/**
 * A test's own answer replaces the shared one for the same route, because it's spread last.
 */
async function open(answers: Answers = {}) {
  const app = await renderScreen(<ShareCardScreen />, { answers: { ...ANSWERS, ...answers } })
  await pass(100)
  return app
}

async function tap(name: string) {
  fireEvent.press(screen.getByRole("button", { name }))
  await pass(0)
}

// Both presses are fired before anything is awaited, so two exports are under way at once and each
// has to come out under its own number.
test("the card is saved by its button and by a long press side by side, at three pixels a unit", async () => {
  const device = fakePosterDevice()
  await open()
  fireEvent.press(screen.getByRole("button", { name: "保存名片图片" }))
  fireEvent(screen.getByRole("button", { name: "长按保存名片到相册" }), "longPress")
  await pass(0)
  // With no highlights, tags or check-ins the card is 252 units high. The margins of 24 make it
  // 392 by 300, and three pixels a unit give 1176 by 900.
  expect(device.capture).toHaveBeenCalledWith({ width: 1176, height: 900 })
  expect(device.delivered.map(({ name }) => name)).toEqual(["siltpath-card-1.png", "siltpath-card-2.png"])
  expect(screen.getAllByText("名片已保存到相册 ✓")).not.toHaveLength(0)
  expect(device.filesLeft()).toEqual([])
})

test("a capture gets a second try, and without a share sheet the card is copied", async () => {
  const device = fakePosterDevice({ hasShareSheet: false })
  // This capture never settles, so the copied card can only come from another attempt, made within
  // the eight seconds that pass below.
  device.capture.mockReturnValueOnce(new Promise(() => {}))
  await open()
  await tap("分享名片")
  await pass(8_000)
  expect(screen.getByText("名片已复制到剪贴板")).toBeOnTheScreen()
})

test("an avatar that never arrives holds back the picture, not the link, until the member takes initials", async () => {
  // `settlePosterPictures` isn't called in this test, which leaves the avatar pending.
  await open({ "GET /api/me": { name: "林舟", avatarUrl: "https://pictures.example/lin.png" } })
  expect(screen.getByRole("button", { name: "保存名片图片" })).toBeDisabled()
  await tap("复制邀请文案和链接")
  // The link needs both `code` and `ownerId` of the invite answer, but no picture.
  expect(setStringAsync).toHaveBeenCalledWith(expect.stringMatching(/\/web\/\?invite=LIN123&u=lin$/))
  await tap("改用姓名首字头像")
  expect(screen.getByRole("button", { name: "保存名片图片" })).toBeEnabled()
})

test("new highlights redraw the card and end an export of the former one; thin and failed drafts say so", async () => {
  const device = fakePosterDevice()
  // The capture is held for a second, long enough for the first new highlights to be asked for
  // while the export still waits.
  device.capture.mockReturnValueOnce(new Promise((resolve) => setTimeout(resolve, 1_000, "UE5H")))
  await open({
    "GET /api/me": { name: "林舟", avatarUrl: "https://pictures.example/lin.png" },
    "POST /api/me/highlights": inTurn(
      { headline: "开船的" },
      { interests: ["滑雪"] },
      { ok: false, msg: "今天抓得太多了" },
    ),
  })
  // The avatar must have settled, or the save button would still be disabled.
  settlePosterPictures()
  await tap("保存名片图片")
  // The toasts stand in the order of the three answers above: a headline counts as a success,
  // interests alone as too thin, and a refusal shows its own `msg`.
  for (const toast of [
    "亮点已用 AI 重新抓取",
    "资料还太薄 · 先补点方向 / 简介",
    "抓取失败 · 今天抓得太多了",
  ]) {
    await tap("↻ AI 重新抓取亮点")
    // The first press finds no highlights that it could throw away.
    if (screen.queryByText("用 AI 重新抓取亮点？")) await tap("重新抓取")
    expect(await screen.findByText(toast)).toBeOnTheScreen()
    // Five seconds outlast the held capture, so the check for no deliveries comes after it has
    // resolved.
    await pass(5_000)
  }
  expect(fakeService.bodies("POST /api/me/highlights")[0]).toEqual({ regenerate: true })
  expect(device.delivered).toEqual([])
})

test("an invite code that is none fails visibly, and the retry brings the card", async () => {
  // The first answer succeeds but carries an empty code, which has to count as a failure; the
  // retry then gets the second.
  await open({
    "GET /api/me/invite-code": inTurn({ code: "", ownerId: "lin" }, { code: "LIN123", ownerId: "lin" }),
  })
  expect(screen.getByText("名片没有加载出来")).toBeOnTheScreen()
  await tap("重试 →")
  expect(await screen.findByText("长按名片保存到相册")).toBeOnTheScreen()
})
