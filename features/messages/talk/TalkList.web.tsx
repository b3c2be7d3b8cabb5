import { useImperativeHandle, useRef } from "react"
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
    showNewest: () => view.current?.scrollTo({ y: 0, animated: false }),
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
          <TalkRow
            key={message.id}
            time={message.createdAt}
            olderTime={messages[index + 1]?.createdAt}
            style={styles.row}
          >
            {renderMessage(message)}
          </TalkRow>
        ))
        .reverse()}
    </ScrollView>
  )
}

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
