/*
 * Queries the member's current actions, keeps those visible on the running platform and draws the
 * first few in a panel. The same filtered list feeds useWakeCard, which reports the card's status
 * and decides whether anything is drawn. Being a hook, it has to be called on each render, ahead
 * of the early return.
 */
import { useQuery } from "@tanstack/react-query"
import { Platform, StyleSheet, View } from "react-native"
import { currentActionsVisibleOnPlatform } from "@/core/actions/currentAction"
import { currentActionsQuery } from "@/core/queries/currentActions"
import { useUser } from "@/core/session/InviteAuthProvider"
import { CurrentActionRow } from "@/features/actions/CurrentActionRow"
import { Button } from "@/ui/Button"
import { openPage } from "@/ui/navigation"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { useOwnTexts } from "@/ui/texts/locale"
import { useWakeCard, type WakeCardProps } from "@/ui/useWakeCard"
import { WakePanel } from "../wake/WakePanel"

/**
 * The most rows drawn. The link to the full list shows only beyond it: 3 actions give three rows
 * and no link, 4 give three rows and the link.
 */
const SHOWN = 3

const TEXTS = {
  title: ["CURRENT RUNS · 正在发生", "CURRENT RUNS · IN PROGRESS"],
  lead: [
    "自己想试的、下一场想去的、正在同行的，都从真实状态继续",
    "Things to try, next activities, and shared journeys all continue from real status",
  ],
  more: ["继续查看 →", "See all →"],
  moreLabel: ["继续查看正在发生的行动", "See all current actions"],
} as const

/**
 * Only the top border is left, so the button closes the list like one more row.
 */
const MORE_LOOK = {
  box: { borderWidth: 0, borderTopWidth: 1, borderRadius: 0, borderColor: MARITIME.hairline },
  text: { color: MARITIME.purple },
}

/** The most urgent of what the member has under way. */
export function CurrentActionsCard({ onStatusChange }: WakeCardProps) {
  const t = useOwnTexts(TEXTS)
  const { user } = useUser()
  const read = useQuery(currentActionsQuery(user?.id))
  // An empty list stands in until data arrives, so the filter and the count below work from the
  // first render.
  const actions = currentActionsVisibleOnPlatform(read.data?.actions ?? [], Platform.OS)
  // The count is taken after the platform filter: a member whose actions are all hidden here has
  // no content.
  if (!useWakeCard(read, { hasContent: actions.length > 0, onStatusChange })) return null

  // The last row is found by identity within this slice, so the third row counts as last even when
  // the link follows it.
  const shown = actions.slice(0, SHOWN)
  return (
    <WakePanel mark="◎" eyebrow={t.title} accent={MARITIME.purple}>
      <Text variant="caption" tone="dim">
        {t.lead}
      </Text>
      <View style={styles.rows}>
        {shown.map((action) => (
          <CurrentActionRow key={action.id} action={action} last={action === shown.at(-1)} />
        ))}
        {actions.length > SHOWN && (
          <Button
            label={t.more}
            description={t.moreLabel}
            look={MORE_LOOK}
            onPress={() => openPage("/actions")}
          />
        )}
      </View>
    </WakePanel>
  )
}

const styles = StyleSheet.create({
  // The rows bring their own padding, and reach to the panel's inner frame.
  rows: { marginHorizontal: -11, marginBottom: -11, borderTopWidth: 1, borderColor: MARITIME.hairline },
})
