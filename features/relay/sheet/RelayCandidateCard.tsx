/*
 * Turns one candidate into a pressable card with an avatar, the name, a single line of facts and
 * the reason for the match. The facts and the reason each disappear when empty, leaving no gap.
 * What a press does is up to the parent, which passes onOpen.
 */
import { joinFacts } from "@/core/textLine"
import { Avatar } from "@/ui/Avatar"
import { resolveAvatar } from "@/ui/avatarValue"
import { Text } from "@/ui/Text"
import { useOwnTexts } from "@/ui/texts/locale"
import type { RelayCandidate } from "../protocol/relayResult"
import { ChoiceCard } from "./ChoiceCard"

const TEXTS = {
  view: [(name: string) => `查看候选 ${name}`, (name: string) => `View candidate ${name}`],
} as const

export function RelayCandidateCard({ candidate, onOpen }: { candidate: RelayCandidate; onOpen: () => void }) {
  const t = useOwnTexts(TEXTS)
  const { name, role, company, school, grade, reason } = candidate
  // The facts run from role to grade and are cut to one line on the card, so the later ones are
  // the first to be lost when space is short.
  const facts = joinFacts(role, company, school, grade)
  return (
    <ChoiceCard
      label={t.view(name)}
      onPress={onOpen}
      leading={<Avatar avatar={resolveAvatar("", name, school, grade)} size={40} />}
    >
      <Text variant="heading">{name}</Text>
      {!!facts && (
        <Text variant="caption" tone="dim" numberOfLines={1}>
          {facts}
        </Text>
      )}
      {!!reason && (
        <Text variant="caption" tone="brass">
          {reason}
        </Text>
      )}
    </ChoiceCard>
  )
}
