/*
 * Checks the lines offered under a reply: the tier that a percentage gives, the three lines that a
 * request gets, and that none of them repeats. Lines are compared by their text.
 */
import { INTENT_KINDS } from "../chat/intentKinds"
import { USER_KINDS } from "../queries/portraitPct"
import { followUpsFor, guidanceFor, isEnglish, tierOf } from "./guidanceFor"
import { textOfReply } from "./tierTexts"

test("the tier follows the profile's completeness", () => {
  // Values on both sides of each limit: 12 is still tier 0 and 12.5 is tier 1, while 40 and 80
  // already belong to the higher tier. Null counts as 0.
  const tiers = [null, 0, 12, 12.5, 39.9, 40, 79.9, 80, 100].map(tierOf)
  expect(tiers).toEqual([0, 0, 0, 1, 1, 2, 2, 3, 3])
})

// In the two builder rows only the middle line changes with the intent.
test.each<[string, Parameters<typeof guidanceFor>[0], string]>([
  ["nothing known yet", { pct: null, kind: null }, "圈子里有哪些人|说说我在做什么|帮我找 3 个值得认识的人"],
  ["a follow-up in the middle", { intent: "match" }, "圈子里有哪些人|只要北京的|帮我找 3 个值得认识的人"],
  [
    "the kind's own follow-up",
    { pct: 50, kind: "builder", intent: "match" },
    "帮我写条开场白|找项目合作者|约 TA 喝杯咖啡",
  ],
  [
    "none of the kind's own",
    { pct: 50, kind: "builder", intent: "disagree" },
    "帮我写条开场白|反方观点再狠一点|约 TA 喝杯咖啡",
  ],
  ["a lurker", { pct: 90, kind: "lurker", intent: "match" }, "看今天的圈子简报|只挑我关心的|悄悄看就好"],
  [
    "an intent without follow-ups",
    { pct: 90, intent: "partner" },
    "看今天的圈子简报|我想发起一个局|谁值得我深耕",
  ],
  [
    "a letter, whoever writes it",
    { surface: "bottle", pct: 0, kind: "lurker", intent: "match" },
    "你好，看到你也在清北圈，想认识一下。|我们方向好像挺近，想和你聊聊。|冒昧打个招呼——一直想认识做这块的人。",
  ],
])("three lines for %s", (_name, request, expected) => {
  // Joining the texts pins their wording, order and number at once.
  expect(guidanceFor(request).map(textOfReply).join("|")).toBe(expected)
})

test("no line ever stands twice under a reply", () => {
  // Tries one percentage from each tier with every kind and intent. A set smaller than its list
  // betrays a repeat, and the repeated lines then show in the failure.
  const doubled = USER_KINDS.flatMap((kind) =>
    INTENT_KINDS.flatMap((intent) =>
      [0, 20, 50, 90]
        .map((pct) => guidanceFor({ pct, kind, intent }).map(textOfReply))
        .filter((texts) => new Set(texts).size < texts.length),
    ),
  )
  expect(doubled).toEqual([])
  expect(followUpsFor(undefined, "builder")).toEqual([])
})

test("an English reply is told by more than its names", () => {
  // A Chinese name within an English sentence must not tip the result, nor an English name within
  // a Chinese one.
  expect(isEnglish("Sure, I'll invite **周屿**. The draft is below.")).toBe(true)
  expect(isEnglish("**Mia Chen** 在新加坡把户外用品卖到十一个国家。")).toBe(false)
})
