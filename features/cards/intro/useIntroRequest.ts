/*
 * Posts a request that one member introduce the user to another, and keeps the bridge who was
 * asked in the card's own state. The `queued` and `replayed` flags of the answer choose the toast,
 * and `queued` goes into the telemetry too.
 */
import type { MemberCard } from "@/core/queries/members"
import { events, track } from "@/core/telemetry/track"
import { postOrQueue } from "@/core/writes/postOrQueue"
import { classifyWriteFailure } from "@/core/writes/writeFailures"
import { useOwnTexts } from "@/ui/texts/locale"
import type { WriteCall } from "@/ui/useWrite"
import { useCardState, useCardWrite } from "../kit/cardState"
import type { Bridge } from "./bridges"
import { requestDraft } from "./introDrafts"
import { INTRO_TEXTS } from "./introTexts"

type IntroRequest = { bridge: Bridge; target: MemberCard }

function sendRequest({ bridge, target }: IntroRequest, { requestId }: WriteCall) {
  // The values of `content`, in this order, also form the key passed to `requestId`, so reordering
  // or adding a field changes that key.
  const content = { bridgeUserId: bridge.id, targetUserId: target.id, draft: requestDraft(bridge, target) }
  return postOrQueue({
    queueKey: "intro",
    label: `发请求给 ${bridge.name || "桥人"} 引荐 ${target.name || "目标"}`,
    path: "/api/intros",
    body: { ...content, clientRequestId: requestId(["intros", ...Object.values(content)]) },
  })
}

export function useIntroRequest() {
  const t = useOwnTexts(INTRO_TEXTS)
  const [sentTo, setSentTo] = useCardState<Bridge | null>("sent to", null)
  const write = useCardWrite("request", {
    send: sendRequest,
    // Runs for a queued request as well as a delivered one, so `isSent` turns true in both cases.
    onDone({ queued }, { bridge }) {
      setSentTo(bridge)
      track(events.introSend, { queued })
    },
    // `queued` is tested first: with both flags set the text is "queued", with neither
    // "delivered".
    done: ({ queued, replayed }) => ({
      text: t.toasts[queued ? "queued" : replayed ? "replayed" : "delivered"],
      href: "/(tabs)/inbox",
      ms: 2_600,
    }),
    failed: (error) => t.failures[classifyWriteFailure(error)],
  })
  return {
    send: write.run,
    isSent: sentTo !== null,
    isSending: write.isRunning,
    /** Whom the request is going or has gone to. It holds whatever a fresh list of bridges says. */
    askedBridge: sentTo ?? write.underWay[0]?.bridge,
  }
}
