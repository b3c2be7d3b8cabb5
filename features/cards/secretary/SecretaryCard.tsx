/*
 * Puts together the three parts of asking for a meeting: choosing a receiver, writing the topic
 * and sending, and the list of proposals. The receiver and the last sent proposal are held here
 * because the parts share them. The first part sets the receiver, which the second reads; the
 * second records what was sent, and the list clears that record when the same proposal is
 * cancelled. A wide window sets the first two parts side by side, a narrow one stacks them.
 */
import { StyleSheet, View } from "react-native"
import type { MemberCard } from "@/core/queries/members"
import { Barcode } from "@/ui/Barcode"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { useOwnTexts } from "@/ui/texts/locale"
import { useResponsiveWidth } from "@/ui/useResponsiveViewport"
import { useCardState } from "../kit/cardState"
import { HAIR, MCard, MKicker } from "../kit/maritime"
import type { TurnOfCard } from "../kit/turnOfCard"
import { ProposalList } from "./ProposalList"
import { ReceiverSection } from "./ReceiverSection"
import { SECRETARY_TEXTS } from "./secretaryTexts"
import { type SentProposal, TopicSection } from "./TopicSection"

/**
 * The limit itself counts as wide: 900 gives two columns, 899 one.
 */
const WIDE_WINDOW = 900

/**
 * Built once when the module loads, as the bars depend on nothing in the card. They are drawn only
 * in the heading of a wide window.
 */
const BARS = [1, 2, 1, 3, 1, 1, 2, 1, 3, 2, 1, 2].map((width) => ({
  width,
  height: 22,
  backgroundColor: MARITIME.brassDeep,
}))

/** Asks one member for a short meeting: the service proposes three times, and they pick one. */
export function SecretaryCardImpl(turn: TurnOfCard) {
  const isWide = useResponsiveWidth() >= WIDE_WINDOW
  // Null means that nobody is selected, which is also what the first section may report when the
  // turn points to no one.
  const [receiver, setReceiver] = useCardState<MemberCard | null>("receiver", null)
  // Cleared only if the cancelled id is that of the last sent proposal. Cancelling another one, or
  // declining a received one, leaves it in place, so pressing send again still counts as a repeat.
  const [lastSent, setLastSent] = useCardState<SentProposal | undefined>("last sent", undefined)
  return (
    <MCard tall contentStyle={styles.content}>
      <Heading isWide={isWide} />
      <View style={isWide ? styles.columns : styles.content}>
        <View style={[styles.section, isWide && styles.firstColumn]}>
          <ReceiverSection
            turn={{ ...turn, card: "secretary" }}
            rowCount={isWide ? 5 : 4}
            selected={receiver}
            onSelect={setReceiver}
          />
        </View>
        <View style={[styles.section, isWide && styles.secondColumn]}>
          <TopicSection query={turn.query} receiver={receiver} lastSent={lastSent} onSent={setLastSent} />
        </View>
      </View>
      {/* What was withdrawn can be proposed again: under its old request id it would count as a repeat. */}
      <ProposalList
        isWide={isWide}
        onCancelled={(id) => setLastSent((sent) => (sent?.id === id ? undefined : sent))}
      />
    </MCard>
  )
}

/**
 * The words take the free width, so the code stays at the right edge; in a narrow window it is
 * left out and the words have the whole line.
 */
function Heading({ isWide }: { isWide: boolean }) {
  const t = useOwnTexts(SECRETARY_TEXTS)
  return (
    <View style={styles.heading}>
      <View style={styles.words}>
        <MKicker style={styles.stamp}>{t.stamp}</MKicker>
        <Text role="heading" variant="title">
          {t.title}
        </Text>
        <Text variant="caption" tone="dim">
          {t.lead}
        </Text>
      </View>
      {isWide && (
        <View style={styles.code}>
          <Barcode bars={BARS} height={22} />
          <Text variant="kicker" tone="brass">
            SELECT 1 / 3
          </Text>
        </View>
      )}
    </View>
  )
}

/**
 * The content style serves twice, for the card as a whole and for the stacked sections of a narrow
 * window. In the wide layout the first column gets 1.1 of 2.1 shares, about 52%. Its right padding
 * of 18 equals the gap between the columns, so the dividing line has the same space on both sides.
 */
const styles = StyleSheet.create({
  content: { gap: 16 },
  heading: { flexDirection: "row", gap: 16, paddingBottom: 12, borderBottomWidth: 1, borderColor: HAIR },
  words: { flex: 1, gap: 4 },
  stamp: {
    alignSelf: "flex-start",
    paddingHorizontal: 6,
    paddingVertical: 1,
    borderWidth: 1,
    borderColor: MARITIME.red,
    color: MARITIME.red,
  },
  code: { alignItems: "flex-end", gap: 4, paddingTop: 4 },
  columns: { flexDirection: "row", gap: 18 },
  section: { gap: 8 },
  firstColumn: { flex: 1.1, paddingRight: 18, borderRightWidth: 1, borderColor: HAIR },
  secondColumn: { flex: 1 },
})
