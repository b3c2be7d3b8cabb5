/*
 * Mounts the board inside a members-only page and decides which list is on view. Board holds the
 * place as one value, a tab plus perhaps a company: a company wins over any tab, then come the
 * wall, the list by company, and the member's own lists. The state lives here rather than in the
 * lists, since a list goes away when another takes its place. Posting or registering a request
 * also moves the place, through the callbacks handed to the composer and to the seek write.
 */
import { useState } from "react"
import { ALL_REFERRALS } from "@/core/queries/referrals"
import { Page } from "@/ui/Page"
import { TopBar } from "@/ui/TopBar/TopBar"
import { BoardHeader } from "./board/BoardHeader"
import { type BoardTab, ownTabOf } from "./board/tabs"
import { useReferralCardActions } from "./cards/useReferralCardActions"
import { CompanyBoard } from "./company/CompanyBoard"
import { CompanyView } from "./company/CompanyView"
import { useSeekCompany } from "./company/useSeekCompany"
import { ComposerProvider } from "./composer/ComposerProvider"
import { OwnList } from "./own/OwnList"
import type { WallLayout } from "./rules/layout"
import { Wall } from "./wall/Wall"
import { useStatusChange } from "./writes/useStatusChange"

/** The home of referrals: everybody's posts, the companies, and the member's own posts and requests. */
export function ReferralsScreen() {
  return (
    <Page header={<TopBar back />} width="full" membersOnly>
      <Board />
    </Page>
  )
}

function Board() {
  // A selected company covers the tab, which is there again afterwards.
  const [{ tab, company }, setPlace] = useState<{ tab: BoardTab; company?: string }>({ tab: "wall" })
  // Kept above Wall, which is unmounted on the other tabs, so the chosen layout is still there on
  // return.
  const [layout, setLayout] = useState<WallLayout>("cards")
  // Replaces the whole place, so a selected company is dropped. Leaving a company relies on this:
  // showTab(tab) keeps the tab and clears only the company.
  const showTab = (chosen: BoardTab) => setPlace({ tab: chosen })
  const showCompany = (chosen: string) => setPlace({ tab, company: chosen })
  const actions = useReferralCardActions()
  const seek = useSeekCompany({ onRegistered: () => showTab("mine-seek") })
  const relist = useStatusChange("open", { refreshes: [ALL_REFERRALS], waitsForRefresh: true })

  // Built outside ComposerProvider but rendered by the lists inside it, so the header still finds
  // the composer.
  const header = <BoardHeader tab={tab} onTab={showTab} />
  // The key on OwnList gives each of the two own tabs a fresh instance; without it, state from one
  // would carry over to the other.
  return (
    <ComposerProvider onPosted={(kind) => showTab(ownTabOf(kind))}>
      {company !== undefined ? (
        <CompanyView company={company} actions={actions} seek={seek} onLeave={() => showTab(tab)} />
      ) : tab === "wall" ? (
        <Wall header={header} layout={layout} onLayout={setLayout} actions={actions} />
      ) : tab === "board" ? (
        <CompanyBoard header={header} onCompany={showCompany} />
      ) : (
        <OwnList key={tab} header={header} tab={tab} relist={relist} onCompany={showCompany} />
      )}
    </ComposerProvider>
  )
}
