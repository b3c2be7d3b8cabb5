/*
 * Puts together the own part of a profile: completeness and bio, tags, the shadow switch, and two
 * buttons below them. The profile comes in as a prop, while the member's kind is read here and
 * picks the buttons' questions.
 */
import type { ProfileView } from "@/core/queries/ownProfile"
import { useIsKindPending, useUserKind } from "@/core/queries/portraitPct"
import { openPage } from "@/ui/navigation"
import { Text } from "@/ui/Text"
import { Cta } from "../card/Cta"
import { ProfileSection, SectionPanel, Tags } from "../card/ProfileSection"
import { askingButton } from "../card/prompt"
import { Completeness } from "./Completeness"
import { ShadowSwitch } from "./ShadowSwitch"
import { QUICK_PROMPTS } from "./selfTexts"

/**
 * Takes the place of the first question where a kind has none, as with `unknown`.
 */
const PERSONA_TESTS = {
  label: "深度测评",
  onPress: () => openPage("/(auth)/profile-burst"),
}

/** What a member sees below their own name. */
export function SelfBlock({ profile }: { profile: ProfileView }) {
  const { bio, tags, shadow } = profile
  // A kind that isn't known gives the `unknown` pair. The buttons are held back while the kind is
  // pending, or they could change just as they are tapped.
  const [primary, secondary] = QUICK_PROMPTS[useUserKind() ?? "unknown"]
  return (
    <>
      <SectionPanel>
        <ProfileSection label="✦ 懂你，才好帮你">
          <Completeness profile={profile} />
          {!!bio && <Text variant="reading">{bio}</Text>}
        </ProfileSection>
        {tags.length > 0 && (
          <ProfileSection label="● 你的标签">
            <Tags words={tags} />
          </ProfileSection>
        )}
        <ProfileSection label="🌙 影子模式 · 潜水">
          <ShadowSwitch isOn={shadow === true} />
        </ProfileSection>
      </SectionPanel>
      {!useIsKindPending() && (
        <Cta primary={primary ? askingButton(primary) : PERSONA_TESTS} secondary={askingButton(secondary)} />
      )}
    </>
  )
}
