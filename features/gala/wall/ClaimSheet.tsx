/*
 * Leads a guest through lighting a name in up to three sheets: is this name yours, which motto,
 * and a wait while the name is being lit. Which one shows follows from `isLighting`, which comes
 * from outside, and from `isConfirmed`, which is kept here. `lightTicket` is reached only through
 * the motto step, with a motto's key or with nothing, and closing goes through `closeClaim` at any
 * step.
 */
import { useState } from "react"
import { StyleSheet, View } from "react-native"
import { FONT } from "@/ui/fonts"
import { Pressable } from "@/ui/Pressable"
import { Spinner } from "@/ui/Spinner"
import { GalaBtn } from "../look/GalaBtn"
import { GalaCopy } from "../look/GalaCopy"
import { GalaSheet } from "../look/GalaSheet"
import { GOLD_DIM, PAPER, ZUR_BLUE } from "../look/palette"
import { useGalaActions } from "../page/GalaContext"
import type { GalaTicket } from "../records/wall"
import { useGalaText } from "../texts/galaText"
import { galaMottoSource, galaMottoWho } from "../ticket/mottoCopy"
import { GALA_MOTTOS, type GalaMotto } from "../ticket/mottos"

/** Lighting a name can't be undone, so the guest first says that it is theirs, and then picks a motto. */
export function ClaimSheet({ ticket, isLighting }: { ticket: GalaTicket; isLighting: boolean }) {
  const t = useGalaText()
  const { lightTicket, closeClaim } = useGalaActions()
  // Lives as long as the sheet is mounted. If `isLighting` goes back to false with the sheet still
  // open, the guest returns to the mottos and isn't asked again whose name it is.
  const [isConfirmed, setIsConfirmed] = useState(false)
  const { name } = ticket
  // Shared by the three sheets, so the class label and the way out stay the same from step to
  // step.
  const frame = { kicker: ticket.classLabel, onClose: closeClaim }

  // Comes before the question of `isConfirmed`: while a name is being lit, neither earlier step
  // may show, or the guest could choose a second time.
  if (isLighting) {
    return (
      <GalaSheet
        {...frame}
        title={t("gala.motto.lighting", { name })}
        footer={<GalaBtn label={t("gala.motto.bail")} a11y={t("gala.motto.bailA11y")} onPress={closeClaim} />}
      >
        <Spinner color={ZUR_BLUE} />
      </GalaSheet>
    )
  }
  // Saying yes only moves on to the mottos; nothing is lit yet, and closing here leaves the name
  // as it was.
  if (!isConfirmed) {
    return (
      <GalaSheet
        {...frame}
        title={t("gala.selfConfirm.title", { name })}
        footer={
          <>
            <GalaBtn
              tone="solid"
              label={t("gala.selfConfirm.yes")}
              a11y={t("gala.selfConfirm.yesA11y", { name })}
              onPress={() => setIsConfirmed(true)}
            />
            <GalaBtn label={t("gala.selfConfirm.no")} onPress={closeClaim} />
          </>
        }
      >
        <GalaCopy tone="dim">{t("gala.selfConfirm.body")}</GalaCopy>
      </GalaSheet>
    )
  }
  return (
    <GalaSheet {...frame} title={t("gala.motto.title", { name })}>
      <GalaCopy tone="dim">{t("gala.motto.subtitle")}</GalaCopy>
      <MottoChoice onChoose={lightTicket} />
    </GalaSheet>
  )
}

/**
 * Passes on the motto's key, not its text; `galaMottoOf` understands both. Skipping calls
 * `onChoose` without an argument, and the arrow function around it keeps whatever a press might
 * hand over from being taken for a motto.
 */
function MottoChoice({ onChoose }: { onChoose: (motto?: string) => void }) {
  const t = useGalaText()
  return (
    <View style={styles.choice}>
      <View style={styles.mottos}>
        {GALA_MOTTOS.map((motto) => (
          <MottoOption key={motto.key} motto={motto} onPress={() => onChoose(motto.key)} />
        ))}
      </View>
      <GalaBtn label={t("gala.motto.skip")} onPress={() => onChoose()} />
    </View>
  )
}

/**
 * The label read aloud holds the motto and who would pick it, while its source is only to be seen.
 */
function MottoOption({ motto, onPress }: { motto: GalaMotto; onPress: () => void }) {
  const t = useGalaText()
  // Used twice, in the spoken label and in the caption, so that both name the same kind of person.
  const who = galaMottoWho(motto, t)
  return (
    <Pressable
      aria-label={t("gala.motto.pickA11y", { text: motto.text, who })}
      onPress={onPress}
      style={styles.option}
    >
      <GalaCopy tone="deep" style={styles.line}>
        {motto.text}
      </GalaCopy>
      <GalaCopy variant="caption" centered>
        {who}
      </GalaCopy>
      <GalaCopy variant="caption" tone="gold" centered>
        {galaMottoSource(motto, t)}
      </GalaCopy>
    </Pressable>
  )
}

/**
 * With a basis of 40% two options fit in a row and a third wraps; `flexGrow` then widens the two
 * to fill it. Six mottos make three rows.
 */
const styles = StyleSheet.create({
  choice: { gap: 12 },
  mottos: { flexDirection: "row", flexWrap: "wrap", gap: 8 },
  option: {
    flexGrow: 1,
    flexBasis: "40%",
    alignItems: "center",
    gap: 2,
    paddingHorizontal: 8,
    paddingVertical: 12,
    borderWidth: 1,
    borderColor: GOLD_DIM,
    borderRadius: 8,
    backgroundColor: PAPER,
  },
  line: { fontFamily: FONT.calligraphy, fontSize: 26, lineHeight: 36 },
})
