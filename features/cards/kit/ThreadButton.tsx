/*
 * Shows a button that opens the thread of an invitation, or nothing while the invitation has no
 * `convId`.
 */
import type { SentInvite } from "@/features/invitations/unanswered"
import type { ButtonProps } from "@/ui/Button"
import { openThread } from "@/ui/navigation"
import { useOwnTexts } from "@/ui/texts/locale"
import { Btn } from "./Btn"

const TEXTS = { openThread: ["进私聊 →", "Open DM →"] } as const

/** Leads to the conversation that an accepted invitation has opened. */
export function ThreadButton({ invite, style }: { invite?: SentInvite; style?: ButtonProps["style"] }) {
  const t = useOwnTexts(TEXTS)
  // A missing invite is read as an empty object, so it ends in the same `null` as one without a
  // conversation.
  const { convId, relayCaseId = "" } = invite ?? {}
  if (!convId) return null
  return (
    <Btn
      primary
      label={t.openThread}
      onPress={() => openThread({ id: convId, meetupId: relayCaseId })}
      style={style}
    />
  )
}
