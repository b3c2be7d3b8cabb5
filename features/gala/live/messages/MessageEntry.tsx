/*
 * Draws one message as a list entry with its status, its text in numbered lines, and whatever
 * buttons the caller puts inside. What can be done with a message is left to the caller, so the
 * entry itself needs to know nothing of passes or requests. The host's view adds the class and
 * larger type.
 */
import type { ReactNode } from "react"
import { StyleSheet, View } from "react-native"
import { twoDigits } from "@/core/numbers"
import { layeredShoutBody } from "@/features/shouts/shoutBody"
import { GalaCopy } from "../../look/GalaCopy"
import { GalaTag } from "../../look/GalaTag"
import { GOLD, LINE } from "../../look/palette"
import { Wrap } from "../../look/Wrap"
import { GALA_MESSAGE_STATUSES, type GalaBroadcastMessage } from "../../records/wallMessages"
import { useMessageText } from "./useMessageText"

type MessageEntryProps = {
  message: GalaBroadcastMessage
  /** With the class, and in larger type. */
  forHost?: boolean
  /** What can be done with it. */
  children: ReactNode
}

/** The key of its row. One that was decided on counts as another: its next button stands where the last one was. */
export const messageStage = ({ id, status }: GalaBroadcastMessage): string => `${id} ${status}`

export function MessageEntry({
  message: { content, status, classLabel },
  forHost,
  children,
}: MessageEntryProps) {
  // The gold border and the gilded tag both mark an approved message. With no children the wrapper
  // around the buttons is left out too, so it takes up no gap.
  return (
    <View role="listitem" style={[styles.entry, status === "approved" && styles.approved]}>
      <View style={styles.words}>
        <Wrap>
          {forHost && (
            <GalaCopy variant="small" tone="blue" bold>
              {classLabel}
            </GalaCopy>
          )}
          <StatusPill status={status} />
        </Wrap>
        <LayeredMessage content={content} large={forHost} />
      </View>
      {!!children && <Wrap>{children}</Wrap>}
    </View>
  )
}

function StatusPill({ status }: { status: string }) {
  const t = useMessageText()
  // A status that isn't in the list has no text of its own, so it is shown as it came instead of
  // being looked up under a key that doesn't exist.
  const known = GALA_MESSAGE_STATUSES.find((one) => one === status)
  const isApproved = status === "approved"
  return (
    <GalaTag tone={isApproved ? "gilded" : "dim"} label={known ? t(`gala.messageWall.${known}`) : status} />
  )
}

/** In the lines that the big screen will show. */
function LayeredMessage({ content, large }: { content: string; large?: boolean }) {
  // The number is also the row's key: two lines may have the same text, but never the same
  // position. It is hidden from screen readers, which would otherwise read "01" before the words.
  const lines = layeredShoutBody(content, 4).map((text, index) => ({ text, number: twoDigits(index + 1) }))
  return lines.map(({ text, number }) => (
    <View key={number} style={styles.line}>
      <GalaCopy aria-hidden variant="meta" tone="gold">
        {number}
      </GalaCopy>
      <GalaCopy variant={large ? "heading" : "body"} style={styles.text}>
        {text}
      </GalaCopy>
    </View>
  ))
}

/**
 * The words ask for 260 and can grow or shrink. Where the buttons don't fit beside that width they
 * wrap to a line below, so a narrow screen doesn't squeeze the text into a thin column.
 */
const styles = StyleSheet.create({
  entry: {
    flexDirection: "row",
    flexWrap: "wrap",
    alignItems: "center",
    gap: 10,
    padding: 12,
    borderWidth: 1,
    borderColor: LINE,
    borderRadius: 6,
  },
  approved: { borderColor: GOLD },
  words: { flexGrow: 1, flexShrink: 1, flexBasis: 260, gap: 4 },
  line: { flexDirection: "row", alignItems: "baseline", gap: 10 },
  text: { flex: 1 },
})
