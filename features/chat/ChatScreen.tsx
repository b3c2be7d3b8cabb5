/*
 * Assembles the chat from the member's conversation, the unsent question in the composer, the home
 * view, arrivals and seeds, and decides which parts are drawn. Questions that are typed, picked,
 * retried or seeded all go through `ask`, which passes them to `sendQuestion` and leaves home once
 * one is taken. The conversation is a store outside React that is read by subscription, while the
 * draft is kept by `useUnsent`. Until the conversation is ready, a loading line stands where home
 * or the turns would be.
 */
import { useQueryClient } from "@tanstack/react-query"
import { useEffect, useState, useSyncExternalStore } from "react"
import { StyleSheet } from "react-native"
import { usePortrait } from "@/core/queries/portraitPct"
import { ProfileExtractSheet } from "@/features/cardEditor/ProfileExtractSheet"
import { fetchSentenceReader } from "@/features/cards/sentenceReader"
import { ShoutComposerHost } from "@/features/shouts/ShoutComposerHost"
import { haptics } from "@/platform/haptics"
import type { AskText } from "@/shell/handOffs"
import { LoadingLine } from "@/ui/LoadingLine"
import { loadOnDemand } from "@/ui/LoadOnDemand"
import { Page } from "@/ui/Page"
import { useToast } from "@/ui/ToastProvider"
import { TopBar } from "@/ui/TopBar/TopBar"
import { useText } from "@/ui/texts/locale"
import { useUnsent } from "@/ui/useUnsent"
import { useArrivals } from "./arrival/useArrivals"
import { Composer } from "./composer/Composer"
import { RetryBar } from "./composer/RetryBar"
import { memberConversation } from "./conversation/memberConversation"
import { type ChatQuestion, sendQuestion } from "./conversation/sendQuestion"
import { NOTHING_ASKED, UNSENT_QUESTION, type UnsentQuestion } from "./conversation/unsentQuestion"
import { useReplacements } from "./conversation/useReplacements"
import { type SeedParams, useSeed } from "./conversation/useSeed"
import { BackToChatBar } from "./empty/BackToChatBar"
import { EmptyConversation, preloadHome } from "./empty/EmptyConversation"
import { SuggestionStrip } from "./empty/SuggestionStrip"
import { useHomeFocus } from "./empty/useHomeFocus"
import { TurnList } from "./turns/TurnList"
import { useSpokenReplies } from "./turns/useSpokenReplies"

const ArrivalReceipts = loadOnDemand(async () => (await import("./arrival/ArrivalReceipts")).ArrivalReceipts)

/**
 * Turns a question without text into undefined, so that an empty composer has nothing to keep or
 * leave behind.
 */
const unlessEmpty = (question: UnsentQuestion) => (question.text ? question : undefined)

