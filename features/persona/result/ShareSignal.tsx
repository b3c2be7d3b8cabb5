/*
 * Puts a line that invites sharing on a dark panel, worded by the persona's title and rarity, and
 * adds a comparison with the inviter's persona if there is one.
 */
import { StyleSheet, View } from "react-native"
import { MARITIME } from "@/ui/palette"
import { DarkGoldPanel } from "@/ui/panels/DarkGoldPanel"
import { Text } from "@/ui/Text"
import type { InviterMatch } from "../scoring/compat"
import type { Persona } from "../scoring/persona"
import { shareHookLine } from "./resultTexts"

/** A reason to pass the result on, and how it goes with that of whoever passed the test on. */
export function ShareSignal({ persona, match }: { persona: Persona; match?: InviterMatch }) {
  // The match is missing on a recap and when TestRun has no inviter. The panel then ends after the
  // hook line, without the divider, which belongs to the match block.
  return (
    <DarkGoldPanel contentStyle={styles.panel}>
      <Text variant="kicker" tone="gold">
        SHARE SIGNAL
      </Text>
      <Text variant="body" tone="onDark">
        {shareHookLine(persona.title, persona.rarity)}
      </Text>
      {match && (
        <View style={styles.match}>
          <Text variant="heading" tone="gold">
            你 × {match.fromTitle} · {match.kind} · {match.score}/100
          </Text>
          <Text variant="small" tone="onDarkDim">
            {match.verdict}
          </Text>
        </View>
      )}
    </DarkGoldPanel>
  )
}

const styles = StyleSheet.create({
  panel: { gap: 6, padding: 18 },
  match: { gap: 2, marginTop: 6, paddingTop: 12, borderTopWidth: 1, borderColor: MARITIME.frameOnDark },
})
