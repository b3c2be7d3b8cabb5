/*
 * Renders a feature as a row with a state plate, its label and a small tag for its kind. Plate and
 * text fade together when the feature is off, while the tag keeps one look throughout.
 */
import { StyleSheet, View } from "react-native"
import { featAvail, type StageFeat } from "@/core/progression/stages"
import { MARITIME } from "@/ui/palette"
import { Tag } from "@/ui/Tag"
import { Text } from "@/ui/Text"
import { BrassLabelPlate } from "../brass/BrassLabelPlate"
import { CHART } from "../brass/chartLook"

/**
 * The tag starts from these words and gains "·待" while the backend is not ready, so a `hard`
 * feature reads "解锁·待" until then. The Record type demands a word for each kind.
 */
const FEAT_KIND_LABELS: Record<StageFeat["kind"], string> = { floor: "底线", hard: "解锁", soft: "渐强" }

/** One thing that an unfinished stage will open. */
export function FeatRow({ feat }: { feat: StageFeat }) {
  const isOff = featAvail(feat, false) === "off"
  return (
    <View style={styles.row}>
      <BrassLabelPlate label={isOff ? "锁定" : "渐强"} muted={isOff} />
      <Text variant="caption" style={[styles.label, isOff && styles.faded]}>
        {feat.label}
      </Text>
      <Tag
        variant="meta"
        label={FEAT_KIND_LABELS[feat.kind] + (feat.backendReady ? "" : "·待")}
        tone={{ color: CHART.faded, border: MARITIME.hairline }}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center", gap: 8 },
  label: { flex: 1 },
  faded: { color: CHART.faded },
})
