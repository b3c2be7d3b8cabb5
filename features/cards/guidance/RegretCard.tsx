import { openPage } from "@/ui/navigation"
import { Text } from "@/ui/Text"
import { Btn } from "../kit/Btn"
import { Card } from "../kit/Card"
import { Label } from "../kit/Label"

/** Tells how a request is taken back, and leads to the inbox, where that is done. */
export function RegretCardImpl() {
  return (
    <Card>
      <Label>✦ 反悔窗口 · 60s 内可撤回</Label>
      <Text variant="body">
        最近 60 秒内发出的约局 / 引荐请求可以撤回。去「我发出」找到那条消息，点撤回即可——对方还没看到。
      </Text>
      <Btn primary label="去收件箱 · 我发出" onPress={() => openPage("/(tabs)/inbox")} />
      <Text variant="caption" tone="dim">
        💡 超过 60 秒或对方已读则无法撤回——系统会礼貌提醒 TA 你改变了主意。
      </Text>
    </Card>
  )
}
