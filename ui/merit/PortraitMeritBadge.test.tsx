/*
 * Presses the rendered badge as a member would and reads what its explanation says. The first test
 * runs a table of figures from an empty profile to the highest tier, in both languages. The second
 * follows the two buttons out of the explanation and back in.
 */
import { fireEvent, screen } from "@testing-library/react-native"
import { renderScreen } from "@/testing/renderScreen"
import { PortraitMeritBadge } from "./PortraitMeritBadge"

/**
 * Matches the button's name in either language, whatever tier and stars follow, so one query
 * serves every row of the table.
 */
const BADGE = { name: /资料完整度徽章|Profile completeness badge/ }

async function openBadge(portraitPct: number, completedAssessments: number, language: "zh" | "en" = "zh") {
  const handlers = { onEditProfile: jest.fn(), onOpenAssessments: jest.fn() }
  await renderScreen(<PortraitMeritBadge {...{ portraitPct, completedAssessments, ...handlers }} />, {
    language,
  })
  fireEvent.press(screen.getByRole("button", BADGE))
  return handlers
}

// The gap keeps its fraction: 0% lacks 12.5, 13% lacks 12. At 80% the hint asks for a star
// instead, and 50 tests are shown as 44, the total.
test.each([
  [0, 0, "zh", "初识 · 0星", "0% 完整度 · 0/44 项测评。再提升 12.5% 完整度，可冲刺 准成员章。"],
  [
    13,
    1,
    "en",
    "Ready · 1 stars",
    "13% complete · 1/44 assessments. Raise completeness by 12% to reach Bronze.",
  ],
  [80, 11, "zh", "荣誉章 · 4星", "80% 完整度 · 11/44 项测评。再点亮 1 颗测评星，可冲刺 典范章。"],
  [100, 50, "zh", "传承章 · 7星", /^100% 完整度 · 44\/44 项测评。当前已进入最高完整度档/],
] as const)(
  "at %s percent with %s tests the badge tells the tier and the next step",
  async (pct, tests, language, standing, hint) => {
    await openBadge(pct, tests, language)
    expect(screen.getByText(standing)).toBeOnTheScreen()
    expect(screen.getByText(hint)).toBeOnTheScreen()
  },
)

test("either button closes the explanation and leads on", async () => {
  const { onEditProfile, onOpenAssessments } = await openBadge(64.6, 18)
  fireEvent.press(screen.getByText("去测评"))
  expect(screen.queryByText("设计语言与构成")).toBeNull()
  expect([onOpenAssessments.mock.calls.length, onEditProfile.mock.calls.length]).toEqual([1, 0])

  // The first button has closed the explanation, so the badge is pressed again to reach the
  // second.
  fireEvent.press(screen.getByRole("button", { name: "资料完整度徽章，荣誉章，6 星，点击查看徽章体系" }))
  fireEvent.press(screen.getByText("资料评估"))
  expect(screen.queryByText("设计语言与构成")).toBeNull()
  expect(onEditProfile).toHaveBeenCalledTimes(1)
})
