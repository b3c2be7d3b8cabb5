/*
 * Registers proposals of a time between two members with the service: their endpoints, samples,
 * author lookup, export and deletion. All of these work on the one store of proposals.
 */
import { type Community, deleteWhere } from "../../community"
import type { Feature } from "../../feature"
import { LIN } from "../../members/ids"
import { involves } from "../../records"
import { HOUR_MS } from "../../time"
import { proposalRecord, proposals, propose } from "./proposals"
import { secretaryEndpoints } from "./secretaryEndpoints"

/**
 * Made through `propose`, so that samples have slots and notices like any other. One comes in to
 * `LIN` and one goes out.
 */
function sampleProposals(community: Community) {
  propose(community, {
    fromUserId: "u-bai-ning",
    toUserId: LIN,
    topic: "湖心岛上有一窝夜鹭，人不能上去。想问问你们的小船能开得多安静，半小时就够。",
    createdAt: community.clock.now() - 3 * HOUR_MS,
  })
  propose(community, {
    fromUserId: LIN,
    toUserId: "u-tang-di",
    topic: "船上的板子一跑视觉就过热降频，想请您看一眼功耗曲线。我带图来，不占您太久。",
    createdAt: community.clock.now() - 9 * HOUR_MS,
  })
}

/** One member proposes three times, and the other picks one. */
export const secretary: Feature = {
  endpoints: [secretaryEndpoints],
  scenes: { secretary: { steps: [sampleProposals] } },
  defaultSteps: [sampleProposals],
  authors: {
    secretary(community, id, viewer) {
      const proposal = proposals(community).get(id)
      // Only the receiver is told an author; the sender gets none for their own proposal.
      return proposal?.toUserId === viewer.id ? proposal.fromUserId : undefined
    },
  },
  exportMember: (community, { id }) => ({
    timeProposals: [...proposals(community).values()]
      .filter(involves(id))
      .map((proposal) => proposalRecord(community, proposal, id)),
  }),
  // Goes for both ends, whether the member sent or received it.
  forgetMember: (community, { id }) => deleteWhere(proposals(community), involves(id)),
}
