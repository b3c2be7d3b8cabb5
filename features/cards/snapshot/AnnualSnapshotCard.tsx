/*
 * Shows one year of the member's as figures, topics, people and a closing remark. The question and
 * the time it was asked settle the year, `useSnapshot` finds the figures for it, and `Year` lays
 * them out. Both the service's answer and the small substitute from the device have the same
 * shape, so the layout needn't know which it gets; empty sections simply drop out.
 */
import { StyleSheet, View } from "react-native"
import { Chip } from "@/ui/Chip"
import { ChipRow } from "@/ui/ChipRow"
import { openProfile } from "@/ui/navigation"
import { Tag } from "@/ui/Tag"
import { Text } from "@/ui/Text"
import { useOwnTexts } from "@/ui/texts/locale"
import { useNow } from "@/ui/useNow"
import { Card, WARM } from "../kit/Card"
import { CardNotLoaded } from "../kit/CardNotLoaded"
import { useCardMemory } from "../kit/cardState"
import { FollowUpButton } from "../kit/FollowUpButton"
import { Stat } from "../kit/Stat"
import type { Snapshot } from "./snapshotQuery"
import { SNAPSHOT_TEXTS } from "./snapshotTexts"
import { snapshotYear } from "./snapshotYear"
import { useSnapshot } from "./useSnapshot"

/**
 * Sets the order of the tiles. `as const` lets each name index both the counts and their labels,
 * so a new tile needs an entry in both.
 */
const TILES = ["badges", "memos", "outboxAccept", "mind", "capsules", "introsSent"] as const
const SHOWN_TOPICS = 5

/** A year of the member's in figures, topics and people. */
export function AnnualSnapshotCardImpl({ query = "" }: { query?: string }) {
  const t = useOwnTexts(SNAPSHOT_TEXTS)
  // Goes by the time of asking, not the present: a plain question from January 2027 still means
  // 2026 when the card is seen again in March.
  const year = snapshotYear(query, useCardMemory().askedAt)
  const { snapshot, read } = useSnapshot(year)
  return (
    <Card accent="warm">
      <Caption text={`ANNUAL SNAPSHOT · ${snapshot?.year ?? year}`} />
      {snapshot ? <Year {...snapshot} /> : <CardNotLoaded read={read} failed={t.failed} />}
    </Card>
  )
}

function Year({ year, counts, topTags, topPeers, observation }: Snapshot) {
  const t = useOwnTexts(SNAPSHOT_TEXTS)
  // Undefined for the running year, which the seeds then call "this year". A 2026 snapshot seen in
  // 2027 passes 2026, and the seeds name it.
  const past = year === new Date(useNow()).getFullYear() ? undefined : year
  // Gives every kind that has a seed its own question under the same label. The pairs become an
  // object again where the button takes them.
  const followUps = Object.entries(t.seeds).map(([kind, seed]) => [
    kind,
    { label: t.analyse, seed: seed(past) },
  ])
  // Introductions are shown only above 0, while the other tiles stay at 0 as well. Topics are cut
  // to the first five; people are listed as they come.
  return (
    <>
      <Text variant="display" style={styles.text}>
        {t.title(year)}
      </Text>
      <View style={styles.tiles}>
        {TILES.filter((tile) => tile !== "introsSent" || counts.introsSent > 0).map((tile) => (
          <View key={tile} style={styles.tile}>
            <Stat label={t.counts[tile]} value={counts[tile]} />
          </View>
        ))}
      </View>
      {topTags.length > 0 && (
        <>
          <Caption text={t.topics} />
          <ChipRow>
            {topTags.slice(0, SHOWN_TOPICS).map(({ tag, n }) => (
              <Tag key={tag} label={`${tag} · ${n}`} />
            ))}
          </ChipRow>
        </>
      )}
      {topPeers.length > 0 && (
        <>
          <Caption text={t.people} />
          <ChipRow>
            {topPeers.map(({ userId, name }) => (
              <Chip key={userId} label={name} onPress={() => openProfile(userId)} />
            ))}
          </ChipRow>
        </>
      )}
      <Text variant="body" style={[styles.text, styles.observation]}>
        {observation}
      </Text>
      <FollowUpButton byKind={Object.fromEntries(followUps)} />
    </>
  )
}

function Caption({ text }: { text: string }) {
  return (
    <Text variant="kicker" style={styles.caption}>
      {text}
    </Text>
  )
}

/**
 * The text colours belong to the card's warm accent and should change along with it.
 */
const styles = StyleSheet.create({
  caption: { color: WARM.label },
  text: { color: WARM.text },
  observation: { fontStyle: "italic" },
  tiles: { flexDirection: "row", flexWrap: "wrap", gap: 8 },
  tile: { flexGrow: 1 },
})
