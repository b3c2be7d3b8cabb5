/*
 * Reads one profile and lets its tone decide what follows the hero. A member gets sections and
 * then either the actions or, without a session, a sign-in button; the self tone gets the member's
 * own block. A thrown error while drawing is caught around the card alone, with the profile as
 * reset key, so the header and its close button stay. MemberActions is keyed by member id, so that
 * moving to another member starts its state anew.
 */
import { StyleSheet } from "react-native"
import { isRefusal } from "@/core/api/errors"
import { failureText } from "@/core/failureText"
import { useAuth } from "@/core/session/InviteAuthProvider"
import type { Parameters } from "@/shell/links/address"
import { ActionScroll } from "@/ui/ActionScroll"
import { Button } from "@/ui/Button"
import { ErrorCatcher } from "@/ui/ErrorCatcher"
import { ClosingHeader } from "@/ui/headers/ClosingHeader"
import { Notice } from "@/ui/Notice"
import { goBack } from "@/ui/navigation"
import { Page } from "@/ui/Page"
import { Spinner } from "@/ui/Spinner"
import { Text } from "@/ui/Text"
import { MemberActions } from "./actions/MemberActions"
import { SignInToMeet } from "./actions/SignInToMeet"
import { MemberSections } from "./card/MemberSections"
import { ProfileHero } from "./card/ProfileHero"
import { useProfile } from "./card/useProfile"
import { SelfBlock } from "./self/SelfBlock"

/**
 * Serves as heading of the notice and as the fallback for failureText, which may put the service's
 * own message below it.
 */
const FAILED = "加载失败"

/**
 * The id and the context go into the read. The relay parameters go on to MemberActions alone, so
 * they count only for a signed-in viewer of another member; left out, they become an empty object
 * and the offer has no relay.
 */
type ProfileScreenProps = {
  /** A member's id, or "me". */
  memberId: string
  /** The question or search that led here. */
  context?: string
  /** The route's parameters, which name the relay that led here, if any. */
  relayParams?: Parameters
}

/** One member's card: the own with its completeness and shadow switch, another's with the ways to reach them. */
export function ProfileScreen({ memberId, context, relayParams = {} }: ProfileScreenProps) {
  // These are drawn side by side and not as alternatives: an error that comes while there is still
  // data shows the notice above the card. A refusal gets no retry button.
  const { data: profile, error, isPending, refetch } = useProfile(memberId, context)
  const { isSignedIn } = useAuth()
  const isOwn = profile?.tone === "self"
  // The tone isn't known until a profile is there, so the id "me" decides during loading and after
  // a failure. The same function closes the page after a block.
  const close = () => goBack(isOwn || memberId === "me" ? "/(tabs)/me" : "/(tabs)/chat")

  return (
    <Page
      header={
        <ClosingHeader
          title={isOwn ? "● 我的画像" : "● 同学主页"}
          close={{ label: "关闭 ✕", onPress: close }}
        />
      }
      width="narrow"
      textureOpacity={0.14}
    >
      <ActionScroll testID="profile">
        {isPending && <Spinner style={styles.spinner} />}
        {error && (
          <Notice tone="danger" text={FAILED} testID="profile-load-failed">
            <Text variant="small" tone="soft">
              {failureText(error, FAILED)}
            </Text>
            {!isRefusal(error) && (
              <Button look="outline" size="small" label="重试" onPress={() => refetch()} />
            )}
          </Notice>
        )}
        {profile && (
          <ErrorCatcher resetKey={profile} fallback={<Notice tone="danger" text={FAILED} />}>
            {profile.isFallback && <Notice tone="warning" text="示例画像 · 登录后自动显示真实资料" />}
            <ProfileHero profile={profile} />
            {profile.tone === "member" ? (
              <>
                <MemberSections profile={profile} />
                {isSignedIn ? (
                  <MemberActions
                    key={memberId}
                    memberId={memberId}
                    profile={profile}
                    relayParams={relayParams}
                    onBlocked={close}
                  />
                ) : (
                  <SignInToMeet memberId={memberId} />
                )}
              </>
            ) : (
              <SelfBlock profile={profile} />
            )}
          </ErrorCatcher>
        )}
      </ActionScroll>
    </Page>
  )
}

const styles = StyleSheet.create({ spinner: { paddingVertical: 80 } })
