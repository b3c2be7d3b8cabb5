/*
 * Lays out one deed of a chain as a bordered card: header, description and sources on one side,
 * neighbouring stations and actions on the other. When wide, the two parts stand side by side,
 * otherwise the second goes below a dividing line. The card holds no state. The category's accent
 * colours its edge and corner and is handed on to the neighbours, and the zero-based index is
 * raised by one for the station label.
 */
import { StyleSheet, View } from "react-native"
import { DEED_BY_ID } from "@/core/deeds/catalogue"
import type { DeedChain } from "@/core/deeds/chains"
import type { Deed } from "@/core/deeds/deed"
import { CATEGORY_ACCENT } from "@/core/deeds/vocabulary"
import { twoDigits } from "@/core/numbers"
import { MARITIME, maritimeShadow, withAlpha } from "@/ui/palette"
import type { DeedMarks } from "../marks/DeedMark"
import { DeedActions, type DeedOperations } from "./DeedActions"
import { DeedDescription } from "./DeedDescription"
import { DeedSources } from "./DeedSources"
import { Neighbours } from "./Neighbours"
import { StationHeader } from "./StationHeader"

/**
 * One frame applies at a time, with focused before matching before plain.
 */
const FRAMES = StyleSheet.create({
  focused: { borderColor: MARITIME.red, backgroundColor: "#fff6e8" },
  matching: { borderColor: MARITIME.brassDeep, backgroundColor: "#fffaf0" },
  plain: { borderColor: MARITIME.hairline, backgroundColor: MARITIME.paperSoft },
})

type DeedCardProps = DeedOperations & {
  deed: Deed
  chain: DeedChain
  /** The deed's place in the chain, from 0. */
  index: number
  wide: boolean
  isDone: boolean
  /** A link has led to this deed. */
  focused: boolean
  /** The deed passes the filter for the way or the radius that is set. */
  explorationMatch: boolean
  marks: DeedMarks
}

/** A deed as one station of its chain. */
export function DeedCard({ chain, index, wide, focused, explorationMatch, ...actions }: DeedCardProps) {
  // The rest object holds the deed, isDone, marks and the three callbacks, which is just what
  // DeedActions takes. A prop added to DeedCardProps lands there too unless it is destructured in
  // the signature.
  const { deed, isDone } = actions
  const accent = CATEGORY_ACCENT[deed.category]
  // Gives undefined beyond either end of the chain, as for station -1 when index is 0, and also
  // for an id the catalogue does not hold. Neighbours reads a missing next title as the end of the
  // chain.
  const titleAt = (station: number) => DEED_BY_ID.get(chain.deedIds[station] ?? "")?.title
  // A focused deed that also matches gets the focused frame, but its match still shows as a chip
  // in the header.
  const unfocusedFrame = explorationMatch ? FRAMES.matching : FRAMES.plain
  return (
    <View
      testID={`deed-card-${deed.id}`}
      aria-current={focused || undefined}
      style={[styles.card, wide && styles.wideCard, focused ? FRAMES.focused : unfocusedFrame]}
    >
      <View style={[styles.edge, { backgroundColor: accent }]} />
      <View style={[styles.corner, { backgroundColor: withAlpha(accent, 0.05) }]} />
      <StationHeader
        deed={deed}
        label={`第 ${twoDigits(index + 1)} 站 · ${chain.stepLabels[index]}`}
        isDone={isDone}
        explorationMatch={explorationMatch}
      />
      <View style={wide ? styles.beside : styles.stacked}>
        <View style={[styles.column, wide && styles.main]}>
          <DeedDescription deed={deed} />
          <DeedSources deed={deed} />
        </View>
        <View style={[styles.column, wide ? styles.side : styles.below]}>
          <Neighbours
            previousTitle={titleAt(index - 1)}
            nextTitle={titleAt(index + 1)}
            outcome={chain.outcome}
            accent={accent}
          />
          <DeedActions {...actions} />
        </View>
      </View>
    </View>
  )
}

/**
 * A specific side such as paddingLeft wins over padding even when padding comes later, so wideCard
 * has to set the left and bottom values again. The left padding exceeds the right to make room for
 * the 4 wide edge. The corner's radius equals its side of 104, which makes it a quarter circle,
 * and the card's hidden overflow clips it to the rounded border.
 */
const styles = StyleSheet.create({
  card: {
    flex: 1,
    gap: 10,
    padding: 14,
    paddingLeft: 16,
    paddingBottom: 6,
    borderWidth: 1,
    borderRadius: 10,
    overflow: "hidden",
    ...maritimeShadow(0.08),
  },
  wideCard: { padding: 20, paddingLeft: 24, paddingBottom: 14 },
  edge: { position: "absolute", top: 0, bottom: 0, left: 0, width: 4 },
  corner: { position: "absolute", top: 0, right: 0, width: 104, height: 104, borderBottomLeftRadius: 104 },
  beside: { flexDirection: "row", gap: 24 },
  stacked: { gap: 12 },
  column: { gap: 8 },
  main: { flex: 1, gap: 10 },
  side: { width: 270 },
  below: { paddingTop: 12, borderTopWidth: 1, borderTopColor: MARITIME.hairline },
})
