/*
 * Shows a receipt for the first check-in in the member's list: its title, date, visibility and
 * note, with a link to the deed. The user's id selects the query, and useWakeCard decides from the
 * read and the presence of a check-in whether the card appears. Pressing the link resolves the
 * deed to a scene and opens its page.
 */
import { useQuery } from "@tanstack/react-query"
import { StyleSheet, View } from "react-native"
import { type DeedVisibility, deedCheckinDateLabel, deedCheckinVisibility } from "@/core/deedCheckin"
import { deedScenePath, resolveDeedScene } from "@/core/deeds/deedScene"
import { deedCheckinsQuery } from "@/core/queries/deedCheckins"
import { useUser } from "@/core/session/InviteAuthProvider"
import { BUTTON_LOOKS, Button } from "@/ui/Button"
import { openPage } from "@/ui/navigation"
import { MARITIME, withAlpha } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { useNow } from "@/ui/useNow"
import { useWakeCard, type WakeCardProps } from "@/ui/useWakeCard"
import { WakePanel } from "../wake/WakePanel"

const GREEN = "#485b3b"
/**
 * Copies the shared link look and replaces its text style as a whole, so nothing else of the
 * original `text` entry is kept.
 */
const LINK_LOOK = { ...BUTTON_LOOKS.link, text: { color: GREEN } }

/**
 * Each ending carries its own leading punctuation because it is joined straight onto the sentence
 * about the date.
 */
const WHO_SEES_IT: Record<DeedVisibility, string> = {
  named: "，也已经同步到你的名片。",
  anon: "；这笔可匿名展示。",
  private: "；这笔只对自己可见。",
}

function openDeed(deedId: string): void {
  const scene = resolveDeedScene({ contextType: "deed", contextId: deedId })
  // A deed that resolves to no scene still leads somewhere: the general list of deeds.
  openPage(scene ? deedScenePath(scene) : "/deeds")
}

/** The receipt for the deed that the member has done last. */
export function PersonalDeedCard({ onStatusChange }: WakeCardProps) {
  const { user } = useUser()
  const now = useNow()
  const read = useQuery(deedCheckinsQuery(user?.id))
  // Relies on the query giving the latest check-in first; nothing is sorted here. An empty list
  // gives undefined and so no card.
  const checkin = read.data?.checkins[0]
  // The hook is called before the plain test so that it runs on every render, with or without a
  // check-in.
  if (!useWakeCard(read, { hasContent: !!checkin, onStatusChange }) || !checkin) return null

  const { deedId, title, completedAt, note } = checkin
  return (
    <View testID="today-wake-personal-deed">
      <WakePanel mark="✓" eyebrow="DEED RECEIPT · 完成回执" accent={GREEN} style={styles.panel}>
        <View style={styles.words}>
          <Text variant="heading" style={styles.title}>
            最近完成 · {title}
          </Text>
          <Text variant="small" tone="dim">
            {deedCheckinDateLabel(completedAt, now)}记入航迹{WHO_SEES_IT[deedCheckinVisibility(checkin)]}
          </Text>
        </View>
        {!!note && (
          <Text variant="small" tone="soft" numberOfLines={2} style={styles.note}>
            {note}
          </Text>
        )}
        <Button
          label="查看这笔回执 →"
          description={`查看完成回执，${title}`}
          look={LINK_LOOK}
          size="small"
          onPress={() => openDeed(deedId)}
          style={styles.link}
        />
      </WakePanel>
    </View>
  )
}

/**
 * The negative margin takes back some of the height that the link's button adds to the panel.
 */
const styles = StyleSheet.create({
  panel: { borderColor: withAlpha(GREEN, 0.4), backgroundColor: MARITIME.notice },
  words: { gap: 2 },
  title: { fontWeight: "900" },
  note: { paddingLeft: 10, borderLeftWidth: 2, borderLeftColor: withAlpha(GREEN, 0.5) },
  link: { alignSelf: "flex-start", marginVertical: -6 },
})
