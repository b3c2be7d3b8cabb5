/*
 * Draws the top of a match card: avatar, name, source, age and a pill for the stage. The stage
 * decides how much is shown, since the peer's name and initial appear only once the match is
 * mutual. Before that the avatar holds dots, and the title gives the peer's initials with a
 * general phrase.
 */
import { StyleSheet, View } from "react-native"
import { ownValue } from "@/core/ownValue"
import type { ChannelMatch } from "@/core/queries/channelMatches"
import { Avatar } from "@/ui/Avatar"
import { agoOf } from "@/ui/agoOf"
import { MARITIME, SCHOOL_TONE } from "@/ui/palette"
import { initialOf } from "@/ui/person"
import { Text } from "@/ui/Text"
import { useLocale, useOwnTexts } from "@/ui/texts/locale"
import { useNow } from "@/ui/useNow"
import { matchStageOf, STAGE_TEXTS, STAGE_TONES } from "./matchStages"
import { StatusPill } from "./StatusPill"

const TEXTS = {
  sources: {
    idea: ["想法池", "Idea pool"],
    bounty: ["悬赏", "Bounty"],
    shout: ["喊一声", "Call"],
    tag: ["暗号", "Code"],
    expedition: ["实景局", "Expedition"],
  },
  anySource: ["频道", "channel"],
  from: [(source: string) => `来自${source}`, (source: string) => `From ${source}`],
  hidden: ["对上暗号", "Signal match"],
} as const

/** Who it is, as far as the member may know, where the two met, and how far they are. */
export function MatchHead({ item }: { item: ChannelMatch }) {
  const t = useOwnTexts(TEXTS)
  const stages = useOwnTexts(STAGE_TEXTS)
  const [language] = useLocale()
  const now = useNow()
  const { peer, peerInitials, source } = item
  const stage = matchStageOf(item)
  // Guards the avatar and the title below, although the name is worked out for every stage. Using
  // name without this check would show it too early.
  const isMutual = stage === "mutual"
  // Uses || rather than ??, so a name of mere spaces, trimmed to nothing, gives way to the
  // nickname and then to the initials.
  const name = peer?.name.trim() || peer?.nickname.trim() || peerInitials
  // Covers a match in which all three are empty.
  const initial = name ? initialOf(name) : "?"
  // The school's colour, or ink when the peer is absent or the school has no tone.
  const bg = SCHOOL_TONE.get(peer?.school ?? "") ?? MARITIME.ink
  // A known source gets its translated name, an unknown one stands as it came, and an empty one
  // becomes the general word. In English "idea" gives "From Idea pool" and "quiz" gives "From
  // quiz".
  const from = t.from(ownValue(t.sources, source) ?? (source || t.anySource))
  return (
    <View style={styles.head}>
      <View style={styles.who}>
        <Avatar
          avatar={{ glyph: isMutual ? initial : "●●", bg, isEmoji: false }}
          size={42}
          initialSize={isMutual ? 16 : 11}
        />
        <View style={styles.words}>
          <Text variant="heading">{isMutual ? name : `${peerInitials} · ${t.hidden}`}</Text>
          <Text variant="caption" tone="dim">
            {from} · {agoOf(item.createdAt, language, now)}
          </Text>
        </View>
      </View>
      <StatusPill label={stages[stage].label} tone={STAGE_TONES[stage]} />
    </View>
  )
}

const styles = StyleSheet.create({
  head: {
    flexDirection: "row",
    flexWrap: "wrap",
    alignItems: "flex-start",
    justifyContent: "space-between",
    gap: 8,
  },
  who: { flexShrink: 1, flexDirection: "row", alignItems: "center", gap: 11 },
  words: { flexShrink: 1 },
})
