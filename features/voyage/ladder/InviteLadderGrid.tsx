import { StyleSheet, View } from "react-native"
import { LadderCell } from "./LadderCell"
import { nextInviteTier, VOYAGE_TIERS } from "./voyageTiers"

type InviteLadderGridProps = { count: number; compact: boolean }

/** All eleven ranks: those reached, the next one, and those still locked. */
export function InviteLadderGrid({ count, compact }: InviteLadderGridProps) {
  const next = nextInviteTier(count)
  return (
    <View role="list" style={styles.grid}>
      {VOYAGE_TIERS.map((tier) => (
        <LadderCell
          key={tier.level}
          tier={tier}
          count={count}
          standing={count >= tier.threshold ? "reached" : tier === next ? "next" : "locked"}
          compact={compact}
        />
      ))}
    </View>
  )
}

const styles = StyleSheet.create({ grid: { flexDirection: "row", flexWrap: "wrap", gap: 10 } })
