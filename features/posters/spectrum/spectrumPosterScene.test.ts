/*
 * Builds whole scenes from model inputs and checks the titles in them: where the accent's gradient
 * lies, and how wide a long title becomes. Lines are looked up by the text that their runs spell
 * together, so a title split into characters is found like any other.
 */
import { runsOf } from "../painters/geometry"
import { posterTextUnits } from "../posterText"
import { stepsOfKind, VECTOR_TARGET } from "../scene"
import { buildSpectrumPosterModel, type SpectrumPosterInput } from "../spectrumPosterModel"
import { spectrumPosterScene } from "./spectrumPosterScene"

function linesOf(input: Partial<SpectrumPosterInput>) {
  const model = buildSpectrumPosterModel({ answeredCount: 10, rareCount: 1, ...input })
  const { steps } = spectrumPosterScene(model, undefined, VECTOR_TARGET)
  const runs = stepsOfKind(steps, "text").map(runsOf)
  return new Map(runs.map((line) => [line.map(({ text }) => text).join(""), line]))
}

test("a persona's accent character alone gets the gradient, which lies on that character", () => {
  const lines = linesOf({ readMindTopPct: "Top3%" })
  // Five characters of size 26 are 130 wide, so the third spans 78 to 104 around the centre at 91.
  expect(lines.get("清醒浪漫派")?.filter(({ color }) => typeof color === "object")).toMatchObject([
    { text: "浪", size: 26, color: { from: [78, expect.any(Number)], to: [104, expect.any(Number)] } },
  ])
  expect(lines.has("◉ TOP 3%")).toBe(true)
})

test.each([2, 4])(
  "a long title stays within its narrow place on the poster of %d answers",
  (answeredCount) => {
    const title = "My stance profile"
    // A title that is not found gives NaN below, which fails the comparison instead of passing
    // unseen.
    const [run] = linesOf({ answeredCount, title }).get(title) ?? []
    expect(posterTextUnits(title) * (run?.size ?? Number.NaN)).toBeLessThan(150)
  },
)
