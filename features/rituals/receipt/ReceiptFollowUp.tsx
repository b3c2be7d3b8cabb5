/*
 * Offers a single button once a receipt is sent. The wish for more comes first, even if the meetup
 * took place, and hands the seed text to askCaptain; otherwise the button opens the peer's
 * profile.
 */
import { askCaptain } from "@/shell/askCaptain"
import { Button } from "@/ui/Button"
import { openProfile } from "@/ui/navigation"
import { WakePanel } from "../wake/WakePanel"
import type { AnsweredMeetup } from "./receipts"

export function ReceiptFollowUp({ receipt: { wantMore, peerName, peerId } }: { receipt: AnsweredMeetup }) {
  // Both the button's label and the text handed on, so the member sees what will be asked.
  const seed = `再帮我找几个像 ${peerName} 这样的人`

  function goOn(): void {
    if (wantMore) askCaptain(seed, { card: "match", personId: peerId })
    else if (peerId) openProfile(peerId)
  }

  return (
    <WakePanel eyebrow="✦ 已回给船长">
      <Button label={wantMore ? `${seed} →` : "记一笔 · 沉淀成共同回忆 →"} look="outline" onPress={goOn} />
    </WakePanel>
  )
}
