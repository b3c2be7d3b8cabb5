/** @jest-environment node */
import { type Community, createCommunity, issueToken } from "../community"
import type { Feature } from "../feature"
import { skipAnswerOnce } from "./answerOnce"
import { memberRouter, openRouter, refusal } from "./context"
import { featureRoutes } from "./featureRoutes"

const serve = (...features: Feature[]) => serveIn(createCommunity(), ...features)

function serveIn(community: Community, ...features: Feature[]) {
  const { token } = issueToken(community, [...community.members.values()][0]!)
  const app = openRouter()
    .use((c, next) => {
      // Has to run ahead of the feature routes, since `answerOnce` finds its stored answers
      // through the community in `c.var`.
      c.set("community", community)
      return next()
    })
    .route("/", featureRoutes(features))
  return { app, headers: { Authorization: `Bearer ${token}` } }
}

test("a fixed path wins over another feature's parameter, and doesn't open to visitors with it", async () => {
  const { app, headers } = serve(
    { visitorEndpoints: [openRouter().get("/api/lots/:id", (c) => c.text("one lot"))] },
    { endpoints: [memberRouter().get("/api/lots/mine", (c) => c.text("my lots"))] },
  )
  expect(await (await app.request("/api/lots/7")).text()).toBe("one lot")
  // No token is sent here. Had `/api/lots/:id` taken the path, a visitor would get "one lot" with
  // status 200; the 401 shows that the fixed path won and kept its demand for a member.
  expect((await app.request("/api/lots/mine")).status).toBe(401)
  expect(await (await app.request("/api/lots/mine", { headers })).text()).toBe("my lots")
})

test("a route that skips answerOnce sees every repeat, its neighbour only the first", async () => {
  const seen: string[] = []
  const router = memberRouter()
  // `seen` grows when a handler really runs, so it tells a run from a replayed answer, which the
  // status alone wouldn't.
  router.post("/api/bid", skipAnswerOnce, (c) => c.json(seen.push("bid")))
  router.post("/api/note", (c) => c.json(seen.push("note")))
  const { app, headers } = serve({ endpoints: [router] })
  for (const path of ["/api/bid", "/api/bid", "/api/note", "/api/note"]) {
    // Both paths can use the same `clientRequestId`, because the key of a stored answer also holds
    // the member, the method and the path.
    await app.request(path, { method: "POST", headers, body: '{"clientRequestId":"one"}' })
  }
  expect(seen).toEqual(["bid", "bid", "note"])
})

test("who repeats a DELETE whose answer was lost is told again that it is done, and nobody else is", async () => {
  const community = createCommunity()
  const notes = new Set(["one"])
  const router = memberRouter()
  router.delete("/api/note/:id", (c) => {
    // The second delete of "one" gives false and so a refusal; the 200 that the member still gets
    // comes from the answer kept by `forgiveRepeat`.
    if (!notes.delete(c.req.param("id"))) throw refusal(404, "没有这条")
    return c.json({ ok: true })
  })
  router.post("/api/note/:id", (c) => c.json({ ok: true }))
  const { app } = serveIn(community, { endpoints: [router] })
  const [lin, xu] = [...community.members.values()].map((member) => issueToken(community, member).token)
  const send = (method: string, token: string | undefined, id: string, body?: string) =>
    app.request(`/api/note/${id}`, { method, headers: { Authorization: `Bearer ${token}` }, body })
  const statusFor = async (token: string | undefined, id: string) => (await send("DELETE", token, id)).status
  expect(await statusFor(lin, "one")).toBe(200)
  expect(await statusFor(lin, "one")).toBe(200)
  expect(await statusFor(lin, "two")).toBe(404)
  // The place of a kept answer starts with the member's id, so Lin's success does nothing for Xu.
  expect(await statusFor(xu, "one")).toBe(404)
  // Since then they have done something else there.
  await send("POST", lin, "one", '{"clientRequestId":"new"}')
  // The POST succeeded at the same place, which made `answerOnce` delete the kept answer, so now
  // the handler's own 404 goes out.
  expect(await statusFor(lin, "one")).toBe(404)
})

test("two features can't take the same endpoint", () => {
  const feature = () => ({ endpoints: [memberRouter().get("/api/pod", (c) => c.json({}))] })
  // The clash is thrown while the routes are being built, before a request is sent, and the
  // message names the endpoint.
  expect(() => serve(feature(), feature())).toThrow("GET /api/pod")
})
