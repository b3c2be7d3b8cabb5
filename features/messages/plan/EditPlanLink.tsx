/*
 * Offers a link that asks for confirmation, showing the current time and place, before the parent
 * opens the form. Nothing is sent from here.
 */
import { joinFacts } from "@/core/textLine"
import { Button } from "@/ui/Button"
import { ask } from "@/ui/dialogs"
import { useLocale, useOwnTexts } from "@/ui/texts/locale"
import { fmtAgreed } from "./meetingTime"
import type { MeetupCardProps } from "./meetupCard"
import { isRelayPlan } from "./planState"

const TEXTS = {
  edit: ["改 →", "Edit →"],
  question: ["改时间或地点？", "Change the time or place?"],
  current: ["当前：", "Current: "],
  cancel: ["继续聊，先不改", "Keep chatting"],
  propose: ["发出新提议", "Send a new proposal"],
  reschedule: ["重新约", "Reschedule"],
} as const

/** Leads to the form for another time and place, as long as nobody has noted how the meetup went. */
export function EditPlanLink({ thread, origin, meetup, now, onEdit }: MeetupCardProps) {
  const t = useOwnTexts(TEXTS)
  const [language] = useLocale()
  // Either member's review is enough to take the link away.
  if (thread.myReview || thread.peerReviewed) return null

  async function askToEdit() {
    // Only the wording of the button differs; both kinds of plan go on to the same onEdit.
    const change = isRelayPlan(origin) ? t.propose : t.reschedule
    const answer = await ask(t.question, {
      message: t.current + joinFacts(fmtAgreed(meetup.time, language, now), meetup.place),
      buttons: { cancel: t.cancel, change },
    })
    // Any other answer, such as cancel, leaves the plan as it is.
    if (answer === "change") onEdit()
  }
  return <Button look="link" size="small" label={t.edit} onPress={askToEdit} />
}
