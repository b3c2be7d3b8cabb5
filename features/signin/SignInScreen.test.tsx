/*
 * Runs the whole sign-in screen against a fake service and checks what a visitor sees and which
 * requests go out. The tests open the screen through open(), which asks for a tab beforehand, so
 * they start on the form and not on the landing. Photo picking and conversion are replaced for the
 * whole file, and the stored consent is cleared before each test.
 */
import { act, fireEvent, screen, waitFor } from "@testing-library/react-native"
import { BackHandler } from "react-native"
import { asyncStore } from "@/platform/asyncStore"
import { imageCodec } from "@/platform/imageCodec"
import { photoLibrary } from "@/platform/photoLibrary"
import { type Answers, fakeService, silence, status } from "@/testing/fakeService"
import { pass, renderScreen } from "@/testing/renderScreen"
import { lookUpText } from "@/ui/texts/locale"
import { type AuthTab, setPendingAuthTab } from "./authTab"
import { SignInScreen } from "./SignInScreen"
import { TERMS_ACCEPTED_KEY, TERMS_VERSION } from "./terms/terms"

const REVIEW = "POST /api/invite/alumni-verify"

// Consent to the terms is kept in this store and would otherwise tick the box in the next test.
beforeEach(() => asyncStore.clear())

// Stand for the device's picker and converter; the base64 text comes back in the request body
// checked below.
beforeAll(() => {
  jest.spyOn(photoLibrary, "pickPhoto").mockResolvedValue({ outcome: "picked", uri: "file:///card.png" })
  jest.spyOn(imageCodec, "toJpeg").mockResolvedValue({ base64: "/9j/", width: 1280, height: 960 })
})

/**
 * The tab has to be set before rendering, as the screen takes it once on mount. The answers are
 * spread last, so a test may replace the silent landing.
 */
function open(answers?: Answers, tab: AuthTab = "edu") {
  setPendingAuthTab(tab)
  return renderScreen(<SignInScreen />, { as: null, answers: { "GET /api/landing": silence, ...answers } })
}

const acceptTerms = () => fireEvent.press(screen.getByRole("checkbox"))
const button = (name: string) => screen.getByRole("button", { name })

test("Android's back key steps back to the landing, and is the system's again there", async () => {
  const listeners = new Set<() => unknown>()
  // Collects the listeners in place of the system, so that the test can press the key itself.
  const listen = jest.spyOn(BackHandler, "addEventListener").mockImplementation((_, listener) => {
    listeners.add(listener as () => unknown)
    return { remove: () => listeners.delete(listener as () => unknown) }
  })
  // Asks the newest listener first and stops at the first that returns true, as Android does.
  // False means that nobody took the key and the system would act.
  const pressBack = () => act(async () => [...listeners].reverse().some((listener) => listener()))

  await open({}, "roster")
  await pass(0)
  fireEvent.press(screen.getByText(lookUpText("auth.signin.roster_freshman_link")))
  await pass(0)
  expect(screen.getByText("新生审核通道")).toBeVisible()
  // Two steps back, from the freshman form to the sign-in form and then to the landing, where the
  // third press is no longer taken.
  expect(await pressBack()).toBe(true)
  expect(screen.queryByText("新生审核通道")).toBeNull()
  expect(screen.getByRole("checkbox")).toBeVisible()
  expect(await pressBack()).toBe(true)
  expect(screen.getByText("登录 / 注册")).toBeVisible()
  expect(await pressBack()).toBe(false)
  listen.mockRestore()
})

