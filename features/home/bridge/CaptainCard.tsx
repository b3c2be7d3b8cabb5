import { useEffect, useState } from "react"
import { StyleSheet, View } from "react-native"
import { CaptainClip } from "@/ui/CaptainClip"
import { openPage } from "@/ui/navigation"
import { Pressable } from "@/ui/Pressable"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { useOwnTexts, useText } from "@/ui/texts/locale"
import { useIsInFront } from "@/ui/useIsInFront"
import { RailedPanel } from "./RailedPanel"

const LINES = [1, 2, 3, 4, 5, 6, 7, 8] as const
const LINE_MS = 5_000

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
          <View style={styles.glass}>
            <CaptainClip size={88} />
          </View>
        </View>
      </RailedPanel>
    </Pressable>
  )
}

function CaptainLine() {
  const t = useText()
  const [said, setSaid] = useState(0)
  const isInFront = useIsInFront()
  useEffect(() => {
    if (!isInFront) return
    const timer = setInterval(() => setSaid((count) => count + 1), LINE_MS)
    return () => clearInterval(timer)
  }, [isInFront])
  return (
    <View style={styles.line}>
      {/* Never more lines than have room, or everything below would jump with each saying. */}
      <Text variant="heading" numberOfLines={3} style={styles.saying}>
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
  line: { justifyContent: "center", minHeight: 63 },
  saying: { fontSize: 15.5, lineHeight: 21 },
  porthole: {
    padding: 2,
    borderWidth: 1,
    borderRadius: 48,
    borderColor: MARITIME.brassDeep,
    backgroundColor: MARITIME.brassLight,
  },
  glass: { borderWidth: 1, borderRadius: 45, borderColor: MARITIME.brass, overflow: "hidden" },
})