/** The chat with the assistant, the centre of the app. */
export function ChatScreen({ focus, ...params }: SeedParams & { focus?: string }) {
  const t = useText()
  const { show } = useToast()
  const cache = useQueryClient()
  const portrait = usePortrait()
  const { homeFocus, isHomeAsked, leaveHome } = useHomeFocus(focus)
  const [conversation] = useState(memberConversation) // First: it may return a question to the composer.
  const [{ text: input, seeded }, question] = useUnsent(UNSENT_QUESTION, NOTHING_ASKED, {
    keeps: unlessEmpty,
    leaves: unlessEmpty,
  })
  const [isImporting, setIsImporting] = useState(false)
  // React calls `subscribe` and `getStatus` detached from the conversation, so neither may rely on
  // `this`. `getStatus` must also return the same object while nothing has changed, or React would
  // keep rendering.
  const { isReady, isReplying, lastFailure } = useSyncExternalStore(
    conversation.subscribe,
    conversation.getStatus,
  )
  useSpokenReplies(conversation, isReplying)
  useReplacements(conversation, input !== "")
  const isEmpty = useSyncExternalStore(conversation.subscribe, conversation.getTurnIds).length === 0
  // Home shows for an empty conversation, or over an existing one when asked for. Just the second
  // case has a chat to return to, which is why the back bar also checks `!isEmpty`.
  const showsHome = isEmpty || isHomeAsked

  const { arrivals, newRelay, forgetArrivals } = useArrivals()
  const { relay } = arrivals
  const receipts = Object.values(arrivals).some(Boolean) ? <ArrivalReceipts {...arrivals} /> : null

  // Tells whether the question was taken, so that the composer clears its text only then; a
  // refused one stays there to be sent again. The relay that is current at that moment goes along
  // with the question.
  function ask(question: ChatQuestion): boolean {
    const isTaken = sendQuestion({ ...question, relay }, { conversation, cache, showToast: show })
    if (isTaken) leaveHome()
    return isTaken
  }
  const askText: AskText = (text, about) => {
    ask({ text, about })
  }

  /** Before what the member was writing; an earlier seed that they have left as it was gives way. */
  function writeSeed(seed: string): void {
    // `seeded` remembers the whole text as it was written here and the member's share of it. If
    // the input still equals that text, the old seed is dropped; otherwise the whole input counts
    // as the member's own. With "hi" in the composer, seed A gives "A hi" and a following seed B
    // gives "B hi"; had the member changed it to "A hi!", seed B would give "B A hi!".
    const ownWords = input === seeded?.text ? seeded.ownWords : input.trim()
    // The outer trim removes the space that is left when there are no own words.
    const text = `${seed} ${ownWords}`.trim()
    question.set({ text, seeded: { text, ownWords } })
  }

  useSeed(conversation, { ...params, relay: newRelay }, { ask, write: writeSeed })

  // Above a restored conversation too, so that a new chat greets at once.
  useEffect(() => {
    if (isReady) void preloadHome()
  }, [isReady])

  // Refused while a reply is coming, as the turn it belongs to would be cleared from under it.
  // Turns, last failure, draft and arrivals are reset together, because whatever is left out
  // carries over into the new chat: a remaining `lastFailure`, for example, would put the retry
  // bar below an empty conversation.
  function startNewChat(): void {
    if (isReplying) return
    haptics.lightTap()
    conversation.setTurns([])
    conversation.changeStatus({ lastFailure: null })
    question.set(NOTHING_ASKED)
    forgetArrivals()
    show(t("tabs.chat.toast_new_chat"), { ms: 2_200 })
  }

  // The action for a new chat is passed on only when there are turns to clear. The retry bar also
  // waits for `!isReplying`, so it stays away while a new attempt is being answered. The composer
  // is drawn even before the conversation is ready and receives that state as a prop.
  return (
    <Page header={<TopBar onNewChat={isReady && !isEmpty ? startNewChat : undefined} />}>
      {!isReady && <LoadingLine text={t("tabs.chat.input_placeholder_restoring")} style={styles.restoring} />}
      {isReady && showsHome && (
        <EmptyConversation focus={homeFocus} header={receipts} portrait={portrait} onAsk={askText} />
      )}
      {isReady && !showsHome && (
        <TurnList header={receipts} conversation={conversation} portrait={portrait} onChipPress={askText} />
      )}
      {isReady && lastFailure && !isReplying && (
        <RetryBar failure={lastFailure} onRetry={() => ask(lastFailure)} />
      )}
      {isReady && showsHome && !isEmpty && <BackToChatBar onBack={leaveHome} />}
      {isReady && isEmpty && <SuggestionStrip portrait={portrait} onPick={askText} />}
      <Composer
        input={input}
        onChangeInput={(text) => {
          // Started on a change of the text and not awaited, so typing doesn't wait for it.
          void fetchSentenceReader()
          question.change({ text })
        }}
        isReady={isReady}
        isReplying={isReplying}
        onSend={() => {
          // `isTyped` is false while the input is exactly what `writeSeed` put there; a single
          // changed character makes it true. A refused question leaves the draft untouched.
          if (ask({ text: input, isTyped: input !== seeded?.text })) question.set(NOTHING_ASKED)
        }}
        onAttach={() => setIsImporting(true)}
      />
      <ProfileExtractSheet visible={isImporting} onClose={() => setIsImporting(false)} />
      <ShoutComposerHost />
    </Page>
  )
}

const styles = StyleSheet.create({ restoring: { flex: 1 } })
