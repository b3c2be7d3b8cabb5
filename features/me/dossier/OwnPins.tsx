/*
 * Fills the member's pins from three sources: the profile, the figures passed in, and the title,
 * which it reads by a query of its own. Rank and title lead to the voyage page, and the portrait
 * badge to the assessments or the card editor.
 */
import type { ProfileView } from "@/core/queries/ownProfile"
import { ownTitleQuery } from "@/core/queries/titles"
import { PortraitMeritBadge } from "@/ui/merit/PortraitMeritBadge"
import { openPage } from "@/ui/navigation"
import { ProfilePinSet } from "@/ui/pins/ProfilePinSet"
import { openCardEditor } from "../card/openCardEditor"
import { useTabQuery } from "../home/useTabQuery"

const openVoyage = () => openPage("/voyage")

type OwnPinsProps = { profile: ProfileView; inviteCount: number | undefined; completedAssessments: number }

/** A pin whose record is missing is left out, rather than shown at zero. */
export function OwnPins({ profile, inviteCount, completedAssessments }: OwnPinsProps) {
  // Undefined until the title has been read, so the other pins don't wait for it.
  const title = useTabQuery(ownTitleQuery()).data?.title
  // `showZeroInvite` is true for a known count of 0 and false for an unknown one.
  return (
    <ProfilePinSet
      memberNo={profile.memberNo}
      joinedAt={profile.joinedAt}
      inviteCount={inviteCount}
      showZeroInvite={inviteCount !== undefined}
      onPressRank={openVoyage}
      titleText={title?.pinText}
      titleIsCurrent={title?.isCurrent}
      onPressTitle={openVoyage}
      portraitNode={
        <PortraitMeritBadge
          portraitPct={profile.portraitPct ?? 0}
          completedAssessments={completedAssessments}
          onOpenAssessments={() => openPage("/(auth)/profile-burst")}
          onEditProfile={openCardEditor}
        />
      }
    />
  )
}
