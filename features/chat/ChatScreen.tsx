import { useQuery } from "@tanstack/react-query"
import { useState, useSyncExternalStore } from "react"
import { StyleSheet } from "react-native"
import { portraitPctQuery } from "@/core/queries/portraitPct"
import { haptics } from "@/platform/haptics"
import { KeyboardAvoider } from "@/ui/KeyboardAvoider"
import { MaritimeBackdrop } from "@/ui/panels/MaritimeBackdrop"
import { useToast } from "@/ui/ToastProvider"
import { TopBar } from "@/ui/TopBar/TopBar"
import { useText } from "@/ui/texts/locale"
import { Composer } from "./Composer"
import { EmptyConversation } from "./EmptyConversation"
import { memberConversation } from "./memberConversation"
import { RestoringConversation } from "./RestoringConversation"
import { RetryBar } from "./RetryBar"
import { SuggestionStrip } from "./SuggestionStrip"
import { type Question, sendQuestion } from "./sendQuestion"
import { TurnList } from "./TurnList"
import { useSeed } from "./useSeed"

/** The chat with the assistant, the centre of the app. */
export function ChatScreen() {
  const t = useText()
  const { show } = useToast()
  const portrait = useQuery({ ...portraitPctQuery(), staleTime: 60_000, retry: false }).data
  const [input, setInput] = useState("")
  const [conversation] = useState(memberConversation)
  const { isReady, isReplying, lastFailure } = useSyncExternalStore(
    conversation.subscribe,
    conversation.getStatus,
  )
  const isEmpty = useSyncExternalStore(conversation.subscribe, conversation.getTurnIds).length === 0

  const ask = (question: Question) => sendQuestion(question, { conversation, showToast: show })
  const askText = (text: string) => {
    ask({ text })
  }

  useSeed(conversation, { ask, write: setInput })

  function startNewChat(): void {
    if (isReplying) return
    haptics.lightTap()
    conversation.setTurns([])
    conversation.changeStatus({ lastFailure: null })
    setInput("")
    show(t("tabs.chat.toast_new_chat"), { ms: 2_200 })
  }

  return (
    <MaritimeBackdrop>
      <TopBar onNewChat={isReady && !isEmpty ? startNewChat : undefined} />
      <KeyboardAvoider style={styles.body}>
        {!isReady && <RestoringConversation />}
        {isReady && isEmpty && <EmptyConversation portrait={portrait} />}
        {isReady && !isEmpty && (
          <TurnList conversation={conversation} portrait={portrait} onChipPress={askText} />
        )}
        {isReady && lastFailure && !isReplying && (
          <RetryBar failure={lastFailure} onRetry={() => ask(lastFailure)} />
        )}
        {isReady && isEmpty && <SuggestionStrip portrait={portrait} onPick={askText} />}
        <Composer
          input={input}
          onChangeInput={setInput}
          isReady={isReady}
          isReplying={isReplying}
          onSend={() => {
            if (ask({ text: input })) setInput("")
          }}
        />
      </KeyboardAvoider>
    </MaritimeBackdrop>
  )
}

const styles = StyleSheet.create({ body: { flex: 1 } })
