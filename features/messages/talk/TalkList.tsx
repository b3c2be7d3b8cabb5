import type { ReactElement, ReactNode, Ref } from "react"
import { FlatList, StyleSheet, View } from "react-native"
import { useColumnStyle } from "@/ui/Column"
import { Tag } from "@/ui/Tag"
import { useLocale } from "@/ui/texts/locale"
import { dayLabel, sameDay } from "../dm/messageTime"

type TalkListProps<Message> = {
  /** The newest first. */
  messages: readonly Message[]
  renderMessage: (message: Message) => ReactNode
  /** Before the oldest message. */
  above?: ReactElement | null
  listRef: Ref<FlatList<Message>>
  testID: string
}

/** The messages of a thread, the newest at the bottom; above the first one of a day stands which day it is. */
export function TalkList<Message extends { id: string; createdAt: string }>(props: TalkListProps<Message>) {
  const { messages, renderMessage, above, listRef, testID } = props
  const column = useColumnStyle()
  return (
    <FlatList
      ref={listRef}
      testID={testID}
      inverted
      data={messages}
      keyExtractor={({ id }) => id}
      renderItem={({ item, index }) => (
        <View style={styles.message}>
          <DayDivider time={item.createdAt} olderTime={messages[index + 1]?.createdAt} />
          {renderMessage(item)}
        </View>
      )}
      // In an inverted list the footer stands above the messages.
      ListFooterComponent={above}
      maintainVisibleContentPosition={{ minIndexForVisible: 0, autoscrollToTopThreshold: 80 }}
      initialNumToRender={12}
      maxToRenderPerBatch={8}
      windowSize={9}
      keyboardShouldPersistTaps="handled"
      style={styles.list}
      contentContainerStyle={[column, styles.messages]}
    />
  )
}

function DayDivider({ time, olderTime }: { time: string; olderTime: string | undefined }) {
  const [language] = useLocale()
  if (olderTime && sameDay(olderTime, time)) return null
  return <Tag tone="brass" label={dayLabel(time, language)} style={styles.day} />
}

const styles = StyleSheet.create({
  list: { flex: 1 },
  messages: { paddingVertical: 12 },
  message: { paddingVertical: 5 },
  day: { alignSelf: "center", marginTop: 10, marginBottom: 14 },
})
