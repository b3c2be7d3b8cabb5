/*
 * Shows the title of the station before and either the title of the one after or the chain's
 * outcome, using only the props it is given.
 */
import { StyleSheet, View } from "react-native"
import { FONT } from "@/ui/fonts"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"

/**
 * A missing title means there is no station to show on that side. With neither title, only the
 * outcome appears.
 */
type NeighboursProps = { previousTitle?: string; nextTitle?: string; outcome: string; accent: string }

/** Where a station lies in its chain. After the last one comes what the chain leaves behind. */
export function Neighbours({ previousTitle, nextTitle, outcome, accent }: NeighboursProps) {
  // The first block carries its own divider, so both go together at the first station. The second
  // block is always there: its heading, colour and text all turn on nextTitle, with the accent for
  // a next station and red for the outcome.
  return (
    <>
      {!!previousTitle && (
        <View style={styles.previous}>
          <Text variant="meta" tone="dim">
            从上一站来
          </Text>
          <Text variant="small" tone="soft" style={styles.title}>
            {previousTitle}
          </Text>
        </View>
      )}
      <View>
        <Text variant="meta" style={{ color: nextTitle ? accent : MARITIME.red }}>
          {nextTitle ? "做完以后，下一站" : "走到这里，会留下"}
        </Text>
        <Text variant="body" bold style={styles.title}>
          {nextTitle ?? outcome}
        </Text>
      </View>
    </>
  )
}

const styles = StyleSheet.create({
  previous: { paddingBottom: 8, borderBottomWidth: 1, borderBottomColor: MARITIME.hairline },
  title: { fontFamily: FONT.serif },
})
