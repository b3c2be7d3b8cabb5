/*
 * Lays out the home's three voyage figures under a line that names the current stage. The profile
 * and the invitation count come from the parent, while the completeness is read here through
 * `useCompleteness`. The functions in `readings` turn these into texts, which are spread into a
 * `VoyageMetric` each; this panel adds the hint, the colour and what a press does.
 */
import { StyleSheet, View } from "react-native"
import { openPage } from "@/ui/navigation"
import { MARITIME } from "@/ui/palette"
import { PaperPanel } from "@/ui/panels/PaperPanel"
import { isSelfDiscoverable } from "@/ui/selfDiscoverable"
import { Text } from "@/ui/Text"
import { useLocale, useOwnTexts } from "@/ui/texts/locale"
import { useCompleteness } from "../standing/useCompleteness"
import type { Standing } from "../standing/useStanding"
import { castsReading, courseText, invitesReading, portraitReading } from "./readings"
import { VoyageMetric } from "./VoyageMetric"

/**
 * Read out by screen readers after a tile's description, to say where a press leads.
 */
const HINTS = {
  portrait: ["查看画像航线、解锁条件和下一步", "View profile stages, unlock requirements, and next steps"],
  invites: ["打开邀请二维码、链接和分享入口", "Open the invite QR code, link, and sharing actions"],
  casts: ["滚动到本页四种撒网方式", "Scroll to the four cast methods on this page"],
} as const

/**
 * The parent handles the press on the casts, since they are on the same page and have to be
 * scrolled to.
 */
type CurrentVoyagePanelProps = Pick<Standing, "profile" | "invited"> & { onCastPress: () => void }

/** Three instruments: how complete the profile is, the rank from invitations, and the casts that are open. */
export function CurrentVoyagePanel({ profile, invited, onCastPress }: CurrentVoyagePanelProps) {
  const hints = useOwnTexts(HINTS)
  const [language] = useLocale()
  // One unknown `pct` makes the course line, the portrait tile and the casts tile all say that
  // they are syncing. The invites tile waits for `invited` alone, so it can be ready before or
  // after them.
  const { pct } = useCompleteness()
  return (
    <PaperPanel textureOpacity={0.1}>
      <View testID="current-voyage-panel" style={styles.content}>
        <View style={styles.header}>
          <Text variant="kicker" tone="brass">
            CURRENT VOYAGE
          </Text>
          <Text variant="caption" tone="soft">
            {courseText(pct, isSelfDiscoverable(profile), language)}
          </Text>
        </View>
        <View testID="current-voyage-metrics" style={styles.metrics}>
          <VoyageMetric
            testID="current-voyage-metric-portrait"
            {...portraitReading(pct, language)}
            hint={hints.portrait}
            onPress={() => openPage("/voyage")}
          />
          <View style={styles.divider} />
          <VoyageMetric
            testID="current-voyage-metric-invites"
            {...invitesReading(invited, language)}
            hint={hints.invites}
            accent={MARITIME.purple}
            onPress={() => openPage("/share-card")}
          />
          <View style={styles.divider} />
          <VoyageMetric
            testID="current-voyage-metric-casts"
            {...castsReading(pct, language)}
            hint={hints.casts}
            role="button"
            accent={MARITIME.red}
            onPress={onCastPress}
          />
        </View>
      </View>
    </PaperPanel>
  )
}

/**
 * The tiles share the row's width equally, and the dividers between them stretch to its height
 * less 12 at either end.
 */
const styles = StyleSheet.create({
  content: { gap: 4, paddingHorizontal: 8, paddingTop: 13, paddingBottom: 9 },
  header: {
    flexDirection: "row",
    flexWrap: "wrap",
    alignItems: "center",
    justifyContent: "space-between",
    columnGap: 8,
    marginHorizontal: 11,
    paddingBottom: 8,
    borderBottomWidth: 1,
    borderColor: MARITIME.hairline,
  },
  metrics: { flexDirection: "row" },
  divider: { width: 1, marginVertical: 12, backgroundColor: MARITIME.hairline },
})
