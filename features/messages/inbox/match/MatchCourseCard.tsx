/*
 * Draws a channel match as a card whose content follows its stage: an explanation, then either
 * ways to reach the peer or the two answers. A match that the member has passed shrinks to one
 * line that still offers to reveal. The card keeps no state; the pending flags come from its
 * parent and its presses go back there with the match's id.
 */
import { StyleSheet, View } from "react-native"
import type { ChannelMatch } from "@/core/queries/channelMatches"
import { Button } from "@/ui/Button"
import { openProfile, openThread } from "@/ui/navigation"
import { MARITIME } from "@/ui/palette"
import { Tag } from "@/ui/Tag"
import { Text } from "@/ui/Text"
import { useOwnTexts } from "@/ui/texts/locale"
import { StripedPanel } from "../../lists/StripedPanel"
import { MatchHead } from "./MatchHead"
import { awaitsMember, matchStageOf, STAGE_TEXTS } from "./matchStages"

const TEXTS = {
  passed: ["已跳过", "Passed"],
  revealAfterAll: ["亮身份 →", "Reveal →"],
  profile: ["看名片 →", "View profile →"],
  thread: ["去私聊 →", "Open DM →"],
  pass: ["跳过", "Pass"],
  passing: ["跳过中…", "Passing…"],
  reveal: ["亮个身份 →", "Reveal identity →"],
  revealing: ["亮身份中…", "Revealing…"],
} as const

/**
 * The two flags are separate, so a running pass disables only the pass button and leaves reveal
 * open, and the other way round.
 */
type MatchCourseCardProps = {
  item: ChannelMatch
  onReveal: (id: string) => void
  revealPending: boolean
  onPass: (id: string) => void
  passPending: boolean
}

export function MatchCourseCard(props: MatchCourseCardProps) {
  // Must stay above the early return: viewerDismissed can turn true while the card is mounted, and
  // the number of hooks may not change between renders.
  const stages = useOwnTexts(STAGE_TEXTS)
  const { item } = props
  // Checked before the stage, so a dismissed match takes the short form whatever its status is.
  if (item.viewerDismissed) return <PassedMatch {...props} />
  const stage = matchStageOf(item)
  return (
    <View style={stage === "expired" && styles.faded}>
      <StripedPanel color={MARITIME.brass} unread={awaitsMember(item)}>
        <View style={styles.card}>
          <MatchHead item={item} />
          {item.tags.length > 0 && (
            <View style={styles.tags}>
              {item.tags.map((tag) => (
                <Tag key={tag} label={`#${tag}`} />
              ))}
            </View>
          )}
          <Text variant="small" tone="soft">
            {stages[stage].explanation}
          </Text>
          {stage === "mutual" && <WaysToPeer item={item} />}
          {awaitsMember(item) && <Answers {...props} />}
        </View>
      </StripedPanel>
    </View>
  )
}

/**
 * Lets the buttons of a row share its width, growing and shrinking alike.
 */
const BUTTON = { size: "small", style: { flexGrow: 1, flexShrink: 1 } } as const

/**
 * Used for mutual matches only. Profile and conversation are offered independently: with a peer
 * but no dmId only the profile button appears, and with neither the row is left out, so that it
 * adds no gap to the card.
 */
function WaysToPeer({ item: { peer, dmId } }: { item: ChannelMatch }) {
  const t = useOwnTexts(TEXTS)
  if (!peer && !dmId) return null
  return (
    <View style={styles.buttons}>
      {peer && <Button {...BUTTON} look="secondary" label={t.profile} onPress={() => openProfile(peer.id)} />}
      {!!dmId && (
        <Button {...BUTTON} label={t.thread} onPress={() => openThread({ id: dmId, meetupId: null })} />
      )}
    </View>
  )
}

/**
 * Shown only while awaitsMember holds, thus not after the member has revealed nor once the match
 * is mutual or expired.
 */
function Answers({ item: { id }, onReveal, revealPending, onPass, passPending }: MatchCourseCardProps) {
  const t = useOwnTexts(TEXTS)
  return (
    <View style={styles.buttons}>
      <Button
        {...BUTTON}
        look="quiet"
        label={passPending ? t.passing : t.pass}
        disabled={passPending}
        onPress={() => onPass(id)}
      />
      <Button
        {...BUTTON}
        label={revealPending ? t.revealing : t.reveal}
        disabled={revealPending}
        onPress={() => onReveal(id)}
      />
    </View>
  )
}

/**
 * Revealing stays possible after a pass, through the same onReveal as on the full card. While it
 * runs the label is just "…", so the description keeps the full words for the button.
 */
function PassedMatch({ item, onReveal, revealPending }: MatchCourseCardProps) {
  const t = useOwnTexts(TEXTS)
  return (
    <StripedPanel color={MARITIME.line}>
      <View style={styles.passed}>
        <Text variant="small" tone="dim">
          {item.peerInitials} · {t.passed}
        </Text>
        <Button
          look="link"
          size="small"
          label={revealPending ? "…" : t.revealAfterAll}
          description={t.revealAfterAll}
          disabled={revealPending}
          onPress={() => onReveal(item.id)}
        />
      </View>
    </StripedPanel>
  )
}

const styles = StyleSheet.create({
  faded: { opacity: 0.72 },
  card: { gap: 10, padding: 14, paddingLeft: 18 },
  tags: { flexDirection: "row", flexWrap: "wrap", gap: 6 },
  buttons: { flexDirection: "row", gap: 10, maxWidth: 460 },
  passed: {
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "space-between",
    paddingHorizontal: 18,
    paddingVertical: 4,
  },
})
