/*
 * Checks the poster's model through its builder, so that wrapping, colouring and cutting are
 * tested as the poster gets them. One table covers the question's size and line breaks, a single
 * test its baselines and colours, and the last table the choice and the reason. The expected
 * values rest on the real figures in PROBE_POSTER, so a change there can move them.
 */
import { PROBE_POSTER } from "./posterLayout"
import { buildProbePosterModel, type ProbePosterInput } from "./posterModel"

/**
 * Twelve of these fill a line at size 31, and fourteen at 26.
 */
const sea = (count: number) => "海".repeat(count)
const modelOf = (input: Partial<ProbePosterInput>) => buildProbePosterModel({ probeNo: 47, ...input })

// Thirteen characters would leave one alone on the second line, so eleven and two are expected.
// Thirty-seven are one more than three lines of twelve hold, so the size drops to 26 and the lines
// become fourteen, fourteen and nine.
test.each([
  ["a blank question", "  ", 31, []],
  ["one character too many", sea(13), 31, [sea(11), sea(2)]],
  ["a last character with its mark", `${sea(13)}？`, 31, [sea(11), `${sea(2)}？`]],
  ["a mark alone", `${sea(12)}？`, 31, [sea(10), `${sea(2)}？`]],
  ["a clause before the last character", `${sea(11)}，对`, 31, [sea(10), "海，对"]],
  ["the keyword before the last character", `${sea(10)}清北人`, 31, [sea(10), "清北人"]],
  ["three full lines", sea(36), 31, [sea(12), sea(12), sea(12)]],
  ["more than three lines", sea(37), 26, [sea(14), sea(14), sea(9)]],
  ["too much at either size", sea(43), 26, [sea(14), sea(14), `${sea(13)}…`]],
  ["an ellipsis of its own", "算了…", 26, ["算了…"]],
  ["a comma in third place", `${sea(2)}，${sea(11)}`, 31, [`${sea(2)}，${sea(9)}`, sea(2)]],
  ["a comma in fourth place", `${sea(3)}，${sea(11)}`, 31, [`${sea(3)}，`, sea(11)]],
  ["the keyword across a line's end", `${sea(11)}清北人`, 31, [sea(11), "清北人"]],
  ["Latin text", "x".repeat(23), 31, ["x".repeat(21), "xx"]],
  ["emoji", "🌊".repeat(13), 31, ["🌊".repeat(11), "🌊".repeat(2)]],
])("the wrapping of %s", (_, text, size, lines) => {
  // Joining the pieces compares the line breaks alone, wherever the colour changes.
  const { question } = modelOf({ question: text })
  const written = question.lines.map(({ segs }) => segs.map((seg) => seg.text).join(""))
  expect([question.size, written]).toEqual([size, lines])
})

// At size 31 the lines are 31 × 1.36 = 42.16 apart, so they stand 21.08 above and below a centre
// of 707.
test("the question is centred on its place, with the keyword in red", () => {
  const { ink, burg } = PROBE_POSTER
  expect(modelOf({ question: "如果能重来，你还会再选清北吗？" }).question.lines).toEqual([
    { baseline: expect.closeTo(685.92), segs: [{ text: "如果能重来，", color: ink }] },
    {
      baseline: expect.closeTo(728.08),
      segs: [
        { text: "你还会再选", color: ink },
        { text: "清北", color: burg },
        { text: "吗？", color: ink },
      ],
    },
  ])
})

test.each([
  [{ senderChoice: sea(20) }, { choice: { plain: `${sea(20)}  →`, size: 20.5 } }],
  [{ senderChoice: sea(21) }, { choice: { plain: `${sea(21)}  →`, size: 20 } }],
  [{ senderChoice: sea(22) }, { choice: { plain: `${sea(20)}…  →`, size: 20 } }],
  [{ reason: " " }, { reason: null }],
  [{ reason: sea(40) }, { reason: { text: `「${sea(40)}」` } }],
  [{ reason: sea(41) }, { reason: { text: `「${sea(39)}…」` } }],
])("choice and reason stay within their line: case %#", (input, model) =>
  expect(modelOf(input)).toMatchObject(model),
)
