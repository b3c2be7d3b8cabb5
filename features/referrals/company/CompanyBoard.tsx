/*
 * Lists companies as a grid of tiles and reports the one that is tapped to its parent. One query
 * feeds both the tiles and the count in the heading, and its whole result also goes to the grid
 * along with the list. The parent's `header` is placed above the heading, inside the grid's own
 * header, where the grid supplies the refresh button.
 */
import { useQuery } from "@tanstack/react-query"
import type { ReactNode } from "react"
import { track } from "@/core/telemetry/track"
import { useOwnTexts } from "@/ui/texts/locale"
import { useResponsiveWidth } from "@/ui/useResponsiveViewport"
import { ReferralCardGrid } from "../cards/ReferralCardGrid"
import { ReferralListHeading } from "../cards/ReferralListHeading"
import { referralBoardQuery } from "../record/queries"
import { getReferralCompanyBoardColumns } from "../rules/layout"
import { CompanyTile } from "./CompanyTile"

const TEXTS = {
  title: ["按公司找机会", "Find openings by company"],
  line: [
    "先选公司，再看具体岗位与可联系的发布者；历史图片仍可查看",
    "Pick a company to see its jobs and whom to ask; earlier pictures can still be viewed",
  ],
  count: [(n: number) => `${n} 家`, (n: number) => `${n} listed`],
  empty: {
    title: ["还没有人发内推", "Nobody has posted a referral yet"],
    note: ["你先发一条,把这条链跑起来", "Post the first and start the chain"],
  },
} as const

type CompanyBoardProps = { header: ReactNode; onCompany: (company: string) => void }

/** A tile for each company at which somebody offers or asks. */
export function CompanyBoard({ header, onCompany }: CompanyBoardProps) {
  const t = useOwnTexts(TEXTS)
  const read = useQuery(referralBoardQuery())
  // The column count is worked out again at each render from the current width, so it follows a
  // resized window.
  const columns = getReferralCompanyBoardColumns(useResponsiveWidth())
  // Undefined until the query has data, which leaves the heading without a badge. An empty list is
  // truthy, so it does get one, reading "0 listed".
  const companies = read.data?.companies

  // The event leaves out which company was picked; the name goes to `onCompany` alone.
  function open(company: string): void {
    track("referral_company")
    onCompany(company)
  }

  return (
    <ReferralCardGrid
      testID="referral-board"
      read={read}
      items={companies}
      columns={columns}
      keyOf={({ company }) => company}
      renderCard={(tally) => <CompanyTile tally={tally} onPress={() => open(tally.company)} />}
      header={(refreshButton) => (
        <>
          {header}
          <ReferralListHeading
            title={t.title}
            line={t.line}
            badge={companies && t.count(companies.length)}
            refreshButton={refreshButton}
          />
        </>
      )}
      empty={t.empty}
    />
  )
}
