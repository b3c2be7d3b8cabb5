/*
 * Draws a toggle for marking an item as something to try, with a line below on who can see the
 * mark. It holds no commitment state: the caller passes committed and pending and gets presses
 * back through onToggle. Wording follows the given language or else the member's own, and the
 * colours derive from one accent.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native"
import { Pressable } from "@/ui/Pressable"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { useLocale } from "@/ui/texts/locale"
import { type Language, textsIn } from "@/ui/texts/pairs"

/**
 * Each pair holds Chinese first and English second. The peers entry holds functions, as English
 * changes its wording for a total of one.
 */
const TEXTS = {
  add: ["想试", "Want to try"],
  remove: ["✓ 已想试 · 取消", "✓ WANT TO TRY · REMOVE"],
  spokenRemove: ["取消想试", "Remove from want to try"],
  spokenHint: [
    "加入个人行动清单；不会进入撮合池，想试同一件事的人可以互相看见",
    "Adds this to your action list without entering matching; people who want to try the same thing can see one another",
  ],
  visible: ["想试同一件事的人会互相看见", "People who want to try the same thing can see one another"],
  first: ["你是第一个 · 之后想试的人会看见你", "You are first · future peers who want to try can see you"],
  peers: [
    (total: number) => `还有 ${total} 位同学也想试 · 你们能互相看见`,
    (total: number) =>
      `${total} ${total === 1 ? "peer also wants" : "peers also want"} to try · you can see one another`,
  ],
} as const

const CREAM = "rgba(255,252,245,0.92)"

type Props = {
  itemId: string
  title: string
  committed: boolean
  pending: boolean
  /** Written "#rrggbb". */
  accent?: string
  /**
   * Gets the state before the press, not the wanted one: true means the mark is to be removed.
   */
  onToggle: (itemId: string, committed: boolean) => void
  /** How many others marked the item, where that is known. */
  peerTotal?: number
  /** Leaves the line alone, for what the member has done already. */
  hidesButton?: boolean
  testIDs?: { toggle: string; hint: string }
  /** For a screen that has only one, whatever the member's. */
  language?: Language
  style?: StyleProp<ViewStyle>
}

/** The "want to try" button of an activity, a course or a deed, over a line that says who will see the mark. */
export function ActivityCommitmentAction({
  itemId,
  title,
  committed,
  pending,
  accent = MARITIME.brassDeep,
  onToggle,
  peerTotal,
  hidesButton,
  testIDs = { toggle: `activity-commitment-toggle-${itemId}`, hint: `activity-commitment-hint-${itemId}` },
  language,
  style,
}: Props) {
  const [ownLanguage] = useLocale()
  const t = textsIn(TEXTS, language ?? ownLanguage)
  // The count matters only once the member has marked the item; before that the general line shows
  // even if peers are known.
  const peers = committed ? peerTotal : undefined
  // Zero means the member is the first, while undefined means the count is unknown or not yet
  // relevant. A positive count uses the peers text instead, in the accent colour.
  const hintWithoutPeers = peers === 0 ? t.first : t.visible
  // Two hex digits are appended as opacity: 99 is 60%, 80 is 50% and 0d about 5%. This is why the
  // accent needs six digits; "#abc" would become the invalid "#abc99".
  const colors = committed
    ? { borderColor: `${accent}99`, backgroundColor: `${accent}0d` }
    : { borderColor: `${accent}80`, backgroundColor: CREAM }
  // While pending the button is dimmed and disabled, so a second press cannot call onToggle. The
  // hint stays when the button is hidden.
  return (
    <View testID={`activity-commitment-${itemId}`} style={[styles.control, style]}>
      {!hidesButton && (
        <Pressable
          testID={testIDs.toggle}
          aria-label={`${committed ? t.spokenRemove : t.add} · ${title}`}
          aria-pressed={committed}
          accessibilityHint={t.spokenHint}
          accessibilityState={{ selected: committed }}
          disabled={pending}
          onPress={() => onToggle(itemId, committed)}
          style={[styles.button, colors, pending && styles.pending]}
        >
          <Text variant="small" bold centered style={committed && { color: accent }}>
            {committed ? t.remove : t.add}
          </Text>
        </Pressable>
      )}
      <Text testID={testIDs.hint} variant="caption" tone="dim" centered style={!!peers && { color: accent }}>
        {peers ? t.peers(peers) : hintWithoutPeers}
      </Text>
    </View>
  )
}

const styles = StyleSheet.create({
  control: { gap: 4 },
  button: { minHeight: 44, justifyContent: "center", paddingHorizontal: 14, borderWidth: 1, borderRadius: 6 },
  pending: { opacity: 0.48 },
})
