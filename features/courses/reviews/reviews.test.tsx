/*
 * Draws the course experience list and the detail of one course from prepared input, and checks
 * the words a member ends up reading. The list is driven by the answer to GET /api/profs, the
 * detail by a JSON string handed in as data. Both also get malformed input, which has to end in a
 * message or a shorter list.
 */
import { fireEvent, screen } from "@testing-library/react-native"
import { type Answer, fakeService, status } from "@/testing/fakeService"
import { pass, renderScreen } from "@/testing/renderScreen"
import { wordsOf } from "@/testing/wordsOf"
import { ProfsScreen } from "../ProfsScreen"
import { ReviewDetail } from "../ReviewDetail"

const review = (name: unknown, tier: string, recommendPct = 80) => ({ name, tier, recommendPct, samples: 5 })
const openList = (answer: Answer) => renderScreen(<ProfsScreen />, { answers: { "GET /api/profs": answer } })

test("reviews are grouped by tier, not ranked, and what cannot be read is left out", async () => {
  await openList({
    courses: [
      review("谈判", "thin", 40),
      review("会计", "rich"),
      null,
      review({}, "rich"),
      review("税法", "new"),
      review("统计", "thin", 90),
    ],
  })
  await screen.findByText("会计")
  // The pattern picks up group headings, counts and course names in screen order, so one
  // comparison covers grouping, order and omissions. 谈判 with 40 percent stays ahead of 统计 with 90,
  // as in the answer.
  const lines = screen.getAllByText(/^(样本\S{2,3}|\d 门|谈判|会计|税法|统计)$/).map(wordsOf)
  expect(lines).toEqual(["样本较充分", "1 门", "会计", "样本初步", "2 门", "谈判", "统计"])
  expect(screen.getByText("北大")).toBeTruthy()
  expect(screen.getByText(/^来自同学投稿的课程经验/)).toBeTruthy()
})

test.each<[string, Answer]>([
  ["a failure", status(500)],
  ["a list of another type", { courses: "none" }],
])("%s is told apart from a list that is merely missing", async (_, failure) => {
  await openList(failure)
  await pass(30_000)
  expect(screen.getByText(/^课程经验没读出来/)).toBeTruthy()

  // This answer can be read but holds no courses, so the words must differ from those for a
  // failure.
  fakeService.answer({ "GET /api/profs": { school: "北大" } })
  fireEvent.press(screen.getByRole("button", { name: /重新读取/ }))
  await screen.findByText("课程经验接入中 · 样本积累中")
})

const link = (figures: object) => JSON.stringify({ c: { name: "会计", ...figures }, school: 7 })

// Half of 3 samples is 1.5, shown as 2 for and 1 against; 120 percent of 5 must not push the
// second figure below 0.
test.each([
  [link({ samples: 3, recommendPct: 50 }), "3 条 · 推荐 2 人 / 不推荐 1 人"],
  [link({ samples: 5, recommendPct: 120 }), "不推荐 0 人"],
  [link({ samples: {}, recommendPct: 90, tier: "constructor" }), "0 条 · 推荐 0 人 / 不推荐 0 人"],
  [link({ name: {} }), "打不开了"],
  ["null", "打不开了"],
  ["{", "打不开了"],
  [undefined, "打不开了"],
])("the detail of %s says %s", async (data, words) => {
  await renderScreen(<ReviewDetail data={data} />)
  expect(await screen.findByText(words, { exact: false })).toBeTruthy()
})
