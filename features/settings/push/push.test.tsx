/*
 * Runs the push self-test and the phone's switch against a fake service. The first tests call
 * `runPushSelfTest` directly and compare the texts it shows; the last two render the row and work
 * the switch. Timers are faked, so the waits between receipt requests pass at once, and Chinese is
 * set before each test because the expected texts are in it.
 */
import { act, fireEvent, screen } from "@testing-library/react-native"
import { forgetPushUploadTimes } from "@/core/push/pushRegistrations"
import { registerForPush } from "@/core/push/registerForPush"
import { holdIdentity } from "@/core/session/session"
import { settings } from "@/core/settings"
import { PushRegister } from "@/shell/services/PushRegister"
import { type Answer, fakeService, inTurn, signInAs, status } from "@/testing/fakeService"
import { pass, renderScreen } from "@/testing/renderScreen"
import { setLocale } from "@/ui/texts/locale"
import { PushRow } from "./PushRow"
import { runPushSelfTest } from "./runPushSelfTest"

const PLATFORM = { vendor: "expo", token: "ExponentPushToken[device]" } as const
const JPUSH = { vendor: "jpush", token: "jpush-device" } as const
/**
 * Holds all three things a receipt needs: `sent` above zero, a ticket id and a capability. Without
 * one of them the self-test asks for no receipt.
 */
const TICKET = { sent: 1, ticketId: "ticket", receiptCapability: "capability", provider: "fcm" }

type Answers = { expo?: Answer; jpush?: Answer; receipts?: Answer[] }

/**
 * A well-formed receipt that decides nothing: its lists are empty, so the probe goes on to its
 * next try unless `found` fills one.
 */
const receipt = (found: object) => ({
  invalidCredentials: [],
  deviceNotRegistered: [],
  errors: [],
  providerAccepted: [],
  ...found,
})
const READY = receipt({ providerAccepted: ["ticket"] })

function serve({ expo = {}, jpush = {}, receipts = [] }: Answers): void {
  // The closing `{}` lacks the required lists and cannot be parsed, so a request beyond the listed
  // receipts would show up as a failed verification, not as a pending one.
  const nextReceipt = inTurn(...receipts, {})
  fakeService.answer({
    "/api/push-token": { ok: true },
    "POST /api/push-test": ({ body }) => {
      // Sending and asking for a receipt share one path, so the action is looked at first and the
      // vendor after it.
      if (body.action === "receipt") return nextReceipt
      return body.vendor === "expo" ? expo : jpush
    },
  })
}

beforeEach(async () => {
  jest.useFakeTimers()
  serve({})
  setLocale("zh")
  await signInAs("lin")
})

/**
 * Collects each text in the order shown. `isCurrent` can be replaced to play a member who has
 * left.
 */
async function shownTexts(registrations: Parameters<typeof runPushSelfTest>[0], isCurrent = () => true) {
  const texts: string[] = []
  const show = (text: string) => void texts.push(text)
  const test = runPushSelfTest(registrations, { identity: holdIdentity(), isCurrent, show })
  // The probe waits 2, 5 and 12 seconds, 19 in all, so 20 seconds outlast even a receipt that
  // never decides.
  await jest.advanceTimersByTimeAsync(20_000)
  await test
  return texts
}

// Each row gives the service's answers and a fragment of each expected text, in order. Three empty
// receipts use up the three tries and end as pending. With both `invalidCredentials` and `errors`
// filled, the credentials win, since they are looked up first. The damaged receipt names a fitting
// reason but has no lists, so parsing fails before the reason counts. The reason "constructor" is
// not among the known refusals and falls back to "other".
test.each<[string, Answers, string[]]>([
  ["an accepted one", { expo: TICKET, receipts: [receipt({}), READY] }, ["正在核对 FCM 回执", "FCM 已接受"]],
  [
    "a receipt that never comes",
    { expo: TICKET, receipts: Array(3).fill(receipt({})) },
    ["正在核对", "尚未就绪"],
  ],
  [
    "a bad key, told of twice over",
    { expo: { ...TICKET, provider: "apns" }, receipts: [receipt({ invalidCredentials: [1], errors: [1] })] },
    ["APNs 回执", "APNs 凭证无效"],
  ],
  [
    "a damaged receipt",
    { expo: TICKET, receipts: [{ reason: "provider-accepted" }] },
    ["正在核对", "核验失败"],
  ],
  ["no ticket", { expo: { sent: 2 } }, ["2 个登记"]],
  ["a refusal", { expo: { sent: 0, reason: "delivery-failed" } }, ["暂时没送达"]],
  ["a strange refusal", { expo: { sent: 0, reason: "constructor" } }, ["推送测试未完成"]],
  ["an unknown device", { expo: status(409) }, ["服务端没有本机推送登记"]],
  ["a broken service", { expo: status(500) }, ["稍后再试"]],
])("a test of one registration: %s", async (_name, answers, expected) => {
  serve(answers)
  const texts = await shownTexts([PLATFORM])
  // Comparing whole arrays also fixes the number of texts: one too many fails as surely as a wrong
  // one.
  expect(texts).toEqual(expected.map((text) => expect.stringContaining(text)))
})

