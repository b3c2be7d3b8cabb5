import { deleteWhere } from "../../community"
import type { Feature } from "../../feature"
import { memberRouter, readBody } from "../../http/context"
import { addShout, NewShoutSchema, ownShoutView, storedShouts } from "./shouts"

const router = memberRouter()

router.post("/api/shouts", async (c) => {
  const { community, member } = c.var
  const shout = addShout(community, member.id, await readBody(c, NewShoutSchema))
  return c.json({ ok: true, ...ownShoutView(community, shout) })
})

export const shouts: Feature = {
  endpoints: [router],
  authors: { shout: (community, id) => storedShouts(community).get(id)?.authorId },
  exportMember: (community, { id }) => ({
    shouts: [...storedShouts(community).values()]
      .filter(({ authorId }) => authorId === id)
      .map((shout) => ownShoutView(community, shout)),
  }),
  forgetMember: (community, { id }) =>
    deleteWhere(storedShouts(community), ({ authorId }) => authorId === id),
}
