/*
 * Tests the look-up of texts through the real tables, then checks the tables themselves. The
 * language is state shared by the whole module, so each test starts from Chinese and switches for
 * itself.
 */
import { kv } from "@/core/stores/kv"
import { dictionary } from "./dictionary"
import { activitiesTexts } from "./dictionary/activities"
import { bottleTexts } from "./dictionary/bottle"
import { captainTexts } from "./dictionary/captain"
import { meTexts } from "./dictionary/me"
import { settingsTexts } from "./dictionary/settings"
import { getLocale, lookUpText, lookUpTextWith, setLocale, type TextKey } from "./locale"
import { isPair, type TextPair, type TextPairs } from "./pairs"

// Undoes a switch to English, which would otherwise carry over into the next test, in memory and
// in the store.
afterEach(() => setLocale("zh"))

test("the language switches at once and stays chosen", () => {
  expect(getLocale()).toBe("zh")
  expect(lookUpText("auth.signin.login_btn")).toBe("登录")
  setLocale("en")
  expect(lookUpText("auth.signin.login_btn")).toBe("Sign in")
  expect(kv.getString("kq_locale_v1")).toBe("en")
})

test("values are put in as they stand", () => {
  // As a plain replacement string, `$&` would insert the matched placeholder; the inner {{title}}
  // shows that filled text isn't scanned again.
  const title = `<b>&"{{title}}$&`
  expect(lookUpText("tabs.chat.event_interest_prompt", { title })).toBe(
    `我对「${title}」感兴趣，帮我了解如何参与`,
  )
})

test("a list is read whole", () => {
  const text = lookUpTextWith(activitiesTexts)
  expect(text("tabs.activities.vexo_tags")).toEqual(["zovi", "课程经验", "课堂笔记"])
})

test("a later group's keys are known only where it is named, beside the first screens' own", () => {
  setLocale("en")
  const text = lookUpTextWith(meTexts)
  expect(text("tabs.me.section_circle")).toBe("CIRCLE")
  // The group has no such path, so the look-up falls back to the dictionary.
  expect(text("tabs.chat.toast_profile_saved")).toBe(lookUpText("tabs.chat.toast_profile_saved"))
  // @ts-expect-error: without its group the key must not compile, since it would miss.
  expect(lookUpText("tabs.me.section_circle")).toBe("tabs.me.section_circle")
})

// In order: an unknown name, a group instead of a text, a step into a pair, and an inherited
// property that `Object.hasOwn` rejects.
test.each(["no.such", "auth.signin", "auth.signin.login_btn.0", "auth.constructor"])(
  "%s shows itself",
  (key) => {
    expect(lookUpText(key as TextKey)).toBe(key)
  },
)

/**
 * Flattens a table into full dotted paths, so a faulty text can be found by its key.
 */
const leaves = (pairs: TextPairs, path = ""): Array<[path: string, pair: TextPair]> =>
  Object.entries(pairs).flatMap(([key, entry]) =>
    isPair(entry) ? [[path + key, entry] as [string, TextPair]] : leaves(entry, `${path}${key}.`),
  )

test("both sides of every text say something and take the same values", () => {
  const textsOf = (side: string | readonly string[]) => [side].flat()
  // Sorted because the two languages may name their values in a different order; repeats still
  // count.
  const placeholders = (text: string) => text.match(/\{\{\w+\}\}/g)?.sort() ?? []
  // A group is checked only if it is listed here.
  const groups = [dictionary, activitiesTexts, bottleTexts, captainTexts, meTexts, settingsTexts]
  const faulty = groups
    .flatMap((group) => leaves(group))
    .filter(
      ([, [zh, en]]) =>
        textsOf(zh).length !== textsOf(en).length ||
        [...textsOf(zh), ...textsOf(en)].some((text) => text.trim() === "") ||
        String(placeholders(String(zh))) !== String(placeholders(String(en))),
    )
  // Comparing with an empty list makes a failure print the paths and pairs at fault.
  expect(faulty).toEqual([])
})
