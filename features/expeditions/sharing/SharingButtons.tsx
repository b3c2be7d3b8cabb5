/*
 * Shows one button that starts or stops the sharing, and a second one to retry when a withdrawal
 * has failed. Both the look and the action follow the store's snapshot, so two copies given the
 * same store agree.
 */
import { useSyncExternalStore } from "react"
import { Button } from "@/ui/Button"
import { MARITIME } from "@/ui/palette"
import { tintedLook } from "../parts/tintedLook"
import type { PositionSharing, SharingState } from "./positionSharing"

/**
 * The order matters: work under way hides every other state, and a held position comes before the
 * error text.
 */
function shareLabel({ revoke, isBusy, position }: SharingState): string {
  if (isBusy || revoke === "pending") return "正在撤销旧点…"
  if (position) return "关闭本局位置共享"
  return revoke === "error" ? "撤销未成功 · 请先重试" : "同意并开启本局位置共享"
}

type SharingButtonsProps = {
  sharing: PositionSharing
  tone?: string
  /** Where the map is not shown: there sharing can be ended, but not begun. */
  onlyToEnd?: boolean
}

export function SharingButtons({ sharing, tone = MARITIME.ink, onlyToEnd }: SharingButtonsProps) {
  const state = useSyncExternalStore(sharing.subscribe, sharing.getSnapshot)
  const isSharing = state.position !== undefined
  // With `onlyToEnd` the buttons remain while there is a point to end, a step to wait for or a
  // failed withdrawal to retry. In the plain "ready" state nothing is drawn, as the button would
  // then begin sharing.
  if (onlyToEnd && !isSharing && !state.isBusy && state.revoke !== "error") return null
  return (
    <>
      <Button
        label={shareLabel(state)}
        icon="location"
        isIconFilled={isSharing}
        look={tintedLook(isSharing ? MARITIME.success : tone)}
        busy={state.isBusy || state.revoke === "pending"}
        disabled={state.revoke !== "ready"}
        onPress={isSharing ? sharing.stopSharing : sharing.startSharing}
      />
      {state.revoke === "error" && (
        <Button
          look={tintedLook(MARITIME.danger)}
          label="重试撤销位置共享 →"
          onPress={sharing.revokeOldPresence}
        />
      )}
    </>
  )
}
