/*
 * Lists the member's own referrals for one of two tabs, published posts or requests. The tab picks
 * both the texts and the filter, and each card gets the parent's `relist` and `onCompany`.
 * Loading, refreshing and the empty state are left to the grid, which receives the whole query.
 */
import { useQuery } from "@tanstack/react-query"
import type { ReactNode } from "react"
import { useUser } from "@/core/session/InviteAuthProvider"
import { useOwnTexts } from "@/ui/texts/locale"
import type { OwnTab } from "../board/tabs"
import { ReferralCardGrid } from "../cards/ReferralCardGrid"
import { ReferralListHeading } from "../cards/ReferralListHeading"
import { ownReferralsQuery } from "../record/queries"
import { hasPoster, type Referral } from "../record/referral"
import type { OwnCardProps } from "./OwnCardActions"
import { OwnReferralCard } from "./OwnReferralCard"

/**
 * The keys are the tab names, since the texts are looked up by `tab`; a new tab needs an entry
 * here and in `BELONGS_TO`.
 */
const TEXTS = {
  "mine-published": {
    line: [
      "这里集中管理你发布的内推 · 进入详情可继续修改",
      "The referrals you have posted · open one to change it",
    ],
    empty: {
      title: ["还没有发布过内推", "You haven't posted a referral yet"],
      note: [
        "点击上方「发布内推」或「帮朋友推」分享机会",
        "Share an opening with “Offer a referral” or “For a friend” above",
      ],
    },
  },
  "mine-seek": {
    line: [
      "求推记录仅自己可见 · 其他校友只看到匿名人数",
      "Only you see your requests · other alumni see just a number",
    ],
    empty: {
      title: ["还没有求推记录", "No requests yet"],
      note: ["点击上方「发布求推」登记一家公司", "Name a company with “Ask for a referral” above"],
    },
  },
} as const

/**
 * Posts are told by `hasPoster` and requests by their kind.
 */
const BELONGS_TO = { "mine-published": hasPoster, "mine-seek": ({ kind }: Referral) => kind === "seek" }

type OwnListProps = Omit<OwnCardProps, "referral"> & { header: ReactNode; tab: OwnTab }

/** The member's own posts or own requests, the closed ones too. */
export function OwnList({ header, tab, relist, onCompany }: OwnListProps) {
  const t = useOwnTexts(TEXTS)[tab]
  // Both tabs read the same query and differ only in the filter. Before there is data, `items` is
  // undefined and not an empty list, so the grid can tell "not read yet" from "nothing there".
  const read = useQuery(ownReferralsQuery(useUser().user?.id))
  return (
    <ReferralCardGrid
      testID="referral-mine"
      read={read}
      items={read.data?.mine.filter(BELONGS_TO[tab])}
      columns={1}
      keyOf={({ id }) => id}
      renderCard={(referral) => <OwnReferralCard referral={referral} relist={relist} onCompany={onCompany} />}
      header={(refreshButton) => (
        <>
          {header}
          <ReferralListHeading line={t.line} refreshButton={refreshButton} />
        </>
      )}
      empty={t.empty}
    />
  )
}
