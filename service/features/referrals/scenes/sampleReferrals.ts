/*
 * Fills a community with referral posts by way of `addPost`, either the samples as they are or a
 * wall of 300 made from the open ones, all dated back from the community's clock.
 */
import type { SceneStep } from "../../../scenes"
import { HOUR_MS } from "../../../time"
import { addPost } from "../posts"
import { RECRUITING_SHEETS } from "../sheets"
import { SAMPLE_POSTS } from "./samplePosts"

export const sampleReferrals: SceneStep = (community) => {
  for (const { hoursAgo, ...post } of SAMPLE_POSTS) {
    addPost(community, { ...post, createdAt: community.clock.now() - hoursAgo * HOUR_MS })
  }
}

const LONG_WALL_POSTS = 300

/** The open samples again and again, each with its number; every third has pictures. */
export const longReferralWall: SceneStep = (community) => {
  const openings = SAMPLE_POSTS.filter(({ kind, status }) => kind !== "seek" && status !== "closed")
  // Eleven openings repeated 300 times are far more than needed, but the cut to 300 then works for
  // any number of openings except none.
  const samples = Array.from({ length: LONG_WALL_POSTS }, () => openings).flat()
  samples.slice(0, LONG_WALL_POSTS).forEach(({ authorId, kind, company, note }, place) => {
    // Places 0, 3 and 6 get three, two and one sheets, and place 9 starts again with three. The
    // fresh ids keep the repeats apart.
    addPost(community, {
      ...{ id: `long-${place + 1}`, authorId, kind, company, note: `第 ${place + 1} 条 · ${note}` },
      sheets: place % 3 === 0 ? Object.values(RECRUITING_SHEETS).slice((place / 3) % 3) : [],
      createdAt: community.clock.now() - (place + 1) * HOUR_MS,
    })
  })
}
