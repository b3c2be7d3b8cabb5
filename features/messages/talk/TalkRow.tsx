import type { ReactNode } from "react"
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native"
import { Tag } from "@/ui/Tag"
import { useLocale } from "@/ui/texts/locale"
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
      <DayDivider time={time} olderTime={olderTime} />
      {children}
    </View>
  )
}

function DayDivider({ time, olderTime }: { time: string; olderTime: string | undefined }) {
  const [language] = useLocale()
  if (olderTime && sameDay(olderTime, time)) return null
  return <Tag tone="brass" label={dayLabel(time, language)} style={styles.day} />
}

const styles = StyleSheet.create({
  message: { paddingVertical: 5 },
  day: { alignSelf: "center", marginTop: 10, marginBottom: 14 },
})
