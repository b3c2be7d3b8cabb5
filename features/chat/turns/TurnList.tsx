import { type ReactElement, useEffect, useState, useSyncExternalStore } from "react"
import { FlatList, Keyboard, Platform, type ScrollView, StyleSheet, View, type ViewStyle } from "react-native"
import type { PortraitPct } from "@/core/queries/portraitPct"
import { CardMemoryContext } from "@/features/cards/cardMemory"
import type { AskText } from "@/shell/handOffs"
import { useColumnStyle } from "@/ui/Column"
import type { Conversation } from "../conversation/conversation"
import { MessageItem } from "../messages/MessageItem"
import { createDragReports } from "./dragReports"
import { createEndFollower, type EndFollower } from "./endFollower"

type TurnProps = {
  id: string
  /** The reply that is still coming belongs to this turn. */
  isReplying: boolean
  isLast: boolean
  conversation: Conversation
  portrait: PortraitPct | undefined
  onChipPress: AskText
}

/** Not the content's `gap`: a FlatList whose edge falls into one draws everything from its beginning. */
const TurnGap = () => <View style={styles.gap} />

/** Follows its own turn, so that a growing reply draws nothing but itself. */
function Turn({ id, isReplying, isLast, conversation, portrait, onChipPress }: TurnProps) {
  const turn = useSyncExternalStore(conversation.subscribe, () => conversation.getTurn(id))
  if (!turn) return null
  return (
    <CardMemoryContext value={conversation.cardMemoryOf(id)}>
      <MessageItem
        msg={turn}
        isLast={isLast}
        loading={isReplying}
        onChipPress={onChipPress}
        userKind={portrait?.kind ?? null}
        userPct={portrait?.pct ?? null}
      />
    </CardMemoryContext>
  )
}

type Props = {
  header: ReactElement | null
  conversation: Conversation
  portrait: PortraitPct | undefined
  onChipPress: AskText
}

/** FlatList's own `scrollToEnd` stops short of its padding, so the scroll view inside is asked. */
function follow(follower: EndFollower, list: FlatList | null): void {
  const scrollView = list?.getScrollResponder() as ScrollView | null | undefined
  follower.attach(scrollView ? (animated) => scrollView.scrollToEnd({ animated }) : undefined)
}

export function TurnList({ header, conversation, portrait, onChipPress }: Props) {
  const turnIds = useSyncExternalStore(conversation.subscribe, conversation.getTurnIds)
  const { isReplying } = useSyncExternalStore(conversation.subscribe, conversation.getStatus)
  const [follower] = useState(() => createEndFollower(Keyboard.isVisible()))
  const [dragReports] = useState(() => createDragReports(follower))
  const column = useColumnStyle()
  const turnCount = turnIds.length

  // biome-ignore lint/correctness/useExhaustiveDependencies: each question and the end of its reply bring it into view.
  useEffect(follower.followAgain, [turnCount, isReplying])

  useEffect(() => {
    const showing = Keyboard.addListener("keyboardDidShow", follower.keyboardShows)
    const hiding = Keyboard.addListener("keyboardDidHide", follower.keyboardHides)
    return () => {
      showing.remove()
      hiding.remove()
    }
  }, [follower])

  return (
    <FlatList
      ref={(list) => follow(follower, list)}
      testID="conversation"
      data={turnIds}
      keyExtractor={(id) => id}
      renderItem={({ item: id, index }) => {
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
      ListHeaderComponent={header}
      ItemSeparatorComponent={TurnGap}
      {...dragReports}
      onLayout={follower.viewResizes}
      onFocus={follower.focusEnters}
      onBlur={follower.focusLeaves}
      scrollEventThrottle={64}
      onContentSizeChange={() => follower.scheduleScrollToEnd({ animated: false })}
      maintainVisibleContentPosition={{ minIndexForVisible: 0 }}
      initialNumToRender={20}
      maxToRenderPerBatch={20}
      windowSize={10}
      removeClippedSubviews
      keyboardShouldPersistTaps="handled"
      style={styles.list}
      contentContainerStyle={[column, styles.turns, STACKED]}
    />
  )
}

/** In a flex column a browser lays out all turns again whenever one of them grows. React Native has no "block". */
const STACKED = Platform.select({ web: { display: "block" } as object as ViewStyle })

const styles = StyleSheet.create({
  list: { flex: 1 },
  turns: { paddingVertical: 18 },
  gap: { height: 16 },
})
