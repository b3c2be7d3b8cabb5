/*
 * Plugs pods and matches into the service as one feature: routes, scenes, and answers about
 * authorship, history, export and deletion. Lookups start from podsOf and matchesOf, so they cover
 * only what belongs to the member in question. When a member is forgotten, their pods and matches
 * are cleared together.
 */
import { type Community, deleteWhere } from "../../community"
import type { Feature } from "../../feature"
import type { Member } from "../../members/member"
import { standInFor } from "../safety/standIns"
import { matchEndpoints } from "./matchEndpoints"
import { matchesOf, matchView, storedMatches } from "./matches"
import { podEndpoints } from "./podEndpoints"
import { leaveAllPods, podsOf } from "./pods"
import { podMessageView } from "./podViews"
import { codeRoom, crowdedPod, musicGroup, sampleMatches } from "./scenes"

function findAuthor(community: Community, messageId: string, viewer: Member) {
  for (const { id: podId, messages, revealedIds, refs } of podsOf(community, viewer.id)) {
    const authorId = messages.find(({ id }) => id === messageId)?.authorId
    if (!authorId) continue
    if (revealedIds.has(authorId)) return authorId
    return standInFor(community, authorId, `pod ${podId}`, `暗号舱 · ${refs.get(authorId) ?? ""}`)
  }
  return undefined
}

const exportedPods = (community: Community, memberId: string) =>
  podsOf(community, memberId).map((pod) => ({
    id: pod.id,
    kind: pod.kind,
    title: pod.title,
    anchor: pod.anchor,
    ref: pod.refs.get(memberId),
    revealed: pod.revealedIds.has(memberId),
    messages: pod.messages
      .filter(({ authorId }) => authorId === memberId)
      .map((message) => podMessageView(community, pod, message, memberId)),
  }))

export const pods: Feature = {
  endpoints: [podEndpoints, matchEndpoints],
  scenes: {
    pods: { steps: [musicGroup, codeRoom, sampleMatches] },
    "crowded-pod": { steps: [crowdedPod] },
  },
  defaultSteps: [musicGroup, codeRoom, sampleMatches],
  authors: { pod_message: findAuthor },
  // Without the peer, who may never be revealed.
  trajectory: (community, { id }) =>
    matchesOf(community, id).map(({ tags, createdAt }) => ({
      kind: "match",
      at: createdAt,
      title: "和一个人对上了暗号",
      detail: tags.map((tag) => `#${tag}`).join(" "),
    })),
  exportMember: (community, { id }) => ({
    pods: exportedPods(community, id),
    matches: matchesOf(community, id).map((match) => matchView(community, match, id)),
  }),
  // Goes to storedMatches directly: matchesOf leaves out opened matches across a block, and those
  // would outlive the account.
  forgetMember: (community, { id }) =>
    leaveAllPods(community, id) +
    deleteWhere(storedMatches(community), ({ memberIds }) => memberIds.includes(id)),
}
