/*
 * Draws a card that sums up the wall in figures and has one button to open it. It has no state and
 * loads nothing: the numbers and the handler come from the parent. The press goes through
 * asBeforeAction as "wall" from "global_shortcut". From a width of 680 the button stands beside
 * the texts, and below that it follows them.
 */
import { StyleSheet, View } from "react-native"
import { Dot } from "../look/Dot"
import { GalaBtn } from "../look/GalaBtn"
import { GalaCard } from "../look/GalaCard"
import { GalaCopy } from "../look/GalaCopy"
import { BROADCAST, CARD, GOLD, ZUR_BLUE_DEEP, ZUR_RED } from "../look/palette"
import { useIsBelow } from "../look/useIsBelow"
import { useGalaText } from "../texts/galaText"
import { asBeforeAction } from "./trackBeforeAction"

/**
 * The number still waiting is total less lit, held at zero: 3 of 10 leaves 7, while 12 of 10
 * leaves 0 instead of -2, as the two counts need not agree. The button names the total, not the
 * rest.
 */
type GalaWallShortcutProps = { lit: number; total: number; onOpenWall: () => void }

export function GalaWallShortcut({ lit, total, onOpenWall }: GalaWallShortcutProps) {
  const t = useGalaText()
  const isCompact = useIsBelow(680)
  return (
    <GalaCard arc="gold" testID="gala-wall-shortcut" style={[styles.card, !isCompact && styles.row]}>
      <View style={styles.texts}>
        <View style={styles.line}>
          <Dot color={ZUR_RED} />
          <GalaCopy variant="kicker" style={styles.gold}>
            {t("gala.wallShortcut.eyebrow")}
          </GalaCopy>
        </View>
        <View style={styles.line}>
          <GalaCopy variant="title" tone="onBlue">
            {t("gala.wallShortcut.title")}
          </GalaCopy>
          <GalaCopy variant="caption" bold style={styles.gold}>
            {t("gala.wallShortcut.progress", { lit, waiting: Math.max(0, total - lit) })}
          </GalaCopy>
        </View>
        <GalaCopy variant="small" style={styles.muted}>
          {t("gala.wallShortcut.description")}
        </GalaCopy>
      </View>
      <GalaBtn
        testID="gala-wall-shortcut-open"
        label={`${t("gala.wallShortcut.open", { total })}  →`}
        a11y={t("gala.wallShortcut.openA11y", { total })}
        onPress={asBeforeAction("wall", "global_shortcut", onOpenWall)}
        style={styles.button}
      />
    </GalaCard>
  )
}

/**
 * The lines in gold and muted pass no tone and take their colour from here. The button sets its
 * own ground, so that it stands out from that of the card.
 */
const styles = StyleSheet.create({
  card: { borderColor: GOLD, borderTopWidth: 3, backgroundColor: ZUR_BLUE_DEEP },
  row: {
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "space-between",
    gap: 24,
    paddingHorizontal: 24,
  },
  texts: { flexShrink: 1, gap: 4 },
  line: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", columnGap: 8 },
  gold: { color: GOLD },
  muted: { color: BROADCAST.muted },
  button: { borderColor: GOLD, backgroundColor: CARD },
})
