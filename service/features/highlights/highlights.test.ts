/*
 * Drives the highlights endpoints as signed-in members and reads the stored set back after each
 * kind of POST. SAVED is the set that refused bodies, previews and thin drafts must leave alone.
 */
import { XU } from "../../members/ids"
import { runServiceForTests } from "../../runServiceForTests"

const { send, signedIn } = runServiceForTests()

const PATH = "/api/me/highlights"
const NONE = { headline: "", points: [], interests: [] }
const SAVED = { headline: "十年军旅", points: ["带过一百人的团队"], interests: ["滑雪"] }

test("highlights are kept for their member alone, within the editor's limits", async () => {
  const lin = await signedIn()
  expect((await send("POST", PATH, SAVED, lin)).body).toEqual(SAVED)
  // Each case spoils one field of an otherwise valid body, so a 400 can only come from that field.
  // The last sends a plain string where a list is due.
  for (const tooMuch of [
    { headline: "长".repeat(29) },
    { points: Array(7).fill("一") },
    { interests: "滑雪" },
  ])
    expect((await send("POST", PATH, { ...SAVED, ...tooMuch }, lin)).status).toBe(400)
  expect((await send("GET", PATH, undefined, lin)).body).toEqual(SAVED)
  expect((await send("GET", PATH, undefined, await signedIn(XU))).body).toEqual(NONE)
})

test("a preview leaves the saved highlights as they are", async () => {
  const lin = await signedIn()
  await send("POST", PATH, SAVED, lin)
  const preview = await send("POST", PATH, { regenerate: true, preview: true }, lin)
  // SAVED has another interest, so this match proves that the answer is the draft and not the
  // stored set.
  expect(preview.body).toMatchObject({ interests: ["舟山人，夏天回去开船"] })
  expect((await send("GET", PATH, undefined, lin)).body).toEqual(SAVED)
})

test("a draft comes from the member's card; a thin card gives none and keeps what was saved", async () => {
  const lin = await signedIn()
  await send("POST", PATH, { regenerate: true }, lin)
  expect((await send("GET", PATH, undefined, lin)).body).toEqual({
    headline: "在实验室教机械臂叠衣服，叠了一年，袖子还是最难",
    points: ["上个月公开了叠衣服的数据集", "最近在想：一台样机怎样走出实验室"],
    interests: ["舟山人，夏天回去开船"],
  })

  const newcomer = await signedIn("u-han-mu-yang")
  await send("POST", PATH, SAVED, newcomer)
  // The answer is the empty draft, while the GET below still finds the saved set.
  expect((await send("POST", PATH, { regenerate: true }, newcomer)).body).toEqual(NONE)
  expect((await send("GET", PATH, undefined, newcomer)).body).toEqual(SAVED)
})
