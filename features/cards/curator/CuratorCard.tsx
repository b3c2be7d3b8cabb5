import { useQuery } from "@tanstack/react-query"
import { Text } from "@/ui/Text"
import { Card } from "../kit/Card"
import { CardNotLoaded } from "../kit/CardNotLoaded"
import { Label } from "../kit/Label"
import { PersonLine } from "../kit/PersonLine"
import { curatorQuery } from "./curatorQuery"
import { MonthTheme } from "./MonthTheme"

/** Who hosts the circle this month and under which theme, and who is next. */
export function CuratorCardImpl() {
  const read = useQuery(curatorQuery())
  if (!read.data?.current) {
    return (
      <Card>
        <Label>✦ 本月主理人</Label>
        {read.data ? (
          <Text variant="body">圈子人还没到位——至少需要一位同学注册登录,轮值才有起点。</Text>
        ) : (
          <CardNotLoaded read={read} failed="本月主理人没加载出来" />
        )}
      </Card>
    )
  }
  const { current, next } = read.data
  return (
    <Card>
      <Label>{`✦ 本月主理人 · ${current.monthKey}`}</Label>
      <PersonLine person={current} note={`${current.school} · 一人一月 · 选主题、挑局、决定落地`} />
      <MonthTheme curator={current} />
      {next && (
        <Text variant="caption" tone="dim">
          {`下月轮值:${next.name} · ${next.school}${next.mine ? " · 是你哦" : ""}`}
        </Text>
      )}
    </Card>
  )
}
