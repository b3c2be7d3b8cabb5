/*
 * Reads the member's saved reflections and lists them with source, visibility, answers and date.
 * Only the first ones show until the member asks for the rest, and the same button folds them away
 * again. Pressing an entry hands its source to `onOpen`, which the panel turns into the open
 * sheet.
 */
import { useQuery } from "@tanstack/react-query"
import { useState } from "react"
import { StyleSheet, View } from "react-native"
import { Button } from "@/ui/Button"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { useNow } from "@/ui/useNow"
import { savedReflectionsQuery } from "../reflectionCache"
import { EchoEntry, EchoPanel, type EchoSectionProps, FIRST_ENTRIES, MissingSection } from "./EchoPanel"
import { savedAnswerLabel, savedDateLabel, savedSourceLabel, savedVisibilityLabel } from "./entryLabels"

const FAILURE = {
  title: "我的回声暂时没读出来",
  note: "已保存的内容没有清零；重新读取后再打开。",
  retryDescription: "重试读取我的回声",
}

export function SavedSection({ userId, onOpen, refOf }: EchoSectionProps) {
  const read = useQuery(savedReflectionsQuery(userId))
  const [isExpanded, setIsExpanded] = useState(false)
  // Needed only to decide whether a date shows its year. Like the other hooks it stands before the
  // early returns, which would otherwise change the order of hooks between renders.
  const now = useNow()
  if (!read.isSuccess) return <MissingSection read={read} loading="正在读取我的回声…" failure={FAILURE} />
  const { reflections } = read.data
  // An empty list draws nothing; a failed read has already been dealt with above.
  if (reflections.length === 0) return null

  // Four reflections give 1, and the button offers that one. Three give 0 and fewer a negative
  // number, hence the check for more than zero below.
  const further = reflections.length - FIRST_ENTRIES
  // Expanded, the slice ends at undefined and so takes the whole list. The spoken description
  // includes the position, because entries of one source type share their label and may share
  // their answers too.
  return (
    <EchoPanel
      tone="saved"
      kicker="MY EXPERIENCE ECHO"
      title={`我的回声 · ${reflections.length}`}
      note="这些是已保存的自我记录，可随时重新打开、编辑或撤回。"
    >
      {reflections.slice(0, isExpanded ? undefined : FIRST_ENTRIES).map((reflection, index) => (
        <EchoEntry
          key={reflection.id}
          ref={refOf(reflection)}
          tone="saved"
          description={`打开我的回声：${savedSourceLabel(reflection)}，第 ${index + 1} 条；${savedAnswerLabel(reflection)}`}
          action="打开 →"
          onPress={() => onOpen(reflection, savedSourceLabel(reflection))}
        >
          <View style={styles.firstLine}>
            <Text variant="small" bold numberOfLines={1}>
              {savedSourceLabel(reflection)}
            </Text>
            <Text variant="meta" style={styles.visibility}>
              {savedVisibilityLabel(reflection)}
            </Text>
          </View>
          <Text variant="caption" tone="soft" numberOfLines={1}>
            {savedAnswerLabel(reflection)}
          </Text>
          <Text variant="meta" tone="dim">
            {savedDateLabel(reflection, now)}
          </Text>
        </EchoEntry>
      ))}
      {further > 0 && (
        <Button
          look="link"
          size="small"
          label={isExpanded ? "收起" : `查看其余 ${further} 条`}
          description={isExpanded ? "收起我的回声" : `查看其余 ${further} 条我的回声`}
          onPress={() => setIsExpanded(!isExpanded)}
        />
      )}
    </EchoPanel>
  )
}

const styles = StyleSheet.create({
  firstLine: { flexDirection: "row", alignItems: "baseline", gap: 8 },
  visibility: { color: MARITIME.purple },
})
