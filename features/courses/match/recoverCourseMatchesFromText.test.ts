/*
 * Checks which members a reply's prose is taken to name, and what may be said of them. Both tests
 * share one member list, built so that its entries collide with the rules: an id used twice, an
 * empty id, a name of one character, a blank tag.
 */
import type { MemberCard } from "@/core/queries/members"
import { recoverCourseMatchesFromText } from "./recoverCourseMatchesFromText"

const BLANK = { initials: "", avatarUrl: "", school: "", grade: "", company: "", role: "", tags: [] }
const member = (id: string, name: string, more?: Partial<MemberCard>) => ({ ...BLANK, id, name, ...more })

const MEMBERS = [
  member("zhou", "周屿", { role: "r", company: " c ", tags: ["a", " ", "b", "c"] }),
  member("xu", "许念安"),
  member("xu", "念安"),
  member("", "白宁"),
  member("lin", "林"),
  member("mia", "Mia Chen"),
  member("tang", "唐棣"),
]

const recover = (text: string) => recoverCourseMatchesFromText(text, MEMBERS, "商法", "alumni")

// In the last row the name starts at character 12,000, so the limit cuts it in half and it no
// longer matches.
test.each([
  ["in the order of the reply, each once", "先找许念安，再找周屿。许念安更熟。", ["xu", "zhou"]],
  ["three at most, also across a line break", "唐棣、Mia\n  Chen、周屿、许念安", ["tang", "mia", "zhou"]],
  ["nobody by one character or without an id", "林间遇见白宁", undefined],
  ["nobody beyond the searched length", `${"课".repeat(11_999)}周屿`, undefined],
])("prose names members: %s", (_rule, text, ids) => {
  expect(recover(text)?.items.map(({ id }) => id)).toEqual(ids)
})

// The blank tag is dropped before two are taken, which gives a and b. The initial 许 shows that the
// first entry under the shared id was kept.
test("who is only named gets no score, and is not said to have taken the course", () => {
  const toConfirm = { kind: "context", text: "先确认 TA 是否修过《商法》，再请教真实课程体验。" }
  expect(recover("周屿和许念安")).toMatchObject({
    weak: true,
    items: [
      { score: 0, reasons: [{ kind: "hit", text: "公开档案：r · c；方向包括 a、b" }, toConfirm] },
      { score: 0, initials: "许", reasons: [toConfirm] },
    ],
  })
})
