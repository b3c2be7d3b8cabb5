/*
 * Fills the wall for two scenes. sampleWall puts each sample up once with its votes, me-toos and
 * answers, timed back from the clock's now; longWall repeats the samples, anonymous and without
 * responses, to have many pages. Who reacts is worked out from places in lists, not drawn at
 * random, so the same members give the same scene.
 */
import { LIN } from "../../../members/ids"
import type { SceneStep } from "../../../scenes"
import { HOUR_MS } from "../../../time"
import { addPost, addReply } from "../posts"
import { SAMPLE_POSTS } from "./samplePosts"

/** The first member has neither voted nor said "me too" anywhere, so that all is left to try. */
export const sampleWall: SceneStep = (community) => {
  const now = community.clock.now()
  SAMPLE_POSTS.forEach(({ by, named, hoursAgo, meToos, poll = [], replies = [], ...written }, place) => {
    const createdAt = Math.round(now - hoursAgo * HOUR_MS)
    const post = addPost(community, {
      ...written,
      id: `post-${place + 1}`,
      authorId: by,
      anonymous: !named,
      pollOptions: poll.map(([label]) => label),
      createdAt,
    })
    /** Spreads what followed over the post's first hours. */
    const later = (turn: number, turns: number) =>
      createdAt + Math.round(((turn + 1) / (turns + 1)) * Math.min(now - createdAt, 6 * HOUR_MS))

    const others = [...community.members.keys()].filter((id) => id !== by && id !== LIN)
    // Votes of 2 and 1 become [0, 0, 1]: one ballot for each voter.
    const ballots = poll.flatMap(([, votes], idx) => Array<number>(votes).fill(idx))
    others.forEach((id, at) => {
      // Shifts by one from post to post, so that the same members don't react first everywhere:
      // place 0 has turn 0 on the first post and turn 1 on the second.
      const turn = (at + place) % others.length
      const ballot = ballots[turn]
      if (turn < meToos) post.meToos.set(id, later(turn, meToos))
      // Option 0 is a vote too, hence the test for undefined.
      if (ballot !== undefined) post.votes.set(id, ballot)
    })
    replies.forEach((reply, turn) => {
      addReply(post, {
        authorId: reply.by,
        body: reply.body,
        anonymous: !reply.named,
        connectable: reply.connectable ?? false,
        createdAt: later(turn, replies.length),
      })
    })
  })
}

const LONG_WALL_ROUNDS = 15

/** 600 posts: the samples again and again, each with its number. */
export const longWall: SceneStep = (community) => {
  const now = community.clock.now()
  const samples = Array.from({ length: LONG_WALL_ROUNDS }, () => SAMPLE_POSTS).flat()
  samples.forEach(({ by, kind, topic, body, poll = [] }, place) => {
    addPost(community, {
      id: `long-${place + 1}`,
      authorId: by,
      kind,
      topic,
      body: `第 ${place + 1} 帖 · ${body}`,
      anonymous: true,
      pollOptions: poll.map(([label]) => label),
      createdAt: now - (place + 1) * HOUR_MS,
    })
  })
}
