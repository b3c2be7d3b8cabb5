/*
 * Spreads a single read of the profile over the section's rows, so that they wait, fail and fill
 * in together. The row for the member's kind appears only when the profile has one, while the
 * other three are drawn from the start.
 */
import type { ProfileView } from "@/core/queries/ownProfile"
import type { Read } from "@/ui/Loaded"
import { useOwnTexts } from "@/ui/texts/locale"
import { Entry, MeSection } from "../parts/MeSection"
import { useMeText } from "../parts/useMeText"
import { CircleFactLine } from "./CircleFactLine"
import { CreditEntry } from "./CreditEntry"
import { HelpedEntry } from "./HelpedEntry"
import { ShadowEntry } from "./ShadowEntry"

const TEXTS = { notRead: ["没读到", "Not loaded"] } as const

/** The member's standing among the others. Without a profile its values wait, or say that it couldn't be read. */
export function CircleSection({ read }: { read: Read<ProfileView> }) {
  const t = useMeText()
  const { notRead } = useOwnTexts(TEXTS)
  const { data: profile, isError, isFetching } = read
  // Undefined again while a failed read is being retried, so the rows go back to waiting.
  const missing = isError && !isFetching ? notRead : undefined
  // A fallback profile leaves `isOn` undefined, which keeps the switch disabled.
  return (
    <MeSection title={t("section_circle")}>
      {profile?.kind && (
        <Entry>
          <CircleFactLine label={t("ai_knows_you")} value={t(`kind_${profile.kind}`)} isSentence />
        </Entry>
      )}
      <CreditEntry profile={profile} missing={missing} />
      <HelpedEntry helped={profile?.helped} missing={missing} />
      <ShadowEntry
        isOn={profile && !profile.isFallback ? profile.shadow === true : undefined}
        missing={profile ? undefined : missing}
      />
    </MeSection>
  )
}
