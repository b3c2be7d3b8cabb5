/*
 * Tests both ways of filling a card: the avatar endpoints, with their guard against overwriting a
 * newer avatar, and the extraction of fields from pasted text. Each test signs in for itself, and
 * the avatar tests pass along the address they last read, as the app must.
 */
import { runServiceForTests } from "../../runServiceForTests"

const { send, signedIn } = runServiceForTests()

test("an avatar write is refused over another avatar, and for what is no preset or no JPEG", async () => {
  const token = await signedIn()
  // An empty address becomes null, which the service treats as no avatar.
  const expectedAvatarUrl = (await send("GET", "/api/me", undefined, token)).body.avatarUrl || null
  const photo = { imageBase64: "/9j/4AAQ", mime: "image/jpeg", expectedAvatarUrl }
  const statusOf = async (method: string, body: object) =>
    (await send(method, "/api/me/avatar", body, token)).status

  expect(await statusOf("PATCH", { avatarUrl: "https://spy.example/a.jpg", expectedAvatarUrl })).toBe(400)
  // The mime still claims JPEG here; the first bytes of the data decide.
  expect(await statusOf("POST", { ...photo, imageBase64: "iVBORw0KGgo=" })).toBe(400)
  expect(await statusOf("POST", photo)).toBe(200)
  // The first upload changed the avatar, so the same expected address is out of date by now, for
  // the deletion below as well.
  expect(await statusOf("POST", photo)).toBe(409)
  expect(await statusOf("DELETE", { expectedAvatarUrl })).toBe(409)
})

test("a photo comes from the host that its reader has asked, once, and not after its removal", async () => {
  const token = await signedIn()
  const at = (host: string) => ({ token, headers: { host } })
  const readAt = async (host: string) => (await send("GET", "/api/me", undefined, at(host))).body.avatarUrl
  const expectedAvatarUrl = await readAt("localhost")
  const photo = { imageBase64: "/9j/4AAQ", mime: "image/jpeg", expectedAvatarUrl }
  expect((await send("POST", "/api/me/avatar", photo, at("localhost"))).status).toBe(200)
  // Uploaded through one host and read through another: the address follows the host of the
  // request that reads it.
  const address = await readAt("127.0.0.1")
  expect(address).toMatch(/^http:\/\/127\.0\.0\.1\/api\/avatars\//)

  const readPhoto = (headers = {}) => send("GET", new URL(address).pathname, undefined, { headers })
  const first = await readPhoto()
  const known = { "if-none-match": `${first.headers.etag}` }
  expect([first.status, (await readPhoto(known)).status]).toEqual([200, 304])
  // The full address is accepted because the service strips its own origin before comparing, which
  // works only if the removal goes to the same host.
  const removal = { expectedAvatarUrl: address }
  expect((await send("DELETE", "/api/me/avatar", removal, at("127.0.0.1"))).status).toBe(200)
  // A known ETag doesn't help once the photo is gone, since the photo is looked up before the tag
  // is compared.
  expect((await readPhoto(known)).status).toBe(404)
})

// In the second text the company's label follows the name without any break, and still ends it.
// That text has a label on every line, so no prose is left for a bio. The last states nothing and
// is refused, which leaves no fields in the answer.
test.each([
  [
    "我叫周禾，北大 2019 级硕士，现居杭州。我在远帆科技做跨境电商增长。",
    {
      name: "周禾",
      school: "北大",
      grade: "2019",
      program: "硕士",
      city: "杭州",
      company: "远帆科技",
      role: "跨境电商增长",
      tags: ["增长", "跨境电商"],
      bio: expect.stringMatching(/^我叫周禾/),
    },
  ],
  [
    "姓名：周禾公司：远帆\nEnglish name: He Zhou\nTags: product design, AI",
    { name: "周禾", company: "远帆", englishName: "He Zhou", tags: ["product design", "AI"] },
  ],
  [
    "My name is He Zhou. I work at Farsail as a designer.",
    { name: "He Zhou", company: "Farsail", role: "designer", bio: expect.stringMatching(/^My name/) },
  ],
  ["今天天气不错啊", undefined],
])("extraction finds what %j states, and no more", async (data, fields) => {
  const { body } = await send("POST", "/api/profile-extract", { source: "text", data }, await signedIn())
  expect(body.fields).toEqual(fields)
})
