/*
 * Draws the conversation as a list that keeps its end in view. The list subscribes to the turn ids
 * and the status, while each row subscribes to its own turn, so text added to a reply reaches its
 * row without passing through the list. A single `follower` does the scrolling: it is attached to
 * the inner scroll view, is linked to the drag reports, and is prompted by a changed number of
 * turns, the start or end of a reply, the keyboard and a changed content size.
 */
import { useEffect, useState, useSyncExternalStore } from "react"
import { FlatList, Keyboard, type ScrollView, StyleSheet } from "react-native"
import type { PortraitPct } from "@/core/queries/portraitPct"
import { listGap } from "@/ui/listGap"
import { COLUMN } from "./column"
import type { Conversation } from "./conversation"
import { createDragReports } from "./dragReports"
import { createEndFollower, type EndFollower } from "./endFollower"
import { MessageItem } from "./messages/MessageItem"

type TurnProps = {
  id: string
  /** The reply that is still coming belongs to this turn. */
  isReplying: boolean
  isLast: boolean
  conversation: Conversation
  portrait: PortraitPct | undefined
  onChipPress: (text: string) => void
}

const TurnGap = listGap(16)

/** Follows its own turn, so that a growing reply draws nothing but itself. */
function Turn({ id, isReplying, isLast, conversation, portrait, onChipPress }: TurnProps) {
  // `getTurn` must return the same object until that turn changes. A new object on each call would
  // keep React rendering, and replacing unchanged turns would redraw their rows for nothing.
  const turn = useSyncExternalStore(conversation.subscribe, () => conversation.getTurn(id))
  // The ids and the turn are read through separate subscriptions, so a row can be asked to draw
  // just after its turn has gone, as when the conversation is cleared.
  if (!turn) return null
  return (
    <MessageItem
      msg={turn}
      isLast={isLast}
      loading={isReplying}
      onChipPress={onChipPress}
      userKind={portrait?.kind ?? null}
      userPct={portrait?.pct ?? null}
    />
  )
}

type Props = {
  conversation: Conversation
  portrait: PortraitPct | undefined
  onChipPress: (text: string) => void
}

/** The list's own way to its end stops short of its padding, so the scroll view inside is asked. */
function follow(follower: EndFollower, list: FlatList | null): void {
  const scrollView = list?.getScrollResponder() as ScrollView | null | undefined
  // React calls the ref with null when the list goes away; undefined is attached then, so the
  // follower holds no way to scroll a list that is gone.
  follower.attach(scrollView ? (animated) => scrollView.scrollToEnd({ animated }) : undefined)
}

export function TurnList({ conversation, portrait, onChipPress }: Props) {
  const turnIds = useSyncExternalStore(conversation.subscribe, conversation.getTurnIds)
  const { isReplying } = useSyncExternalStore(conversation.subscribe, conversation.getStatus)
  // Both objects are made once per mount, and the drag reports are bound to this very follower.
  // Making a new follower on a later render would part it from the reports and lose what it had
  // recorded.
  const [follower] = useState(createEndFollower)
  const [dragReports] = useState(() => createDragReports(follower))
  const turnCount = turnIds.length

  // biome-ignore lint/correctness/useExhaustiveDependencies: each question and the end of its reply bring it into view.
  useEffect(follower.followAgain, [turnCount, isReplying])

  // The keyboard takes room from the list and can cover its end, so opening it prompts the
  // follower. The subscription is removed on unmount, or later keyboard events would still reach
  // this follower.
  useEffect(() => {
    const subscription = Keyboard.addListener("keyboardDidShow", follower.followAgain)
    return () => subscription.remove()
  }, [follower])

  // The ref callback is written inline, so a render may replace it; React then calls the old one
  // with null and the new one with the list. `attach` therefore has to bear being called
  // repeatedly during the life of one list.
  return (
    <FlatList
      ref={(list) => follow(follower, list)}
      testID="conversation"
      data={turnIds}
      keyExtractor={(id) => id}
      renderItem={({ item: id, index }) => {
        // Just the last turn can be loading: with 5 turns, index 4 follows `isReplying` while 0 to
        // 3 get false and see no change when a reply starts or ends.
        const isLast = index === turnCount - 1
        return (
          <Turn
            id={id}
            isLast={isLast}
            isReplying={isLast && isReplying}
            conversation={conversation}
            portrait={portrait}
            onChipPress={onChipPress}
          />
        )
      }}
      ItemSeparatorComponent={TurnGap}
      {...dragReports}
      scrollEventThrottle={64}
      onContentSizeChange={() => follower.scheduleScrollToEnd({ animated: false })}
      maintainVisibleContentPosition={{ minIndexForVisible: 0 }}
      initialNumToRender={20}
      maxToRenderPerBatch={20}
      windowSize={10}
      removeClippedSubviews
      keyboardShouldPersistTaps="handled"
      style={styles.list}
      contentContainerStyle={[COLUMN, styles.turns]}
    />
  )
}

const styles = StyleSheet.create({
  list: { flex: 1 },
  turns: { paddingHorizontal: 16, paddingVertical: 18 },
})