test("a sign-in asks for the terms first, then goes out once however fast it is pressed", async () => {
  // A refusal keeps the form on the screen, so its message can be read.
  await open({ "POST /api/auth/rivuru": status(403, { ok: false, msg: "手机号或密码不对" }) })
  fireEvent.press(screen.getByText(/已注册/))
  fireEvent.changeText(screen.getByLabelText("手机号"), "+86 138-0000 0000")
  fireEvent.changeText(screen.getByLabelText("密码"), "secret")
  // The button is only held back, so the press goes through and brings up the request to accept
  // the terms.
  fireEvent.press(button("登录"))
  expect(screen.getByRole("alert")).toHaveTextContent(/请先勾选同意/)

  acceptTerms()
  const login = button("登录")
  // Both presses fall into one act, so no render comes between them: a button that is disabled by
  // the next render couldn't stop the second.
  act(() => {
    fireEvent.press(login)
    fireEvent.press(login)
  })
  expect(await screen.findByText("手机号或密码不对")).toBeVisible()
  // One request only, and the number has lost its country code, hyphen and space.
  expect(fakeService.bodies("POST /api/*")).toEqual([
    { method: "phone", phone: "13800000000", password: "secret" },
  ])
})

test("a code is sent without the terms, and another address needn't wait for its own", async () => {
  await open({ "POST /api/auth/rivuru": { ok: true } })
  const address = screen.getByLabelText("清北邮箱")
  fireEvent.changeText(address, "lin@zur.example")
  fireEvent.press(button("发送"))
  expect(await screen.findByLabelText("验证码")).toBeVisible()
  // The countdown has become the button's name.
  expect(button("60s")).toBeDisabled()

  // Another address closes the code field and ends the countdown.
  fireEvent.changeText(address, "zhou@zur.example")
  expect(screen.queryByLabelText("验证码")).toBeNull()
  fireEvent.press(button("发送"))
  // Typed while the second sending is still under way: its answer must not open the code field for
  // an address that got no code.
  fireEvent.changeText(address, "lin@dod.example")
  await waitFor(() => expect(button("发送")).toBeEnabled())
  expect(screen.queryByLabelText("验证码")).toBeNull()
  expect(fakeService.bodies("POST /api/*").map(({ email }) => email)).toEqual([
    "lin@zur.example",
    "zhou@zur.example",
  ])
})

test("an alumni photo that passes signs in with the code it earned", async () => {
  // The review passes but redeeming is refused, so the one notice has to tell of both.
  await open(
    {
      [REVIEW]: { ok: true, code: "INVITE" },
      "POST /api/invite/redeem": status(410, { ok: false, msg: "邀请码已失效" }),
    },
    "alumni",
  )
  acceptTerms()
  // Typed with spaces and capitals; both requests below carry it trimmed and in lower case.
  fireEvent.changeText(screen.getByLabelText("常用邮箱（不限域名）"), " Lin@Mail.example ")
  fireEvent.press(screen.getByText("点击上传"))
  await screen.findByLabelText("● 证件图片")
  fireEvent.press(button("身份审核（约 15 秒）"))
  expect(await screen.findByText(/^✓ 已通过 · 但自动登录失败：邀请码已失效/)).toBeVisible()
  expect(fakeService.bodies("POST /api/*")).toEqual([
    { email: "lin@mail.example", imageBase64: "/9j/", mediaType: "image/jpeg" },
    { email: "lin@mail.example", code: "INVITE" },
  ])
})

test("a photo that can't be read is told of in the member's words, until the tab is left", async () => {
  // Fails one conversion only; later ones get the file-wide answer again. The error's own words
  // must not reach the visitor.
  jest.mocked(imageCodec.toJpeg).mockRejectedValueOnce(new TypeError("undefined is not a function"))
  await open({}, "alumni")
  fireEvent.press(screen.getByText("点击上传"))
  expect(await screen.findByRole("alert")).toHaveTextContent("图片处理失败，请换一张 JPG/PNG")
  // Leaving the tab and coming back is enough to clear the alert.
  fireEvent.press(screen.getByRole("tab", { name: "新生" }))
  fireEvent.press(screen.getByRole("tab", { name: "校友" }))
  expect(screen.queryByRole("alert")).toBeNull()
})

test("a review that never answers ends after a minute", async () => {
  await open({ [REVIEW]: silence }, "alumni")
  acceptTerms()
  fireEvent.changeText(screen.getByLabelText("常用邮箱（不限域名）"), "lin@mail.example")
  fireEvent.press(screen.getByText("点击上传"))
  await screen.findByLabelText("● 证件图片")
  fireEvent.press(button("身份审核（约 15 秒）"))
  // Pins the limit from both sides: nothing at 59 seconds, the alert at 60.
  await pass(59_000)
  expect(screen.queryByRole("alert")).toBeNull()
  await pass(1_000)
  expect(screen.getByRole("alert")).toHaveTextContent("网络不通 · 稍后再试")
})

