/** @jest-environment node */
import { createCommunity } from "../../community"
import { propositions, spectrumOf, type Take } from "./stances"

test("minority, shares and standing are counted from all members' answers", () => {
  const community = createCommunity()
  const ask = (id: string, at: number, takes: Record<string, Omit<Take, "at">>) => {
    const given = Object.entries(takes).map(([memberId, take]) => [memberId, { ...take, at }] as const)
    propositions(community).set(id, {
      id,
      text: id,
      category: "",
      axis: { accept: "", reject: "" },
      day: at,
      takes: new Map(given),
    })
  }
  const yes = { stance: "accept", predictSide: "accept" } as const
  const no = { stance: "reject", predictSide: "reject" } as const
  ask("alone", 1, { me: { ...yes, predictSide: "reject" }, a: no, b: no, c: no })
  ask("with most", 2, { me: yes, a: yes, b: yes, c: no })
  ask("a tie of two", 3, { me: yes, a: no })
  ask("abstained", 4, { me: { stance: "note" }, b: yes, c: no, d: no })
  ask("not mine", 5, { d: yes })

  expect(spectrumOf(community, "me")).toMatchObject({
    answered: 4,
    rareCount: 1,
    spectrum: [
      { propId: "abstained", minority: false },
      { propId: "a tie of two", minority: false },
      { propId: "with most", minority: false },
      { propId: "alone", minority: true },
    ],
    same: { pct: 50, rarestPct: 25, sampleProps: 2 },
  })
  expect(spectrumOf(community, "newcomer")).toMatchObject({ same: { pct: null }, readMind: { topPct: "" } })

  ask("the decider", 6, { me: yes })
  expect(spectrumOf(community, "me").readMind.topPct).toBe("TOP 20%")
})
