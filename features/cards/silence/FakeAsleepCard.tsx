import { useQuery } from "@tanstack/react-query"
import { openProfile } from "@/ui/navigation"
import { Text } from "@/ui/Text"
import { Btn } from "../kit/Btn"
import { Card } from "../kit/Card"
import { CardNotLoaded } from "../kit/CardNotLoaded"
import { FollowUpButton } from "../kit/FollowUpButton"
import { Label } from "../kit/Label"
import { PersonLine } from "../kit/PersonLine"
import { Ruled } from "../kit/Ruled"
import { silentMembersQuery } from "./silentMembersQuery"

/** Who is about in the circle and has left the member's request waiting. */
export function FakeAsleepCardImpl() {
  const read = useQuery(silentMembersQuery())
  const silent = read.data?.items ?? []
  const [first] = silent

  if (!first) {
    return (
      <Card>
        <Label>✦ 装睡识别</Label>
        {read.data ? (
          <Text variant="body">
            {'没扫到"在圈里活跃但对你静默"的人。\n'}
            超过 3 天没回的,系统会默默替你关掉——别追问,也别自我消耗。
          </Text>
        ) : (
          <CardNotLoaded read={read} loading="扫一下圈里活跃但对你静默的人…" failed="这次没扫成" />
        )}
      </Card>
    )
  }
  const moveOn = { label: "换目标 →", seed: "帮我在圈子里找 3 个这周还可以主动约的人，这几个没回的先放一放" }
  const analysis = {
    label: "分析原因 →",
    seed: `这 ${silent.length} 个人在圈里有动静但对我沉默——帮我分析一下我的约法或定位有没有什么共同问题`,
  }
  return (
    <Card>
      <Label>✦ 装睡识别 · 不是指控,是让你停止归因</Label>
      <Text variant="body">{`以下同学最近在圈里有动静,但你给他们的${first.kind}还在等回——`}</Text>
      {silent.map((person) => (
        <Ruled key={`${person.userId} ${person.kind}`}>
          <PersonLine
            person={person}
            note={`你的 ${person.kind} 已等 ${person.daysSilent} 天 · ${person.school || "—"}`}
          >
            <Btn label="看档案" onPress={() => openProfile(person.userId)} />
          </PersonLine>
        </Ruled>
      ))}
      <Text variant="caption" tone="dim">
        建议:静默 30 天,把注意力还给自己。3 天后系统会替你自动关掉这些请求。
      </Text>
      <FollowUpButton primary byKind={{ mover: moveOn }} />
      <FollowUpButton byKind={{ thinker: analysis }} />
    </Card>
  )
}
