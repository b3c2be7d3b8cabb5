import { StyleSheet } from "react-native"
import { CheckMark } from "@/ui/CheckMark"
import { Pressable } from "@/ui/Pressable"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"

type ConsentBoxProps = { statement: string; checked: boolean; onChange: (next: boolean) => void }

/** A statement that whoever starts a game ticks. */
export function ConsentBox({ statement, checked, onChange }: ConsentBoxProps) {
  return (
    <Pressable
      role="checkbox"
      aria-checked={checked}
      aria-label={statement}
      onPress={() => onChange(!checked)}
      style={styles.row}
    >
      <CheckMark checked={checked} />
      <Text variant="small" tone="soft" style={styles.statement}>
        {statement}
      </Text>
    </Pressable>
  )
}

const styles = StyleSheet.create({
  row: {
    flexDirection: "row",
    gap: 10,
    padding: 12,
    borderWidth: 1,
    borderRadius: 10,
    borderColor: MARITIME.line,
    backgroundColor: MARITIME.veil,
  },
  statement: { flex: 1 },
})
