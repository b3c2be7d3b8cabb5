/*
 * Loads one post and shows it, or else a loading line or a notice that it's unavailable. A shown
 * post is either read or edited: `isEditing` swaps the whole body for the editor, which hands
 * control back through `onClose`. While reading, `othersCanOpen` decides on sharing, and `isMine`
 * on whether the owner's bar or the reach button follows.
 */
import { useState } from "react"
import { LoadingLine } from "@/ui/LoadingLine"
import { Page, PageScroll } from "@/ui/Page"
import { TopBar } from "@/ui/TopBar/TopBar"
import { useOwnTexts } from "@/ui/texts/locale"
import { DetailBody } from "./detail/DetailBody"
import { DetailHeader } from "./detail/DetailHeader"
import { ListingBar } from "./detail/ListingBar"
import { ReachButton } from "./detail/ReachButton"
import { ReferralEditor } from "./detail/ReferralEditor"
import { ShareActions } from "./detail/ShareActions"
import { Unavailable } from "./detail/Unavailable"
import { othersCanOpen } from "./record/referral"
import { useReferralItem } from "./record/useReferralItem"

const TEXTS = { loading: ["正在加载内推详情…", "Loading the referral…"] } as const

/** One post: others read it and write to its publisher, who edits it and takes it down. */
export function ReferralDetailScreen({ id }: { id: string }) {
  // The `key` gives each id a `Detail` of its own, so an editor opened on one post doesn't stay
  // open over the next.
  return (
    <Page header={<TopBar back />} membersOnly>
      <PageScroll>
        <Detail key={id} id={id} />
      </PageScroll>
    </Page>
  )
}

function Detail({ id }: { id: string }) {
  const t = useOwnTexts(TEXTS)
  const item = useReferralItem(id)
  const [isEditing, setIsEditing] = useState(false)
  if (item.state === "loading") return <LoadingLine text={t.loading} />
  if (item.state === "unavailable") return <Unavailable onReload={item.reload} />

  // The editor sits behind both returns above: an item that went back to loading or unavailable
  // would take the open form off the page.
  const { referral } = item
  if (isEditing) return <ReferralEditor referral={referral} onClose={() => setIsEditing(false)} />
  return (
    <>
      <DetailHeader referral={referral} />
      <DetailBody referral={referral} />
      {othersCanOpen(referral) && <ShareActions referral={referral} />}
      {referral.isMine ? (
        <ListingBar referral={referral} onEdit={() => setIsEditing(true)} />
      ) : (
        <ReachButton referral={referral} />
      )}
    </>
  )
}
