/*
 * Draws an anonymous recall notice as an inbox row, with its badge, text and answer buttons. The
 * payload is read defensively and handed to the presentation for the current language, which
 * decides on the wording and on the buttons offered. A press runs the answer hook, and the row
 * shows as pending meanwhile.
 */
import { memo, useEffect } from "react"
import { joinFacts } from "@/core/textLine"
import { MARITIME } from "@/ui/palette"
import { relTime } from "@/ui/relTime"
import { useLocale, useOwnTexts } from "@/ui/texts/locale"
import { useNow } from "@/ui/useNow"
import { InboxRow } from "../InboxRow"
import type { NoticeProps } from "../noticeProps"
import {
  contextRelayRecallPresentation,
  contextRelayRecallPresentationEn,
  recallDecisionOf,
} from "./recallPresentation"
import { useRecallAnswer } from "./useRecallAnswer"

const TEXTS = {
  anonymous: ["匿", "A"],
  title: ["匿名接力 · 请确认真实角色", "Anonymous relay · confirm your real role"],
  kicker: ["匿名角色确认", "ROLE CONFIRMATION"],
} as const

const INITIALS = new Map([
  ["vexo", "V"],
  ["brinn", "B"],
])

/**
 * Maps a recorded decision to the badge's look. A notice without a decision is shown as pending
 * too.
 */
const BADGE_KINDS = { confirmed: "accept", declined: "decline", confirming: "pending" } as const

/** Asks the member, for somebody who stays unnamed, whether a role that their history suggests is really theirs. */
export const ContextRelayRecallRow = memo(function ContextRelayRecallRow({ item, onDrawn }: NoticeProps) {
  const t = useOwnTexts(TEXTS)
  const [language] = useLocale()
  const time = relTime(item.createdAt, language, useNow())
  const answer = useRecallAnswer(item)
  // The arrow returns what `onDrawn` returns, so React runs that as the cleanup when the row goes
  // away or its id changes. Adding braces without a `return` would lose it.
  useEffect(() => onDrawn(item.id), [onDrawn, item.id])

  // The notice's own title and body are used in Chinese only. The body is dropped once a decision
  // is known, since it still puts the question.
  const isChinese = language === "zh"
  const payload = item.payload ?? {}
  // Anything but text becomes empty, which leads to the anonymous initial and to "RELAY" in the
  // line below the name.
  const source = typeof payload.source === "string" ? payload.source : ""
  const decision = recallDecisionOf(payload)
  const present = isChinese ? contextRelayRecallPresentation : contextRelayRecallPresentationEn
  const { badgeLabel, body, boundary, actions } = present(payload)
  return (
    <InboxRow
      unread={!item.read}
      avatarText={INITIALS.get(source) ?? t.anonymous}
      avatarTone={source === "vexo" ? MARITIME.purple : MARITIME.red}
      name={(isChinese && item.title) || t.title}
      sub={joinFacts(t.kicker, source.toUpperCase() || "RELAY", time)}
      body={[isChinese && !decision && item.body, body, boundary].filter(Boolean).join("\n")}
      unclampedBody
      badge={{ kind: decision ? BADGE_KINDS[decision] : "pending", label: badgeLabel }}
      time={time}
      actions={actions.map(({ label, action }) => ({ label, onPress: () => answer.run(action) }))}
      pending={answer.isRunning}
    />
  )
})
