/*
 * Reads the member's pending sources and lists the first of them, each opening the sheet through
 * `onOpen`. Until the read succeeds, the loading line or the failure stands in its place.
 */
import { useQuery } from "@tanstack/react-query"
import { Text } from "@/ui/Text"
import { reflectionSourceKey } from "../records/reflectionRecords"
import { pendingReflectionsQuery } from "../reflectionCache"
import { EchoEntry, EchoPanel, type EchoSectionProps, FIRST_ENTRIES, MissingSection } from "./EchoPanel"
import { pendingKind, pendingLabel } from "./entryLabels"

const FAILURE = {
  title: "待写回声暂时没读出来",
  note: "收件箱仍可照常使用；重新读取后再确认。",
  retryDescription: "重试读取待写回声",
}

export function PendingSection({ userId, onOpen, refOf }: EchoSectionProps) {
  const read = useQuery(pendingReflectionsQuery(userId))
  // A refetch that fails ends `isSuccess` as well, so the failure then also replaces a list that
  // was already shown.
  if (!read.isSuccess) return <MissingSection read={read} loading="正在确认待写回声…" failure={FAILURE} />
  const { pending } = read.data
  // Reached only after a successful read, so an absent section does mean that nothing is due.
  if (pending.length === 0) return null

  // The title counts all entries while three at most are drawn: with four due it says 4, and the
  // fourth moves up once one before it has left the list.
  return (
    <EchoPanel
      tone="pending"
      kicker="EXPERIENCE ECHO"
      title={`待写回声 · ${pending.length}`}
      note="给已经发生的经历留一句自己的判断；随时可以跳过。"
    >
      {pending.slice(0, FIRST_ENTRIES).map((entry) => (
        <EchoEntry
          key={reflectionSourceKey(entry)}
          ref={refOf(entry)}
          tone="pending"
          description={`打开待写回声：${pendingLabel(entry)}`}
          action="去写 →"
          onPress={() => onOpen(entry, pendingLabel(entry))}
        >
          <Text variant="small" bold numberOfLines={1}>
            {pendingLabel(entry)}
          </Text>
          <Text variant="meta" tone="dim">
            {pendingKind(entry)}
          </Text>
        </EchoEntry>
      ))}
    </EchoPanel>
  )
}
