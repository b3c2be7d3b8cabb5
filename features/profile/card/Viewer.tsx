/*
 * Centres its children on a near-black stage inside a full sheet. The same onClose goes to the
 * sheet and to the stage's Pressable, so a tap on the picture closes it too.
 */
import type { ReactNode } from "react"
import { StyleSheet } from "react-native"
import { Pressable } from "@/ui/Pressable"
import { MARITIME, withAlpha } from "@/ui/palette"
import { Sheet } from "@/ui/Sheet"
import { Text } from "@/ui/Text"

type ViewerProps = { visible: boolean; label: string; onClose: () => void; children: ReactNode }

/** Shows one picture large, until a tap anywhere. */
export function Viewer({ children, ...sheet }: ViewerProps) {
  return (
    <Sheet {...sheet} look="full">
      <Pressable onPress={sheet.onClose} style={styles.stage} pressedStyle={null}>
        {children}
        <Text variant="small" tone="onDarkDim">
          点击空白处关闭
        </Text>
      </Pressable>
    </Sheet>
  )
}

/**
 * Without flex the stage would shrink to its content, and taps beside the picture would miss it.
 */
const styles = StyleSheet.create({
  stage: {
    flex: 1,
    alignItems: "center",
    justifyContent: "center",
    gap: 18,
    backgroundColor: withAlpha(MARITIME.nearBlack, 0.94),
  },
})
