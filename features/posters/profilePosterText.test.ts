/*
 * Pins how persona texts are wrapped, sized and shortened, with the cases at the edges of each
 * rule.
 */
import {
  compactPosterTag,
  dedupePosterKicker,
  posterTitleFontSize,
  wrapPosterLines,
  wrapPosterWords,
} from "./profilePosterText"

// Five units at four a line make two lines of 2.5 at most. "五" then starts a third, and takes "四"
// along so as not to stand alone.
test.each<[string, number, number, string[]]>([
  ["  ", 10, 2, []],
  ["一二三四五六七八九十甲乙丙", 10, 2, ["一二三四五六", "七八九十甲乙丙"]],
  ["一二三四。", 4, 2, ["一二", "三四。"]],
  ["一二三，四五", 3, 2, ["一二三，", "四五"]],
  ["一二三四五", 4, 3, ["一二", "三", "四五"]],
  ["一二三四五六七八九", 2, 2, ["一二", "三四五六七八九"]],
  ["🐺🐺🐺🐺", 2, 2, ["🐺🐺", "🐺🐺"]],
])("%s at %d units a line, in at most %d lines", (text, unitsPerLine, maxLines, lines) => {
  expect(wrapPosterLines(text, unitsPerLine, maxLines)).toEqual(lines)
})

test("English words are not cut in two", () => {
  // Of 31 characters the middle is index 15; the blank at 17 is nearest.
  expect(wrapPosterWords("A distinct social radar pattern", 11)).toEqual([
    "A distinct social",
    "radar pattern",
  ])
  expect(wrapPosterWords("Result saved", 11)).toEqual(["Result saved"])
})

test("a title steps down in size, a long tag is shortened, and a kicker doesn't repeat the subtitle", () => {
  expect(["操盘手", "深夜守望者", "ABCDEFGHI", "图书馆常驻民"].map(posterTitleFontSize)).toEqual([
    26, 23, 23, 20,
  ])
  // The last loses "了" and "的", then is cut to four characters.
  expect(["关系高密度", "说走就走的", "做了很多的事情"].map(compactPosterTag)).toEqual([
    "高密度",
    "说走就走的",
    "做很多事",
  ])
  expect(dedupePosterKicker("你是谁？", "你是谁")).toBe("你 是")
  expect(dedupePosterKicker("", "")).toBe("")
})
