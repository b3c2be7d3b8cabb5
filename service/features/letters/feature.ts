import { type Community, deleteWhere } from "../../community"
import type { Feature } from "../../feature"
import type { Member } from "../../members/member"
import { nameOf } from "../../members/memberCard"
import { type Addressed, involves, otherEndOf } from "../../records"
import { type Place, standInFor } from "../safety/standIns"
import { bottleEndpoints, inboxOf } from "./bottleEndpoints"
import { bottles, bottlesOf } from "./bottles"
import { sampleWhispers } from "./sampleWhispers"
import { galaLetters, sampleLetters } from "./scenes"
import { isUnlocked, whisperEndpoints, whisperRecord, whispers, whispersOf } from "./whispers"

/** Only its recipient can report a letter, and learns no id of a sender who is still unknown. */
function senderOf<Letter extends Addressed>(
  community: Community,
  letter: Letter | undefined,
  viewer: Member,
  isKnown: (letter: Letter) => boolean,
  place: Place,
  label: string,
) {
  // A missing letter has no recipient, so an unknown id and somebody else's letter both end here
  // with the same undefined.
  if (letter?.toUserId !== viewer.id) return undefined
  return isKnown(letter) ? letter.fromUserId : standInFor(community, letter.fromUserId, place, label)
}

/** Only these may name a peer: an unanswered letter has no known other end. */
const exchangesOf = (community: Community, memberId: string) =>
  bottlesOf(community, memberId).flatMap((bottle) =>
    bottle.reply ? { at: bottle.reply.at, peerId: otherEndOf(bottle, memberId), detail: bottle.content } : [],
  )

/** Bottle letters to a stranger, and whispers to a chosen classmate. */
export const letters: Feature = {
  endpoints: [bottleEndpoints, whisperEndpoints],
  cookieRequests: [/^GET \/api\/bottle\/inbox$/, /^POST \/api\/bottle\/(send|reply|adopt|return)$/],
  scenes: {
    letters: { steps: [sampleLetters] },
    "gala-letter": { steps: [galaLetters] },
    whispers: { steps: [sampleWhispers] },
  },
  defaultSteps: [sampleLetters, sampleWhispers],
  authors: {
    bottle: (community, id, viewer) =>
      senderOf(community, bottles(community).get(id), viewer, ({ reply }) => !!reply, "letters", "一封漾信"),
    // The roles are swapped here: the letter's sender asks, and the author is the recipient who
    // answered.
    bottle_reply: (community, id, viewer) => {
      const bottle = bottles(community).get(id)
      return bottle?.reply && bottle.fromUserId === viewer.id ? bottle.toUserId : undefined
    },
    whisper: (community, id, viewer) =>
      senderOf(community, whispers(community).get(id), viewer, isUnlocked, "whispers", "一句悄悄话"),
  },
  // A sent letter that was answered gives two entries, one at its sending and one at its answer.
  // Sent 74 hours ago and answered an hour later, it appears at 74 and at 73 hours. A received
  // letter without an answer gives none.
  trajectory: (community, { id }) => [
    ...exchangesOf(community, id).map((exchange) => ({
      ...exchange,
      kind: "bottle",
      title: `和${nameOf(community, exchange.peerId)}通了一封漾信`,
    })),
    ...bottlesOf(community, id)
      .filter(({ fromUserId }) => fromUserId === id)
      .map(({ content, createdAt }) => ({
        kind: "bottle",
        at: createdAt,
        title: "投出一封漾信",
        detail: content,
      })),
  ],
  voyageMoments: (community, { id }) =>
    exchangesOf(community, id).map(({ at, peerId }) => ({ kind: "bottlesAccepted", at, peerId })),
  // whisperRecord leaves out a sender who isn't known yet, so the export tells no more than the
  // list does.
  exportMember: (community, { id }) => ({
    bottles: inboxOf(community, id, bottlesOf(community, id)),
    whispers: whispersOf(community, id).map((whisper) => whisperRecord(community, whisper, id)),
  }),
  // Either end counts, so what the member wrote also disappears for those who received it.
  forgetMember: (community, { id }) =>
    deleteWhere(bottles(community), involves(id)) + deleteWhere(whispers(community), involves(id)),
}
