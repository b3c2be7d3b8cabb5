/*
 * Draws the row in which a member declares being 18 or older before activating an event search. It
 * keeps no state: checked comes from the parent and a press calls onToggle, so the parent decides
 * how long a confirmation lasts.
 */
import { CheckRow } from "@/ui/CheckRow"
import { Text } from "@/ui/Text"
import { useOwnTexts } from "@/ui/texts/locale"

const TEXTS = {
  label: ["我确认已满18周岁", "I confirm I am 18 or older"],
  declaration: [
    "我确认本人已满 18 周岁，并同意按本次活动同行安全规则开启匹配。",
    "I confirm I am 18 or older and agree to activate matching under the event companion safety policy.",
  ],
  reach: ["仅本次明确开启有效 · 可随时暂停", "Applies only to this explicit activation · Pause anytime"],
} as const

export function AdultConfirmation({ checked, onToggle }: { checked: boolean; onToggle: () => void }) {
  const t = useOwnTexts(TEXTS)
  return (
    <CheckRow boxed checked={checked} onChange={onToggle} description={t.label}>
      <Text variant="small">{t.declaration}</Text>
      <Text variant="caption" tone="dim">
        {t.reach}
      </Text>
    </CheckRow>
  )
}
