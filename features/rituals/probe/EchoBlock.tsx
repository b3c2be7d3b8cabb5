/*
 * Lets a member reveal their identity and then ask people on a roster to connect. State and
 * actions come in through SameSide: without a `side` there are the reveal button and the consent
 * text, and with one either the roster, for a "cohort", or just a line of text. Each peer is
 * paired with its connection by peerToken, and RosterRow turns the two into a name and at most one
 * button. A tap to ask goes back up with that same token.
 */
import { StyleSheet, View } from "react-native"
import { Button } from "@/ui/Button"
import { openThread } from "@/ui/navigation"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { useOwnTexts } from "@/ui/texts/locale"
import { EchoChips, ResultBlock } from "../daily/resultParts"
import type { ProbeSameSide } from "./probeRecords"
import { PROBE_TEXTS } from "./probeTexts"
import type { SameSide } from "./useSameSide"

/** Who else thinks about the question, and the way from a masked name to a conversation. */
export function EchoBlock({ labels, sameSide }: { labels: string[]; sameSide: SameSide }) {
  const t = useOwnTexts(PROBE_TEXTS).sameSide
  const { side, reveal, ask } = sameSide
  // Kept in a const so that TypeScript narrows `side` wherever isCohort is tested; the roster
  // below then needs no check of its own.
  const isCohort = side?.status === "cohort"
  return (
    <ResultBlock heading={t.heading}>
      <EchoChips labels={labels} note={t.echo} />
      {!side && (
        <Button
          look="secondary"
          label={reveal.isRunning ? t.revealing : t.reveal}
          description={reveal.isRunning ? t.revealing : t.revealSpoken}
          busy={reveal.isRunning}
          onPress={reveal.run}
        />
      )}
      <Text variant="caption" tone="dim">
        {side ? t[isCohort ? "roster" : "thin"] : t.consent}
      </Text>
      {!!reveal.failure && (
        <Text role="alert" variant="caption" tone="danger">
          {reveal.failure}
        </Text>
      )}
      {isCohort &&
        side.roster.map((peer) => (
          <RosterRow
            key={peer.peerToken}
            peer={peer}
            connection={side.connections.find(({ peerToken }) => peerToken === peer.peerToken)}
            isAsking={ask.underWay.includes(peer.peerToken)}
            onAsk={() => ask.run(peer.peerToken)}
          />
        ))}
    </ResultBlock>
  )
}

type RosterRowProps = {
  peer: ProbeSameSide["roster"][number]
  /**
   * Undefined when no connection carries the peer's token, which can be so even for a peer marked
   * as connected.
   */
  connection: ProbeSameSide["connections"][number] | undefined
  /**
   * Holds for this peer alone: ask.underWay lists the tokens being asked, so one running request
   * leaves the buttons of the other rows enabled.
   */
  isAsking: boolean
  onAsk: () => void
}

function RosterRow({ peer, connection, isAsking, onAsk }: RosterRowProps) {
  const t = useOwnTexts(PROBE_TEXTS).sameSide
  // The real name needs both a "connected" state and a matching connection. If either is missing
  // the masked name stays, and unless the peer is pending the row offers to ask, so a connected
  // peer without a connection looks like one who was never asked.
  const known = peer.connectState === "connected" ? connection : undefined
  // Can't be true together with `known`, since both read the same connectState. A row therefore
  // shows exactly one of three things: the way to the thread, the note that the peer was asked, or
  // the button to ask.
  const isPending = peer.connectState === "pending"
  return (
    <View testID="same-side-peer" style={styles.row}>
      <Text variant="body" bold style={styles.name}>
        {known ? known.displayName : peer.masked}
      </Text>
      {known && (
        <Button
          size="small"
          label={t.openThread}
          description={t.openThreadSpoken + known.displayName}
          onPress={() => known.conversationId && openThread({ id: known.conversationId, meetupId: null })}
        />
      )}
      {isPending && (
        <Text variant="caption" tone="dim">
          {t.asked}
        </Text>
      )}
      {!known && !isPending && (
        <Button
          look="outline"
          size="small"
          label={isAsking ? t.asking : t.ask}
          description={t.askSpoken}
          disabled={isAsking}
          onPress={onAsk}
        />
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  row: {
    minHeight: 48,
    flexDirection: "row",
    alignItems: "center",
    gap: 8,
    paddingLeft: 12,
    paddingRight: 6,
    borderRadius: 6,
    backgroundColor: MARITIME.paper,
  },
  name: { flex: 1 },
})
