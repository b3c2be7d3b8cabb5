/*
 * Turns one post into a page with its poster, for signed-in members. The post and the invite are
 * both asked for at once, before it's known whether a poster is possible. `ShareableReferral`
 * takes over if it is; otherwise a notice stands in its place.
 */
import { usePosterInvite } from "@/features/posters/usePosterInvite"
import { isShareRelayId } from "@/shell/links/shareLinks"
import { Column } from "@/ui/Column"
import { LoadingLine } from "@/ui/LoadingLine"
import { MembersOnly } from "@/ui/MembersOnly"
import { Page, PageScroll } from "@/ui/Page"
import { TopBar } from "@/ui/TopBar/TopBar"
import { Unavailable } from "./detail/Unavailable"
import { ShareableReferral } from "./poster/ShareableReferral"
import { hasPoster, othersCanOpen } from "./record/referral"
import { useReferralItem } from "./record/useReferralItem"

const NO_POSTER = "这条内推已下架、不可见，或不支持生成分享图"
const PANEL = { maxWidth: 560, paddingHorizontal: 0 }

/** A post as a poster to send out of the app. A visitor is led through sign-in to the post itself. */
export function ReferralShareScreen({ id }: { id: string }) {
  // The id becomes part of a path, so one that isn't fit for a link leads to the board: `r-1`
  // gives `/referrals/r-1`, `a/b` gives `/referrals`.
  return (
    <MembersOnly returnTo={isShareRelayId(id) ? `/referrals/${id}` : "/referrals"}>
      <Page header={<TopBar back />} width="wide" textureOpacity={0.22}>
        <PageScroll>
          <Share key={id} id={id} />
        </PageScroll>
      </Page>
    </MembersOnly>
  )
}

function Share({ id }: { id: string }) {
  const item = useReferralItem(id)
  const invite = usePosterInvite()
  if (item.state === "loading") return <LoadingLine text="正在生成内推分享页…" />
  if (item.state === "shown" && hasPoster(item.referral) && othersCanOpen(item.referral))
    return <ShareableReferral referral={item.referral} invite={invite} />
  // `reload` is passed on for a post that couldn't be read; one that was read but has no poster
  // gets no such offer.
  return (
    <Column style={PANEL}>
      <Unavailable title={NO_POSTER} onReload={item.state === "unavailable" ? item.reload : undefined} />
    </Column>
  )
}
