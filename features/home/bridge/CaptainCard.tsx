/*
 * Draws a pressable panel that opens the captain page, with a changing saying on the left and a
 * clip in a round porthole on the right. The rotation keeps its state in a component of its own,
 * so a tick renders the saying anew and leaves the card and its clip alone. A timer moves the
 * saying on every five seconds, but only while the screen is in front.
 */
import { useEffect, useState } from "react"
import { StyleSheet, View } from "react-native"
import { CaptainClip } from "@/ui/CaptainClip"
import { openPage } from "@/ui/navigation"
import { Pressable } from "@/ui/Pressable"
import { Text } from "@/ui/Text"
import { useTextRatio } from "@/ui/textScale"
import { useOwnTexts, useText } from "@/ui/texts/locale"
import { useIsInFront } from "@/ui/useIsInFront"
import { RailedPanel } from "./RailedPanel"

/**
 * These numbers end the text keys, so each one needs a captain_say text in the locale files.
 */
const LINES = [1, 2, 3, 4, 5, 6, 7, 8] as const
const LINE_MS = 5_000
/**
 * Both the line height of the saying and the factor of its reserved height: three lines give 60 at
 * a text ratio of 1. Change it here alone, or the two drift apart.
 */
const LINE_HEIGHT = 20
const MOST_LINES = 3

export function CaptainCard() {
  const t = useText()
  const { meet } = useOwnTexts({ meet: ["认识dodi", "Meet Vovirud Izire"] })
  return (
    <Pressable aria-label={meet} onPress={() => openPage("/captain")}>
      <RailedPanel style={styles.content}>
        <View style={styles.texts}>
          <Text variant="kicker" tone="danger">
            ZUVA VUZERED · ON WATCH
          </Text>
          <CaptainLine />
          <Text variant="caption" tone="brass">
            {t("tabs.chat.captain_tap_hint")}
          </Text>
        </View>
        <View style={styles.porthole}>
          <CaptainClip size={88} />
        </View>
      </RailedPanel>
    </Pressable>
  )
}

function CaptainLine() {
  const t = useText()
  // Counts up without limit; the remainder picks the saying. At 9, 9 % 8 is 1, which leads to
  // captain_say_2.
  const [said, setSaid] = useState(0)
  // Room for the longest saying, or everything below would jump with each.
  const minHeight = MOST_LINES * LINE_HEIGHT * useTextRatio()
  const isInFront = useIsInFront()
  useEffect(() => {
    // By now the cleanup of the last run has cleared the old timer, so nothing ticks in the
    // background. Back in front, the same saying stays for a full interval first.
    if (!isInFront) return
    const timer = setInterval(() => setSaid((count) => count + 1), LINE_MS)
    return () => clearInterval(timer)
  }, [isInFront])
  return (
    <View style={[styles.line, { minHeight }]}>
      <Text variant="heading" numberOfLines={MOST_LINES} style={styles.saying}>
        {t(`tabs.chat.captain_say_${LINES[said % LINES.length] ?? 1}`)}
      </Text>
    </View>
  )
}

const styles = StyleSheet.create({
  content: {
    flexDirection: "row",
    alignItems: "center",
    gap: 12,
    paddingVertical: 11,
    paddingLeft: 19,
    paddingRight: 12,
  },
  texts: { flex: 1 },
  line: { justifyContent: "center", marginVertical: 1 },
  saying: { fontSize: 15.5, lineHeight: LINE_HEIGHT },
  porthole: { borderRadius: 44, overflow: "hidden" },
})
