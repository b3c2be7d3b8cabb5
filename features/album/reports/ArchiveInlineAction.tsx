/*
 * Explains, inside one half of the report archive, why no report is there yet and offers the one
 * action that leads to the first. It is the smaller counterpart of `ArchiveStarterCard`, without a
 * frame or a miniature.
 */
import { StyleSheet, View } from "react-native"
import { MARITIME } from "@/ui/palette"
import { Tag } from "@/ui/Tag"
import { Text } from "@/ui/Text"
import { PillButton } from "../parts/PillButton"

/**
 * Apart from the action, these are the keys of `empty` in `REPORT_TEXTS`, which `ReportHalf`
 * spreads in once resolved. A key renamed in one place must be renamed in the other.
 */
type ArchiveInlineActionProps = {
  eyebrow: string
  statusLabel: string
  title: string
  description: string
  actionLabel: string
  onAction: () => void
}

/** Stands in a half of the report archive that has no report yet. */
export function ArchiveInlineAction(props: ArchiveInlineActionProps) {
  const { eyebrow, statusLabel, title, description, actionLabel, onAction } = props
  // A fragment and not a box, so the three parts become direct children of the half, whose gap of
  // 10 then spaces them.
  return (
    <>
      <View style={styles.topLine}>
        <Text variant="kicker" tone="brass">
          {eyebrow}
        </Text>
        <Tag variant="meta" tone="dim" label={statusLabel} style={styles.status} />
      </View>
      <View style={styles.row}>
        <View aria-hidden style={styles.badge}>
          <Text allowFontScaling={false} variant="heading" tone="brass">
            ⚑
          </Text>
        </View>
        <View style={styles.words}>
          <Text variant="heading" style={styles.title}>
            {title}
          </Text>
          <Text variant="caption" tone="dim">
            {description}
          </Text>
        </View>
      </View>
      <PillButton label={actionLabel} accent={MARITIME.brassDeep} onPress={onAction} />
    </>
  )
}

/**
 * The badge is a circle because its radius of 17 is half its side of 34. The words take the rest
 * of the row, so a long description wraps beside the badge.
 */
const styles = StyleSheet.create({
  topLine: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", gap: 8 },
  status: { flexShrink: 1 },
  row: { flexDirection: "row", alignItems: "center", gap: 10 },
  badge: {
    width: 34,
    height: 34,
    alignItems: "center",
    justifyContent: "center",
    borderWidth: 1,
    borderRadius: 17,
    borderColor: MARITIME.brass,
    backgroundColor: MARITIME.picked,
  },
  words: { flex: 1, gap: 2 },
  title: { fontSize: 14, lineHeight: 21, fontWeight: "900" },
})
