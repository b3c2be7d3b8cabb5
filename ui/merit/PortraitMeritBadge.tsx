/*
 * Wraps the merit pin in a button and keeps whether the explanation is open, the one state held
 * here. The two figures become a merit for the button's name and for the explanation, while the
 * pin gets the bare figures and works out the same merit for itself.
 */
import { useState } from "react"
import { StyleSheet } from "react-native"
import { portraitMeritFor } from "@/core/progression/merit"
import { Pressable } from "../Pressable"
import { Sheet } from "../Sheet"
import { useLocale, useOwnTexts } from "../texts/locale"
import { MeritExplanation } from "./explanation/MeritExplanation"
import { MERIT_TEXTS } from "./explanation/texts"
import { type MeritFigures, PortraitMeritEntryPin } from "./PortraitMeritEntryPin"
import { tierNames } from "./tierLooks"

type PortraitMeritBadgeProps = MeritFigures & { onOpenAssessments: () => void; onEditProfile: () => void }

/** The member's own merit pin: a tap explains the tiers and what leads to the next one. */
export function PortraitMeritBadge({
  onOpenAssessments,
  onEditProfile,
  ...figures
}: PortraitMeritBadgeProps) {
  const t = useOwnTexts(MERIT_TEXTS)
  const [language] = useLocale()
  const [isOpen, setIsOpen] = useState(false)
  const merit = portraitMeritFor(figures.portraitPct, figures.completedAssessments)
  const close = () => setIsOpen(false)
  // Closes first, then leads on. This component can stay mounted under the page that opens next,
  // and without the close its explanation would still be open on the way back.
  const closingFor = (next: () => void) => () => {
    close()
    next()
  }

  // The name tells the full count of stars, such as 6, where the pin draws no more than five.
  return (
    <>
      <Pressable
        aria-label={t.badge(tierNames(merit.tier, language).label, merit.stars)}
        hitSlop={8}
        onPress={() => setIsOpen(true)}
        style={styles.badge}
        pressedStyle={styles.pressed}
      >
        <PortraitMeritEntryPin {...figures} />
      </Pressable>
      <Sheet look="centered" visible={isOpen} label={t.title} onClose={close}>
        <MeritExplanation
          merit={merit}
          onEditProfile={closingFor(onEditProfile)}
          onOpenAssessments={closingFor(onOpenAssessments)}
        />
      </Sheet>
    </>
  )
}

const styles = StyleSheet.create({
  badge: { alignSelf: "flex-start", borderRadius: 4 },
  pressed: { opacity: 0.8 },
})
