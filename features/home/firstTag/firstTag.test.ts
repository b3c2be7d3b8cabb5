import { holdIdentity } from "@/core/session/session"
import { fillCard } from "@/features/chat/conversation/cardFromReply"
import { fakeService, signInAs } from "@/testing/fakeService"
import { addTag } from "./firstTag"

test("a tag that is chosen while a reply adds others takes none of them away", async () => {
  let tags = ["帆船"]
  fakeService.answer({
    "GET /api/profile/me": () => ({ tone: "self", tags }),
    "PATCH /api/me": ({ body }) => {
      tags = body.tags
      return {}
    },
  })
  await signInAs("lin")
  const held = holdIdentity()
  await Promise.all([fillCard({ tags: ["播客"] }, held), addTag("咖啡", held)])
  expect(tags.toSorted()).toEqual(["帆船", "播客", "咖啡"].toSorted())
})
