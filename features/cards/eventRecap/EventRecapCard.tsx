import { useQuery } from "@tanstack/react-query"
import { type MemberCard, useMembers } from "@/core/queries/members"
import { memosQuery } from "@/core/queries/memos"
import { type UserKind, useUserKind } from "@/core/queries/portraitPct"
import { useUser } from "@/core/session/InviteAuthProvider"
import { openPage } from "@/ui/navigation"
import { Text } from "@/ui/Text"
import { useNow } from "@/ui/useNow"
import { askInChat } from "../kit/askInChat"
import { Btn } from "../kit/Btn"
import { ButtonRow, IN_ROW } from "../kit/ButtonRow"
import { Card } from "../kit/Card"
import { DEVICE_MEMOS, useDeviceList } from "../kit/deviceList"
import { Label } from "../kit/Label"
import { shortened } from "../kit/shortened"
import { RecapSections } from "./RecapSections"
import { recapOf } from "./recapOf"

const QUOTED_LENGTH = 14
const NAMED_ATTENDEES = 4

const WRITE_ONE = { label: "记一笔", seed: "我刚聊完" }

function mainStepOf(kind: UserKind | null, attendees: MemberCard[]) {
  if (kind === "builder") {
    const seed = "这场局的笔记已落库——帮我从中提取最多 3 个这周内能执行的后续行动，每条要具体到人和事"
    return { label: "提取下一步行动 →", seed }
  }
  if (kind === "curator") {
    const names = attendees.slice(0, NAMED_ATTENDEES).map(({ name }) => name)
    const seed = `这场局结束了——帮我给每个到场者分别起草一条跟进消息，到场者：${names.join("、")}`
    return { label: "给每人发跟进 →", seed }
  }
  return { label: "存进年报", seed: "年度快照" }
}

/** Rebuilds the last gathering from the member's notes, those on the service and those on this device. */
export function EventRecapCardImpl({ query = "" }: { query?: string }) {
  const recap = recapOf({
    fromService: useQuery(memosQuery(useUser().user?.id)).data?.items ?? [],
    onDevice: useDeviceList(DEVICE_MEMOS),
    members: useMembers(),
    now: useNow(),
  })
  const kind = useUserKind()
  const { label, seed } = recap ? mainStepOf(kind, recap.attendees) : WRITE_ONE
  return (
    <Card>
      <Label>✦ 那场局 · 回顾</Label>
      {recap ? <RecapSections recap={recap} /> : <NoGathering query={query} />}
      <ButtonRow>
        <Btn primary label={label} onPress={() => askInChat(seed)} style={IN_ROW} />
        <Btn label="看 inbox" onPress={() => openPage("/(tabs)/inbox")} style={IN_ROW} />
      </ButtonRow>
    </Card>
  )
}

function NoGathering({ query }: { query: string }) {
  const quoted = shortened(query, QUOTED_LENGTH)
  return (
    <>
      <Text variant="heading">最近 3 天没看到落库的局。</Text>
      <Text variant="small" tone="dim">
        约一次、聊完记一笔
        {quoted && `（这句"${quoted}"我存下了）`}
        {'——下次问"昨晚的局"就能给你复盘到场者、关键一句、3 个后续动作。'}
      </Text>
    </>
  )
}
