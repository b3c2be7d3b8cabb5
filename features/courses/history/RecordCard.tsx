/*
 * Draws one saved record, a course or a place, with a link to delete it. The pieces are built once
 * and then placed in one of two arrangements: on one line from a width of 1320, stacked below
 * that. The card keeps no state and leaves the deletion to its caller.
 */
import { StyleSheet, View } from "react-native"
import { Button } from "@/ui/Button"
import { Text } from "@/ui/Text"
import { EdgedCard } from "./EdgedCard"
import { useHistoryLayout } from "./useHistoryLayout"

type RecordCardProps = {
  title: string
  meta: string
  quote: string | undefined
  footer: string
  accent: string
  onDelete: () => void
}

export function RecordCard({ title, meta, quote, footer, accent, onDelete }: RecordCardProps) {
  const { isInline } = useHistoryLayout()
  // `!!` turns an empty meta into false, which renders nothing; a bare string directly inside a
  // View is an error in React Native.
  const name = (
    <View style={isInline ? styles.nameColumn : styles.rest}>
      <Text variant="heading">{title}</Text>
      {!!meta && (
        <Text variant="meta" style={{ color: accent }}>
          {meta}
        </Text>
      )}
    </View>
  )
  const quotation = !!quote && (
    <Text variant="small" tone="soft">
      「{quote}」
    </Text>
  )
  const foot = (
    <Text variant="meta" tone="dim">
      {footer}
    </Text>
  )
  const link = (
    <Button
      look="link"
      size="small"
      label="删除"
      description={`删除 ${title}`}
      onPress={onDelete}
      style={styles.link}
    />
  )
  // On one line the quotation takes the middle and the footer goes to the end. Without a quotation
  // the footer takes the middle instead, so it appears exactly once either way.
  return isInline ? (
    <EdgedCard accent={accent} style={styles.line}>
      {name}
      <View style={styles.rest}>{quotation || foot}</View>
      <View style={styles.end}>
        {quotation && foot}
        {link}
      </View>
    </EdgedCard>
  ) : (
    <EdgedCard accent={accent}>
      <View style={styles.head}>
        {name}
        {link}
      </View>
      {quotation}
      {foot}
    </EdgedCard>
  )
}

const styles = StyleSheet.create({
  line: { flexDirection: "row", alignItems: "center", gap: 16 },
  head: { flexDirection: "row", alignItems: "flex-start", gap: 10 },
  nameColumn: { width: "32%", maxWidth: 260 },
  rest: { flex: 1 },
  end: { alignItems: "flex-end", gap: 8 },
  link: { marginVertical: -8 },
})
