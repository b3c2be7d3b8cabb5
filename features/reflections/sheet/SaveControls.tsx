/*
 * Puts the conflict notice, the last save's failure and the two buttons below the form. The editor
 * decides whether saving is possible; this only shows its state and passes presses on.
 */
import { StyleSheet, View } from "react-native"
import { Button } from "@/ui/Button"
import { Notice } from "@/ui/Notice"
import { ConflictNotice } from "./ConflictNotice"
import type { ReflectionEditor } from "./useReflectionEditor"

function saveLabel({ isWriting, save, isSaved }: ReflectionEditor): string {
  // The order matters: a running retry reads as saving, and a failed update offers a retry rather
  // than an update. `isWriting` covers a running withdrawal as well.
  if (isWriting) return "正在保存…"
  if (save.failure) return "重试保存 →"
  return isSaved ? "更新回声 →" : "保存回声 →"
}

/** The foot of the form. What stands in the way of a save is said here, where it can't be scrolled out of sight. */
export function SaveControls({ editor, onLater }: { editor: ReflectionEditor; onLater: () => void }) {
  // While `conflict` is set the editor's `canSave` is false, so the notice has to be resolved
  // first.
  const { conflict, save } = editor
  return (
    <>
      {conflict && <ConflictNotice conflict={conflict} onResolve={editor.resolveConflict} />}
      <Notice tone="danger" text={save.failure} />
      <View style={styles.buttons}>
        <Button look="quiet" size="large" label="稍后再说" disabled={editor.isWriting} onPress={onLater} />
        <Button
          size="large"
          label={saveLabel(editor)}
          description={editor.isSaved ? "更新经历回声" : "保存经历回声"}
          busy={save.isRunning}
          disabled={!editor.canSave}
          onPress={editor.submit}
          style={styles.save}
        />
      </View>
    </>
  )
}

const styles = StyleSheet.create({
  buttons: { flexDirection: "row", gap: 10 },
  save: { flex: 1 },
})
