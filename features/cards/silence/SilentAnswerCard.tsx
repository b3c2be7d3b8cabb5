/*
 * Tells how many invitations were closed in the last seven days for want of an answer. It has no
 * query of its own but filters the inbox's system notices, adds up the closings they report, and
 * shows the total with the first few notices. Without any closings it explains the rule instead,
 * or tells that the inbox failed to load.
 */
import { useQuery } from "@tanstack/react-query"
import { type InboxNotice, inboxQuery } from "@/core/queries/inbox"
import { DAY_MS } from "@/core/shanghaiTime"
import { Text } from "@/ui/Text"
import { useOwnTexts } from "@/ui/texts/locale"
import { useNow } from "@/ui/useNow"
import { Card } from "../kit/Card"
import { CardNotLoaded } from "../kit/CardNotLoaded"
import { FollowUpButton } from "../kit/FollowUpButton"
import { Label } from "../kit/Label"
import { Ruled } from "../kit/Ruled"

/**
 * `rule` and `closed` end in a line break because another text follows them within the same
 * `Text`.
 */
const TEXTS = {
  label: ["✦ 沉默也是答案", "✦ SILENCE IS AN ANSWER"],
  failed: ["本周的邀约没加载出来", "This week's invitations didn't load"],
  rule: [
    '超过 3 天没回的,默认就是"此刻不合适",不是已读不回——别追问,也别自我消耗。\n',
    "No answer in 3 days means “not now”, not a snub. Don't chase it, and don't brood.\n",
  ],
  none: [
    "系统会替你默默关掉:本周还没有这种情况。",
    "Such invitations are closed quietly. There were none this week.",
  ],
  counted: [
    (count: number) => `✦ 沉默也是答案 · 本周已替你关 ${count} 条`,
    (count: number) => `✦ SILENCE IS AN ANSWER · ${count} closed this week`,
  ],
  closed: [
    (count: number) => `过去 7 天 · ${count} 条邀约超过 3 天没回 · 系统已默默置为关闭。\n`,
    (count: number) => `Last 7 days · ${count} unanswered for 3 days · closed quietly.\n`,
  ],
  advice: [
    "别追问、别自我消耗——把注意力还给值得的人。",
    "Don't chase them. Give your attention to those who deserve it.",
  ],
  moveOn: ["转攻下一个 →", "On to the next →"],
  takeNote: ["记一笔未果 →", "Make a note →"],
} as const

/**
 * Limits the lines shown, not the total: five notices give three lines but are all counted.
 */
const LISTED = 3

/**
 * One notice may report several closings. Those without a numeric `count` stand for one, so a
 * notice with count 2 and one with no payload make 3.
 */
const closedBy = ({ payload }: InboxNotice) => (typeof payload?.count === "number" ? payload.count : 1)

/** Counts the invitations that were closed this week for want of an answer. */
export function SilentAnswerCardImpl() {
  const t = useOwnTexts(TEXTS)
  const read = useQuery({ ...inboxQuery(), staleTime: 60_000 })
  // A window that moves with the clock, not a calendar week: on a Wednesday noon it reaches back
  // to the Wednesday noon before.
  const since = useNow() - 7 * DAY_MS
  // A date that can't be parsed gives NaN, which fails the comparison, so that notice is left out.
  const closings = (read.data?.sys ?? []).filter(
    ({ kind, createdAt }) => kind === "silent_answer" && Date.parse(createdAt) >= since,
  )
  const count = closings.reduce((sum, notice) => sum + closedBy(notice), 0)

  // The failure shows only when there is no data at all. After a failed refresh, the earlier inbox
  // is still counted.
  if (count <= 0) {
    return (
      <Card>
        <Label>{t.label}</Label>
        {!read.data && read.isError ? (
          <CardNotLoaded read={read} failed={t.failed} />
        ) : (
          <Text variant="body">
            {t.rule}
            {t.none}
          </Text>
        )}
      </Card>
    )
  }
  const moveOn = { label: t.moveOn, seed: "帮我在圈子里找 3 个这周还可以主动约的人" }
  // `as const` keeps `card` as the literal "memo"; otherwise its type would widen to any string.
  const takeNote = {
    label: t.takeNote,
    seed: `这周有 ${count} 条约没有回应——帮我记一下，哪些值得改变策略重试，哪些该放下`,
    card: "memo",
  } as const
  // A notice with an empty body is listed by its title.
  return (
    <Card>
      <Label>{t.counted(count)}</Label>
      <Text variant="body">
        {t.closed(count)}
        {t.advice}
      </Text>
      <Ruled gap={4}>
        {closings.slice(0, LISTED).map(({ id, title, body }) => (
          <Text key={id} variant="small" tone="dim">{`· ${body || title}`}</Text>
        ))}
      </Ruled>
      <FollowUpButton primary byKind={{ mover: moveOn }} />
      <FollowUpButton byKind={{ builder: takeNote }} />
    </Card>
  )
}
