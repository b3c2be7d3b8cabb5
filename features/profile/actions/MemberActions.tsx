/*
 * Stacks the viewer's tools below another member's card and works out the offer once for all of
 * them. Notice, opener and invitation buttons thus agree on what is being offered. The drafted
 * opener is shown only for plain coffee, since a relay has its notice instead.
 */
import type { ProfileView } from "@/core/queries/ownProfile"
import type { Parameters } from "@/shell/links/address"
import { Text } from "@/ui/Text"
import { ProfileSection, SectionPanel } from "../card/ProfileSection"
import { InviteButtons } from "./InviteButtons"
import { MemoComposer } from "./MemoComposer"
import { meetupOffer } from "./meetupOffer"
import { RelayNotice } from "./RelayNotice"
import { SafetyFooter } from "./SafetyFooter"
import { TouchButtons } from "./TouchButtons"

/**
 * The memo, the touches and the safety footer go by memberId, the invitation by the id inside
 * profile, so both must mean the same member.
 */
type MemberActionsProps = {
  memberId: string
  profile: ProfileView
  relayParams: Parameters
  onBlocked: () => void
}

/** What the viewer can do about another member, from the most private to the most binding. */
export function MemberActions({ memberId, profile, relayParams, onBlocked }: MemberActionsProps) {
  const offer = meetupOffer(profile, relayParams)
  return (
    <>
      <SectionPanel>
        <MemoComposer memberId={memberId} name={profile.name} />
      </SectionPanel>
      <RelayNotice offer={offer} />
      {!!profile.opener && offer.presentation.kind === "喝咖啡" && (
        <ProfileSection label="✍️ AI 起草的开场白" boxed>
          <Text variant="body">{profile.opener}</Text>
        </ProfileSection>
      )}
      <TouchButtons memberId={memberId} profile={profile} />
      <InviteButtons profile={profile} offer={offer} />
      <SafetyFooter memberId={memberId} onBlocked={onBlocked} />
    </>
  )
}
