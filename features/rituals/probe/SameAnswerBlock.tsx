/*
 * Tells the member how many gave the same answer and offers ways to them: a chip for each listed
 * peer, and a link to the search. Each of these ways runs through follow, which tracks the tap
 * before it navigates. The teaser changes the headline and the tracked hasIntent, while the peer
 * list decides how the search link is worded.
 */
import { StyleSheet, View } from "react-native"
import { events, track } from "@/core/telemetry/track"
import { Button } from "@/ui/Button"
import { Chip } from "@/ui/Chip"
import { openPage, openProfile } from "@/ui/navigation"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { useOwnTexts } from "@/ui/texts/locale"
import type { ProbePayoff } from "./probeRecords"
import { PROBE_TEXTS } from "./probeTexts"

export function SameAnswerBlock({ probeId, payoff }: { probeId: string; payoff: ProbePayoff }) {
  const t = useOwnTexts(PROBE_TEXTS).sameAnswer
  const { sameAnswerCount, matchTeaser, samePeers } = payoff
  // A payoff may be present while nobody shares the answer, and then nothing is drawn. The hook
  // above has to stay before this return so that it runs on every render.
  if (sameAnswerCount <= 0) return null

  // Takes the navigation as a callback, so chips and link report the same event with the same
  // fields, whichever page they open.
  function follow(open: () => void) {
    track(events.probeMatchTease, { probeId, sameAnswerCount, hasIntent: matchTeaser !== null })
    open()
  }

  return (
    <View style={styles.block}>
      <Text variant="small" bold>
        {matchTeaser ? t.teaser(sameAnswerCount, matchTeaser.label) : t.count(sameAnswerCount)}
      </Text>
      <View style={styles.ways}>
        {samePeers.map(({ userId, masked }) => (
          <Chip
            key={userId}
            label={masked}
            description={masked + t.peer}
            onPress={() => follow(() => openProfile(userId))}
          />
        ))}
        <Button
          look="link"
          size="small"
          label={samePeers.length > 0 ? t.findMore : t.meet}
          onPress={() => follow(() => openPage("/search"))}
        />
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  block: { gap: 8, padding: 12, borderRadius: 6, backgroundColor: MARITIME.paper },
  ways: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", gap: 8 },
})
