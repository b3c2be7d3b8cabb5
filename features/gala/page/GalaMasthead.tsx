/*
 * Draws the top of the page as one column: the way back beside the language switch, the title as a
 * picture, a subtitle that depends on the phase, and a thin double rule in gold. The phase comes
 * in as a prop and the words from the text hook. The top row and the title take no props and are
 * exported apart from the whole, so either can be set without a phase.
 */
import { Image, StyleSheet, View } from "react-native"
import type { GalaPhase } from "@/core/gala/clock"
import { goBack } from "@/ui/navigation"
import { GalaBtn } from "../look/GalaBtn"
import { GalaCopy } from "../look/GalaCopy"
import { GOLD } from "../look/palette"
import { GalaLangSwitch } from "../texts/GalaLangSwitch"
import { useGalaText } from "../texts/galaText"

/**
 * These are text keys: the label is looked up first and then set into the subtitle as its `label`.
 */
const LABELS = {
  before: "gala.masthead.labelBefore",
  live: "gala.masthead.labelLive",
  after: "gala.masthead.labelAfter",
} as const

export function GalaMasthead({ phase }: { phase: GalaPhase }) {
  const t = useGalaText()
  return (
    <View style={styles.masthead}>
      <GalaTopRow />
      <GalaTitle />
      <GalaCopy variant="small" tone="dim" centered>
        {t("gala.masthead.subtitle", { label: t(LABELS[phase]) })}
      </GalaCopy>
      <View style={styles.rule} />
    </View>
  )
}

export function GalaTopRow() {
  const t = useGalaText()
  return (
    <View style={styles.row}>
      <GalaBtn
        icon="chevron-back"
        label={t("gala.masthead.back")}
        a11y={t("gala.masthead.backA11y")}
        onPress={() => goBack()}
        style={styles.back}
      />
      <GalaLangSwitch />
    </View>
  )
}

/**
 * The title's words are in the picture, so the heading role and the image's label carry them for a
 * screen reader. The height follows from the ratio: at the full width of 520 the box is about 89
 * high.
 */
export function GalaTitle() {
  return (
    <View role="heading" aria-level={1} style={styles.title}>
      <Image
        source={require("@/assets/gala/gala-title.png")}
        aria-label="8·28 团圆会"
        style={styles.picture}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  masthead: { gap: 12 },
  row: { flexDirection: "row", alignItems: "center", justifyContent: "space-between" },
  back: { paddingLeft: 0, borderWidth: 0 },
  title: { width: "100%", maxWidth: 520, aspectRatio: 809 / 138, alignSelf: "center" },
  picture: { width: "100%", height: "100%" },
  rule: { height: 4, borderColor: GOLD, borderTopWidth: 1, borderBottomWidth: StyleSheet.hairlineWidth },
})
