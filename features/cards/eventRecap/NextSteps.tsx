/*
 * Lists what the member can do after a gathering, as numbered rows that can be pressed. The steps
 * depend on how many attendees were recognised, and each carries its label together with the
 * action it takes. Most lead to the assistant with a prepared request, while the follow-up opens
 * the person's profile.
 */
import { StyleSheet } from "react-native"
import type { IntentKind } from "@/core/chat/intentKinds"
import type { MemberCard } from "@/core/queries/members"
import { askCaptain } from "@/shell/askCaptain"
import { openProfile } from "@/ui/navigation"
import { Pressable } from "@/ui/Pressable"
import { Text } from "@/ui/Text"
import { useOwnTexts } from "@/ui/texts/locale"
import { Label } from "../kit/Label"
import { Ruled } from "../kit/Ruled"

const TEXTS = {
  label: ["● 3 个后续动作", "● 3 NEXT STEPS"],
  followUp: [(name: string) => `给 ${name} 发一条跟进`, (name: string) => `Follow up with ${name}`],
  meetAgain: [(name: string) => `单独再约 ${name} 一次`, (name: string) => `Meet ${name} again, one to one`],
  note: ["把亮点再记一笔", "Note the best of it"],
  snapshot: ["做成年度快照", "Make the annual snapshot"],
} as const

/**
 * Builds a step that asks the assistant. Without a person the id is undefined, as for the
 * snapshot, which is about nobody in particular.
 */
const asking = (label: string, seed: string, card: IntentKind, person?: MemberCard) => ({
  label,
  take: () => askCaptain(seed, { card, personId: person?.id }),
})

/**
 * Nobody recognised leaves the snapshot alone. One guest gives follow-up, note and snapshot; with
 * two or more, meeting the second takes the place of the note. Guests from the third on get no
 * step.
 */
function useStepsWith([first, second]: MemberCard[]) {
  const t = useOwnTexts(TEXTS)
  const snapshot = asking(t.snapshot, "年度快照", "annual_snapshot")
  if (!first) return [snapshot]
  // The order of the attendees decides who gets which step: the first is written to, the second is
  // met again.
  return [
    { label: t.followUp(first.name), take: () => openProfile(first.id, { q: "帮我起草一条跟进" }) },
    second
      ? asking(t.meetAgain(second.name), `帮我起草一条约${second.name}再聊一次的邀请`, "opener", second)
      : asking(t.note, `我刚聊完 ${first.name}`, "memo", first),
    snapshot,
  ]
}

export function NextSteps({ attendees }: { attendees: MemberCard[] }) {
  const t = useOwnTexts(TEXTS)
  // The labels serve as keys in the list below, so two steps must not share one.
  const steps = useStepsWith(attendees)
  return (
    <Ruled gap={0}>
      <Label>{t.label}</Label>
      {steps.map(({ label, take }, index) => (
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
