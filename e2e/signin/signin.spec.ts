/*
 * Tests the ways to sign in, by phone, mailed code, roster and alumni card, once in each language,
 * and then that a double tap sends one request. Each test first provokes a refusal where there is
 * one to see, then corrects the input on the same page and ends in the chat. Numbers, passwords
 * and codes are read from the service, so the tests depend on its members and mail and not on
 * fixed values.
 */
import type { Page } from "@playwright/test"
import { expect, test } from "../support/app"
import { photoOf } from "../support/photo"
import { leaveLanding } from "../support/signInByPhone"

/**
 * The texts that differ by language. Those given as strings must match in full, while wrongDomain
 * is a pattern that needs only a part of the notice.
 */
const WORDS = {
  zh: {
    terms: "请先勾选同意《用户协议》与《隐私政策》再继续",
    school: "在校生",
    freshman: "新生",
    alumni: "校友",
    send: "发送",
    enter: "验证并进入",
    verify: "验证身份",
    submitProof: "身份审核（约 15 秒）",
    phoneSignIn: "手机登录",
    signIn: "登录",
    wrongDomain: /请使用清北官方邮箱/,
    chat: "聊",
  },
  en: {
    terms: "Please accept the Terms of Service and Privacy Policy before continuing",
    school: "Student",
    freshman: "Freshman",
    alumni: "Alumni",
    send: "Send",
    enter: "Verify & enter",
    verify: "Verify identity",
    submitProof: "Identity review (~15 seconds)",
    phoneSignIn: "Phone sign-in",
    signIn: "Sign in",
    wrongDomain: /Please use an official/,
    chat: "Chat",
  },
}

const press = (page: Page, name: string) => page.getByRole("button", { name, exact: true }).click()
const acceptTerms = (page: Page) => page.getByRole("checkbox").click()

