import type { Href } from "expo-router"
import { consumePendingConnect, consumePendingTest } from "@/core/stores/pendingInvites"
import { courseRelayHandoffParams } from "../links/courseRelay"
import { consumePendingNativeAuthReturn } from "../pending/authReturn"
import { brinnRelaySeed, consumePendingBrinnRelay } from "../pending/brinnRelay"
import { activityRelayParams, consumePendingRelay, type PendingRelay } from "../pending/contextRelay"
import { consumePendingCourseTask, nativeCourseTaskPreviewParams } from "../pending/courseTask"
import { consumePendingGroupHandoff, groupHandoffChatParams } from "../pending/groupHandoff"
import { consumePendingPartnerInvite, partnerInviteRoute } from "../pending/partnerInvite"

type Waiting<Entry> = Promise<Entry | null> | Entry | null

const opening =
  <Entry>(take: () => Waiting<Entry>, pageOf: (entry: Entry) => Href) =>
  async (): Promise<Href | null> => {
    const entry = await take()
    return entry === null ? null : pageOf(entry)
  }

async function takeAuthReturn(): Promise<string | null> {
  const target = consumePendingNativeAuthReturn()
  // The page's own link named its sender, whose profile would take the member away again.
  if (target !== null) await consumePendingConnect()
  return target
}

function relayPage(relay: PendingRelay): Href {
  if (relay.source === "tolva") return { pathname: "/(tabs)/activities", params: activityRelayParams(relay) }
  const { source, itemId, goal } = relay
  const course = { from: source, item: itemId, c: "relay", relayGoal: goal }
  return { pathname: "/courses", params: { ...course, ...courseRelayHandoffParams(relay.handoff) } }
}

const chatPage = (params: Record<string, string>): Href => ({ pathname: "/(tabs)/chat", params })

/** What may have waited for a sign-in, in the order in which it is opened. */
const HAND_OFFS: ReadonlyArray<() => Promise<Href | null>> = [
  opening(takeAuthReturn, (target) => target as Href),
  opening(consumePendingRelay, relayPage),
  opening(consumePendingPartnerInvite, partnerInviteRoute),
  opening(consumePendingConnect, (id) => ({ pathname: "/profile/[id]", params: { id } })),
  opening(consumePendingTest, (test) => ({
    pathname: "/(auth)/profile-burst",
    params: { test, view: "recap" },
  })),
  opening(consumePendingCourseTask, (task) => ({
    pathname: "/course-detail",
    params: nativeCourseTaskPreviewParams(task),
  })),
  opening(consumePendingGroupHandoff, (handoff) => chatPage(groupHandoffChatParams(handoff))),
  opening(consumePendingBrinnRelay, (relay) => chatPage({ seed: brinnRelaySeed(relay) })),
]

/** The page of the next thing that waited for a sign-in, or null once there is none. */
export async function takeHandOff(): Promise<Href | null> {
  for (const take of HAND_OFFS) {
    const page = await take()
    if (page) return page
  }
  return null
}
