import { XU } from "../../members/ids"
import { runServiceForTests } from "../../runServiceForTests"
import { HOUR_MS } from "../../time"

const { send, reset, signedIn } = runServiceForTests()

const RECRUIT = {
  type: "find",
  body: "周六开一桌",
  groupMode: true,
  sceneKey: "boardgame",
  groupTitle: "B104",
  minMembers: 2,
  maxMembers: 5,
}

test("a group recruit founds one group however often it arrives, and is open for 48 hours", async () => {
  const lin = await signedIn()
  const post = () => send("POST", "/api/shouts", { ...RECRUIT, clientRequestId: "once" }, lin)
  const exported = async (token: string) => (await send("GET", "/api/me/export", undefined, token)).body
  const { body: shout } = await post()
  await post()
  expect(shout).toMatchObject({ status: "open", memberCount: 1, maxMembers: 5 })
  expect(await exported(lin)).toMatchObject({ shouts: [{ id: shout.id }], pods: [{ id: shout.podId }] })
  expect(await exported(await signedIn(XU))).toMatchObject({ shouts: [], pods: [] })

  await send("POST", "/__service/clock", { now: Date.parse(shout.createdAt) + 48 * HOUR_MS })
  expect((await exported(lin)).shouts).toMatchObject([{ status: "expired" }])
})

test("an empty or overlong text, and a group without its title or too large, are refused", async () => {
  const lin = await signedIn()
  for (const change of [
    { body: " " },
    { body: "长".repeat(401) },
    { groupTitle: undefined },
    { maxMembers: 6 },
  ]) {
    expect([change, (await send("POST", "/api/shouts", { ...RECRUIT, ...change }, lin)).status]).toEqual([
      change,
      400,
    ])
  }
})

test("a deleted member's recruit and group go with them, and another's stay", async () => {
  const recordsDeleted = async (token: string) =>
    (await send("DELETE", "/api/me/delete", undefined, token)).body.tables
  const withoutRecruit = await recordsDeleted(await signedIn())

  await reset("quiet")
  const [lin, xu] = [await signedIn(), await signedIn(XU)]
  await send("POST", "/api/shouts", RECRUIT, lin)
  const { body: kept } = await send("POST", "/api/shouts", RECRUIT, xu)
  expect(await recordsDeleted(lin)).toBe(withoutRecruit + 2)
  expect((await send("GET", "/api/me/export", undefined, xu)).body).toMatchObject({
    shouts: [{ id: kept.id, memberCount: 1 }],
    pods: [{ id: kept.podId }],
  })
})