test("an earlier consent counts for the same terms only, and never against a press that came first", async () => {
  const store = (version: string) => asyncStore.setItem(TERMS_ACCEPTED_KEY, JSON.stringify({ version }))
  // A version other than TERMS_VERSION, so this consent mustn't count.
  await store("2025-01-01")
  await open()
  // Lets the reading of the store finish; without it the box would be unticked simply because
  // nothing had been read yet.
  await act(async () => {})
  expect(screen.getByRole("checkbox")).not.toBeChecked()

  await store(TERMS_VERSION)
  await open()
  await waitFor(() => expect(screen.getByRole("checkbox")).toBeChecked())

  await open()
  // Ticked and unticked before the stored consent is read. The late reading must not tick the box
  // again, and unticking has removed the entry.
  acceptTerms()
  acceptTerms()
  await act(async () => {})
  expect(screen.getByRole("checkbox")).not.toBeChecked()
  expect(await asyncStore.getItem(TERMS_ACCEPTED_KEY)).toBeNull()
})

test("every mode begins anew, the form on the tab that was asked for", async () => {
  await open({}, "roster")
  fireEvent.changeText(screen.getByLabelText("考生编号后4位"), "1234")
  fireEvent.press(button("名册找不到？上传录取通知书，审核后秒发码 →"))
  fireEvent.press(button("← 返回"))
  // The form was unmounted while the freshman form stood in its place, so the digits are gone.
  expect(screen.getByLabelText("考生编号后4位")).toHaveDisplayValue("")

  // Each way in from the landing must open the tab asked for at the start, not the default one.
  for (const wayIn of ["登录 / 注册", /^用清北邮箱进入/, /^已有账号/]) {
    fireEvent.press(button("← 返回"))
    await pass(100)
    fireEvent.press(screen.getByRole("button", { name: wayIn }))
    await pass(0)
    expect(screen.getByRole("tab", { name: "新生" })).toBeSelected()
  }
})

// Each row holds the name for the title, the service's answer and the text expected. A pass
// without school and year falls back to 清北 and +.
test.each([
  ["a refusal", { ok: false, msg: "校名看不清" }, "校名看不清"],
  ["a broken service", status(500, "<html>"), /^提交没成功/],
  [
    "a pass without a code",
    { ok: true, school: "zu", year: 2026 },
    "✓ 审核通过（zu 2026 级），欢迎加入 · 但没拿到邀请码，请联系管理员",
  ],
  ["a pass that names nothing", { ok: true }, /^✓ 审核通过（清北 +级）/],
  ["silence", silence, "网络不通 · 稍后再试"],
])(
  "an admission letter that meets %s ends in its text, with the fields kept",
  async (_case, answer, text) => {
    await open({ "POST /api/invite/freshman-verify": answer }, "roster")
    fireEvent.press(screen.getByText(/^名册找不到/))
    acceptTerms()
    fireEvent.changeText(screen.getByLabelText("常用邮箱（不限域名）"), "xin@mail.example")
    // The first submission lacks the photo and must end in the request for one.
    fireEvent.press(button("提交审核"))
    expect(screen.getByRole("alert")).toHaveTextContent("请上传录取通知书图片")

    fireEvent.press(screen.getByText("点击上传"))
    await screen.findByLabelText("● 录取通知书图片")
    fireEvent.press(button("提交审核"))
    // A full minute for every row, as the silent one ends only then.
    await pass(60_000)
    expect(screen.getByRole("alert")).toHaveTextContent(text)
    // Address, photo and button are all ready for another try.
    expect(screen.getByDisplayValue("xin@mail.example")).toBeVisible()
    expect(screen.getByLabelText("● 录取通知书图片")).toBeVisible()
    expect(button("提交审核")).toBeEnabled()
  },
)
