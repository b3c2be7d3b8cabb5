/*
 * Sums up the member's own review and, where the meetup qualifies, opens a sheet for a private
 * reflection on it. The source worked out from the props decides whether that offer exists.
 * Whether the sheet is open is told to the parent, which keeps this meetup in view until the sheet
 * closes, even if the thread has moved on to another.
 */
import { useEffect, useEffectEvent } from "react"
import { cutText } from "@/core/cutText"
import { joinFacts } from "@/core/textLine"
import { ExplorationReflectionSheet } from "@/features/reflections/ExplorationReflectionSheet"
import { useReflectionOffer } from "@/features/reflections/useReflectionOffer"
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
  reflect: ["给自己留一句回声 →", "Leave yourself a reflection →"],
  reflectSpoken: ["写或编辑这次见面的自我回声", "Write or edit your reflection on this meetup"],
  thisMeetup: ["这次见面", "This meetup"],
} as const

/**
 * Given to cutText, so that a long first message doesn't fill the sheet's context label.
 */
const OCCASION_LIMIT = 32

/** Only a relay's meetup that took place is reflected on. */
function reflectionSourceOf({ thread: { myReview }, origin: { relayCaseId } }: MeetupCardProps) {
  // A sentiment other than these two, such as "noshow", gives no source, and neither does a meetup
  // without a relay case.
  const hasMet = myReview?.sentiment === "great" || myReview?.sentiment === "normal"
  return hasMet && relayCaseId ? ({ sourceType: "relay", sourceId: relayCaseId } as const) : undefined
}

/** What the member noted after the meetup. */
export function DoneBanner(props: MeetupCardProps) {
  const { thread, origin, hasNewBadge, onReflecting } = props
  const t = useOwnTexts(TEXTS)
  const [language] = useLocale()
  const { canOpen, openerRef, open, sheet } = useReflectionOffer(reflectionSourceOf(props))
  const isReflecting = !!sheet
  // An effect event calls the newest onReflecting without being a dependency. The parent passes a
  // new function on each render, which would otherwise run the effect each time.
  const tell = useEffectEvent(onReflecting)
  // Also runs on mount with false, which the parent ignores when it equals what it holds.
  useEffect(() => {
    tell(isReflecting)
  }, [isReflecting])
  const { myReview, peerReviewed } = thread
  // Stands below the hooks, since they have to run in the same order on every render.
  if (!myReview) return null

  const notes = `${t.notes}: ${myReview.notes}`
  const title = `✓ ${t.saved} · ${sentimentLabel(myReview.sentiment, language)}`
  const contextLabel = joinFacts(t.thisMeetup, cutText(origin.message, OCCASION_LIMIT))
  return (
    <>
      <PlanPanel title={peerReviewed ? title + t.peerToo : title}>
        {myReview.notes !== "" && <PlanLine maxLines={3}>{notes}</PlanLine>}
        {(hasNewBadge || canOpen) && (
          <PlanButtons>
            {hasNewBadge && (
              <Button
                look="link"
                size="small"
                label={`⚓ ${t.badge}`}
                onPress={() => openPage("/(tabs)/me")}
              />
            )}
            {canOpen && (
              <Button
                ref={openerRef}
                look="link"
                size="small"
                label={t.reflect}
                description={t.reflectSpoken}
                onPress={open}
              />
            )}
          </PlanButtons>
        )}
      </PlanPanel>
      {sheet && <ExplorationReflectionSheet {...sheet} contextLabel={contextLabel} />}
    </>
  )
}
