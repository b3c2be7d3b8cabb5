/*
 * Shows a thread in an inverted native list, which takes the newest message first and draws it at
 * the bottom. Each row also gets the time of its older neighbour, by which `TalkRow` decides
 * whether a new day begins.
 */
import { useImperativeHandle, useRef } from "react"
import { FlatList, StyleSheet } from "react-native"
import { useColumnStyle } from "@/ui/Column"
import type { TalkListProps, Timed } from "./TalkList.types"
import { TalkRow } from "./TalkRow"

/** The messages of a thread, the newest at the bottom. */
export function TalkList<Message extends Timed>(props: TalkListProps<Message>) {
  const { ref, messages, renderMessage, above, testID } = props
  const column = useColumnStyle()
  const list = useRef<FlatList<Message>>(null)
  useImperativeHandle(ref, () => ({
    // Inverted, the list has its newest end at offset 0, so the height of the content needn't be
    // known.
    showNewest: () => list.current?.scrollToOffset({ offset: 0, animated: true }),
  }))
  // The oldest message has no neighbour at `index + 1`, so its `olderTime` is undefined and the
  // day stands above it.
  return (
    <FlatList
      ref={list}
      testID={testID}
      inverted
      data={messages}
      keyExtractor={({ id }) => id}
      renderItem={({ item, index }) => (
        <TalkRow time={item.createdAt} olderTime={messages[index + 1]?.createdAt}>
          {renderMessage(item)}
        </TalkRow>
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

const styles = StyleSheet.create({
  list: { flex: 1 },
  messages: { paddingVertical: 12 },
})
