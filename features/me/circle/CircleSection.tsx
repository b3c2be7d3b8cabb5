import type { ProfileView } from "@/core/queries/ownProfile"
import { Entry, MeSection } from "../parts/MeSection"
import { useMeText } from "../parts/useMeText"
import { CircleFactLine } from "./CircleFactLine"
import { CreditEntry } from "./CreditEntry"
import { HelpedEntry } from "./HelpedEntry"
import { ShadowEntry } from "./ShadowEntry"

/** The member's standing among the others. Without a profile its values wait. */
export function CircleSection({ profile }: { profile: ProfileView | undefined }) {
  const t = useMeText()
  return (
    <MeSection title={t("section_circle")}>
      {profile?.kind && (
        <Entry>
          <CircleFactLine label={t("ai_knows_you")} value={t(`kind_${profile.kind}`)} isSentence />
        </Entry>
      )}
      <CreditEntry profile={profile} />
      <HelpedEntry helped={profile?.helped} />
      <ShadowEntry isOn={profile && !profile.isFallback ? profile.shadow === true : undefined} />
    </MeSection>
  )
}
