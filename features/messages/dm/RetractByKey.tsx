import { useState } from "react"
import { StyleSheet } from "react-native"
import { RETRACT_WINDOW_MS } from "@/core/writes/retractWindow"
import { Pressable } from "@/ui/Pressable"
import { Text } from "@/ui/Text"
import { useOwnTexts } from "@/ui/texts/locale"
import { useSecondsLeft } from "@/ui/useSecondsLeft"

type RetractByKeyProps = { createdAt: string; onPress: () => void }

/**
 * Takes a message back in a browser, where a keyboard can't hold it down. It shows beside the bubble while it has the
 * focus, and is there as long as the message can be taken back.
 */
export function RetractByKey({ createdAt, onPress }: RetractByKeyProps) {
  const t = useOwnTexts({
    retract: ["撤回", "Retract"],
    description: ["撤回这条消息", "Retract this message"],
  })
  const isOpen = useSecondsLeft(Date.parse(createdAt) + RETRACT_WINDOW_MS) > 0
  const [isFocused, setIsFocused] = useState(false)
  if (!isOpen) return null
  return (
    <Pressable
      aria-label={t.description}
      onFocus={() => setIsFocused(true)}
      onBlur={() => setIsFocused(false)}
      onPress={onPress}
      style={[styles.button, !isFocused && styles.unseen]}
    >
      <Text variant="small" tone="brass" bold>
        {t.retract}
      </Text>
    </Pressable>
  )
}

const styles = StyleSheet.create({
  button: {
    position: "absolute",
    right: "100%",
    bottom: 0,
    justifyContent: "center",
    marginRight: 4,
    paddingHorizontal: 6,
  },
  unseen: { opacity: 0, pointerEvents: "none" },
})
