/*
 * Tests web push in the browser through two components on one page: the offer that appears after a
 * letter is sent, and the row with the switch. The browser's permission and subscription are
 * faked, as is the service, so each test decides what the member and the server answer. The tests
 * follow whether a registration is uploaded, withdrawn or kept back.
 */
import { act, fireEvent, screen } from "@testing-library/react-native"
import { Platform } from "react-native"
import { armWebPushNudge } from "@/core/push/webPushNudge"
import { session } from "@/core/session/session"
import { settings } from "@/core/settings"
import { DAY_MS } from "@/core/shanghaiTime"
import { kv } from "@/core/stores/kv"
import { browserPush } from "@/platform/browserPush"
import type { WebPushPermission } from "@/platform/types"
import { WebPushOffer } from "@/shell/services/webPush/WebPushOffer"
import { type Answer, fakeService, lostConnection, status } from "@/testing/fakeService"
import { pass, renderScreen } from "@/testing/renderScreen"
import { PushRow } from "./PushRow.web"

const ENDPOINT = "https://push.example/this-browser"
const OFFER = "要不要让漾在有人回信时叫你一声？"

/**
 * `permission` is what the browser reports now; `membersAnswer` is what it will report once the
 * member has been asked.
 */
let permission: WebPushPermission
let membersAnswer: WebPushPermission

beforeEach(() => {
  jest.clearAllMocks()
  kv.clearAll()
  settings.webPushKey = "public-key"
  permission = "default"
  membersAnswer = "granted"
  jest.spyOn(browserPush, "permission").mockImplementation(() => permission)
  // Asking also stores the answer, so a later reading of the permission agrees with it, as in a
  // real browser.
  jest.spyOn(browserPush, "askPermission").mockImplementation(async () => (permission = membersAnswer))
  jest.spyOn(browserPush, "subscribe").mockResolvedValue(ENDPOINT)
  jest.spyOn(browserPush, "unsubscribe")
})

/**
 * Can be called again within a test to play a new visit, by the same member or another.
 */
async function open(as = "lin", upload: Answer = { ok: true }) {
  const page = (
    <>
      <WebPushOffer ownerUserId={as} />
      <PushRow ownerUserId={as} />
    </>
  )
  await renderScreen(page, { as, answers: { "/api/push-token": upload } })
  await pass(100)
}

function sendLetter() {
  // The platform reads as web just while the nudge is armed, and is put back right after.
  const platform = jest.replaceProperty(Platform, "OS", "web")
  act(() => armWebPushNudge("bottle"))
  platform.restore()
}

async function press(label: string) {
  fireEvent.press(screen.getByText(label))
  await pass(500)
}

async function flip(isOn: boolean) {
  fireEvent(screen.getByLabelText("推送通知"), "valueChange", isOn)
  await pass(500)
}

const uploads = () => fakeService.bodies("POST /api/push-token")

// Columns: the member's answer to the browser, the service's answer to the upload, the toast, and
// whether the row ends up on. In the last row the permission is granted but the upload is refused,
// so notices must stay off: permission alone is not enough.
test.each<[WebPushPermission, Answer, string, boolean]>([
  ["granted", { ok: true }, "通知已开 · 有人回应时会叫你一声", true],
  ["denied", { ok: true }, "已保持安静 · 回应仍会躺在收件箱", false],
  ["default", { ok: true }, "这次没开成 · 回应仍会躺在收件箱", false],
  ["granted", status(400), "这次没开成 · 回应仍会躺在收件箱", false],
])("an offer that is taken, with the browser's answer %s (%#)", async (answer, upload, toast, isOn) => {
  membersAnswer = answer
  await open("lin", upload)
  // Opening the page makes no offer; it takes a letter.
  expect(screen.queryByText(OFFER)).toBeNull()
  sendLetter()
  await press("开启通知")
  expect(screen.getByText(toast)).toBeTruthy()
  expect(screen.queryByText(OFFER)).toBeNull()
  expect(screen.queryByText(/这台浏览器会在有人回应时提醒你/) !== null).toBe(isOn)
})

test("an offer that is turned down comes once more after two weeks, and never a third time", async () => {
  await open()
  // Moves the clock on from where it stands, so the days of successive calls add up.
  const isOfferedAfter = (days: number) => {
    jest.setSystemTime(Date.now() + days * DAY_MS)
    sendLetter()
    return screen.queryByText(OFFER) !== null
  }
  sendLetter()
  await press("先不用")
  // The second call lands on day 15, not day 2: 13 days are too few, 13 + 2 pass the two weeks.
  expect([isOfferedAfter(13), isOfferedAfter(2)]).toEqual([false, true])
  await press("先不用")
  expect(isOfferedAfter(100)).toBe(false)
  // Turning the offer down must not bring up the browser's own question.
  expect(browserPush.askPermission).not.toHaveBeenCalled()
})

test("notices end with a sign-out and come back after it, but not for a member who switched them off", async () => {
  await open()
  await flip(true)
  expect(uploads()).toEqual([{ token: ENDPOINT, platform: "web", vendor: "webpush" }])
  fakeService.answer({ "/api/push-test": { sent: 1, provider: "webpush" } })
  await press("发条测试看看锁屏 →")
  expect(screen.getByText(/^Web Push 已接受唤醒/)).toBeTruthy()

  // With the answer lost, the service may have revoked the registration, or not.
  screen.unmount()
  fakeService.answer({ "/api/push-token": lostConnection })
  jest.mocked(browserPush.unsubscribe).mockClear()
  await session.signOut()
  // The browser's subscription has to end even though the service could not be reached.
  expect(browserPush.unsubscribe).toHaveBeenCalledTimes(1)
  await open()
  // Nobody touched the switch again: a sign-out is not a choice against notices, so the
  // registration returns by itself.
  expect(uploads()).toHaveLength(1)

  fakeService.answer({ "/api/push-token": status(400) })
  // The service refuses the withdrawal, so the member is told of the failure and the next flip
  // tries again.
  await flip(false)
  expect(screen.getByText("关闭推送失败 · 请重试")).toBeTruthy()
  fakeService.answer({ "/api/push-token": { ok: true } })
  await flip(false)
  expect(screen.getByText(/^已关闭这台浏览器的推送登记/)).toBeTruthy()
  await open()
  // This time the member chose to switch off, and a new visit must not undo that.
  expect(uploads()).toEqual([])
  // The choice belongs to one member: another one in the same browser, where permission is already
  // granted, is registered on opening.
  await open("mei")
  expect(uploads()).toHaveLength(1)
})
