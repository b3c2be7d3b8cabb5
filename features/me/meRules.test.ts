/*
 * Pins down the rules behind the member's tab with worked values: the two progress axes, the
 * album's slots, the credit tiers, what a card still lacks, and how a member with a blank card is
 * named. The rules are called directly, without rendering a component. Many rows sit at a
 * threshold or on a placeholder value, where a small change would show.
 */
import { albumContent, albumSlots } from "./album/albumSlots"
import { missingCardPart } from "./card/cardReadiness"
import { creditStanding } from "./circle/credit"
import { dossierIdentityOf } from "./dossier/identity"
import { type Axis, clampPct, portraitAxis, socialAxis } from "./voyage/axes"

const shown = ({ stageName, gap, progress, done }: Axis) => [stageName, gap, clampPct(progress), done]

// Without discoverability the percentage changes nothing: 20 and 90 both give 35. At 50 with 10 to
// go the goal is 60, and 50/60 shows as 83. At 85 the axis is done and shows the percentage
// itself.
test.each([
  [false, 20, ["进入圈子视野", "一步即达", 35, false]],
  [false, 90, ["进入圈子视野", "一步即达", 35, false]],
  [true, 50, ["调动在校资源", "还差 10%", 83, false]],
  [true, 85, ["圈子全视野", "画像 85%", 85, true]],
])("the portrait's axis, discoverable %s at %d percent", (discoverable, pct, expected) => {
  expect(shown(portraitAxis(discoverable, pct, "zh"))).toEqual(expected)
})

// Progress is the number invited out of that number plus the gap: 5 of 8 is 62.5 and shows as 63,
// 14 of 18 as 78, 20 of 23 as 87. With nobody invited the axis still shows 5.
test.each([
  [0, "zh", ["入列同船 · 候补水手", "还差 1 人", 5, false]],
  [5, "zh", ["圈内资深 · 大副", "还差 3 人", 63, false]],
  [14, "en", ["Referral access · Purser", "4 to Deputy Captain", 78, false]],
  [20, "zh", ["引荐权 · 副船长", "距船长 3人", 87, false]],
  [31, "zh", ["引荐权 · 舰长", "邀请 31人", 100, true]],
] as const)("the circle's axis with %d invited (%s)", (invited, language, expected) => {
  expect(shown(socialAxis(invited, language))).toEqual(expected)
})

// The widths 359 and 360, and 519 and 520, stand on either side of a step in the count. Rows that
// give only a count leave the sizes unchecked.
test.each([
  [0, 760, { count: 2, width: 44, height: 70 }],
  [359, 760, { count: 2 }],
  [360, 760, { count: 3 }],
  [519, 760, { count: 3 }],
  [520, 760, { count: 5 }],
  [1024, 760, { count: 5, width: 131, height: 209 }],
  [1280, undefined, { count: 7, width: 148, height: 236 }],
])("the album's slots in a window of %d, limited to %s", (windowWidth, limit, expected) => {
  expect(albumSlots(windowWidth, limit)).toMatchObject(expected)
})

test("the album counts on one tile what it has no slot or no picture for", () => {
  const seven = ["social", "dinner", "decide", "hustle", "learn", "anchor", "love"]
  // Seven cards in five slots: one slot goes to the counting tile, so four cards show and 3 are
  // counted. Five cards fit without a tile. In the last case two cards, the tile for the unknown
  // one and two blanks fill the five slots.
  expect(albumContent(seven, 7, 5)).toEqual({ cards: seven.slice(0, 4), rest: 3, blanks: 0 })
  expect(albumContent(seven.slice(0, 5), 5, 5)).toMatchObject({ rest: 0, blanks: 0 })
  expect(albumContent(["social", "unknown", "love"], 3, 5)).toEqual({
    cards: ["social", "love"],
    rest: 1,
    blanks: 2,
  })
})

// An empty word is taken as a freshman's. The same 12 meetups give different seeds under two
// words, so the number alone does not decide.
test.each([
  ["", 0, { tier: "freshman", remain: 3, seed: "freshman" }],
  ["新人", 4, { tier: "freshman", remain: 1, seed: "freshman" }],
  ["可信", 6, { tier: "trusted", remain: 4, seed: "trusted" }],
  ["引荐人", 12, { tier: "referrer", seed: undefined }],
  ["元老", 12, { tier: "referrer", seed: "trusted" }],
])("credit for the tier '%s' with %d meetups", (word, meetups, expected) => {
  expect(creditStanding(word, meetups)).toMatchObject(expected)
})

// The parts are checked in order: with both school and bio missing, the school is reported. The
// stock sentence for an unwritten bio counts as no bio, and a tag that is also among `probeTags`
// does not make up for a missing company.
test.each([
  [{}, undefined],
  [{ name: "lin@dod.example", school: "—" }, "basics"],
  [{ school: "—", bio: "" }, "school"],
  [{ bio: "还没填自我介绍" }, "bio"],
  [{ tags: [] }, "company"],
  [{ probeTags: ["帆船"] }, "company"],
])("what a card with %j lacks first", (changes, part) => {
  // Complete even with company and role empty, because it has a tag of its own; each row then
  // overrides some fields.
  const card = {
    name: "林舟",
    school: "zu",
    bio: "舟山人",
    company: "",
    role: "",
    tags: ["帆船"],
    probeTags: [],
  }
  expect(missingCardPart({ ...card, ...changes })).toBe(part)
})

// The first address lends its mailbox name and a school. The second lends nothing: name and school
// stay dashes, and the email is blanked.
test.each([
  ["lin@revarovu.dod.example", { name: "lin", school: "zu" }],
  ["12000000001@varade.ve", { name: "—", school: "—", email: "" }],
])("a member with a blank card is known by %s", (email, expected) => {
  expect(dossierIdentityOf({ name: "", email }, { name: "", school: "—" })).toMatchObject(expected)
})
