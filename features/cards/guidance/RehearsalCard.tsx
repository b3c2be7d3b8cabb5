import { useMembers } from "@/core/queries/members"
import { useUserKind } from "@/core/queries/portraitPct"
import { Text } from "@/ui/Text"
import { askInChat } from "../kit/askInChat"
import { Btn } from "../kit/Btn"
import { ButtonRow, IN_ROW } from "../kit/ButtonRow"
import { Card } from "../kit/Card"
import { Label } from "../kit/Label"

const PLAIN = {
  explanation: '我扮演你想见的人，你真正去见她之前先走一遍。结束后我给你"哪里说砸了 / 哪里加分"的反馈。',
  seed: (partner: string) => `彩排 跟 ${partner}`,
}

const STRICT = {
  explanation:
    "我扮演对方，你真正去见她之前先走一遍。结束后我逐字引用你说的话，指出一处用词问题并给替换方案——不接受笼统评语。",
  seed: (partner: string) => `彩排 跟 ${partner}，走完后逐字引用我说的话，指出一处用词问题给替换方案`,
}

/** Offers to rehearse a meeting in the chat, with the assistant as the other person. */
export function RehearsalCardImpl() {
  const partner = useMembers()[0]?.name
  const { explanation, seed } = useUserKind() === "builder" ? STRICT : PLAIN
  return (
    <Card>
      <Label>✦ REHEARSAL · 对话彩排</Label>
      <Text variant="body">{explanation}</Text>
      <Text variant="caption" tone="dim">{`在输入框说："彩排 跟${partner || "某位同学"}"`}</Text>
      <ButtonRow>
        <Btn primary label="开始彩排" onPress={() => askInChat(seed(partner || "一位同学"))} style={IN_ROW} />
        <Btn label="换一个人" onPress={() => askInChat("彩排")} style={IN_ROW} />
      </ButtonRow>
    </Card>
  )
}
