/*
 * Reads the invitation's context from the address and shows one of three things: a notice if the
 * context is unusable, a sign-in card for guests, or the form. Only the form gets the wide page.
 */
import { useAuth } from "@/core/session/InviteAuthProvider"
import type { Parameters } from "@/shell/links/address"
import { partnerInviteContextFromParams } from "@/shell/pending/partnerInvite"
import { EmptyState } from "@/ui/EmptyState"
import { Page, PageScroll } from "@/ui/Page"
import { TopBar } from "@/ui/TopBar/TopBar"
import { InviteForm } from "./invite/InviteForm"
import { SignInCard } from "./invite/SignInCard"

/** Where every campus guide ends: a classmate is invited to the chosen place, or the campus is asked. */
export function PartnerInviteScreen({ params }: { params: Parameters }) {
  const { isSignedIn } = useAuth()
  // Its JSON is the form's key, so another place or scene starts a fresh form and no draft is
  // carried over.
  const context = partnerInviteContextFromParams(params)
  return (
    <Page header={<TopBar back />} width={context && isSignedIn ? 1_180 : "narrow"}>
      <PageScroll>
        {!context && (
          <EmptyState
            level={1}
            title="这次邀约缺少地点"
            note="回到六类场景重新选择具体玩法、地点、路线或场地。"
          />
        )}
        {context && !isSignedIn && <SignInCard context={context} />}
        {context && isSignedIn && <InviteForm key={JSON.stringify(context)} context={context} />}
      </PageScroll>
    </Page>
  )
}
