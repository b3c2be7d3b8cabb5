import { StyleSheet } from "react-native"
import type { MemberCard } from "@/core/queries/members"
import { openProfile } from "@/ui/navigation"
import { Pressable } from "@/ui/Pressable"
import { Text } from "@/ui/Text"
import { askInChat } from "../kit/askInChat"
import { Label } from "../kit/Label"
import { Ruled } from "../kit/Ruled"

const asking = (label: string, seed: string) => ({ label, take: () => askInChat(seed) })

function stepsWith([first, second]: MemberCard[]) {
  const snapshot = asking("做成年度快照", "年度快照")
  if (!first) return [snapshot]
  return [
    { label: `给 ${first.name} 发一条跟进`, take: () => openProfile(first.id, { q: "帮我起草一条跟进" }) },
    second
      ? asking(`单独再约 ${second.name} 一次`, `帮我起草一条约${second.name}再聊一次的邀请`)
      : asking("把亮点再记一笔", `我刚聊完 ${first.name}`),
    snapshot,
  ]
}

export function NextSteps({ attendees }: { attendees: MemberCard[] }) {
  return (
    <Ruled gap={0}>
      <Label>● 3 个后续动作</Label>
      {stepsWith(attendees).map(({ label, take }, index) => (
        <Pressable key={label} onPress={take} style={styles.step}>
          <Text variant="meta" tone="brass">{`${index + 1}.`}</Text>
          <Text variant="body" style={styles.label}>
            {label}
          </Text>
          <Text aria-hidden variant="body" tone="brass">
            →
          </Text>
        </Pressable>
      ))}
    </Ruled>
  )
}

const styles = StyleSheet.create({
  step: { flexDirection: "row", alignItems: "center", gap: 8 },
  label: { flex: 1 },
})
