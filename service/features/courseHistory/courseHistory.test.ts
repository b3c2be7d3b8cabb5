/*
 * Checks over the service's own endpoints how course records merge, who can see and remove them,
 * and what accepting a suggestion does.
 */
import { XU } from "../../members/ids"
import { runServiceForTests } from "../../runServiceForTests"

const { send, signedIn } = runServiceForTests()

const PATH = "/api/me/courses"

const history = async (token: string) => (await send("GET", PATH, undefined, token)).body.courses
const suggestions = async (token: string) =>
  (await send("GET", "/api/me/course-suggestions", undefined, token)).body.suggestions

test("a course added again stays one record, its private takeaway stays private, and only its owner removes it", async () => {
  const [lin, xu] = [await signedIn(), await signedIn(XU)]
  const first = { courseName: "AI 伦理", takeaway: "只给自己看", takeawayVisibility: "private" }
  const { id } = (await send("POST", PATH, first, lin)).body
  await send("POST", PATH, { courseName: "ai伦理", instructor: "闻松岚", takeawayVisibility: "named" }, lin)
  // U+3000 is the full-width blank: a name of nothing else is empty once trimmed.
  expect((await send("POST", PATH, { courseName: "\u3000" }, lin)).status).toBe(400)
  // Both spellings lead to one record with the first id and the latest spelling. The second
  // request asked for "named" but brought no takeaway, so the old text keeps its "private".
  expect(await history(lin)).toEqual([{ ...first, id, courseName: "ai伦理", instructor: "闻松岚" }])
  expect(await history(xu)).toEqual([])

  expect((await send("DELETE", `${PATH}?id=${id}`, undefined, xu)).status).toBe(404)
  await send("DELETE", `${PATH}?id=${id}`, undefined, lin)
  expect(await history(lin)).toEqual([])
})

test("an accepted suggestion leaves the list and enters the history under the directory's name", async () => {
  await send("POST", "/__service/reset", { scene: "course-histories" })
  const lin = await signedIn()
  const [accepted, other] = await suggestions(lin)
  // The id is sent as the name on purpose: if the typed name were stored, the last expectation
  // would fail.
  await send("POST", PATH, { itemId: accepted.itemId, courseName: accepted.courseId }, lin)
  expect(await suggestions(lin)).toEqual([other])
  expect((await history(lin))[0].courseName).toBe(accepted.name)
})
