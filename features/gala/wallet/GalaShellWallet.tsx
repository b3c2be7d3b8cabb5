/*
 * Draws the gala's wallet card: the shells earned so far, their share of the maximum, a line of
 * advice, a rail of task groups and, when unfolded, the tasks themselves. On every render the
 * props go through `galaShells` to a ledger, and the ledger through `shellGroupsOf` to the groups,
 * so the rail and the details can't disagree. Only the unfolding is state of its own. A press on a
 * task goes up through `onGo`.
 */
import { useState } from "react"
import { StyleSheet, View } from "react-native"
import { FONT } from "@/ui/fonts"
import { ProgressBar } from "@/ui/ProgressBar"
import { TextLink } from "@/ui/TextLink"
import { GalaCard } from "../look/GalaCard"
import { GalaCopy } from "../look/GalaCopy"
import { BROADCAST, GALA_WIDE, GOLD, LINE, ZUR_BLUE, ZUR_BLUE_DEEP } from "../look/palette"
import { Rail } from "../look/Rail"
import { Roundel } from "../look/Roundel"
import { useIsBelow } from "../look/useIsBelow"
import { useGalaText } from "../texts/galaText"
import { ShellDetails } from "./ShellDetails"
import { nextHintOf, type ShellGroup, shellGroupsOf } from "./shellGroups"
import {
  GALA_SHELL_MAX,
  GALA_SHELL_REFERRAL_PEOPLE,
  type GalaShellInput,
  type GalaShellKey,
  galaShells,
} from "./shellLedger"

type GalaShellWalletProps = GalaShellInput & {
  /** Leads to where a task is done. */
  onGo?: (task: GalaShellKey) => void
  /** A summary in place of the next step, and the details closed at first. */
  compact?: boolean
}

/**
 * What is left of the props after `onGo` and `compact` is the ledger's input; its absent parts
 * count as tasks not done.
 */
export function GalaShellWallet({ onGo, compact = false, ...input }: GalaShellWalletProps) {
  const t = useGalaText()
  const isWide = !useIsBelow(GALA_WIDE)
  // `compact` decides only how the card starts: a later change of the prop neither opens nor
  // closes the details.
  const [isExpanded, setIsExpanded] = useState(!compact)
  const ledger = galaShells(input)
  const groups = shellGroupsOf(ledger)
  // The maximum is 27, so 5 shells (18.5%) show as 19 and 26 (96.3%) as 96; only a full ledger
  // reads 100.
  const percent = Math.round((ledger.total / GALA_SHELL_MAX) * 100)
  const progress = t("gala.shell.progress", { n: percent })
  return (
    <GalaCard arc="gold" testID="gala-wallet" style={styles.card}>
      <View style={isWide && styles.row}>
        <Balance total={ledger.total} isWide={isWide} />
        <View style={[styles.next, isWide && styles.fills]}>
          <GalaCopy variant="kicker" tone="blue">
            {t("gala.shell.ledgerEyebrow")}
          </GalaCopy>
          <GalaCopy variant="heading">
            {t(compact ? "gala.shell.compactSummary" : nextHintOf(ledger), { n: GALA_SHELL_REFERRAL_PEOPLE })}
          </GalaCopy>
          <ProgressBar label={progress} percent={percent} color={ZUR_BLUE} />
          <View style={styles.progress}>
            <GalaCopy variant="meta" tone="dim">
              {progress}
            </GalaCopy>
            <TextLink
              label={t(isExpanded ? "gala.shell.hideDetails" : "gala.shell.showDetails")}
              bold
              color={ZUR_BLUE}
              aria-expanded={isExpanded}
              onPress={() => setIsExpanded(!isExpanded)}
              style={styles.toggle}
            />
          </View>
          <GroupRail groups={groups} />
        </View>
      </View>
      {isExpanded && <ShellDetails groups={groups} isWide={isWide} onGo={onGo} />}
    </GalaCard>
  )
}

/**
 * Stands above the next step, or beside it at 36% of the row when wide. The total is a text nested
 * in another, which keeps the large figure and the small " / 27" on one line.
 */
function Balance({ total, isWide }: { total: number; isWide: boolean }) {
  const t = useGalaText()
  return (
    <View style={[styles.band, isWide && styles.sideBand]}>
      <GalaCopy variant="kicker" style={styles.gold}>
        {t("gala.shell.mapEyebrow")}
      </GalaCopy>
      <GalaCopy variant="title" tone="onBlue" role="heading" aria-level={3}>
        {t("gala.shell.title")}
      </GalaCopy>
      <GalaCopy variant="small" style={styles.sub}>
        {t("gala.shell.sub")}
      </GalaCopy>
      <GalaCopy variant="meta" style={[styles.gold, styles.outOf]}>
        <GalaCopy tone="onBlue" style={styles.total}>
          {total}
        </GalaCopy>
        {` / ${GALA_SHELL_MAX}`}
      </GalaCopy>
    </View>
  )
}

function GroupRail({ groups }: { groups: readonly ShellGroup[] }) {
  const t = useGalaText()
  // A done group is never the current one, since the suggested task is still open. The gold stop
  // can move back: after the referral comes the persona, which leads from "invite" to "self"
  // again.
  const stops = groups.map(({ key, mark, title, done, current }) => ({
    key,
    node: (
      <Roundel look={done ? "blue" : current ? "gold" : "hollow"} size={32}>
        {mark}
      </Roundel>
    ),
    label: (
      <GalaCopy
        variant="caption"
        tone={done || current ? "ink" : "dim"}
        bold={done || current}
        centered
        numberOfLines={2}
        style={styles.stop}
      >
        {t(title)}
      </GalaCopy>
    ),
    onward: done ? ZUR_BLUE : LINE,
  }))
  return <Rail stops={stops} />
}

/**
 * The card has no padding, so that the band's colour reaches its edges. In `progress` the margin
 * of -8 takes back the gap of `next`, as the toggle's height of 44 already spreads that row. `sub`
 * grows to push the total to the foot of the band when the row stretches it.
 */
const styles = StyleSheet.create({
  card: { gap: 0, padding: 0 },
  row: { flexDirection: "row" },
  fills: { flex: 1 },
  band: { gap: 4, padding: 16, backgroundColor: ZUR_BLUE_DEEP },
  sideBand: { width: "36%", padding: 20 },
  gold: { color: GOLD },
  sub: { flexGrow: 1, color: BROADCAST.muted },
  outOf: { fontSize: 16 },
  total: { fontFamily: FONT.mono, fontSize: 44, lineHeight: 52, fontWeight: "700" },
  next: { gap: 8, padding: 16 },
  progress: { flexDirection: "row", alignItems: "center", justifyContent: "space-between", marginTop: -8 },
  toggle: { justifyContent: "center", minHeight: 44 },
  stop: { fontSize: 11, lineHeight: 16, marginHorizontal: -2 },
})
