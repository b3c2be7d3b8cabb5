/** @jest-environment node */
import { createCommunity } from "../../community"
import { propositions, spectrumOf, type Take } from "./stances"

test("minority, shares and standing are counted from all members' answers", () => {
  const community = createCommunity()
  // The one number serves as both day and time of the takes, so a higher one is newer and comes
  // earlier in the spectrum.
  const ask = (id: string, at: number, takes: Record<string, Omit<Take, "at">>) => {
    const given = Object.entries(takes).map(([memberId, take]) => [memberId, { ...take, at }] as const)
    propositions(community).set(id, {
      id,
      text: id,
      category: "",
      axis: { accept: "", reject: "" },
      day: at,
      writtenSplit: { accept: 1, reject: 2 },
      takes: new Map(given),
    })
  }
  const yes = { stance: "accept", predictSide: "accept" } as const
  const no = { stance: "reject", predictSide: "reject" } as const
  // One of five is for it, a share of 20%. Here "me" guesses the majority rightly, as do the other
  // four.
  ask("alone", 1, { me: { ...yes, predictSide: "reject" }, a: no, b: no, c: no, d: no })
  // Three of five make 60%, so the mean share is (20 + 60) / 2 = 40. Only "me", a and b guess
  // right, which leaves three of five members with two right guesses: TOP 60%.
  ask("with most", 2, { me: yes, a: yes, b: yes, c: no, d: no })
  // With four sides taken, the written 1 to 2 decides the minority, and no share is sampled.
  ask("too few yet", 3, { me: yes, a: no, b: no, c: no })
  ask("abstained", 4, { me: { stance: "note" }, a: yes, b: yes, c: no, d: no })
  ask("not mine", 5, { d: yes })

  expect(spectrumOf(community, "me")).toMatchObject({
    answered: 4,
    rareCount: 2,
    spectrum: [
      { propId: "abstained", minority: false },
      { propId: "too few yet", minority: true },
      { propId: "with most", minority: false },
      { propId: "alone", minority: true },
    ],
    same: { pct: 40, rarestPct: 20, sampleProps: 2 },
    readMind: { topPct: "TOP 60%" },
  })
  expect(spectrumOf(community, "newcomer")).toMatchObject({ same: { pct: null }, readMind: { topPct: "" } })
})
