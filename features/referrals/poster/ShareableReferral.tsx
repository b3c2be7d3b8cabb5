/*
 * Settles who owns the post, then waits for the material summary and after it for the invitation,
 * and hands all three to the studio. The hooks stand before the early returns, so their order is
 * the same on each render.
 */
import { useEffect } from "react"
import { useUser } from "@/core/session/InviteAuthProvider"
import { track } from "@/core/telemetry/track"
import type { PosterInvite } from "@/features/posters/usePosterInvite"
import { LoadingLine } from "@/ui/LoadingLine"
import type { Referral } from "../record/referral"
import { ReferralPosterStudio } from "./ReferralPosterStudio"
import { useMaterialSummary } from "./useMaterialSummary"

/** Waits for all that stands on the poster, so that none is drawn that would change a moment later. */
export function ShareableReferral({ referral, invite }: { referral: Referral; invite: PosterInvite }) {
  const { user } = useUser()
  const referralId = referral.id
  // Depends on the id alone, so a refreshed referral object with the same id is not counted as
  // another opening.
  useEffect(() => track("referral_share_page_open", { referralId }), [referralId])

  // An explicit false is kept; the ids are compared just where isMine is absent.
  const isMine = referral.isMine ?? referral.userId === user?.id
  const { isPending, summary } = useMaterialSummary({ ...referral, isMine })
  if (isPending) return <LoadingLine text="正在从上传材料提炼公司方向与岗位要求…" />
  if (invite.kind === "pending") return <LoadingLine text="正在确认你的专属邀请码 · 暂不生成分享二维码…" />
  return <ReferralPosterStudio referral={{ ...referral, isMine, materialSummary: summary }} invite={invite} />
}
