/*
 * Lists a report's badges as labelled pills under a section title. With no badges the title would
 * still stand alone, so the caller has to leave the block out then, as the report page does.
 */
import { StyleSheet, View } from "react-native"
import { Icon } from "@/ui/Icon"
import { MARITIME } from "@/ui/palette"
import { MaritimeSectionLabel } from "@/ui/panels/MaritimeSectionLabel"
import { Text } from "@/ui/Text"
import type { ExpeditionReportBadge } from "./expeditionReport"

export function ReportBadges({ badges }: { badges: readonly ExpeditionReportBadge[] }) {
  return (
    <View style={styles.block}>
      <MaritimeSectionLabel title="拿到的徽章" />
      <View style={styles.badges}>
        {badges.map(({ id, label }) => (
          <View key={id} style={styles.badge}>
            <Icon name="ribbon" />
            <Text variant="small" tone="brass" bold>
              {label}
            </Text>
          </View>
        ))}
      </View>
    </View>
  )
}

/**
 * The radius of 999 is far more than half a pill's height, so the ends stay fully round even when
 * larger text makes the pill taller.
 */
const styles = StyleSheet.create({
  block: { gap: 10 },
  badges: { flexDirection: "row", flexWrap: "wrap", gap: 8 },
  badge: {
    flexDirection: "row",
    alignItems: "center",
    gap: 6,
    paddingHorizontal: 12,
    paddingVertical: 7,
    borderWidth: 1,
    borderRadius: 999,
    borderColor: MARITIME.brass,
    backgroundColor: MARITIME.picked,
  },
})
