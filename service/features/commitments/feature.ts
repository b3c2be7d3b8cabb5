import { deleteWhere } from "../../community"
import type { Feature } from "../../feature"
import { memberRouter } from "../../http/context"
import { marks, marksOn } from "./marks"

const router = memberRouter()

router.get("/api/commitment-peers", (c) => {
  const { community, member } = c.var
  const peers = marksOn(community, c.req.query("itemId") ?? "").filter(
    ({ memberId }) => memberId !== member.id,
  )
  return c.json({ ok: true, total: peers.length })
})

/** Keeps the marks of all kinds. The feature that knows the items serves their list, with `commitmentEndpoints`. */
export const commitments: Feature = {
  endpoints: [router],
  exportMember: (community, { id }) => ({
    commitments: [...marks(community).values()].filter(({ memberId }) => memberId === id),
  }),
  forgetMember: (community, { id }) => deleteWhere(marks(community), ({ memberId }) => memberId === id),
}
