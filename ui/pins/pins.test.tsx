/*
 * Checks the pins at three levels: the bare arithmetic of pinMeasures, what the whole row says to
 * a screen reader, and how a rendered pin reacts to text size and press. The row is judged by its
 * spoken labels, so both the choice of pins and their order count.
 */
import { fireEvent, render, screen } from "@testing-library/react-native"
import type { ComponentProps } from "react"
import { setTextScale, TextScaleProvider } from "../textScale"
import { setLocale } from "../texts/locale"
import { ProfilePinSet } from "./ProfilePinSet"
import { pinMeasures } from "./pinMeasures"

type Props = ComponentProps<typeof ProfilePinSet>

const hoursAgo = (hours: number) => new Date(Date.now() - hours * 3_600_000).toISOString()
/**
 * The plate's text is hidden from accessibility, so a query by text finds it only with this
 * option.
 */
const HIDDEN = { includeHiddenElements: true }

// The locale outlives a test, and some rows below switch it to English.
beforeEach(() => setLocale("zh"))

// Covers a plate that grows, one held at its minimum width, plates at their widest with the font
// still whole, shrunken fonts, and the smallest font allowed.
test.each([
  ["member", "成员 № 128", "full", 91, 10.4],
  ["member", "№ 128", "mini", 68, 8.944],
  ["member", "MEMBER № 128", "full", 108, 10.4],
  ["voyage", "365 DAYS ABOARD", "full", 116, 10.2],
  ["rank", "Chief Engineer · 11", "full", 112, 7.6],
  ["rank", "Deputy Captain·18", "mini", 81, 5.4],
  ["title", "一二三四五六七八", "mini", 86, 7.3],
  ["title", "字".repeat(40), "full", 118, 5.1],
] as const)("the %s pin %s at size %s is %s wide with a font of %s", (kind, text, size, width, fontSize) => {
  expect(pinMeasures(kind, text, size)).toMatchObject({ width, fontSize: expect.closeTo(fontSize) })
})

/**
 * The uneven figures test the rounding: 49 hours are 2 days, 6.9 invites count as 6, and 64.6
 * percent is spoken as 65.
 */
const EVERYTHING: Props = {
  memberNo: 128,
  joinedAt: hoursAgo(49),
  inviteCount: 6.9,
  helped: 3,
  titleText: "领航员",
  titleIsCurrent: true,
  portraitPct: 64.6,
  completedAssessments: 18,
}

test.each<[string, "zh" | "en", Props, string[]]>([
  [
    "all, in order",
    "zh",
    EVERYTHING,
    ["成员 128", "在航 2 天", "二副 6", "帮过别人 3 次", "头衔 领航员 现任", "画像荣誉 ★★★★★ 65%"],
  ],
  [
    "all, in English",
    "en",
    EVERYTHING,
    [
      "Member 128",
      "2 days aboard",
      "Second Officer 6",
      "Helped others 3 times",
      "Title 领航员, current",
      "PROFILE Honor ★★★★★ 65%",
    ],
  ],
  ["none for zeros", "zh", { memberNo: 0, joinedAt: "soon", inviteCount: 0, helped: 0, portraitPct: 0 }, []],
  [
    "zeros when asked",
    "zh",
    { showZeroInvite: true, showZeroPortrait: true, portraitPct: 0 },
    ["候补水手 0", "画像初识 0%"],
  ],
  ["no merit without a figure", "zh", { showZeroPortrait: true, joinedAt: hoursAgo(23) }, ["今天上船"]],
  ["a day to come as today", "en", { joinedAt: hoursAgo(-30) }, ["Joined today"]],
])("the row shows %s", (_name, language, props, spoken) => {
  setLocale(language)
  render(<ProfilePinSet {...props} />)
  // Without press handlers each pin is an image. The query returns an empty list where no pin is
  // expected, instead of throwing.
  expect(screen.queryAllByRole("img").map((pin) => pin.props["aria-label"])).toEqual(spoken)
})

test("a pin follows the app's text size and not the phone's, and the rank can be pressed", () => {
  const onPressRank = jest.fn()
  setTextScale("xl")
  render(<ProfilePinSet size="compact" inviteCount={2} onPressRank={onPressRank} />, {
    wrapper: TextScaleProvider,
  })
  const text = screen.getByText("水手·2", HIDDEN)
  // The short text fits at the full 10.2, so only the app's factor of 1.3 for "xl" changes it.
  expect(text).toHaveStyle({ fontSize: 10.2 * 1.3 })
  expect(text).toHaveProp("allowFontScaling", false)
  fireEvent.press(screen.getByRole("button", { name: "水手 2" }))
  expect(onPressRank).toHaveBeenCalledTimes(1)
})
