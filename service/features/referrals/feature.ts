/*
 * Joins the referral posts to the rest of the service: endpoints, sample scenes, the author
 * lookup, the trajectory, data export and removal. The author lookup goes through findPost, so a
 * post that the viewer can't open has no author for them either.
 */
import type { ReferralKind } from "@/features/referrals/record/referral"
import { deleteWhere } from "../../community"
import type { Feature } from "../../feature"
import { findPost, posts, postsBy } from "./posts"
import { readEndpoints } from "./readEndpoints"
import { longReferralWall, sampleReferrals } from "./scenes/sampleReferrals"
import { writeEndpoints } from "./writeEndpoints"

const STEP_TITLES: Record<ReferralKind, string> = {
  offer: "开放了内推",
  seek: "求了一次内推",
  broker: "转来一条内推",
}

export const referrals: Feature = {
  endpoints: [readEndpoints, writeEndpoints],
  scenes: { referrals: { steps: [sampleReferrals] }, "long-referral-wall": { steps: [longReferralWall] } },
  defaultSteps: [sampleReferrals],
  authors: { referral: (community, id, viewer) => findPost(community, viewer.id, id)?.authorId },
  trajectory: (community, { id }) =>
    postsBy(community, id).map(({ kind, company, note, createdAt }) => ({
      kind: "referral",
      at: createdAt,
      title: `${STEP_TITLES[kind]} · ${company}`,
      detail: note,
    })),
  // Internal fields are left out of the copy, and each sheet is reduced to the path of its
  // picture. Closed and owner-only posts are included.
  exportMember: (community, { id }) => ({
    referrals: postsBy(community, id).map(({ sheets, isSummarised, ...written }) => ({
      ...written,
      images: sheets.map(({ path }) => `/web/${path}`),
    })),
  }),
  forgetMember: (community, { id }) => deleteWhere(posts(community), ({ authorId }) => authorId === id),
}
