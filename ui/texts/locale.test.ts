import { kv } from "@/core/stores/kv"
import { dictionary } from "./dictionary"
import { getLocale, lookUpText, setLocale, type TextKey } from "./locale"
import { isPair, type TextPair, type TextPairs } from "./pairs"

afterEach(() => setLocale("zh"))

test("the language switches at once and stays chosen", () => {
  expect(getLocale()).toBe("zh")
  expect(lookUpText("auth.signin.login_btn")).toBe("登录")
  setLocale("en")
  expect(lookUpText("auth.signin.login_btn")).toBe("Sign in")
  expect(kv.getString("kq_locale_v1")).toBe("en")
})

test("values are put in as they stand", () => {
  const title = `<b>&"{{title}}$&`
  expect(lookUpText("tabs.chat.event_interest_prompt", { title })).toBe(
    `我对「${title}」感兴趣，帮我了解如何参与`,
  )
})

test("a list is read whole", () => {
  expect(lookUpText("tabs.activities.vexo_tags")).toEqual(["zovi", "课程经验", "课堂笔记"])
})

test.each(["no.such", "auth.signin", "auth.signin.login_btn.0", "auth.constructor"])(
  "%s shows itself",
  (key) => {
    expect(lookUpText(key as TextKey)).toBe(key)
  },
)

const leaves = (pairs: TextPairs, path = ""): Array<[path: string, pair: TextPair]> =>
  Object.entries(pairs).flatMap(([key, entry]) =>
    isPair(entry) ? [[path + key, entry] as [string, TextPair]] : leaves(entry, `${path}${key}.`),
  )

test("both sides of every text say something and take the same values", () => {
  const textsOf = (side: string | readonly string[]) => [side].flat()
  const placeholders = (text: string) => text.match(/\{\{\w+\}\}/g)?.sort() ?? []
  const faulty = leaves(dictionary).filter(
    ([, [zh, en]]) =>
      textsOf(zh).length !== textsOf(en).length ||
      [...textsOf(zh), ...textsOf(en)].some((text) => text.trim() === "") ||
      String(placeholders(String(zh))) !== String(placeholders(String(en))),
  )
  expect(faulty).toEqual([])
})
