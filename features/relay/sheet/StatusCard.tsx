/*
 * Sums up a relay in one card: a status line, the shared item, whom the goal looks for, what
 * follows a match and which guide roles the item offers. The standing taken from the result sets
 * the icon, the colour and the status text together, while the goal supplies the wording about
 * people. The status line is a polite live region, so a change such as from preview to active can
 * be announced without a move of focus.
 */
import { StyleSheet, View } from "react-native"
import { joinFacts } from "@/core/textLine"
import { Icon } from "@/ui/Icon"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { useOwnTexts } from "@/ui/texts/locale"
import type { RelayGoal } from "../protocol/contracts"
import { type ContextRelayResult, standingOf } from "../protocol/relayResult"
import { GOAL_TEXTS } from "./contractTexts"

/**
 * Caps the roles on the card; later ones are dropped without a hint that there are more.
 */
const ROLES_SHOWN = 3

const TEXTS = {
  preview: ["预览 · 尚未发布", "PREVIEW · NOT PUBLISHED"],
  active: ["已开启 · 正在匹配", "ACTIVE · MATCHING"],
  paused: ["已暂停 · 不再匹配", "PAUSED · NOT MATCHABLE"],
  context: ["共同语境", "SHARED CONTEXT"],
  person: ["系统只会找", "THE SYSTEM WILL MATCH"],
  next: ["找到之后", "AFTER A MATCH"],
  roles: ["这个社群可能的带路角色", "POSSIBLE GUIDE ROLES"],
} as const

/**
 * Keyed by the values of standingOf, as are the first three entries of TEXTS. A new standing needs
 * an entry in both.
 */
const LOOKS = {
  preview: { icon: "eye-off", color: MARITIME.brassDeep },
  active: { icon: "radio", color: MARITIME.success },
  paused: { icon: "hand-left", color: MARITIME.danger },
} as const

export function StatusCard({ result, goal }: { result: ContextRelayResult; goal: RelayGoal }) {
  const t = useOwnTexts(TEXTS)
  const { person, next } = useOwnTexts(GOAL_TEXTS)[goal]
  const standing = standingOf(result)
  const { icon, color } = LOOKS[standing]
  // Without meta the whole chain stops at undefined and roles becomes an empty array. When meta
  // exists, bridgeRoles must be an array. Of five roles the first three are kept, in the order
  // received.
  const roles = result.item.meta?.bridgeRoles.slice(0, ROLES_SHOWN).map(({ role }) => role) ?? []
  return (
    <View style={[styles.card, { borderLeftColor: color }]}>
      <View style={styles.status}>
        <Icon name={icon} color={color} />
        <Text role="status" aria-live="polite" variant="small" bold style={{ color }}>
          {t[standing]}
        </Text>
      </View>
      <Fact name={t.context} text={result.item.title} variant="heading" />
      <Fact name={t.person} text={person} />
      <Fact name={t.next} text={next} />
      <Fact name={t.roles} text={joinFacts(...roles)} />
    </View>
  )
}

/**
 * A labelled line of the card. It leaves itself out when the text is empty, so the caller can pass
 * the roles without checking whether there are any.
 */
function Fact({
  name,
  text,
  variant = "small",
}: {
  name: string
  text: string
  variant?: "small" | "heading"
}) {
  if (!text) return null
  return (
    <View>
      <Text variant="kicker" tone="dim">
        {name}
      </Text>
      <Text variant={variant}>{text}</Text>
    </View>
  )
}

const styles = StyleSheet.create({
  card: {
    gap: 10,
    padding: 14,
    borderWidth: 1,
    borderLeftWidth: 3,
    borderColor: MARITIME.line,
    borderRadius: 8,
    backgroundColor: MARITIME.surface,
  },
  status: { flexDirection: "row", alignItems: "center", gap: 6 },
})
