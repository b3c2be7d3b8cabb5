/*
 * Pins down the rules of the home screen that can be checked without rendering anything:
 * greetings, ranks by invitations, tag candidates, and what a profile lacks. Most are tables of
 * input and expected result, with the inputs set at the edges where a result changes.
 */
import { currentPortraitStage } from "@/core/progression/stages"
import { completionOf, todosOf } from "@/ui/portraitCompletion"
import { setLocale } from "@/ui/texts/locale"
import { getGreetingKeys } from "./bridge/greeting"
import { tagCandidates } from "./firstTag/firstTag"
import { continueRequest } from "./portrait/continueRequest"
import { inviteProgress } from "./voyage/inviteProgress"

// 4 and 5, 13 and 14, and 22 and 23 are neighbouring hours on two sides of a change.
test.each([
  [0, "overnight"],
  [4, "overnight"],
  [5, "early"],
  [9, "morning"],
  [13, "lunch"],
  [14, "afternoon"],
  [22, "evening"],
  [23, "late"],
])("at %i o'clock the greeting is the %s one", (hour, band) => {
  expect(getGreetingKeys(hour).main).toBe(`tabs.chat.greet_${band}_main`)
})

// The count runs towards the next rank, as in 5/6. From the top rank on it is set against itself,
// so 41 reads 41/41 and nothing is left to reach.
test.each([
  [0, "航前", "0/1", true],
  [5, "三副", "5/6", true],
  [30, "舰长", "30/30", false],
  [41, "舰长", "41/41", false],
])("%i invitations make a %s at %s", (invited, rank, count, canAdvance) => {
  expect(inviteProgress(invited)).toEqual({ rank, count, canAdvance })
})

test("tags are counted trimmed and by their case, without the member's own", () => {
  // "AI" comes to 3 only if the blanks round it are cut. "GO" and "徒步" drop out as the member's
  // own, and the tag made of a blank is no tag.
  const pool = [
    ["Design", " AI", "徒步"],
    ["AI ", "Design", "ai", " "],
    ["Design", "AI", "GO"],
  ]
  expect(
    tagCandidates(
      pool.map((tags) => ({ tags })),
      ["go", "徒步"],
    ),
  ).toEqual([
    { tag: "AI", n: 3 },
    { tag: "Design", n: 3 },
    { tag: "ai", n: 1 },
  ])
})

describe("what a profile lacks", () => {
  const full = {
    company: "澄明",
    role: "产品",
    city: "北京",
    bio: "做了六年产品，周末爬山。",
    tags: ["产品"],
  }
  // This bio is long enough to count, so only its opening words mark it as missing.
  const thin = { ...full, bio: "还没填写个人介绍，先去认识人", tags: [] }

  // Two missing fields use up both steps, though all the tests are open. One missing field leaves
  // room for the tests, and 9 tests done leave none to do.
  test.each([
    [thin, 0, ["/bio-edit", "/card-edit?section=tags"]],
    [{ ...full, city: " " }, 7, ["/card-edit?section=basics", "/(auth)/profile-burst"]],
    [full, 9, []],
  ])("makes two steps at most, the fields first (%#)", (card, dimsDone, pages) => {
    expect(todosOf(completionOf(card, dimsDone)).map(({ goto }) => goto)).toEqual(pages)
  })

  // The thin card has three of five fields, 3 × 14 = 42, and two of eight tests, 7.5 rounded to 8,
  // which together make the 50% passed in.
  test.each([
    [
      "zh",
      true,
      "我画像 50%（资料 42/70 + 测评 8/30）。想冲 60% · 解锁「调动在校资源」。还缺资料：写句 bio（14 分）、标签 0/5（14 分）；测评还能做 6 维（各约 4 分，做满 8 维 +30）。从最值",
    ],
    ["en", true, "I want to reach 60%. 2 profile fields are missing; 6 assessment dimensions remain. Ask"],
    ["zh", false, "帮我继续完善名片"],
  ] as const)("is told to the assistant (%s, discoverable: %s)", (language, isDiscoverable, request) => {
    // Set first, because the request reads the language for itself.
    setLocale(language)
    const stage = currentPortraitStage(isDiscoverable, 50)
    expect(continueRequest(50, stage, completionOf(thin, 2))).toContain(request)
  })
})
