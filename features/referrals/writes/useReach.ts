import { track } from "@/core/telemetry/track"
import { openThread } from "@/ui/navigation"
import { useOwnTexts } from "@/ui/texts/locale"
import { useWrite } from "@/ui/useWrite"
import type { CardSource } from "../record/openReferral"
import type { Referral } from "../record/referral"
import { referralRefusalMessage } from "../rules/messages"
import { reachPublisher } from "./requests"

const TEXTS = {
  failed: ["开对话失败 · 稍后再试", "Couldn't open the conversation · try again later"],
} as const

/** Opens the conversation with a post's publisher, one at a time for a whole screen. */
export function useReach() {
  const t = useOwnTexts(TEXTS)
  return useWrite({
    send: ({ referral }: { referral: Referral; source?: CardSource }) => reachPublisher(referral),
    failed: (error) => referralRefusalMessage(error) ?? t.failed,
    onDone: (_conversationId, { referral: { id, kind }, source }) =>
      track("referral_reach", { referralId: id, ...(source && { kind, source }) }),
    opensPage: (conversationId) => openThread({ id: conversationId, meetupId: null }),
  })
}
