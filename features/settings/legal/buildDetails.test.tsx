/*
 * Checks the two parts of the settings screen that depend on what a build fills in: the support
 * contact and the filing number. Both tests write to the shared `settings` object and first assert
 * the state without the value, so that assertion must come before the write.
 */
import { act, fireEvent, render, screen } from "@testing-library/react-native"
import { setStringAsync } from "expo-clipboard"
import { Linking } from "react-native"
import { settings } from "@/core/settings"
import { setLocale } from "@/ui/texts/locale"
import { ContactRow, hasSupportContact } from "./ContactRow"
import { SettingsFooter } from "./SettingsFooter"

beforeEach(() => {
  jest.useFakeTimers()
  setLocale("zh")
})

test("members copy the WeChat id of whoever the build names", () => {
  expect(hasSupportContact()).toBe(false)
  settings.supportContact = { name: "船务", nameInEnglish: "The purser", wechatId: "siltpath-purser" }
  expect(hasSupportContact()).toBe(true)

  render(<ContactRow />)
  expect(screen.getByText("微信号 siltpath-purser · 点击复制 · 反馈 / 举报")).toBeTruthy()
  fireEvent.press(screen.getByText("联系我们 · 船务微信"))
  expect(setStringAsync).toHaveBeenCalledWith("siltpath-purser")
  // The locale changes under a mounted row, which must redraw by itself, here with `nameInEnglish`
  // in place of `name`.
  act(() => setLocale("en"))
  expect(screen.getByText("Contact us · WeChat (The purser)")).toBeTruthy()
})

test("the filing number leads to its register, where the build has one", () => {
  const openURL = jest.spyOn(Linking, "openURL").mockResolvedValue(true)
  render(<SettingsFooter />)
  expect(screen.queryByRole("link")).toBeNull()
  settings.filing = { number: "备 12345678 号", page: "https://register.example/" }
  // A fresh footer is needed, since writing to `settings` redraws nothing.
  render(<SettingsFooter />)
  fireEvent.press(screen.getByText("备 12345678 号"))
  expect(openURL).toHaveBeenCalledWith("https://register.example/")
})
