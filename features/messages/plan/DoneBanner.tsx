import { Button } from "@/ui/Button"
import { openPage } from "@/ui/navigation"
import { useLocale, useOwnTexts } from "@/ui/texts/locale"
import type { MeetupCardProps } from "./meetupCard"
import { PlanButtons, PlanLine, PlanPanel } from "./PlanPanel"
import { sentimentLabel } from "./sentiments"

const TEXTS = {
  saved: ["你已记", "Saved"],
  peerToo: [" · 对方也记了", " · they also reviewed"],
  notes: ["要点", "Notes"],
  badge: ["共同回忆 +1 · 去徽章墙看看 →", "Shared memory +1 · view badges →"],
} as const

/** What the member noted after the meetup. */
export function DoneBanner({ thread, hasNewBadge }: MeetupCardProps) {
  const t = useOwnTexts(TEXTS)
  const [language] = useLocale()
  const { myReview, peerReviewed } = thread
  if (!myReview) return null

  const notes = `${t.notes}: ${myReview.notes}`
  const title = `✓ ${t.saved} · ${sentimentLabel(myReview.sentiment, language)}`
  return (
    <PlanPanel title={peerReviewed ? title + t.peerToo : title}>
      {myReview.notes !== "" && <PlanLine maxLines={3}>{notes}</PlanLine>}
      {hasNewBadge && (
        <PlanButtons>
          <Button look="link" size="small" label={`⚓ ${t.badge}`} onPress={() => openPage("/(tabs)/me")} />
        </PlanButtons>
      )}
    </PlanPanel>
  )
}
