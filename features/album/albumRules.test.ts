/*
 * Pins the album's rules that need no screen: column widths, the numbering and counting of
 * stances, the choice of pictures, the order of landmarks and the page that a share address opens.
 * The functions are called directly with small inputs, many of them at a limit or malformed.
 */
import { cardAlbumLayoutForWidth } from "./parts/cardAlbumLayout"
import { probePage } from "./probes/probePage"
import { hashIndex, stanceArtTheme, stanceArtThemes } from "./stances/stanceArt"
import { stanceArchiveCards, stanceArchiveSummary } from "./stances/stanceCards"
import { landmarkPreview } from "./voyage/landmarkPreview"

// Neighbouring rows stand on either side of a step: 359 and 360, then 519 and 520 for a phone. NaN
// and 0 must still give columns with a real width.
test.each([
  [Number.NaN, false, 3, 104],
  [0, true, 2, 160],
  [359, false, 2, 144],
  [360, false, 3, 94],
  [519, true, 2, 224],
  [520, true, 3, 143],
  [760, true, 4, 165],
  [1040, true, 6, 154],
  [2000, true, 7, 165],
])("a width of %d (as a phone: %s) has %d columns of %d", (width, nativePhone, columns, cardWidth) => {
  expect(cardAlbumLayoutForWidth(width, { nativePhone })).toMatchObject({ columns, cardWidth })
})

test("stance cards are numbered from the end without the blank ones, and an abstention is no minority", () => {
  // Three rows come in and the blank one is dropped before numbering, so the first gets 2 and the
  // last 1. An empty `propId` is replaced by "stance-" and a number, and "note" clears the
  // minority mark although it was sent as true.
  expect(
    stanceArchiveCards([
      { propId: "", text: " 早八应该取消 ", stance: "reject", minority: true },
      { propId: "blank", text: " ", stance: "accept", minority: false },
      { propId: "p1", text: "考研还是工作", stance: "note", minority: true },
    ]),
  ).toMatchObject([
    { id: "stance-2", serial: 2, question: "早八应该取消", sideLabel: "站在少数侧", minority: true },
    { id: "p1", serial: 1, stanceLabel: "保留意见", sideLabel: "保留判断", minority: false },
  ])
})

// 2.7 is cut to 2, nine generated cards are held to the five answered, and without any answer a
// rare count of 1 is not told either.
test.each([
  [{ answered: 5, rareCount: 2.7 }, "已生成 5 张 · 收录 5 道", "罕见立场 2 道"],
  [{ answered: 5, generated: 9, rareCount: -1 }, "已生成 5 张 · 收录 5 道", "暂未获得罕见立场徽章"],
  [{ answered: 0, generated: 2, rareCount: 1 }, "待生成", "暂未获得罕见立场徽章"],
])("the summary of %j counts no more than was answered", (counts, shelfMeta, rarityNote) => {
  expect(stanceArchiveSummary(counts)).toMatchObject({ shelfMeta, rarityNote })
})

test("a card's picture follows its words, else its id, and the first six of a list differ", () => {
  // The range is wide enough to show the hash itself. Were the hash to change, cards that go by
  // their id could get other pictures.
  expect(hashIndex("abc", 2 ** 32)).toBe(193409669)
  expect(stanceArtTheme("要不要和前任复合", "x")).toBe("relationship")
  expect(stanceArtTheme("Offer", "abc")).toBe("boundary")

  // All seven share one question, so its words alone would give them the same picture. The seventh
  // shows that repeats are allowed after six.
  const themes = stanceArtThemes(
    [2, 1, 3, 4, 5, 6, 7].map((n) => ({ question: "该不该跳槽", id: `stance-${n}` })),
  )
  expect(themes.slice(0, 2)).toEqual(["decision", "identity"])
  expect(new Set(themes.slice(0, 6)).size).toBe(6)
  expect(themes[6]).toBe("decision")
})

test("the landmarks of the campuses alternate, the lit ones first", () => {
  // Each letter becomes a landmark, and the one equal to `lit` is collected. The total is 0 on
  // purpose: the result must still say 24.
  const campus = (names: string, lit: string) => ({
    collected: 1,
    total: 0,
    landmarks: [...names].map((name) => ({ id: name, name, collected: name === lit })),
  })
  const { landmarks, lit, total } = landmarkPreview({ zur: campus("ABC", "A"), dod: campus("DE", "E") })
  // Taking turns gives A D B E C. Moving the lit A and E to the front, with the rest left in
  // order, gives A E D B C.
  expect([landmarks.map(({ name }) => name).join(""), lit, total]).toEqual(["AEDBC", 2, 24])
})

/**
 * The fallback, with the blank in the id "p 1" encoded.
 */
const OWN_PAGE = "/probe-answer?probeId=p%201"

// A good address loses its host and the leading /web, and `autoSend` is dropped from its query.
// While `pending` is true even a good one is passed over. A path that starts with two slashes, or
// a slash and a backslash, would be taken by a browser for another host, so it gives the fallback,
// as do an empty address, another scheme and one without a scheme.
test.each([
  ["https://app.example/web/probe-answer?probeId=7", false, "/probe-answer?probeId=7"],
  ["https://app.example/web", false, "/"],
  ["https://app.example/web/chat?seed=hi&autoSend=1", false, "/chat?seed=hi"],
  ["https://app.example/web/probe-answer?probeId=7", true, OWN_PAGE],
  ["", false, OWN_PAGE],
  ["tel:10086", false, OWN_PAGE],
  ["https://a//b.example", false, OWN_PAGE],
  ["https://a/\\b.example", false, OWN_PAGE],
  ["@b.example/chat", false, OWN_PAGE],
])("the share address %j (pending: %s) opens %s", (url, pending, page) => {
  expect(
    probePage({ probeId: "p 1", probeNo: 1, question: "", senderChoice: "", qr: { pending, url } }),
  ).toBe(page)
})
