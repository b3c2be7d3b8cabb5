/*
 * Shows a single company: a link back, the panel about its circle, and a grid of cards for its
 * offers. The query's data feeds the panel and, after a filter, the grid. The actions and the
 * `seek` write are made by the parent and passed down, so this view starts no write of its own.
 * Leaving is likewise the parent's business, through `onLeave`.
 */
import { useQuery } from "@tanstack/react-query"
import { StyleSheet } from "react-native"
import { Button } from "@/ui/Button"
import { useOwnTexts } from "@/ui/texts/locale"
import { useResponsiveWidth } from "@/ui/useResponsiveViewport"
import type { Write } from "@/ui/useWrite"
import { ReferralCardGrid } from "../cards/ReferralCardGrid"
import { ReferralListHeading } from "../cards/ReferralListHeading"
import type { ReferralCardActions } from "../cards/useReferralCardActions"
import { companyReferralsQuery } from "../record/queries"
import { getReferralCompanyOfferColumns } from "../rules/layout"
import { CirclePanel } from "./CirclePanel"
import { OfferCard } from "./OfferCard"

const TEXTS = {
  leave: ["换一家", "Another company"],
  title: ["可联系的内推机会", "Referrals you can ask about"],
  line: [
    "看岗位详情与历史图片；需要时再私信发布者",
    "Read the details and pictures; message the publisher when you need to",
  ],
  empty: {
    title: ["这家还没人登记可内推", "Nobody offers a referral here yet"],
    note: [
      "你若在这家,发一条「我可内推」帮学弟学妹",
      "If you work there, post “I can refer” and help those after you",
    ],
  },
} as const

/**
 * `actions` serves twice: its `isShown` decides which offers appear, and the whole object goes on
 * to each card.
 */
type CompanyViewProps = {
  company: string
  actions: ReferralCardActions
  seek: Write<string>
  onLeave: () => void
}

/** One company: its circle of alumni, and its open posts. */
export function CompanyView({ company, actions, seek, onLeave }: CompanyViewProps) {
  const t = useOwnTexts(TEXTS)
  // The company is part of the query, so a new `company` prop asks for that company's data.
  const read = useQuery(companyReferralsQuery(company))
  const columns = getReferralCompanyOfferColumns(useResponsiveWidth())
  const detail = read.data
  // Stays undefined while there is no data, so the grid and the panel can tell "not read yet" from
  // "no offers". If `isShown` turns down one of four offers, both work with three.
  const offers = detail?.offers.filter(actions.isShown)
  return (
    <ReferralCardGrid
      testID="referral-company"
      read={read}
      items={offers}
      columns={columns}
      keyOf={({ id }) => id}
      renderCard={(referral) => <OfferCard referral={referral} actions={actions} company={company} />}
      header={(refreshButton) => (
        <>
          <Button look="link" icon="arrow-back" label={t.leave} onPress={onLeave} style={styles.leave} />
          <CirclePanel company={company} detail={detail} offerCount={offers?.length} seek={seek} />
          <ReferralListHeading
            title={t.title}
            line={t.line}
            badge={detail && String(detail.offers.length)}
            refreshButton={refreshButton}
          />
        </>
      )}
      empty={t.empty}
    />
  )
}

/**
 * `flex-start` keeps the link as narrow as its label instead of stretching it across the header,
 * and the negative margins draw its neighbours 8 closer above and below.
 */
const styles = StyleSheet.create({ leave: { alignSelf: "flex-start", marginVertical: -8 } })
