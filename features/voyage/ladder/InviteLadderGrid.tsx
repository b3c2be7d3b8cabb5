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
        <View key={tier.level} role="listitem" style={[styles.place, compact ? styles.half : styles.third]}>
          <LadderCell
            tier={tier}
            count={count}
            standing={count >= tier.threshold ? "reached" : tier === next ? "next" : "locked"}
            compact={compact}
          />
        </View>
      ))}
    </View>
  )
}

/** Half the gap between two cells. As their places' padding, it leaves none at the end of a line. */
const MARGIN = 5

const styles = StyleSheet.create({
  grid: { flexDirection: "row", flexWrap: "wrap", margin: -MARGIN },
  place: { padding: MARGIN },
  third: { width: "33.3%", minWidth: 163 },
  // The longest pin fits, if need be in cells below one another.
  half: { width: "50%", minWidth: 163 },
})
