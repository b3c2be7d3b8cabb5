/*
 * Confirms that the reflection was saved and offers to go on editing or to finish. Both ways out
 * are the caller's callbacks.
 */
import { StyleSheet, View } from "react-native"
import { Button } from "@/ui/Button"
import { CompassMark } from "@/ui/CompassMark"
import { Text } from "@/ui/Text"
import { useWebFocusWhenActive } from "@/ui/useWebFocusWhenActive"

export function SavedView({ onEdit, onDone }: { onEdit: () => void; onDone: () => void }) {
  // The ref goes to the finishing button, so on the web the focus lands there when this view
  // replaces the form.
  const doneRef = useWebFocusWhenActive(true)
  // The title is a polite live region, so a screen reader can announce the save without
  // interrupting.
  return (
    <>
      <View style={styles.words}>
        <CompassMark size={56} />
        <Text role="status" aria-live="polite" variant="title" centered>
          回声已保存
        </Text>
        <Text variant="small" tone="dim" centered>
          这是一条独立的自我记录，之后仍可回来修改。
        </Text>
      </View>
      <View style={styles.buttons}>
        <Button
          look="secondary"
          size="large"
          label="继续编辑"
          description="继续编辑经历回声"
          onPress={onEdit}
          style={styles.button}
        />
        <Button
          ref={doneRef}
          size="large"
          label="完成"
          description="完成经历回声"
          onPress={onDone}
          style={styles.button}
        />
      </View>
    </>
  )
}

/**
 * Equal `flex` gives both buttons the same width.
 */
const styles = StyleSheet.create({
  words: { alignItems: "center", gap: 8, paddingVertical: 20 },
  buttons: { flexDirection: "row", gap: 10 },
  button: { flex: 1 },
})
