/*
 * Warns that the reflection was changed or withdrawn elsewhere, with one button whose words follow
 * the conflict's status. What a press does is left to `onResolve`.
 */
import { View } from "react-native"
import { Button } from "@/ui/Button"
import { Notice } from "@/ui/Notice"
import { useWebFocusWhenActive } from "@/ui/useWebFocusWhenActive"
import type { Conflict } from "./useReflectionEditor"

/**
 * Typed by status, so a new conflict status won't compile until it has its words here.
 */
const BUTTON: Record<Conflict["status"], { label: string; description: string }> = {
  reading: { label: "正在读取…", description: "重新读取经历回声最新版本" },
  unread: { label: "重新读取最新版本", description: "重新读取经历回声最新版本" },
  known: { label: "已确认 · 继续编辑", description: "确认最新版本并继续编辑" },
}

export function ConflictNotice({ conflict, onResolve }: { conflict: Conflict; onResolve: () => void }) {
  const ref = useWebFocusWhenActive(true)
  // `tabIndex` -1 lets code focus the group without making it a tab stop.
  return (
    <View ref={ref} role="group" aria-label="经历回声冲突" tabIndex={-1}>
      <Notice
        tone="danger"
        text="另一处已经更新或撤回了这条回声。不会自动覆盖；请先确认最新版本，再决定是否保留当前草稿。"
      >
        <Button
          {...BUTTON[conflict.status]}
          look="secondary"
          size="small"
          busy={conflict.status === "reading"}
          onPress={onResolve}
        />
      </Notice>
    </View>
  )
}
