/*
 * Shows one message from the room: a paper card with its class and its place in the series, beside
 * a panel with the words split into numbered lines. The length of the whole message sets the type
 * size, so its lines all look alike however short one of them is.
 */
import { StyleSheet, View } from "react-native"
import { twoDigits } from "@/core/numbers"
import { layeredShoutBody } from "@/features/shouts/shoutBody"
import type { GalaVoice } from "../../../records/liveFeed"
import { ScreenText } from "../ScreenText"
import { useBroadcastText } from "../useBroadcastText"
import { slideStyles as slide } from "./slideStyles"

/** Up to this length a message gets the large type. */
const SHORT_MESSAGE = 44

type VoiceSlideProps = { message: GalaVoice; position: number; total: number; narrow: boolean }

export function VoiceSlide({ message, position, total, narrow }: VoiceSlideProps) {
  const t = useBroadcastText()
  // On the wide canvas 44 characters still get the 46 type and 45 drop to 32. The narrow canvas
  // stays at 32 for any length.
  const isLarge = !narrow && message.content.length <= SHORT_MESSAGE
  // Numbers start at 1 and serve three ends: the React key, the two-digit counter, and the rule
  // above each line but the first.
  const lines = layeredShoutBody(message.content, 4).map((text, index) => ({ text, number: index + 1 }))
  return (
    <View style={slide.columns}>
      <View style={[slide.side, slide.paper, styles.card]}>
        <View>
          <ScreenText kind="eyebrow" ink="darkRed">
            LIVE VOICE
          </ScreenText>
          <ScreenText kind="title" ink="dark">
            {t("gala.broadcast.voiceTitle")}
          </ScreenText>
        </View>
        <View>
          {!narrow && (
            <ScreenText kind="note" ink="dim">
              {t("gala.broadcast.voiceAnonymous")}
            </ScreenText>
          )}
          <ScreenText
            kind="line"
            ink="blue"
          >{`${message.classLabel} · ${twoDigits(position)} / ${twoDigits(total)}`}</ScreenText>
        </View>
      </View>
      <View style={[slide.main, slide.panel, styles.lines]}>
        {lines.map(({ text, number }) => (
          <View key={number} style={[slide.baseline, styles.line, number > 1 && slide.ruled]}>
            <ScreenText kind="counter" ink="gold">
              {twoDigits(number)}
            </ScreenText>
            <ScreenText kind="title" style={[slide.fill, isLarge ? styles.larger : styles.smaller]}>
              {text}
            </ScreenText>
          </View>
        ))}
      </View>
    </View>
  )
}

/**
 * These come last in their style lists and so override the shared ones: the card's basis of 260
 * replaces 350, and a gap of 0 replaces 16, leaving the spacing to each line's padding.
 */
const styles = StyleSheet.create({
  card: { flexBasis: 260 },
  lines: { gap: 0 },
  line: { gap: 18, paddingVertical: 14 },
  larger: { fontSize: 46, lineHeight: 60 },
  smaller: { fontSize: 32, lineHeight: 43 },
})
