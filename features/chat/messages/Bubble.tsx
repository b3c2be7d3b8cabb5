import type { ReactNode } from "react"
import { StyleSheet, View } from "react-native"
import { MARITIME } from "@/ui/palette"
import { SpokenOnly } from "@/ui/SpokenOnly"
import { useOwnTexts } from "@/ui/texts/locale"
import { MarkdownText } from "./MarkdownText"
import { SPEAKERS } from "./speakers"

type BubbleLook = keyof typeof looks

/** From this length on a bubble takes its whole width: to fit it to its text, all lines are broken anew for each piece. */
const LONG_TEXT = 200

type BubbleProps = { look: BubbleLook; isWide?: boolean; children: ReactNode }

/** A speech bubble: the member's own, a whole reply, or a reply's text between events. */
export function Bubble({ look, isWide, children }: BubbleProps) {
  const t = useOwnTexts(SPEAKERS)
  return (
    <View style={[styles.bubble, looks[look], isWide && styles.wide]}>
      <SpokenOnly text={`${look === "member" ? t.member : t.captain}: `} />
      {children}
    </View>
  )
}

export function TextBubble({ look, text }: { look: BubbleLook; text: string }) {
  return (
    <Bubble look={look} isWide={text.length > LONG_TEXT}>
      <MarkdownText style={look === "member" && styles.memberText}>{text}</MarkdownText>
    </Bubble>
  )
}

const styles = StyleSheet.create({
  bubble: { paddingHorizontal: 15, paddingVertical: 10, borderRadius: 16 },
  wide: { width: "100%" },
  memberText: { color: MARITIME.onDark },
})

const replyBubble = {
  alignSelf: "flex-start",
  borderWidth: 1,
  borderColor: MARITIME.line,
  borderBottomLeftRadius: 4,
  backgroundColor: MARITIME.surface,
} as const

const looks = StyleSheet.create({
  member: {
    alignSelf: "flex-end",
    maxWidth: "84%",
    borderBottomRightRadius: 4,
    backgroundColor: MARITIME.ink,
  },
  reply: { ...replyBubble, maxWidth: "84%" },
  replyPart: { ...replyBubble, maxWidth: "92%" },
})
