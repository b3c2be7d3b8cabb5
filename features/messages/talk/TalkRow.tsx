import type { ReactNode } from "react"
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native"
import { Tag } from "@/ui/Tag"
import { useLocale } from "@/ui/texts/locale"
import { useNow } from "@/ui/useNow"
import { dayLabel, sameDay } from "../dm/messageTime"

type TalkRowProps = {
  time: string
  olderTime: string | undefined
  style?: StyleProp<ViewStyle>
  children: ReactNode
}

/** A message of a thread; above the first one of a day stands which day it is. */
export function TalkRow({ time, olderTime, style, children }: TalkRowProps) {
  return (
    <View style={[styles.message, style]}>
      {!(olderTime && sameDay(olderTime, time)) && <DayDivider time={time} />}
      {children}
    </View>
  )
}

/** A component of its own, so that the passing time draws no message anew. */
function DayDivider({ time }: { time: string }) {
  const [language] = useLocale()
  const now = new Date(useNow())
  return <Tag tone="brass" label={dayLabel(time, language, now)} style={styles.day} />
}

const styles = StyleSheet.create({
  message: { paddingVertical: 5 },
  day: { alignSelf: "center", marginTop: 10, marginBottom: 14 },
})
