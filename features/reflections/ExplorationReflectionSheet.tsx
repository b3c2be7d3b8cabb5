import { useQueryClient } from "@tanstack/react-query"
import { type RefObject, useEffect, useEffectEvent } from "react"
import type { View } from "react-native"
import { useUser } from "@/core/session/InviteAuthProvider"
import { LoadingLine } from "@/ui/LoadingLine"
import { Sheet } from "@/ui/Sheet"
import { SheetContent } from "@/ui/SheetContent"
import { Text } from "@/ui/Text"
import { useWebFocusReturn } from "@/ui/useWebFocusReturn"
import { ReadFailure } from "./ReadFailure"
import {
  type ExplorationReflection,
  type ExplorationReflectionSource,
  reflectionSourceKey,
} from "./records/reflectionRecords"
import { refetchExplorationReflectionCollections } from "./reflectionCache"
import { ReflectionForm } from "./sheet/ReflectionForm"
import { SaveControls } from "./sheet/SaveControls"
import { SavedView } from "./sheet/SavedView"
import { useFirstAnswer } from "./sheet/useFirstAnswer"
import { useReflectionEditor } from "./sheet/useReflectionEditor"

type ExplorationReflectionSheetProps = {
  visible?: boolean
  source: ExplorationReflectionSource
  /** Names the experience, below the title. */
  contextLabel?: string
  onClose: () => void
  onSaved?: (reflection: ExplorationReflection) => void
  /** Called after a withdrawal, just before `onClose`. */
  onDeleted?: () => void
  /** The control that opened the sheet. It may be drawn anew meanwhile. */
  returnFocusRef?: RefObject<View | null>
}

/** Writes, edits or withdraws the reflection on one source. Its caller has asked the gate. */
export function ExplorationReflectionSheet({ visible = true, ...props }: ExplorationReflectionSheetProps) {
  const { user } = useUser()
  if (!visible || !user) return null
  return <OpenSheet key={`${user.id}:${reflectionSourceKey(props.source)}`} userId={user.id} {...props} />
}

function OpenSheet(props: ExplorationReflectionSheetProps & { userId: string }) {
  const { userId, source, contextLabel, onClose, onSaved, onDeleted, returnFocusRef } = props
  const cache = useQueryClient()
  const first = useFirstAnswer(source)
  const editor = useReflectionEditor({
    userId,
    source,
    firstAnswer: first.answer,
    onSaved,
    onWithdrawn() {
      onDeleted?.()
      onClose()
    },
  })
  useWebFocusReturn(returnFocusRef)

  // Left open unseen, it would keep its caller's own sheet hidden, or appear by itself after a later read.
  const isRefused = !editor && first.status === "not-offered"
  const giveUp = useEffectEvent(() => {
    refetchExplorationReflectionCollections(cache, userId)
    onClose()
  })
  useEffect(() => (isRefused ? giveUp() : undefined), [isRefused])
  if (isRefused) return null

  const isEditing = editor && editor.step !== "saved"
  return (
    <Sheet label="经历回声" closesOnBackdrop={false} onClose={() => !editor?.isWriting && onClose()}>
      <SheetContent
        kicker="EXPERIENCE ECHO · 经历回声"
        title="给自己留一小段回声"
        subtitle={
          !!contextLabel && (
            <Text variant="small" tone="dim" numberOfLines={2}>
              {contextLabel}
            </Text>
          )
        }
        closeLabel="关闭 ✕"
        closeDescription="关闭经历回声"
        closeDisabled={editor?.isWriting}
        onClose={onClose}
        footer={isEditing && <SaveControls editor={editor} onLater={onClose} />}
      >
        {isEditing && <ReflectionForm editor={editor} />}
        {editor?.step === "saved" && <SavedView onEdit={() => editor.goTo("form")} onDone={onClose} />}
        {!editor && first.status !== "failed" && <LoadingLine text="正在读取这段经历…" />}
        {!editor && first.status === "failed" && (
          <ReadFailure
            title="回声暂时没读出来"
            note="没有把读取失败当成空记录；可以重新读取。"
            retryDescription="重试读取经历回声"
            onRetry={first.retry}
          />
        )}
      </SheetContent>
    </Sheet>
  )
}