for (const language of ["zh", "en"] as const) {
  const t = WORDS[language]
  // The chat tab stands for being signed in, so each way in ends with this check.
  const isInChat = (page: Page) => expect(page.getByRole("tab", { name: t.chat, exact: true })).toBeVisible()

  test(`phone and password, after the terms (${language})`, { tag: "@road" }, async ({
    openApp,
    service,
  }) => {
    const [member] = await service.members()
    const page = await openApp({ language })
    await leaveLanding(page)
    await page.getByText(t.phoneSignIn).click()
    await page.getByPlaceholder("13800000000").fill(member!.phone)
    await page.locator("input[type=password]").fill("not-this-one")
    await press(page, t.signIn)
    await expect(page.getByRole("alert")).toHaveText(t.terms)
    // Until the terms are accepted, not even a wrong password may be sent to the service.
    expect(await service.requests("/api/auth/rivuru")).toHaveLength(0)

    await acceptTerms(page)
    await press(page, t.signIn)
    await expect(page.getByRole("alert")).toHaveText("手机号或密码不对")
    await page.locator("input[type=password]").fill(member!.password)
    // Nobody types a password so fast that the next click would be the second of two.
    await page.getByRole("button", { name: t.signIn, exact: true }).press("Enter")
    await isInChat(page)
    // A second look after a reload shows that the sign-in lasts longer than the page.
    await page.reload()
    await isInChat(page)
  })

  test(`a code to a school mailbox (${language})`, async ({ openApp, service }) => {
    const page = await openApp({ language })
    await leaveLanding(page)
    const address = page.getByPlaceholder("name@mails.zur.example")
    // Three different mistakes: a foreign domain, two @ signs, and a domain that ends in
    // zur.example but has no dot before it.
    for (const refused of ["lin@elsewhere.example", "a@b@zur.example", "lin@notzur.example"]) {
      await address.fill(refused)
      await press(page, t.send)
      await expect(page.getByRole("alert")).toHaveText(t.wrongDomain)
    }
    await address.fill("lin.zhou@zur.example")
    await press(page, t.send)
    // The button counts down and matches from 69s to 10s, so it has to be looked at soon after
    // sending.
    await expect(page.getByRole("button", { name: /^[1-6]\ds$/ })).toBeDisabled()
    const [mail] = await service.mail()
    const code = page.locator("input[autocomplete=one-time-code]")
    await acceptTerms(page)
    // The wrong code must differ from the mailed one, so 111111 steps in if the mail happens to
    // say 000000.
    await code.fill(mail!.code === "000000" ? "111111" : "000000")
    await press(page, t.enter)
    await expect(page.getByRole("alert")).toHaveText("验证码不对，请再看一眼邮件")
    await code.fill(mail!.code)
    await press(page, t.enter)
    await isInChat(page)
  })

  test(`the admission roster (${language})`, async ({ openApp, service }) => {
    const [member] = await service.members()
    const page = await openApp({ language })
    await leaveLanding(page)
    await page.getByText(t.freshman, { exact: true }).click()
    await acceptTerms(page)
    // The digits are right from the start, so the refusal that follows is due to the name alone.
    await page.getByPlaceholder("1234").fill(member!.last4)
    const name = page.getByPlaceholder(language === "zh" ? "沈知远" : "Zhiyuan Shen")
    await name.fill("谁也不是")
    await press(page, t.verify)
    await expect(page.getByRole("alert")).toHaveText("名册里没有找到，请核对考生编号后四位和姓名")
    await name.fill(member!.name)
    await press(page, t.verify)
    await isInChat(page)
  })

  test(`an alumni card, and a mailed code once the address has an account (${language})`, async ({
    openApp,
    service,
  }) => {
    // Called twice with the same address. The first card leads straight into the chat, while the
    // second, sent from a fresh page, has to be followed by a mailed code.
    async function sendCard(page: Page): Promise<void> {
      await leaveLanding(page)
      await page.getByText(t.alumni, { exact: true }).click()
      await acceptTerms(page)
      await page.getByPlaceholder("name@mail.example").fill("Old.friend@mail.example")
      // WebKit opens a chooser only within a second of the tap, so no script may be fetched first.
      await service.fail({ path: "/web/_expo/*", isHeld: true })
      const opening = page.waitForEvent("filechooser")
      await page.getByRole("button", { name: language === "zh" ? /点击上传/ : /Tap to upload/ }).click()
      const chooser = await opening
      // The held scripts are let go only after the chooser has opened, and before the upload goes
      // on.
      await service.endFaults()
      await chooser.setFiles({ name: "card.png", mimeType: "image/png", buffer: await photoOf(page) })
      await press(page, t.submitProof)
    }
    const page = await openApp({ language })
    await sendCard(page)
    await isInChat(page)

    const other = await openApp({ language })
    await sendCard(other)
    const code = other.locator("input[autocomplete=one-time-code]")
    await code.waitFor()
    const [mail] = await service.mail()
    // As a Chinese keyboard may write it, with the blank that a copied code brings along.
    const wide = mail!.code.replace(/\d/g, (digit) => String.fromCharCode(digit.charCodeAt(0) + 0xfee0))
    // Each digit was moved up by 0xfee0, so 1 (0x31) became the full-width １ (0xff11). The app has
    // to turn the digits back and drop the blank in front.
    await code.fill(` ${wide}`)
    await press(other, t.enter)
    await isInChat(other)
  })
}

test("two taps in one moment send one request", async ({ openApp, service }) => {
  const [member] = await service.members()
  const page = await openApp()
  await leaveLanding(page)
  await page.getByText("手机登录").click()
  await acceptTerms(page)
  await page.getByPlaceholder("13800000000").fill(member!.phone)
  await page.locator("input[type=password]").fill(member!.password)
  // The answer is held back for 300 ms, so the first request is still under way when the second
  // tap comes.
  await service.fail({ path: "/api/auth/rivuru", delayMs: 300 })
  // Both clicks run in one script inside the page, closer together than two Playwright clicks,
  // which would each wait for the button to be ready.
  await page.getByRole("button", { name: "登录", exact: true }).evaluate((button: HTMLElement) => {
    button.click()
    button.click()
  })
  await expect(page.getByRole("tab", { name: "聊", exact: true })).toBeVisible()
  // Counted only once the chat is open, when a second request would have had time to arrive.
  expect(await service.requests("/api/auth/rivuru")).toHaveLength(1)
})
