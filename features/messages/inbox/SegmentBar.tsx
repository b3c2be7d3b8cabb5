/*
 * Shows the inbox's segments as tabs, each with its unread count put into words by badgeText. The
 * caller holds the current segment and changes it on onSelect.
 */
import { badgeText } from "@/shell/unreadCounts"
import { Choices } from "@/ui/Choices"
import { useOwnTexts } from "@/ui/texts/locale"
import type { Segment } from "./place"

const TEXTS = {
  meet: ["约见", "Meetups"],
  match: ["匹配", "Matches"],
  pod: ["群聊", "Groups"],
  sys: ["通知", "Alerts"],
} as const

/**
 * The tabs appear in this order. A segment missing here would have no tab, and the type doesn't
 * catch that.
 */
const SEGMENTS: readonly Segment[] = ["meet", "match", "pod", "sys"]

type SegmentBarProps = {
  current: Segment
  unread: Record<Segment, number>
  onSelect: (segment: Segment) => void
}

export function SegmentBar({ current, unread, onSelect }: SegmentBarProps) {
  const t = useOwnTexts(TEXTS)
  const options = SEGMENTS.map((value) => ({ value, label: t[value], count: badgeText(unread[value]) }))
  return <Choices look="tabs" options={options} value={current} onChange={onSelect} />
}
