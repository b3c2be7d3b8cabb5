import { InteractionManager } from "react-native"

const LONGEST_RUN_MS = 8

/**
 * react-native-web's FlatList waits for `requestIdleCallback` before it draws more rows. After a scroll Chromium may
 * not call that until something else moves, and the list stays blank. With a deadline it takes a timer instead.
 */
export function drawListBatchesPromptly(): void {
  InteractionManager.setDeadline(LONGEST_RUN_MS)
}
