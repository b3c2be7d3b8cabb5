/*
 * Assembles the whole map from a profile and an invite count. Both are first turned into a route,
 * each with a meter for the hero card and legs for its own section. Presses on the hero card and
 * on the stage cards go through one function, which chooses between sign-in, the assistant and the
 * share page.
 */
import type { ProfileView } from "@/core/queries/ownProfile"
import { askAboutOwnCard } from "@/shell/askAboutOwnCard"
import { Button } from "@/ui/Button"
import { openPage, openSignIn } from "@/ui/navigation"
import { InviteLadderGrid } from "../ladder/InviteLadderGrid"
import { AxisSection } from "./AxisSection"
import { Banner } from "./Banner"
import { HeroMeter } from "./HeroMeter"
import { QuarterLogLink } from "./QuarterLogLink"
import { SectionLabel } from "./SectionLabel"
import { type Leg, portraitRoute, socialRoute } from "./voyageStanding"

type VoyageMapProps = {
  profile: ProfileView
  count: number
  isCountUnavailable: boolean
  isSignedOut: boolean
  isWide: boolean
}

const goSignIn = () => openSignIn({ replace: true })

export function VoyageMap({ profile, count, isCountUnavailable, isSignedOut, isWide }: VoyageMapProps) {
  const portrait = portraitRoute(profile)
  const social = socialRoute(count)

  // Sign-in is checked first, so a visitor's press never reaches the assistant or the share page.
  // A leg without a seed and a missing leg both lead to the share page.
  function takeStep(leg: Leg | undefined): void {
    if (isSignedOut) goSignIn()
    else if (leg?.actionSeed) askAboutOwnCard(leg.actionSeed)
    else openPage("/share-card")
  }

  // Undefined once no portrait stage is current, for example at 100% with the first stage met. The
  // hero card then counts the portrait as done, and its press opens the share page.
  const portraitLeg = portrait.legs.find(({ status }) => status === "current")
  const steps = { isSignedOut, onAction: takeStep }
  return (
    <>
      {isSignedOut ? (
        <Banner reason="visitor">
          <Button label="登录" description="去登录" size="small" onPress={goSignIn} />
        </Banner>
      ) : (
        isCountUnavailable && <Banner reason="noCount" />
      )}
      <HeroMeter
        count={count}
        meters={[portrait.meter, social.meter]}
        isPortraitDone={!portraitLeg}
        isSignedOut={isSignedOut}
        isWide={isWide}
        onPress={() => takeStep(portraitLeg)}
      />
      <AxisSection kicker="PORTRAIT ROUTE" title="自身画像航线" legs={portrait.legs} {...steps} />
      <AxisSection kicker="SOCIAL ROUTE" title="带人入圈航线" legs={social.legs} {...steps} />
      <SectionLabel kicker="RANK LADDER" title="完整段位梯" />
      <InviteLadderGrid count={count} compact={!isWide} />
      <QuarterLogLink />
    </>
  )
}
