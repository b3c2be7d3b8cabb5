import { useQuery } from "@tanstack/react-query"
import { inviteCodeQuery } from "@/core/queries/inviteCode"
import { useAuth } from "@/core/session/InviteAuthProvider"
import { type PosterInviteCodeChoice, resolvePosterInviteCode } from "@/shell/links/posterInviteCode"
import { CAMPAIGN_CODE, inviteLink } from "@/shell/links/shareLinks"

/** `ownerId` only with the member's own code. */
export type PosterSender = { code: string; ownerId?: string }

/** While its `kind` is "pending" it has neither sender nor link. */
export type PosterInvite = {
  kind: PosterInviteCodeChoice["kind"]
  sender: PosterSender | undefined
  link: string | undefined
}

type PosterInviteOptions = {
  /** Without it, the plain invitation to the app. */
  link?: (sender: PosterSender) => string
}

const plainInvitation = ({ code, ownerId }: PosterSender) => inviteLink(code, ownerId)

/** The invitation that a poster carries: the member's own, else the campaign's. */
export function usePosterInvite({ link = plainInvitation }: PosterInviteOptions = {}): PosterInvite {
  const { isLoaded, isSignedIn, user } = useAuth()
  const own = useQuery({ ...inviteCodeQuery(user?.id), enabled: isSignedIn })
  const { kind, code } = resolvePosterInviteCode({
    authLoaded: isLoaded,
    isSignedIn,
    // Not `isPending`, which comes back whenever a failed read is tried again, and would take the poster away.
    settled: own.isFetched,
    ownedCode: own.data?.code,
    ownedOwnerId: own.data?.ownerId,
    expectedOwnerId: user?.id,
    campaignCode: CAMPAIGN_CODE,
  })
  const sender = code === undefined ? undefined : { code, ownerId: kind === "owned" ? user?.id : undefined }
  return { kind, sender, link: sender && link(sender) }
}
