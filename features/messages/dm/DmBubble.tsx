import { View } from "react-native"
import { clockOf } from "@/core/localTime"
import { Pressable } from "@/ui/Pressable"
import { Text } from "@/ui/Text"
import { UgcContentActions } from "@/ui/UgcContentActions"
import { bubbleStyles } from "../talk/bubbleStyles"
import type { DmMessage } from "./thread"

const LONG_PRESS_MS = 350

export type BubbleActions = {
  onRetract: (message: DmMessage) => void
  onHandled: (message: DmMessage, outcome: "reported" | "blocked") => void
}

/** One message: the member's own can be taken back by a long press, the other's can be reported. */
export function DmBubble({ message, actions }: { message: DmMessage; actions: BubbleActions }) {
  const words = (
    <>
      <Text variant="reading" tone={message.fromMe ? "onDark" : "ink"}>
        {message.content}
      </Text>
      <Text variant="meta" tone={message.fromMe ? "onDarkDim" : "dim"} style={bubbleStyles.time}>
        {clockOf(message.createdAt)}
      </Text>
    </>
  )
  if (message.fromMe) {
    return (
      <Pressable
        delayLongPress={LONG_PRESS_MS}
        onLongPress={() => actions.onRetract(message)}
        style={[bubbleStyles.bubble, bubbleStyles.own]}
      >
        {words}
      </Pressable>
    )
  }
  return (
    <>
      <View style={[bubbleStyles.bubble, bubbleStyles.peers]}>{words}</View>
      <UgcContentActions
        targetType="dm_message"
        targetId={message.id}
        testIDPrefix={`dm-message-${message.id}`}
        onHandled={(outcome) => actions.onHandled(message, outcome)}
        style={bubbleStyles.safety}
      />
    </>
  )
}
