/*
 * Runs two additions to one card at the same time against a fake service, and checks that the
 * second builds on what the first has written.
 */
import { patchAction } from "@/core/api/actions"
import { holdIdentity } from "@/core/session/session"
import { addToCard } from "@/core/writes/addToCard"
import { fakeService, signInAs } from "@/testing/fakeService"
import { addTag } from "./firstTag"

test("a tag that is chosen while a reply adds another takes neither away", async () => {
  let card = { tone: "self", tags: ["帆船"] }
  fakeService.answer({
    "GET /api/profile/me": () => card,
    "PATCH /api/me": ({ body }) => {
      // The patch replaces the whole list of tags, so an addition made from a list read too early
      // would erase the other one.
      card = { ...card, ...body }
      return {}
    },
  })
  await signInAs("lin")
  const held = holdIdentity()
  await Promise.all([
    addToCard(({ tags }) => patchAction("/api/me", { tags: [...tags, "播客"] }, held)),
    addTag("咖啡", held),
  ])
  expect(card.tags).toEqual(["帆船", "播客", "咖啡"])
})
