import type { Feature } from "../../feature"
import { memberRouter } from "../../http/context"
import { isoTime } from "../../time"
import { sevenDivides, twoHundredDivides } from "./scenes"
import { spectrumOf, takesOf } from "./stances"

const router = memberRouter()

router.get("/api/opinion/spectrum", (c) => c.json(spectrumOf(c.var.community, c.var.member.id)))

export const stances: Feature = {
  endpoints: [router],
  scenes: { stances: { steps: [sevenDivides] }, "many-stances": { steps: [twoHundredDivides] } },
  defaultSteps: [sevenDivides],
  exportMember: (community, { id }) => ({
    stances: takesOf(community, id).map(({ proposition, at, ...take }) => ({
      text: proposition.text,
      ...take,
      takenAt: isoTime(at),
    })),
  }),
  forgetMember: (community, { id }) => {
    const takes = takesOf(community, id)
    for (const { proposition } of takes) proposition.takes.delete(id)
    return takes.length
  },
}
