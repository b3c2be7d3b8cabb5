/*
 * Draws one direct message for sight, screen reader and keyboard alike. The words are built once
 * and framed by who wrote them: own messages go to `onRetract`, by a long press or, in a browser,
 * by the `RetractByKey` button, and the other's are followed by the report and block actions. Both
 * ways of retracting call the same handler with the same message.
 */
import { Platform, View } from "react-native"
import { clockOf } from "@/core/localTime"
import { Pressable } from "@/ui/Pressable"
import { SpokenOnly } from "@/ui/SpokenOnly"
import { Text } from "@/ui/Text"
import { useOwnTexts } from "@/ui/texts/locale"
import { UgcContentActions } from "@/ui/UgcContentActions"
import { bubbleStyles } from "../talk/bubbleStyles"
import { RetractByKey } from "./RetractByKey"
import type { DmMessage } from "./thread"

const LONG_PRESS_MS = 350

/**
 * Decides whether an own bubble gets the keyboard way of retracting.
 */
const IS_BROWSER = Platform.OS === "web"

export type BubbleActions = {
  onRetract: (message: DmMessage) => void
  onHandled: (outcome: "reported" | "blocked") => void
}

type DmBubbleProps = { message: DmMessage; peerName: string; actions: BubbleActions }

/** One message: the member's own can be taken back by a long press, the other's can be reported. */
export function DmBubble({ message, peerName, actions }: DmBubbleProps) {
  const t = useOwnTexts({ you: ["你", "You"] })
  // Side and colour tell only the eye who is speaking, so a name is put in front for screen
  // readers.
  const words = (
    <>
      <SpokenOnly text={`${message.fromMe ? t.you : peerName}: `} />
      <Text variant="reading" tone={message.fromMe ? "onDark" : "ink"}>
        {message.content}
      </Text>
      <Text variant="meta" tone={message.fromMe ? "onDarkDim" : "dim"} style={bubbleStyles.time}>
        {clockOf(message.createdAt)}
      </Text>
    </>
  )
  if (message.fromMe) {
    // In a browser the bubble leaves the tab order, as the keyboard can't hold it down; Tab
    // reaches the button inside it instead, for as long as the message can be retracted.
    return (
      <Pressable
        tabIndex={IS_BROWSER ? -1 : undefined}
        delayLongPress={LONG_PRESS_MS}
        onLongPress={() => actions.onRetract(message)}
        style={[bubbleStyles.bubble, bubbleStyles.own]}
      >
        {words}
        {IS_BROWSER && (
          <RetractByKey createdAt={message.createdAt} onPress={() => actions.onRetract(message)} />
        )}
      </Pressable>
    )
  }
  return (
    <>
      <View style={[bubbleStyles.bubble, bubbleStyles.peers]}>{words}</View>
      <UgcContentActions
        targetType="dm_message"
        targetId={message.id}
        shownAs={["dm_message", message.createdAt]}
        testIDPrefix={`dm-message-${message.id}`}
        onHandled={actions.onHandled}
        style={bubbleStyles.safety}
      />
    </>
  )
}
