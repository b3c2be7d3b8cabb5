import i18next from "i18next"
import { getLocale, setLocale } from "./locale"

test("the language switches at once, lookup included", () => {
  expect(getLocale()).toBe("zh")
  expect(i18next.t("auth.signin.login_btn")).toBe("登录")
  setLocale("en")
  expect(i18next.t("auth.signin.login_btn")).toBe("Sign in")
  expect(i18next.t("tabs.chat.event_interest_prompt", { title: `<b>&"{{x}}$t(a)` })).toBe(
    `I'm interested in "<b>&"{{x}}$t(a)", help me figure out how to join`,
  )
  expect(i18next.t("no.such:key", { count: 3 })).toBe("no.such:key")
  expect(i18next.t("no.such", { defaultValue: "示例" })).toBe("示例")
  setLocale("zh")
})
