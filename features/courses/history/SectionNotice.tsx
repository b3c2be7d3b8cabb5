/*
 * Turns the state of a section's query into one notice card, or into nothing when the read
 * succeeded and there is something to show. The state is first mapped to wording and colour, from
 * which the card is then drawn; a failed read also gets a retry button.
 */
import type { UseQueryResult } from "@tanstack/react-query"
import { Button } from "@/ui/Button"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { EdgedCard } from "./EdgedCard"

type SectionNoticeProps = {
  read: UseQueryResult
  isEmpty: boolean
  accent: string
  texts: { reading: string; failed: string; retry: string; emptyEyebrow: string; empty: string }
}

/**
 * The order matters. Callers derive isEmpty from a list that defaults to empty, so it is also true
 * during the first read and after that read fails; tested first, it would report both as an empty
 * section.
 */
function noticeOf({ read, isEmpty, accent, texts }: SectionNoticeProps) {
  if (read.isPending) return { eyebrow: "READING · 正在读取", title: texts.reading, tone: MARITIME.brassDeep }
  if (read.isError) return { eyebrow: "READ ERROR · 读取失败", title: texts.failed, tone: MARITIME.red }
  return isEmpty ? { eyebrow: texts.emptyEyebrow, title: texts.empty, tone: accent } : undefined
}

/** Says that a section is being read, could not be read or is empty; a failure is never drawn as emptiness. */
export function SectionNotice(props: SectionNoticeProps) {
  const { read, texts } = props
  const notice = noticeOf(props)
  if (!notice) return null
  return (
    <EdgedCard accent={notice.tone} aria-live="polite">
      <Text variant="kicker" style={{ color: notice.tone }}>
        {notice.eyebrow}
      </Text>
      <Text variant="small">{notice.title}</Text>
      {read.isError && (
        <Button
          look="outline"
          size="small"
          label={texts.retry}
          busy={read.isFetching}
          onPress={() => read.refetch()}
        />
      )}
    </EdgedCard>
  )
}
