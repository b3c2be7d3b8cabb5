/*
 * Shows this month's curator from the rotation that curatorQuery reads, with the theme below and
 * the next curator last. The card has three states: there is no data, the data holds no current
 * curator, or there is one to show. MonthTheme gets the whole curator, because it decides by
 * itself who may edit or report the theme.
 */
import { useQuery } from "@tanstack/react-query"
import { Text } from "@/ui/Text"
import { useOwnTexts } from "@/ui/texts/locale"
import { Card } from "../kit/Card"
import { CardNotLoaded } from "../kit/CardNotLoaded"
import { Label } from "../kit/Label"
import { PersonLine } from "../kit/PersonLine"
import { curatorQuery } from "./curatorQuery"
import { MonthTheme } from "./MonthTheme"

const TEXTS = {
  label: ["✦ 本月主理人", "✦ THIS MONTH'S CURATOR"],
  nobody: [
    "圈子人还没到位——至少需要一位同学注册登录,轮值才有起点。",
    "The rotation starts once the first member has joined.",
  ],
  failed: ["本月主理人没加载出来", "The curator didn't load"],
  duties: [
    (school: string) => `${school} · 一人一月 · 选主题、挑局、决定落地`,
    (school: string) => `${school} · one a month · picks the theme and the gatherings`,
  ],
  next: [
    (name: string, school: string) => `下月轮值:${name} · ${school}`,
    (name: string, school: string) => `Next month: ${name} · ${school}`,
  ],
  you: [" · 是你哦", " · that's you"],
} as const

/** Who hosts the circle this month and under which theme, and who is next. */
export function CuratorCardImpl() {
  const t = useOwnTexts(TEXTS)
  const read = useQuery(curatorQuery())
  // One test covers two cases: data without a current curator says that nobody is there yet, and
  // no data at all leaves it to CardNotLoaded to tell from the read.
  if (!read.data?.current) {
    return (
      <Card>
        <Label>{t.label}</Label>
        {read.data ? <Text variant="body">{t.nobody}</Text> : <CardNotLoaded read={read} failed={t.failed} />}
      </Card>
    )
  }
  const { current, next } = read.data
  return (
    <Card>
      <Label>{`${t.label} · ${current.monthKey}`}</Label>
      <PersonLine person={current} note={t.duties(current.school)} />
      <MonthTheme curator={current} />
      {next && (
        <Text variant="caption" tone="dim">
          {t.next(next.name, next.school) + (next.mine ? t.you : "")}
        </Text>
      )}
    </Card>
  )
}
