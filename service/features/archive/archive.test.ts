/** @jest-environment node */
import { LIN, XU } from "../../members/ids"
import { runServiceForTests } from "../../runServiceForTests"

const { send, reset, signedIn } = runServiceForTests()

const ARCHIVE = "/api/spectrum/archive"
const STANCES = {
  title: "温柔坚定派",
  samePct: 42,
  rarestPct: null,
  rareCount: 0,
  answeredCount: 1,
  readMindTopPct: "",
  rows: [{ text: "早八应该取消。", stance: "accept", minority: false }],
}
const REPORT = {
  kind: "voyage",
  title: "秋季航行报告",
  personaKey: "2026-Q4",
  rows: [{ label: "相遇", value: "3" }],
}

test("a member reads their own posters, the newest first, and a malformed one is refused", async () => {
  await reset("quiet")
  const [lin, xu] = [await signedIn(LIN), await signedIn(XU)]
  // This poster is sent without a `kind`, which is allowed, and is read back below as "spectrum".
  await send("POST", ARCHIVE, STANCES, lin)
  await send("POST", ARCHIVE, REPORT, lin)
  // Each breaks one rule: an unknown kind, a count sent as text, a report's rows in a stance
  // poster, and a report without its `personaKey`.
  for (const malformed of [
    { ...STANCES, kind: "medal" },
    { ...STANCES, answeredCount: "1" },
    { ...STANCES, rows: REPORT.rows },
    { ...REPORT, personaKey: undefined },
  ]) {
    expect((await send("POST", ARCHIVE, malformed, lin)).status).toBe(400)
  }

  // The report was sent last and comes first. The match also fixes the length at two, so no
  // refused poster was kept.
  expect((await send("GET", ARCHIVE, undefined, lin)).body.cards).toMatchObject([
    REPORT,
    { ...STANCES, kind: "spectrum" },
  ])
  expect((await send("GET", ARCHIVE, undefined, xu)).body.cards).toEqual([])
})
