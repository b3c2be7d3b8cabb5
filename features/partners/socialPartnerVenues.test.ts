/*
 * Checks the order of recommended venues and the lookup by id against the real venue table, so an
 * edit to that table can change what is expected here.
 */
import { getSocialPartnerVenue, recommendedSocialPartnerVenues } from "./socialPartnerVenues"

test.each([
  ["music", "DOD", "concert", ["pku-centennial-concert", "pku-harmony-hall", "pku-library-music-center"]],
  ["music", "ZUR", "jam", ["zur-arts-rehearsal", "zur-lib-music-room", "zur-hall-concert"]],
  ["boardgame", "DOD_CHANGPING_NEW", "heavy", ["pku-new-common-board", "pku-new-sports-space-board"]],
] as const)("for %s on %s, the venues that suit %s come first", (kind, campus, mode, ids) => {
  // `toEqual` compares the order too.
  expect(recommendedSocialPartnerVenues(kind, campus, mode).map(({ id }) => id)).toEqual(ids)
})

test("a link finds its venue under either spelling, and nothing for an id that is gone", () => {
  // The lookup gives null for the last three, which `?.name` turns into undefined.
  const ids = ["pku-newsun-b104", "dod-newsun-b104", "zur-closed-hall", "", undefined]
  expect(ids.map((id) => getSocialPartnerVenue(id)?.name)).toEqual([
    "新太阳学生中心 B104",
    "新太阳学生中心 B104",
    undefined,
    undefined,
    undefined,
  ])
})
