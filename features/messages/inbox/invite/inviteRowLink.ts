import type { InboxInvite } from "@/core/queries/inbox"
import { openProfile, openThread } from "@/ui/navigation"
import { type Language, textsIn } from "@/ui/texts/pairs"

const TEXTS = { openDm: ["进私聊 →", "Open DM →"] } as const

/** Where a tap on an invitation leads: into the conversation that it has opened, or else to the other member. */
export function inviteRowLink(
  { status, convId, relayCaseId }: InboxInvite,
  memberId: string,
  language: Language,
) {
  if (status === "accept" && convId) {
    return {
      chevron: textsIn(TEXTS, language).openDm,
      onPress: () => openThread({ id: convId, meetupId: relayCaseId }),
    }
  }
  return { onPress: memberId ? () => openProfile(memberId) : undefined }
}
