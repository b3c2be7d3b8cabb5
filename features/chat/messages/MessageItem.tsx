/*
 * Draws one turn: the member's as a plain bubble, a reply as text or event cards followed by
 * whatever belongs below it. A reply passes through stages as `msg` grows: dots while it is empty,
 * then its text with a coming card, and the finished card once loading ends. Tapped suggestions
 * and questions about an event both leave through `onChipPress`. The only state kept here is which
 * event's sheet is open.
 */
import { useState } from "react"
import { StyleSheet, View } from "react-native"
import type { ChatMessage } from "@/core/chat/messages"
import type { UserKind } from "@/core/queries/portraitPct"
import { ComingIntentCard, IntentCard, UnreadQuestion } from "@/features/cards/IntentCard"
import type { AskText } from "@/shell/handOffs"
import { Text } from "@/ui/Text"
import { useText } from "@/ui/texts/locale"
import { Bubble, TextBubble } from "./Bubble"
import { type ContentBlock, type EventBlock, parseContentBlocks } from "./contentBlocks"
import { EventCard } from "./EventCard"
import { EventDetailSheet } from "./EventDetailSheet"
import { SuggestedReplies } from "./SuggestedReplies"
import { ThinkingDots } from "./ThinkingDots"

type MessageItemProps = {
  msg: ChatMessage
  /** The conversation's last turn. */
  isLast: boolean
  /** A reply is arriving somewhere in the conversation. */
  loading: boolean
  /** Sends a text as the member's next message. */
  onChipPress: AskText
  userKind: UserKind | null
  userPct: number | null
}

/** One turn of the conversation. */
export function MessageItem({ msg, isLast, loading, onChipPress, userKind, userPct }: MessageItemProps) {
  if (msg.role === "user") return <TextBubble look="member" text={msg.content} />
  // Its condition is the reverse of the one for `IntentCard` below, so a reply with an intent
  // shows one of the two cards, never both.
  const comingCard = msg.intent && isLast && loading && (
    <ComingIntentCard kind={msg.intent} query={msg.query} matches={msg.matches} personId={msg.personId} />
  )
  // An empty reply that is no longer arriving draws nothing at all, not even the card of its
  // intent.
  if (!msg.content) {
    return isLast && loading ? (
      <Bubble look="reply">
        <ThinkingDots />
        {comingCard}
      </Bubble>
    ) : null
  }

  // Parsed anew on each render, so a streaming reply can change its form. At `**1. "Tea"` it is
  // already cut into blocks, but that line remains text until the closing `**` arrives and turns
  // it into an event.
  const blocks = parseContentBlocks(msg.content)
  return (
    <View testID="reply" style={styles.reply}>
      {blocks ? (
        <ReplyBlocks
          blocks={blocks}
          // The event's title may hold the words of any card.
          onInterest={(prompt) => onChipPress(prompt, { card: "match" })}
        />
      ) : (
        <TextBubble look="reply" text={msg.content} />
      )}
      {msg.interrupted && <InterruptedNote />}
      {comingCard}
      {msg.intent && !(isLast && loading) && (
        <IntentCard
          kind={msg.intent}
          query={msg.query}
          aiContent={msg.content}
          matches={msg.matches}
          personId={msg.personId}
        />
      )}
      {!msg.intent && !msg.failed && isLast && !loading && <UnreadQuestion />}
      <SuggestedReplies reply={msg} userKind={userKind} userPct={userPct} onChipPress={onChipPress} />
    </View>
  )
}

type ReplyBlocksProps = { blocks: ContentBlock[]; onInterest: (prompt: string) => void }

/** A reply that announces events, each on a card of its own, and the sheet with one event's details. */
function ReplyBlocks({ blocks, onInterest }: ReplyBlocksProps) {
  // Holds the block object that was tapped. A later parse makes new objects, so an open sheet
  // keeps the bullets it was opened with even if the reply grows.
  const [openEvent, setOpenEvent] = useState<EventBlock | null>(null)
  return (
    <View style={styles.blocks}>
      {blocks.map((block, index) =>
        block.type === "event" ? (
          <EventCard key={index} event={block} onOpen={setOpenEvent} />
        ) : (
          <TextBubble key={index} look="replyPart" text={block.content} />
        ),
      )}
      <EventDetailSheet event={openEvent} onClose={() => setOpenEvent(null)} onInterest={onInterest} />
    </View>
  )
}

function InterruptedNote() {
  const t = useText()
  return (
    <Text variant="meta" tone="dim" style={styles.interrupted}>
      {t("tabs.chat.fail_stream_interrupted")}
    </Text>
  )
}

const styles = StyleSheet.create({
  reply: { gap: 4 },
  blocks: { gap: 10 },
  interrupted: { marginTop: 4 },
})
