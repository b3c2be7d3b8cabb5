/*
 * Shows the badges that two members share, in a list of their own, on profiles, in the trajectory,
 * among voyage moments and in the export. All of these read through badgesOf, so blocks, badges
 * meant for one member and those that don't count yet are handled alike everywhere. Only deletion
 * works on the stored map directly.
 */
import { badgeKindLabel } from "@/core/badgeLabels"
import type { SharedMemoryBadge } from "@/core/queries/badges"
import { type Community, deleteWhere } from "../../community"
import type { Feature } from "../../feature"
import { memberRouter } from "../../http/context"
import { isoTime } from "../../time"
import { badges, badgesOf } from "./badges"
import { sampleBadges } from "./sampleBadges"

const badgeRecords = (community: Community, memberId: string): SharedMemoryBadge[] =>
  badgesOf(community, memberId).map(({ peer, createdAt, ...badge }) => ({
    ...badge,
    peerUserId: peer.id,
    peerName: peer.name,
    createdAt: isoTime(createdAt),
  }))

const router = memberRouter()

router.get("/api/badges", (c) => c.json({ items: badgeRecords(c.var.community, c.var.member.id) }))

/** The memories that two members share. */
export const sharedMemories: Feature = {
  endpoints: [router],
  scenes: { badges: { steps: [sampleBadges] } },
  defaultSteps: [sampleBadges],
  // Starts from the viewer's badges, not the profile owner's, so one that only the owner may know
  // of never shows. A visitor without an account gets an empty list.
  profileFields: (community, member, viewer) => ({
    sharedBadges: viewer
      ? badgeRecords(community, viewer.id)
          .filter(({ peerUserId }) => peerUserId === member.id)
          .map(({ id, createdAt, kind, place, occasion }) => ({ id, createdAt, kind, place, occasion }))
      : [],
  }),
  // An empty place or occasion is dropped along with its separator: the sample coffee badge reads
  // as label and place only.
  trajectory: (community, { id }) =>
    badgesOf(community, id).map(({ kind, peer, place, occasion, createdAt }) => ({
      kind: "badge",
      at: createdAt,
      peerId: peer.id,
      title: `和${peer.name}留下一枚徽章`,
      detail: [badgeKindLabel(kind), place, occasion].filter(Boolean).join(" · "),
    })),
  voyageMoments: (community, { id }) =>
    badgesOf(community, id).map(({ peer, createdAt }) => ({
      kind: "badges",
      at: createdAt,
      peerId: peer.id,
    })),
  exportMember: (community, { id }) => ({ badges: badgeRecords(community, id) }),
  // Removes the whole badge, so the other holder loses it too.
  forgetMember: (community, { id }) =>
    deleteWhere(badges(community), ({ memberIds }) => memberIds.includes(id)),
}
