/*
 * Shows one idea in short form with its age, and turns it into a prompt for the captain on
 * request. `useAge` works from the current time that `useNow` gives. The row cuts the text twice:
 * to 80 for reading and to 60 inside the prompt.
 */
import { StyleSheet, View } from "react-native"
import { shortened } from "@/core/cutText"
import { type PoolItem, poolItemsQuery } from "@/core/queries/poolItems"
import { DAY_MS } from "@/core/shanghaiTime"
import { askCaptain } from "@/shell/askCaptain"
import { Button } from "@/ui/Button"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { useOwnTexts } from "@/ui/texts/locale"
import { UgcContentActions } from "@/ui/UgcContentActions"
import { useNow } from "@/ui/useNow"

const TEXTS = {
  today: ["今天", "Today"],
  yesterday: ["昨天", "Yesterday"],
  days: [(days: number) => `${days} 天前`, (days: number) => `${days} days ago`],
  weeks: [(weeks: number) => `${weeks} 周前`, (weeks: number) => `${weeks} wk ago`],
  talk: ["聊聊 →", "Talk →"],
  talkSpoken: ["围绕这条想法聊聊", "Talk about this idea"],
} as const

function useAge(createdAt: string): string {
  const t = useOwnTexts(TEXTS)
  // Counts full spans of 24 hours, not calendar days: an idea from 23 hours ago is still "today",
  // even if midnight has passed.
  const days = Math.floor((useNow() - Date.parse(createdAt)) / DAY_MS)
  // An unreadable date gives NaN, which fails both comparisons below and would end up as "NaN
  // weeks". The row shows no age instead.
  if (Number.isNaN(days)) return ""
  // A date slightly ahead of the clock gives -1 and reads as today.
  if (days < 2) return days === 1 ? t.yesterday : t.today
  // Weeks are rounded down: 6 days stay "6 days ago", 13 days make 1 week and 14 make 2.
  return days < 7 ? t.days(days) : t.weeks(Math.floor(days / 7))
}

/**
 * `isReportable` is true for received ideas only, so the member's own carry no content actions.
 */
type IdeaRowProps = { idea: PoolItem; isReportable: boolean }

export function IdeaRow({ idea: { id, body, createdAt }, isReportable }: IdeaRowProps) {
  const t = useOwnTexts(TEXTS)
  const age = useAge(createdAt)
  return (
    <View style={styles.row}>
      <Text variant="body">{shortened(body, 80)}</Text>
      <View style={styles.foot}>
        <Text variant="meta" tone="dim" style={styles.age}>
          {age}
        </Text>
        {isReportable && (
          <UgcContentActions
            targetType="idea"
            targetId={id}
            testIDPrefix={`idea-browse-${id}`}
            refreshes={[poolItemsQuery("idea", "received")]}
          />
        )}
        <Button
          look="link"
          size="small"
          label={t.talk}
          description={t.talkSpoken}
          onPress={() => askCaptain(`我想聊聊这个想法：${shortened(body, 60)}`, { card: "match" })}
        />
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  row: { paddingHorizontal: 12, paddingTop: 12, borderRadius: 8, backgroundColor: MARITIME.paperSoft },
  foot: { flexDirection: "row", flexWrap: "wrap", alignItems: "center", columnGap: 14 },
  age: { flexGrow: 1 },
})
