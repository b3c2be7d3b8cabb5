import type { ProfileView } from "@/core/queries/ownProfile"
import { openChat } from "@/ui/navigation"
import { Text } from "@/ui/Text"
import { NextStep } from "../parts/NextStep"
import { Entry } from "../parts/Section"
import { useMeText } from "../parts/useMeText"
import { creditStanding } from "./credit"
import { FactLine } from "./FactLine"

export function CreditEntry({ profile }: { profile: ProfileView | undefined }) {
  const t = useMeText()
  if (!profile) {
    return (
      <Entry>
        <FactLine label={t("credit_label")} />
      </Entry>
    )
  }
  const count = profile.creditAccepted
  const { tier, remain, seed } = creditStanding(profile.creditTier, count)
  const label = t(`credit_tier_${tier}`)
  const hint = t(`credit_hint_${tier}`, { remain })
  return (
    <Entry onPress={seed && (() => openChat({ seed: t(`credit_seed_${seed}`), autoSend: "1" }))}>
      <FactLine
        label={t("credit_label")}
        value={count > 0 ? t("credit_value_with_count", { tier: label, count }) : label}
      />
      {seed ? (
        <NextStep text={hint + t("credit_cta_suffix")} arrow={t("credit_arrow")} />
      ) : (
        <Text variant="caption" tone="dim">
          {hint}
        </Text>
      )}
    </Entry>
  )
}
