/*
 * Puts the shared content actions at the foot of a card and names the full list they should
 * refresh, which depends on the type.
 */
import { StyleSheet } from "react-native"
import { allPoolItems, type PoolKind } from "@/core/queries/poolItems"
import { ALL_SHOUTS } from "@/core/queries/shouts"
import { UgcContentActions } from "@/ui/UgcContentActions"

/** The foot of another member's card. */
export function ReportLine({ type, id }: { type: "shout" | PoolKind; id: string }) {
  const list = type === "shout" ? ALL_SHOUTS : allPoolItems(type)
  return <UgcContentActions targetType={type} targetId={id} refreshes={[list]} style={styles.foot} />
}

/**
 * The margins eat into the card's own spacing: 6 of its gap of 8, and all 14 of its bottom
 * padding.
 */
const styles = StyleSheet.create({
  foot: { justifyContent: "flex-end", marginTop: -6, marginBottom: -14 },
})
