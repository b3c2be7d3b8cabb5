import { deleteWhere } from "../../community"
import type { Feature } from "../../feature"
import { findPost, posts, postsBy } from "./posts"
import { readEndpoints } from "./readEndpoints"
import { longReferralWall, sampleReferrals } from "./scenes/sampleReferrals"
import { writeEndpoints } from "./writeEndpoints"

export const referrals: Feature = {
  endpoints: [readEndpoints, writeEndpoints],
  scenes: { referrals: { steps: [sampleReferrals] }, "long-referral-wall": { steps: [longReferralWall] } },
  defaultSteps: [sampleReferrals],
  authors: { referral: (community, id, viewer) => findPost(community, viewer.id, id)?.authorId },
  exportMember: (community, { id }) => ({
    referrals: postsBy(community, id).map(({ sheets, isSummarised, ...written }) => ({
      ...written,
      images: sheets.map(({ path }) => `/web/${path}`),
    })),
  }),
  forgetMember: (community, { id }) => deleteWhere(posts(community), ({ authorId }) => authorId === id),
}
