/*
 * Draws the received and sent chips as a tab list. It holds no selection of its own: the caller
 * passes the current chip and learns of a press through onSelect, also when the pressed chip is
 * already the current one.
 */
import { Pressable, StyleSheet, View } from "react-native"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { useOwnTexts } from "@/ui/texts/locale"
import type { MeetChip } from "./place"

type MeetChipsProps = { current: MeetChip; unread: number; onSelect: (chip: MeetChip) => void }

export function MeetChips({ current, unread, onSelect }: MeetChipsProps) {
  const t = useOwnTexts({ in: ["收到", "Received"], out: ["我发出", "Sent"] })
  // Unread invitations are counted on the received chip alone, and a count of 0 is left out.
  const labels = { in: unread > 0 ? `${t.in} ${unread}` : t.in, out: t.out }
  return (
    <View role="tablist" style={styles.chips}>
      {(["in", "out"] as const).map((chip) => (
        <Pressable
          key={chip}
          role="tab"
          aria-selected={chip === current}
          hitSlop={6}
          onPress={() => onSelect(chip)}
          style={[styles.chip, chip === current && styles.current]}
        >
          <Text style={[styles.label, chip === current && styles.currentLabel]}>{labels[chip]}</Text>
        </Pressable>
      ))}
    </View>
  )
}

/**
 * Each chip has a bottom border of the same width, transparent until selected, so selecting one
 * doesn't shift its label.
 */
const styles = StyleSheet.create({
  chips: { flexDirection: "row", gap: 22 },
  chip: {
    minHeight: 40,
    outlineOffset: 2,
    justifyContent: "center",
    borderBottomWidth: 2,
    borderBottomColor: "transparent",
  },
  current: { borderBottomColor: MARITIME.red },
  label: { color: MARITIME.dim, fontSize: 14 },
  currentLabel: { color: MARITIME.ink, fontWeight: "700" },
})
