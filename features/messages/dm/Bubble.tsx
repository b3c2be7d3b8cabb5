/*
 * Draws one direct message as a bubble, on the right for the member's own and on the left for the
 * other's. Text and time are built once and put into either frame. The own frame answers a long
 * press with `onRetract`, while the other's has the report and block actions below it, whose
 * outcome goes to `onHandled` together with the message.
 */
import { StyleSheet, View } from "react-native"
import { Pressable } from "@/ui/Pressable"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { UgcContentActions } from "@/ui/UgcContentActions"
import { clockOf } from "./messageTime"
import type { DmMessage } from "./thread"

/**
 * How long a finger has to rest on an own bubble, in milliseconds.
 */
const LONG_PRESS_MS = 350

export type BubbleActions = {
  onRetract: (message: DmMessage) => void
  onHandled: (message: DmMessage, outcome: "reported" | "blocked") => void
}

/** One message: the member's own can be taken back by a long press, the other's can be reported. */
export function Bubble({ message, actions }: { message: DmMessage; actions: BubbleActions }) {
  // Shared by both frames; the tones follow `fromMe` because own bubbles are nearly black and need
  // light text.
  const words = (
    <>
      <Text variant="reading" tone={message.fromMe ? "onDark" : "ink"}>
        {message.content}
      </Text>
      <Text variant="meta" tone={message.fromMe ? "onDarkDim" : "dim"} style={styles.time}>
        {clockOf(message.createdAt)}
      </Text>
    </>
  )
  if (message.fromMe) {
    return (
      <Pressable
        delayLongPress={LONG_PRESS_MS}
        onLongPress={() => actions.onRetract(message)}
        style={[styles.bubble, styles.own]}
      >
        {words}
      </Pressable>
    )
  }
  // The actions are a sibling of the bubble and not inside it, so the parent lays them out as an
  // element of their own.
  return (
    <>
      <View style={[styles.bubble, styles.peers]}>{words}</View>
      <UgcContentActions
        targetType="dm_message"
        targetId={message.id}
        testIDPrefix={`dm-message-${message.id}`}
        onHandled={(outcome) => actions.onHandled(message, outcome)}
        style={styles.safety}
      />
    </>
  )
}

const styles = StyleSheet.create({
  bubble: { maxWidth: "78%", paddingHorizontal: 14, paddingTop: 8, paddingBottom: 5, borderRadius: 16 },
  own: { alignSelf: "flex-end", borderBottomRightRadius: 4, backgroundColor: MARITIME.nearBlack },
  peers: {
    alignSelf: "flex-start",
    borderWidth: 1,
    borderColor: MARITIME.line,
    borderBottomLeftRadius: 4,
    backgroundColor: MARITIME.surface,
  },
  time: { alignSelf: "flex-end" },
  // Its buttons are tall enough to be hit; what is seen of them stays close to the bubble.
  safety: { marginTop: -9, marginBottom: -13, marginLeft: 8, opacity: 0.85 },
})
