/*
 * Frames one shelf in a paper panel with its own error catcher around it, so a shelf that fails to
 * draw is caught here and the shelves beside it are left alone.
 */
import type { ReactNode } from "react"
import { StyleSheet } from "react-native"
import { ErrorCatcher } from "@/ui/ErrorCatcher"
import { Pressable } from "@/ui/Pressable"
import { PaperPanel } from "@/ui/panels/PaperPanel"
import { CARD_ALBUM_PANEL_PADDING } from "./cardAlbumLayout"

/** One shelf of the album. With `onPress`, all of it leads to the full collection. */
export function AlbumPanel({ children, onPress }: { children: ReactNode; onPress?: () => void }) {
  const panel = (
    <ErrorCatcher>
      <PaperPanel screws={false} texture={false} contentStyle={styles.content}>
        {children}
      </PaperPanel>
    </ErrorCatcher>
  )
  // Shelves whose tiles and buttons take presses themselves pass no handler, so no outer pressable
  // is laid around them.
  if (!onPress) return panel
  return (
    <Pressable onPress={onPress} pressedStyle={styles.pressed}>
      {panel}
    </Pressable>
  )
}

const styles = StyleSheet.create({
  content: { gap: 12, paddingHorizontal: CARD_ALBUM_PANEL_PADDING, paddingVertical: 14 },
  pressed: { opacity: 0.86 },
})
