/*
 * Shows the member's credit tier and how far the next one is. Where creditStanding gives a seed,
 * the whole row becomes a button that puts a prepared question to the assistant; at the top tier
 * there is none, and the row is plain text.
 */
import type { ProfileView } from "@/core/queries/ownProfile"
import { askCaptain } from "@/shell/askCaptain"
import { Text } from "@/ui/Text"
import { Entry } from "../parts/MeSection"
import { NextStep } from "../parts/NextStep"
import { useMeText } from "../parts/useMeText"
import { CircleFactLine } from "./CircleFactLine"
import { creditStanding } from "./credit"

type CreditEntryProps = { profile: ProfileView | undefined; missing: string | undefined }

export function CreditEntry({ profile, missing }: CreditEntryProps) {
  const t = useMeText()
  if (!profile) {
    return (
      <Entry>
        <CircleFactLine label={t("credit_label")} value={missing} />
      </Entry>
    )
  }
  const count = profile.creditAccepted
  // A tier word that isn't in the list gives tier "referrer" with seed "trusted": the top label,
  // but still with a press.
  const { tier, remain, seed } = creditStanding(profile.creditTier, count)
  const label = t(`credit_tier_${tier}`)
  const hint = t(`credit_hint_${tier}`, { remain })
  return (
    <Entry onPress={seed && (() => askCaptain(t(`credit_seed_${seed}`), { card: "match" }))}>
      <CircleFactLine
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
