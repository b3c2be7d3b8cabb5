/*
 * Checks the application's life through the endpoints: saving, submitting, export and deletion
 * with the account. The first two tests load the scene with sample applications, where one member
 * has a draft with a picture and the other has nothing.
 */
import { LIN, XU } from "../../members/ids"
import { runServiceForTests } from "../../runServiceForTests"

const { send, reset, signedIn } = runServiceForTests()

const DRAFT = {
  school: "zu大学",
  program: "建筑学院",
  className: "2024 级 1 班",
  mascotName: "斗拱",
  mascotStory: "第一份作业",
  mascotImageUrl: "https://elsewhere.example/own.png",
}

// The draft is complete except for its picture, whose foreign address is dropped on saving. That
// missing picture is what makes the submit fail.
test("a save brings no picture, and without one nothing is submitted", async () => {
  await reset("fleet")
  const xu = await signedIn(XU)
  expect((await send("GET", "/api/fleet", undefined, xu)).body).toEqual({ application: null })
  const { body } = await send("PUT", "/api/fleet", DRAFT, xu)
  expect(body.application).toMatchObject({ ...DRAFT, status: "draft", mascotImageUrl: "" })
  expect((await send("POST", "/api/fleet", undefined, xu)).status).toBe(400)
})

test("a submitted application answers a second submit as it stands, and refuses a save", async () => {
  await reset("fleet")
  const lin = await signedIn(LIN)
  // This member's sample draft already has a picture. The save replaces the texts and keeps it, so
  // the submit can succeed.
  await send("PUT", "/api/fleet", DRAFT, lin)
  const { body } = await send("POST", "/api/fleet", undefined, lin)
  expect(body.application).toMatchObject({
    status: "submitted",
    mascotImageUrl: expect.stringMatching(/penguin/),
  })
  expect((await send("PUT", "/api/fleet", { ...DRAFT, className: "2 班" }, lin)).status).toBe(409)
  // The whole body is compared, so a second submit that touched updatedAt would fail here if the
  // clock had moved on.
  expect((await send("POST", "/api/fleet", undefined, lin)).body).toEqual(body)
})

test("an application is in its own member's export alone, and goes with their account", async () => {
  const exported = async (token: string) =>
    (await send("GET", "/api/me/export", undefined, token)).body.fleetApplication
  const recordsDeleted = async (token: string) =>
    (await send("DELETE", "/api/me/delete", undefined, token)).body.tables
  // Measures how many records go with the account when there is no application. The reset then
  // brings the member back for a second deletion, which must count exactly one more.
  const withoutApplication = await recordsDeleted(await signedIn(XU))

  await reset("quiet")
  const xu = await signedIn(XU)
  await send("PUT", "/api/fleet", DRAFT, xu)
  expect(await exported(xu)).toMatchObject({ className: DRAFT.className })
  expect(await exported(await signedIn(LIN))).toBeNull()
  expect(await recordsDeleted(xu)).toBe(withoutApplication + 1)
})
