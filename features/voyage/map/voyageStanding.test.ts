/*
 * Checks both route builders with tables of cases, comparing the meter and a compact outline of
 * the legs. The social cases also check the rank that belongs to each count.
 */
import { inviteTier } from "../ladder/voyageTiers"
import { type Leg, portraitRoute, socialRoute } from "./voyageStanding"

const CARD = { name: "林舟", role: "", company: "", tags: ["机器人"], probeTags: [], shadow: false }

/**
 * Keeps the gap and progress of current legs only; any other leg shrinks to its status.
 */
const outline = (legs: Leg[]) =>
  legs.map(({ status, gap, progress }) => (status === "current" ? `${gap} ${progress}` : status))

// The 39.5 case shows that rounding comes before the stages are judged: it counts as 40, so the
// second stage is done and 20% is missing to 60. The e-mail name reopens the first stage while
// later ones stay done, so two legs can be current at once.
test.each([
  [{ portraitPct: 30 }, "30%", "可见", ["done", "还差 10% 75", "locked", "locked"]],
  [{ portraitPct: 39.5 }, "40%", "AI 开口", ["done", "done", "还差 20% 0", "locked"]],
  [{ portraitPct: 140 }, "100%", "全视野", ["done", "done", "done", "done"]],
  [
    { portraitPct: 65, name: "lin@post.example" },
    "65%",
    "隐身",
    ["一步即达 12", "done", "done", "还差 15% 25"],
  ],
  [{ portraitPct: -3, tags: [] }, "0%", "隐身", ["一步即达 12", "locked", "locked", "locked"]],
  [{ portraitPct: 14, probeTags: ["机器人"] }, "14%", "隐身", ["一步即达 12", "locked", "locked", "locked"]],
  [{ portraitPct: 42, shadow: true }, "42%", "隐身", ["done", "done", "还差 18% 10", "locked"]],
])("a card with %j stands at %s, %s", (change, value, caption, stages) => {
  const { meter, legs } = portraitRoute({ ...CARD, ...change })
  expect(meter).toMatchObject({ value, caption })
  expect(outline(legs)).toEqual(stages)
})

// Five invitations out of the six needed fill 83%, and 14 out of 18 fill 78%. The ranks go on
// after all four stages are done.
test.each([
  [0, "未入列", "距候补水手还差 1 人", 0, ["还差 1 人 0", "locked", "locked", "locked"]],
  [5, "三副", "距二副还差 1 人", 83, ["done", "done", "还差 3 人 25", "locked"]],
  [14, "船务长", "距副船长还差 4 人", 78, ["done", "done", "done", "done"]],
  [31, "舰长", "舰长 · 已达顶阶", 100, ["done", "done", "done", "done"]],
])("%i invited members make a %s", (count, rank, caption, filled, stages) => {
  const { meter, legs } = socialRoute(count)
  expect(inviteTier(count).rank).toBe(rank)
  expect(meter).toMatchObject({ caption, filled })
  expect(outline(legs)).toEqual(stages)
})
