/*
 * Draws one whisper: a heading with its direction and the other person, the day, the body, and a
 * footer that follows the state of the reveal. The heading and the profile link both depend on
 * `peer`, which is taken over just for whispers that are the member's own or unlocked. The footer
 * shows the revealed mark, the waiting line or the reveal button, and the row leaves the actual
 * write to its parent through `onReveal`.
 */
import { StyleSheet, View } from "react-native"
import { slashedPastDayOf } from "@/core/localTime"
import { type WhisperItem, whispersQuery } from "@/core/queries/whispers"
import { joinFacts } from "@/core/textLine"
import { Button } from "@/ui/Button"
import { openProfile } from "@/ui/navigation"
import { Text } from "@/ui/Text"
import { useOwnTexts } from "@/ui/texts/locale"
import { UgcContentActions } from "@/ui/UgcContentActions"
import { useNow } from "@/ui/useNow"
import { FIELD_BG, HAIR, MBtn } from "../kit/maritime"
import { WHISPER_TEXTS } from "./whisperTexts"

type WhisperRowProps = {
  whisper: WhisperItem
  /** Some reveal is under way. */
  isWaiting: boolean
  /**
   * Takes no id; the card has already bound it to this whisper.
   */
  onReveal: () => void
}

export function WhisperRow({ whisper, isWaiting, onReveal }: WhisperRowProps) {
  const t = useOwnTexts(WHISPER_TEXTS)
  const now = useNow()
  // `unlocked` is tested before `myUnlocked` and wins if both are set. With neither set the reveal
  // button shows, on sent whispers as well as received ones.
  const { id, unlocked, myUnlocked } = whisper
  // Just "out" counts as sent. A whisper without a direction is treated as received, so it reads
  // "From" and gets the content actions.
  const isOwn = whisper.direction === "out"
  // A sender whom the service names too early stays hidden all the same.
  const peer = isOwn || unlocked ? whisper.peer : undefined
  // Name and school when the peer may be shown. Without a peer, an unlocked whisper reads "?" and
  // a locked one reads anonymous, so a received whisper that is still locked becomes "From ·
  // Anonymous" even if the answer carried a name.
  const who = peer ? [peer.name, peer.school] : [unlocked ? "?" : t.anonymous]

  return (
    <View style={styles.block}>
      <View style={styles.line}>
        <Text variant="caption" tone="brass" bold style={styles.heading}>
          {joinFacts(isOwn ? t.to : t.from, ...who)}
        </Text>
        <Text variant="meta" tone="dim">
          {slashedPastDayOf(whisper.createdAt, now)}
        </Text>
      </View>
      <Text variant="reading">{whisper.body}</Text>
      <View style={styles.line}>
        {unlocked ? (
          <View style={styles.line}>
            <Text variant="small" tone="success">
              {t.revealed}
            </Text>
            {peer && (
              <Button
                look="link"
                role="link"
                size="small"
                label={t.profile}
                onPress={() => openProfile(peer.userId)}
              />
            )}
          </View>
        ) : myUnlocked ? (
          <Text variant="small" tone="dim">
            {t.waiting}
          </Text>
        ) : (
          <MBtn label={t.reveal} disabled={isWaiting} onPress={onReveal} />
        )}
        {!isOwn && (
          <UgcContentActions
            targetType="whisper"
            targetId={id}
            testIDPrefix={`whisper-${id}`}
            refreshes={[whispersQuery()]}
          />
        )}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  block: {
    gap: 8,
    padding: 12,
    borderWidth: 1,
    borderRadius: 6,
    borderColor: HAIR,
    backgroundColor: FIELD_BG,
  },
  line: {
    flexDirection: "row",
    flexWrap: "wrap",
    alignItems: "center",
    justifyContent: "space-between",
    columnGap: 10,
  },
  heading: { flex: 1 },
})
