/*
 * Plugs touches into the app: the endpoints, the sample data, the echo list, the export and the
 * removal of a member. What a receiver reads comes from the shared touch log through one filter,
 * so the list, its unseen count and the marking as seen agree on which touches there are. Names go
 * out only where a touch is open.
 */
import type { EchoTouch } from "@/core/queries/echo"
import { type Community, deleteWhere } from "../../community"
import type { Feature } from "../../feature"
import { BLANK_MEMBER } from "../../members/member"
import { isoTime } from "../../time"
import { isBlockedBetween } from "../safety/blocks"
import { sampleTouches } from "./sampleTouches"
import { touchEndpoints } from "./touchEndpoints"
import { isOpen, KIND_LABELS, type Touch, touchLog } from "./touches"

/**
 * What the receiver reads of a masked touch, with the sender's fields blank.
 */
const WAVE = {
  fromId: "",
  name: "一位你看过的同学",
  memberNo: undefined,
  kindLabel: "回了你一个招呼",
  anchor: "",
}

/** The latest first. A block takes no wave away whose sender is still unknown. */
const receivedBy = (community: Community, memberId: string) =>
  [...touchLog(community).values()]
    .filter(({ toId, isLost }) => toId === memberId && !isLost)
    .filter((touch) => !isOpen(community, touch) || !isBlockedBetween(community, touch.fromId, touch.toId))
    .sort((one, other) => other.at - one.at)

/**
 * Starts from the anonymous wave and adds the sender only once the touch is open. A masked one
 * that has been answered gains the name but keeps the wave's label and empty anchor.
 */
function echoTouch(community: Community, touch: Touch): EchoTouch {
  const { fromId, kind, anchor, at, isSeen, isMasked } = touch
  const wave = { ...WAVE, kind, at: isoTime(at), unseen: !isSeen }
  if (!isOpen(community, touch)) return wave
  // The sender may no longer be among the members; a blank one then fills the name.
  const { name, memberNo } = community.members.get(fromId) ?? { ...BLANK_MEMBER, memberNo: undefined }
  return { ...wave, fromId, name, memberNo, ...(!isMasked && { kindLabel: KIND_LABELS[kind], anchor }) }
}

export const touches: Feature = {
  endpoints: [touchEndpoints],
  scenes: { touches: { steps: [sampleTouches] } },
  defaultSteps: [sampleTouches],
  echoSignals(community, { id }) {
    const items = receivedBy(community, id).map((touch) => echoTouch(community, touch))
    return { touches: { items, unseen: items.filter(({ unseen }) => unseen).length } }
  },
  // Changes the log's own records. A touch hidden by a block isn't reached and stays unseen.
  markEchoSeen(community, { id }) {
    for (const touch of receivedBy(community, id)) touch.isSeen = true
  },
  // Lists what the member sent. The receiver of an unanswered wave is given as null, as the id
  // would unmask the visitor.
  exportMember: (community, { id }) => ({
    touches: [...touchLog(community).values()]
      .filter(({ fromId }) => fromId === id)
      .map((touch) => ({
        toId: isOpen(community, touch) ? touch.toId : null,
        kind: touch.kind,
        anchor: touch.anchor,
        at: touch.at,
      })),
  }),
  forgetMember: (community, { id }) =>
    deleteWhere(touchLog(community), ({ fromId, toId }) => [fromId, toId].includes(id)),
}
