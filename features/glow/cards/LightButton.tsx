/*
 * Draws the text button that lights a candidate and, once the light is lit or unlocked, leads to
 * the bottle page instead. Label, tone and press action are all chosen from the same LightState,
 * but each weighs its fields in a different order.
 */
import { StyleSheet } from "react-native"
import { haptics } from "@/platform/haptics"
import { openPage } from "@/ui/navigation"
import { Pressable } from "@/ui/Pressable"
import { Text } from "@/ui/Text"
import type { ActionLock } from "../state/useLights"

/**
 * Being a Record over ActionLock, this fails to compile when a new lock has no label.
 */
const LOCK_LABELS: Record<ActionLock, string> = {
  readiness: "状态确认后亮",
  baseline: "基线后亮",
  participation: "入池后亮",
}

export type LightState = { lit: boolean; unlocked: boolean; actionLock: ActionLock | undefined }

/**
 * Unlocked wins over a lock, and a lock wins over lit.
 */
function labelOf({ lit, unlocked, actionLock }: LightState): string {
  if (unlocked) return "已解锁"
  if (actionLock) return LOCK_LABELS[actionLock]
  return lit ? "已亮" : "亮灯"
}

function openLetters() {
  haptics.selectionTick()
  openPage("/bottle")
}

/** A locked one still takes the press, so that the screen can say what is missing. */
export function LightButton({ onGlow, ...state }: LightState & { onGlow: () => void }) {
  const label = labelOf(state)
  const freeTone = state.lit ? "danger" : "brass"
  // A lock dims the button whatever its label says, so the free tone shows only without one.
  const tone = state.actionLock ? "dim" : freeTone
  return (
    <Pressable
      aria-label={label}
      hitSlop={6}
      onPress={state.lit || state.unlocked ? openLetters : onGlow}
      style={styles.button}
      pressedStyle={styles.pressed}
    >
      <Text variant="heading" tone={tone} numberOfLines={1}>
        {label}
      </Text>
      <Text aria-hidden variant="small" tone={tone}>
        →
      </Text>
    </Pressable>
  )
}

const styles = StyleSheet.create({
  button: {
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "flex-end",
    gap: 6,
    minWidth: 76,
    minHeight: 32,
  },
  pressed: { opacity: 0.62 },
})