// With two registrations there is a single message, the platform's line above the other, shown
// once both are settled. In the second row `sent` is 1 but no ticket came, which a paired test
// words as not accepted, although a single test would call it accepted.
test.each<[string, Answers, string]>([
  [
    "both accepted",
    { expo: TICKET, jpush: { sent: 1 }, receipts: [READY] },
    "FCM 已接受本机（请确认实际显示）\n极光网关已接受本机（无送达回执；请确认显示）",
  ],
  ["no ticket", { expo: { sent: 1 }, jpush: {} }, "Expo/FCM：服务商未接受本机测试\n极光：网关未接受本机测试"],
  [
    "both gone",
    { expo: status(409), jpush: status(409) },
    "FCM：登记已不属于当前账号\n极光：登记已不属于当前账号",
  ],
])("a test of both registrations: %s", async (_name, answers, expected) => {
  serve(answers)
  expect(await shownTexts([PLATFORM, JPUSH])).toEqual([expected])
})

test("nobody hears of a test that they no longer wait for", async () => {
  serve({ expo: TICKET, receipts: [READY] })
  // True for the check after sending, false for the one after the receipt: the waiting text
  // appears, the outcome does not.
  const isCurrent = jest
    .fn(() => true)
    .mockReturnValueOnce(true)
    .mockReturnValue(false)
  expect(await shownTexts([PLATFORM], isCurrent)).toHaveLength(1)
})

test("the switch registers this phone and takes it off again", async () => {
  settings.pushProjectId = "project"
  await renderScreen(<PushRow ownerUserId="lin" />)
  const toggle = screen.getByLabelText("推送通知")
  fireEvent(toggle, "valueChange", true)
  // Looked for before any time passes, while the registration is still running.
  expect(screen.getByText("登记中…")).toBeTruthy()
  await pass(1_000)
  expect(screen.getByText("通知已开 · Expo 已登记")).toBeTruthy()
  expect(screen.getByText(/^已开 · \d 秒前登记$/)).toBeTruthy()

  serve({ expo: { sent: 1 } })
  fireEvent.press(screen.getByText("发条测试看看锁屏 →"))
  await pass(1_000)
  // An answer without a ticket leads to no receipt request, so the one body is the send itself.
  expect(fakeService.bodies("/api/push-test")).toMatchObject([{ action: "send" }])
  expect(screen.getByText(/请确认设备实际显示/)).toBeTruthy()

  fireEvent(toggle, "valueChange", false)
  await pass(1_000)
  expect(screen.getByText(/^已关闭本机推送登记/)).toBeTruthy()
  expect(screen.queryByText("发条测试看看锁屏 →")).toBeNull()

  // As the app does by itself when it starts, perhaps while this screen is open.
  await act(async () => void (await registerForPush("lin")))
  // The link is back without a touch on the switch, because the hook listens for changes of the
  // registrations.
  expect(screen.getByText("发条测试看看锁屏 →")).toBeTruthy()
})

test("a phone whose notices were switched off stays so at the next start, until they are switched on", async () => {
  settings.pushProjectId = "project"
  const requests = () => fakeService.requests("/api/push-token").map(({ method }) => method)
  // Plays an app start: `PushRegister` is mounted beside the row, so registering at the start and
  // the switch meet in one test.
  async function start(): Promise<void> {
    await renderScreen(
      <>
        <PushRegister />
        <PushRow ownerUserId="lin" />
      </>,
    )
    await pass(1_000)
  }
  async function switchNotices(isOn: boolean): Promise<void> {
    fireEvent(screen.getByLabelText("推送通知"), "valueChange", isOn)
    await pass(1_000)
  }
  await start()
  await switchNotices(false)
  await start()
  // The start must respect the stored choice and send nothing.
  expect(requests()).toEqual([])
  await switchNotices(true)
  expect(requests()).toEqual(["POST"])

  // With the upload times forgotten, an earlier upload cannot be what settles the next start; the
  // switch itself is left alone.
  forgetPushUploadTimes()
  await start()
  expect(requests()).toEqual(["POST"])
})
