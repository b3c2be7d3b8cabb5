/*
 * Shows one chain of deeds as a column of stations, below filters and a picker for the chains that
 * match them. Filters and chosen chain come from useDeedsView; a deferred copy of them decides
 * which chain is drawn, and its stations then appear in steps. The member's check-ins and marks
 * are loaded separately and only decorate the cards, so the page stands without them. Card actions
 * come from useDeedOperations, which can also open the check-in sheet over the page.
 */
import { useQuery } from "@tanstack/react-query"
import { useDeferredValue, useState } from "react"
import { View } from "react-native"
import { DEEDS_RELATIONSHIP_CHAINS_MARKER } from "@/core/deeds/chains"
import type { Deed } from "@/core/deeds/deed"
import { CATEGORY_ACCENT } from "@/core/deeds/vocabulary"
import { deedCheckinsQuery } from "@/core/queries/deedCheckins"
import { useUser } from "@/core/session/InviteAuthProvider"
import { useCommitments } from "@/features/commitments/useCommitments"
import { CompactPageHeader } from "@/ui/CompactPageHeader"
import { goBack } from "@/ui/navigation"
import { Page, PageScroll } from "@/ui/Page"
import { useResponsiveWidth } from "@/ui/useResponsiveViewport"
import { useScrollToSection } from "@/ui/useScrollToSection"
import { DeedCard } from "./card/DeedCard"
import { DeedCheckinSheet } from "./checkin/DeedCheckinSheet"
import { DEED_COMMITMENTS } from "./marks/deedCommitments"
import { ChainBanner } from "./screen/ChainBanner"
import { ChainPicker } from "./screen/ChainPicker"
import { DeedFilterPanel } from "./screen/DeedFilterPanel"
import { DeedsFooter } from "./screen/DeedsFooter"
import { DEEDS_TITLE, DeedsHero } from "./screen/DeedsHero"
import {
  type DeedsParams,
  isExplorationMatch,
  offeredChains,
  shownChain,
  stationsOf,
} from "./screen/deedFilters"
import { Station } from "./screen/Station"
import { useDeedOperations } from "./screen/useDeedOperations"
import { useDeedsView } from "./screen/useDeedsView"
import { useStationsInSteps } from "./screen/useStationsInSteps"

/**
 * A window of exactly 900 already counts as wide.
 */
const WIDE_WINDOW = 900
const COLUMN_WIDTH = 1_180

/** The cards grow when the member's marks arrive. A browser holds its place by itself; a phone is told to. */
const HOLD_PLACE = { minIndexForVisible: 0 }

/** The hundred deeds, chain by chain. They are the app's own, so what the service knows only adds to the cards. */
export function DeedsScreen(params: DeedsParams) {
  const wide = useResponsiveWidth() >= WIDE_WINDOW
  const { view, filter, selectChain } = useDeedsView(params)
  // A pressed filter answers at once; the chains and cards follow.
  const { filters, chainId, focusedDeedId } = useDeferredValue(view)
  // The chosen chain stays in the view even when the filters exclude it. Another offered chain is
  // then shown, and the choice returns when the filters allow it. With no match chain is
  // undefined, and neither banner nor stations are drawn.
  const offered = offeredChains(filters)
  const chain = shownChain(offered, chainId)

  const { user } = useUser()
  // Undefined until the list has been read, and after a failed read; no card is marked done then.
  const checkins = useQuery(deedCheckinsQuery(user?.id)).data?.checkins
  const marks = useCommitments(DEED_COMMITMENTS)
  // The deed whose check-in sheet is open, undefined while it is closed. useDeedOperations gets
  // the setter, so a card can open the sheet without knowing about it.
  const [checkinDeed, setCheckinDeed] = useState<Deed>()
  const operations = useDeedOperations(setCheckinDeed)

  // Sections are registered by name: picker, banner and the id of each drawn deed. A deed can
  // therefore be scrolled to only once its station is drawn.
  const { scrollRef, sectionRef, scrollToSection } = useScrollToSection()
  // At once: gliding past several screens of other deeds would keep the member waiting.
  const jumpTo = (deedId: string) => scrollToSection(deedId, { above: -2, animated: false })
  // Receives the focused deed together with the jump, because the scroll has to wait until the
  // stations are there.
  const isDrawn = useStationsInSteps(chain, focusedDeedId, jumpTo)

  /** What it opens lies below the cards. A narrow window has them in one strip, which stays in sight. */
  function enterChain(chainId: string): void {
    // The parameter hides the deferred chainId of the component, so it is the chain just pressed
    // that is selected. The wide layout then scrolls to the banner, the narrow one to the picker.
    selectChain(chainId)
    scrollToSection(wide ? "banner" : "picker")
  }

  // The filter panel gets view.filters, not the deferred ones, so a press shows there first. The
  // Views around picker and banner stay mounted without a chain, which keeps both scroll targets.
  // Index and length come from the whole chain, so isLast is true only for its real end, even
  // while later stations are still to be drawn. The sheet needs a signed-in user, and its key
  // gives every deed a new form, so nothing typed for one deed carries over to the next.
  return (
    <Page
      width={COLUMN_WIDTH}
      header={<CompactPageHeader title={DEEDS_TITLE} backLabel="返回 Red Avuv" onBack={goBack} />}
    >
      <PageScroll
        ref={scrollRef}
        testID={DEEDS_RELATIONSHIP_CHAINS_MARKER}
        gap={0}
        maintainVisibleContentPosition={HOLD_PLACE}
      >
        <DeedsHero wide={wide} />
        <DeedFilterPanel filters={view.filters} onChange={filter} />
        <View ref={sectionRef("picker")}>
          <ChainPicker offered={offered} shownId={chain?.id} wide={wide} onSelect={enterChain} />
        </View>
        <View ref={sectionRef("banner")}>{chain && <ChainBanner chain={chain} />}</View>
        {chain &&
          stationsOf(chain).map(
            (deed, index, { length }) =>
              isDrawn(index) && (
                <Station
                  key={deed.id}
                  ref={sectionRef(deed.id)}
                  color={CATEGORY_ACCENT[deed.category]}
                  isFirst={index === 0}
                  isLast={index === length - 1}
                >
                  <DeedCard
                    deed={deed}
                    chain={chain}
                    index={index}
                    wide={wide}
                    isDone={!!checkins?.some(({ deedId }) => deedId === deed.id)}
                    focused={deed.id === focusedDeedId}
                    explorationMatch={isExplorationMatch(deed, filters)}
                    marks={marks}
                    {...operations}
                  />
                </Station>
              ),
          )}
        <DeedsFooter />
      </PageScroll>
      {user && checkinDeed && (
        <DeedCheckinSheet
          key={checkinDeed.id}
          deed={checkinDeed}
          userId={user.id}
          onClose={() => setCheckinDeed(undefined)}
        />
      )}
    </Page>
  )
}
