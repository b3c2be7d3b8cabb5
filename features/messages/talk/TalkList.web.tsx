import { memo, useImperativeHandle, useRef } from "react"
import { ScrollView, StyleSheet, View, type ViewStyle } from "react-native"
import { useColumnStyle } from "@/ui/Column"
import { useDrawnInSteps } from "@/ui/useDrawnInSteps"
import type { TalkListProps, Timed } from "./TalkList.types"
import { TalkRow } from "./TalkRow"

/** More than a window holds. */
const FIRST_DRAWN = 12

/**
 * The same for a browser, where a screen reader and the keyboard go by the order of the elements: an inverted list
 * would be read from the newest message back. This one begins with the oldest, and its view begins at the end.
 */
export function TalkList<Message extends Timed>(props: TalkListProps<Message>) {
  const { ref, messages, renderMessage, above, testID } = props
  const column = useColumnStyle()
  const view = useRef<ScrollView>(null)
  useImperativeHandle(ref, () => ({
    // At once: what is added while the view moves would hold it back.
    showNewest: () => view.current?.scrollToEnd({ animated: false }),
  }))
  const isWhole = useDrawnInSteps(1) === 1
  const drawn = isWhole ? messages : messages.slice(0, FIRST_DRAWN)
  return (
    <ScrollView
      ref={view}
      testID={testID}
      style={[styles.list, styles.fromTheEnd]}
      contentContainerStyle={[column, styles.messages]}
    >
      {isWhole && <View style={styles.above}>{above}</View>}
      {drawn
        .map((message, index) => (
          <Row
            key={message.id}
            message={message}
            olderTime={messages[index + 1]?.createdAt}
            draw={renderMessage}
          />
        ))
        .reverse()}
    </ScrollView>
  )
}

type RowProps<Message> = {
  message: Message
  olderTime: string | undefined
  draw: TalkListProps<Message>["renderMessage"]
}

function MessageRow<Message extends Timed>({ message, olderTime, draw }: RowProps<Message>) {
  return (
    <TalkRow time={message.createdAt} olderTime={olderTime} style={styles.row}>
      {draw(message)}
    </TalkRow>
  )
}

/** Memoized, since whatever the thread loads would otherwise draw each of its messages anew. */
const Row = memo(MessageRow) as typeof MessageRow

const styles = StyleSheet.create({
  list: { flex: 1 },
  // The view's zero is the end of its content, where it stays when something is added above or below.
  fromTheEnd: { flexDirection: "column-reverse" },
  messages: { paddingVertical: 12 },
  // The browser would keep this in its place, and move the messages that are being read out of sight.
  above: { overflowAnchor: "none" } as ViewStyle,
  // Only what is near the window is laid out.
  row: { contentVisibility: "auto", containIntrinsicSize: "auto 90px" } as ViewStyle,
})
