/*
 * Lists a course's quotes as numbered rows, or explains why there are none. The quotes come in
 * separately from the query, which serves for its loading and error state and for the retry.
 */
import type { UseQueryResult } from "@tanstack/react-query"
import { StyleSheet, View } from "react-native"
import { isRefusal } from "@/core/api/errors"
import { twoDigits } from "@/core/numbers"
import { LoadFailedNotice } from "@/ui/LoadFailedNotice"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"
import type { CourseQuote } from "../record/course"
import { CoursePanel } from "./CoursePanel"

const NO_QUOTES = "这门课还没有公开金句。找人功能仍然可用，但界面不会把不存在的内容补成“课程洞察”。"

type EvidencePanelProps = { quotes: readonly CourseQuote[]; read: UseQueryResult; accent: string }

/**
 * Quotes win over the state of the read: if there are some, a failed read goes unmentioned.
 * Without quotes a real failure offers a retry, a read under way shows the waiting text, and a
 * refusal or an empty answer shows NO_QUOTES.
 */
export function EvidencePanel({ quotes, read, accent }: EvidencePanelProps) {
  // The service refuses a course of which it keeps no notes.
  const hasFailed = read.isError && !isRefusal(read.error)
  // The count is left undefined at zero, so the heading doesn't show "0 条" beside the explanation.
  return (
    <CoursePanel
      accent={accent}
      heading="COURSE EVIDENCE · 课程证据"
      title="先带着一个具体问题去认识人"
      count={quotes.length > 0 ? `${quotes.length} 条` : undefined}
    >
      {quotes.map((quote, index) => (
        <QuoteRow key={index} quote={quote} index={index} accent={accent} />
      ))}
      {quotes.length === 0 && hasFailed && (
        <LoadFailedNotice compact label="课程笔记没读出来" onRetry={() => void read.refetch()} />
      )}
      {quotes.length === 0 && !hasFailed && (
        <Text variant="small" tone="dim">
          {read.isLoading ? "正在整理课程笔记…" : NO_QUOTES}
        </Text>
      )}
    </CoursePanel>
  )
}

/**
 * index starts at zero, so the first row is numbered from 1. The dividing line belongs to the top
 * of a row, and the first row goes without it.
 */
function QuoteRow({ quote, index, accent }: { quote: CourseQuote; index: number; accent: string }) {
  return (
    <View style={[styles.row, index > 0 && styles.ruled]}>
      <Text variant="meta" bold style={[styles.number, { color: accent }]}>
        {twoDigits(index + 1)}
      </Text>
      <View style={styles.words}>
        <Text variant="reading">{quote.text}</Text>
        {!!quote.attr && <Text variant="caption" tone="dim">{`— ${quote.attr}`}</Text>}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: "row", gap: 12 },
  ruled: { paddingTop: 10, borderTopWidth: 1, borderTopColor: MARITIME.hairline },
  number: { marginTop: 4 },
  words: { flex: 1, gap: 2 },
})
