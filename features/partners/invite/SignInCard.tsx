/*
 * Shows a visitor the scene and place they chose, with a button that leads to sign-in and keeps
 * the invitation context for afterwards.
 */
import { CAMPUS_META } from "@/core/campuses"
import { type PartnerInviteContext, storePendingPartnerInvite } from "@/shell/pending/partnerInvite"
import { EmptyState } from "@/ui/EmptyState"
import { openSignIn } from "@/ui/navigation"
import { PARTNER_SCENE_COPY } from "../partnerScenes"

/** Keeps a visitor's place, to which the splash gate leads back after sign-in. */
export function SignInCard({ context }: { context: PartnerInviteContext }) {
  const { eyebrow, title } = PARTNER_SCENE_COPY[context.scene]
  function signIn(): void {
    // Must come before the sign-in page opens: this component has the context just as a prop, and
    // leaving the page could lose it.
    storePendingPartnerInvite(context)
    openSignIn()
  }
  return (
    <EmptyState
      kicker={eyebrow}
      title={title}
      level={1}
      note={`${CAMPUS_META[context.campus].shortName} · 《${context.place}》已替你保留。登录后直接继续选人，不会再让你重填。`}
      action={{ label: "登录后继续约人 →", onPress: signIn }}
    />
  )
}
