/*
 * Pins how names are tidied, cut and sized for the poster, and how a class name turns into a file
 * name. The scene is checked through its text steps, so no picture has to be painted.
 */
import { stepsOfKind, VECTOR_TARGET } from "@/features/posters/scene"
import { buildFleetInvitePosterModel, fleetInviteDownloadName } from "./fleetInvitation"
import { fleetInvitePosterScene } from "./fleetInvitePosterScene"

const IDENTITY = { school: "zu大学", program: "MBA", className: "P4 班" }

// An emoji counts as one unit: 20 of them become 15 and the ellipsis, 16 in all. A class of 40
// characters is over the 15 that are kept whole, so there the line is cut at its end.
test.each([
  [{ school: "校".repeat(16) }, { school: "校".repeat(16) }],
  [{ school: "🏫".repeat(20) }, { school: `${"🏫".repeat(15)}…` }],
  [
    { school: "Peking University", program: "Guanghua MBA", className: "Class of 2027" },
    { school: "Peking University", classLine: "Guanghua MBA · Class of 2027" },
  ],
  [{ program: "", className: " P4\n  班" }, { classLine: "P4 班" }],
  [
    { program: "School of Economics and Management", className: "Class of 2027" },
    { classLine: "School of Economics and Man… · Class of 2027" },
  ],
  [{ className: "班".repeat(40) }, { classLine: `MBA · ${"班".repeat(20)}…` }],
])("the poster's names are tidied and cut: %j", (names, expected) => {
  expect(buildFleetInvitePosterModel({ ...IDENTITY, ...names }, null)).toMatchObject(expected)
})

// The long name is cut to 25 units, and 452 / 25 gives about 18.
test.each([
  ["P4 班", 27],
  ["班".repeat(40), 452 / 25],
])("the class line %s is set at a size that its plate holds", (className, size) => {
  const model = buildFleetInvitePosterModel({ ...IDENTITY, program: "", className }, null)
  const { steps } = fleetInvitePosterScene(model, "https://siltpath.example", VECTOR_TARGET)
  expect(stepsOfKind(steps, "text").find(({ text }) => text === model.classLine)?.size).toBeCloseTo(size)
})

test.each([
  [" 2025 级/P4? ", "2025-级-P4-集合邀请"],
  [" / \\ ", "班级船队-集合邀请"],
])("the class %j gives the download its name", (className, name) => {
  expect(fleetInviteDownloadName(className)).toBe(name)
})
