/*
 * Runs the reflection endpoints against a test service to pin down how revisions, repeats and
 * check-ins work together. Each test starts from the `deed-checkins` scene, where the default
 * member's source stands at revision 1, and `asMember` wraps the calls so that a test names just
 * the revision it builds on. The expected numbers depend on the order of the calls, since each
 * accepted write adds one.
 */
import { XU } from "../../members/ids"
import { runServiceForTests } from "../../runServiceForTests"

const { send, reset, signedIn } = runServiceForTests()

const PATH = "/api/exploration-reflection"
const CHECKINS = "/api/me/deed-checkins"
const deedId = "both-midnight-walk"
const SOURCE = `${PATH}?sourceType=deed&sourceId=${deedId}`

const ANSWERS = {
  sourceType: "deed",
  sourceId: deedId,
  discoveryCode: "liked_more",
  nextStepCode: "repeat",
  reflectionText: "风很大",
  visibility: "private",
  elapsedBucket: "lt_10s",
  promptVersion: "exploration_reflection_v1",
}

async function asMember(memberId?: string) {
  const token = await signedIn(memberId)
  const on = (revision: number) => ({ headers: { "If-Match": `"${revision}"` } })
  return {
    token,
    read: async (path: string) => (await send("GET", path, undefined, token)).body,
    save: (revision: number, changes = {}) =>
      send("PUT", PATH, { ...ANSWERS, ...changes }, { token, ...on(revision) }),
    withdraw: (revision: number) => send("DELETE", SOURCE, undefined, { token, ...on(revision) }),
  }
}

beforeEach(() => reset("deed-checkins"))

test("only the last write is answered again; any other on an old revision is refused", async () => {
  const { save, withdraw, read } = await asMember()
  expect((await save(1)).body).toMatchObject({ replayed: false, reflection: { revision: 2 } })
  // Only the time bucket differs, and it isn't part of the hash, so this is a repeat and the
  // revision stays at 2.
  expect((await save(1, { elapsedBucket: "gt_60s" })).body).toMatchObject({
    replayed: true,
    reflection: { revision: 2 },
  })
  expect((await save(1, { visibility: "named" })).status).toBe(412)
  expect((await withdraw(1)).status).toBe(412)

  expect((await withdraw(2)).body).toEqual({ ok: true, deleted: true, replayed: false })
  expect((await withdraw(2)).body.replayed).toBe(true)
  // The withdrawal made revision 3 and replaced the remembered write, so the first save is no
  // longer recognised as a repeat.
  expect((await save(1)).status).toBe(412)
  // With the reflection gone, the read falls back on the check-in's own note, which has no
  // discovery code.
  expect(await read(SOURCE)).toMatchObject({
    revision: 3,
    reflections: [{ discoveryCode: null, reflectionText: "样机又坏了，走完一圈才想回去修。" }],
  })
})

test("a check-in raises the revision, and its withdrawal takes the reflection with it", async () => {
  const { token, save, read } = await asMember()
  await save(1)
  // Takes the revision from 2 to 3 and keeps no `lastWrite`, so even an identical save on 1 now
  // gets 412.
  await send("POST", CHECKINS, { deedId, note: "改了", visibility: "anon" }, token)
  expect((await save(1)).status).toBe(412)
  expect(await read(SOURCE)).toMatchObject({
    revision: 3,
    reflections: [{ revision: 3, reflectionText: "风很大" }],
  })

  await send("DELETE", `${CHECKINS}?deedId=${deedId}`, undefined, token)
  expect(await read(SOURCE)).toEqual({ ok: true, revision: 4, reflections: [] })
  // Revision 4 is current, so the refusal comes from the missing check-in: 404 and not 412.
  expect((await save(4)).status).toBe(404)
})

test("nobody reads another's reflection, or writes on another's experience", async () => {
  await (await asMember()).save(1)
  const xu = await asMember(XU)
  expect((await xu.read(PATH)).reflections).toEqual([])
  // Xu has no state for this source, so 0 is the right revision and the request gets as far as the
  // check for an offer.
  expect((await xu.save(0)).status).toBe(404)
})

test("a reflection is in its writer's export", async () => {
  const { save, read } = await asMember()
  await save(1)
  expect((await read("/api/me/export")).reflections).toMatchObject([
    { sourceId: deedId, reflectionText: "风很大" },
  ])
})
