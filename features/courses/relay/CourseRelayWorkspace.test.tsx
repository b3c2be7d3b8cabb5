/*
 * Renders the workspace against a fake service and follows which hand-off each goal sends to the
 * preview request. The first test opens the sheet by link, by the same goal and by another one;
 * the second does without a session.
 */
import { fireEvent, screen } from "@testing-library/react-native"
import { DEFAULT_VEXO_RETURN_URL } from "@/core/vexoReturn"
import { newCourseRelayHandoff } from "@/shell/links/courseRelay"
import { fakeService } from "@/testing/fakeService"
import { pass, renderScreen } from "@/testing/renderScreen"
import { CourseRelayWorkspace } from "./CourseRelayWorkspace"

const itemId = "vexo:course:law"
const returnUrl = `${DEFAULT_VEXO_RETURN_URL}?course=law`
/**
 * The term and the return address are set on top, to show that they survive a change of goal.
 */
const handoff = { ...newCourseRelayHandoff({ itemId, goal: "study_together" }), term: "秋季", returnUrl }

const workspace = (
  <CourseRelayWorkspace
    itemId={itemId}
    courseName="商法"
    accent="#660874"
    autoGoal="study_together"
    handoff={handoff}
  />
)

const answers = {
  "GET /api/capabilities": {},
  "POST /api/context-relay": { mode: "preview", privacy: { visibleToPeers: false }, item: { id: itemId } },
}

/**
 * Takes the first button whose name matches, then lets time pass so that the request can go out.
 */
async function press(name: string | RegExp) {
  fireEvent.press(screen.getAllByRole("button", { name })[0]!)
  await pass(500)
}

// The first preview needs no press, as the link's goal opens the sheet itself. The second goal
// card press is the one that must replace the hand-off.
test("the link's goal opens once and keeps its hand-off; another goal gets a new one with the same way back", async () => {
  await renderScreen(workspace, { answers })
  await pass(500)
  await press(/^关闭/)
  await press(/^找一起学的人，/)
  await press(/^关闭/)
  await press(/^问真实修课经验，/)

  const previews = fakeService.bodies("POST /api/context-relay")
  const asking = "ask_course_experience"
  expect(previews).toMatchObject([
    { goal: "study_together", handoff },
    { goal: "study_together", handoff },
    { goal: asking, handoff: { entity: itemId, intent: asking, term: "秋季", returnUrl } },
  ])
  // The term and the way back are carried over, but the id must be new.
  expect(previews[2].handoff.id).not.toBe(handoff.id)
})

test("a visitor is sent to sign in, and nothing is previewed", async () => {
  const { address } = await renderScreen(workspace, { as: null, answers })
  await press(/^找一起学的人，/)
  expect(address()).toBe("/sign-in")
  expect(fakeService.requests("/api/context-relay")).toEqual([])
})
