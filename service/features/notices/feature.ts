import { deleteWhere } from "../../community"
import type { Feature } from "../../feature"
import { noticeRecord, notices, noticesOf } from "./notices"
import { sampleNotices } from "./sampleNotices"

/** Keeps the notices that other features send. The inbox feature lists them and marks them read. */
export const systemNotices: Feature = {
  scenes: { notices: { steps: [sampleNotices] } },
  defaultSteps: [sampleNotices],
  exportMember: (community, { id }) => ({ notices: noticesOf(community, id).map(noticeRecord) }),
  forgetMember: (community, { id }) =>
    deleteWhere(notices(community), ({ toUserId, actorId, aboutId }) =>
      [toUserId, actorId, aboutId].includes(id),
    ),
}
