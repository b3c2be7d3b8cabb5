/*
 * Lists people who are about in the circle while a request of the member's still waits with them,
 * and offers ways to go on. One query feeds the card, and its first item chooses the layout:
 * without one, the card tells that it is loading, has failed or found nobody. With one, it shows a
 * line per waiting request and the follow-ups.
 */
import { useQuery } from "@tanstack/react-query"
import { openProfile } from "@/ui/navigation"
import { Text } from "@/ui/Text"
import { useOwnTexts } from "@/ui/texts/locale"
import { Btn } from "../kit/Btn"
import { Card } from "../kit/Card"
import { CardNotLoaded } from "../kit/CardNotLoaded"
import { FollowUpButton } from "../kit/FollowUpButton"
import { Label } from "../kit/Label"
import { PersonLine } from "../kit/PersonLine"
import { Ruled } from "../kit/Ruled"
import { silentMembersQuery } from "./silentMembersQuery"

/**
 * `kind` arrives from the service and goes into either language as it stands.
 */
const TEXTS = {
  label: ["✦ 装睡识别", "✦ PLAYING ASLEEP"],
  loading: ["扫一下圈里活跃但对你静默的人…", "Looking for those who are about, but silent to you…"],
  failed: ["这次没扫成", "The search didn't work"],
  nobody: ['没扫到"在圈里活跃但对你静默"的人。\n', "Nobody is about in the circle and silent to you.\n"],
  rule: [
    "超过 3 天没回的,系统会默默替你关掉——别追问,也别自我消耗。",
    "What has no answer after 3 days is closed quietly. Don't chase it, and don't brood.",
  ],
  listLabel: [
    "✦ 装睡识别 · 不是指控,是让你停止归因",
    "✦ PLAYING ASLEEP · no accusation, just so you stop wondering",
  ],
  lead: [
    (kind: string) => `以下同学最近在圈里有动静,但你给他们的${kind}还在等回——`,
    (kind: string) => `They have been about lately, while your ${kind} still waits:`,
  ],
  waiting: [
    (kind: string, days: number, school: string) => `你的 ${kind} 已等 ${days} 天 · ${school}`,
    (kind: string, days: number, school: string) => `Your ${kind} has waited ${days} d · ${school}`,
  ],
  profile: ["看档案", "Profile"],
  advice: [
    "建议:静默 30 天,把注意力还给自己。3 天后系统会替你自动关掉这些请求。",
    "Leave them be for 30 days and look after yourself. These requests close by themselves after 3 days.",
  ],
  moveOn: ["换目标 →", "Try somebody else →"],
  analyse: ["分析原因 →", "Work out why →"],
} as const

/** Who is about in the circle and has left the member's request waiting. */
export function FakeAsleepCardImpl() {
  const t = useOwnTexts(TEXTS)
  const read = useQuery(silentMembersQuery())
  // Loading, failure and an empty answer all end as an empty list here. The branch below tells
  // them apart by `read.data`, which is present only when the service has answered.
  const silent = read.data?.items ?? []
  // The heading sentence names one kind only, that of the first entry, while the lines below name
  // their own.
  const [first] = silent

  if (!first) {
    return (
      <Card>
        <Label>{t.label}</Label>
        {read.data ? (
          <Text variant="body">
            {t.nobody}
            {t.rule}
          </Text>
        ) : (
          <CardNotLoaded read={read} loading={t.loading} failed={t.failed} />
        )}
      </Card>
    )
  }
  // Only the label follows the member's language; the seed is Chinese in both.
  const moveOn = { label: t.moveOn, seed: "帮我在圈子里找 3 个这周还可以主动约的人，这几个没回的先放一放" }
  // The number of entries goes into the seed: with four of them it begins "这 4 个人".
  const analysis = {
    label: t.analyse,
    seed: `这 ${silent.length} 个人在圈里有动静但对我沉默——帮我分析一下我的约法或定位有没有什么共同问题`,
  }
  // One person may keep requests of two kinds waiting, so the key joins the user id and the kind;
  // the id alone would then give two rows the same key. An empty school shows as a dash.
  return (
    <Card>
      <Label>{t.listLabel}</Label>
      <Text variant="body">{t.lead(first.kind)}</Text>
      {silent.map((person) => (
        <Ruled key={`${person.userId} ${person.kind}`}>
          <PersonLine person={person} note={t.waiting(person.kind, person.daysSilent, person.school || "—")}>
            <Btn label={t.profile} onPress={() => openProfile(person.userId)} />
          </PersonLine>
        </Ruled>
      ))}
      <Text variant="caption" tone="dim">
        {t.advice}
      </Text>
      <FollowUpButton primary byKind={{ mover: moveOn }} />
      <FollowUpButton byKind={{ thinker: analysis }} />
    </Card>
  )
}
