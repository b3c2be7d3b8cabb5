/*
 * Draws the title, the tab choice and the posting area above a list. The current tab comes from
 * the parent, while the composer's state comes from the provider around the board, so an open form
 * doesn't depend on this component's own state. The tab also picks the kinds on offer through
 * KINDS_OF_TAB, for the buttons and the form alike; opening the composer swaps the first for the
 * second.
 */
import { track } from "@/core/telemetry/track"
import { Choices } from "@/ui/Choices"
import { ListHero } from "@/ui/panels/ListHero"
import { useOwnTexts } from "@/ui/texts/locale"
import { useResponsiveWidth } from "@/ui/useResponsiveViewport"
import { useReferralComposer } from "../composer/ComposerProvider"
import { PostButtons } from "../composer/PostButtons"
import { ReferralPostForm } from "../composer/ReferralPostForm"
import { ROOMY_WIDTH } from "../rules/layout"
import { BOARD_TABS, type BoardTab, KINDS_OF_TAB } from "./tabs"

/**
 * Each pair holds the Chinese words first, then the English. The keys under tabs must match
 * BOARD_TABS, because the labels are looked up by tab value.
 */
const TEXTS = {
  hero: {
    plate: ["内推 · REFERRALS", "REFERRALS"],
    title: ["校友内推 · 可内推 / 求内推", "Alumni referrals · offer or ask"],
    line: [
      "可内推写岗位与联系方式，求的人直接刷 · 求内推匿名只聚合计数 · 真实供需",
      "Offers name the job and the way in · requests stay anonymous and are only counted",
    ],
  },
  tabs: {
    wall: ["内推墙", "Wall"],
    board: ["按公司", "By company"],
    "mine-published": ["我的发布", "My posts"],
    "mine-seek": ["我的求推", "My requests"],
  },
} as const

/** What stands above each of the board's lists: title, tabs and composer. */
export function BoardHeader({ tab, onTab }: { tab: BoardTab; onTab: (tab: BoardTab) => void }) {
  const t = useOwnTexts(TEXTS)
  const isRoomy = useResponsiveWidth() >= ROOMY_WIDTH
  const composer = useReferralComposer()

  // Closes the composer before moving on, so that a form opened for one tab's kinds isn't left
  // standing over another's. The choice is disabled during sending, which keeps a switch from
  // closing the form midway.
  function chooseTab(chosen: BoardTab): void {
    composer.close()
    onTab(chosen)
    track("referral_tab", { tab: chosen })
  }

  return (
    <>
      <ListHero {...t.hero} />
      <Choices
        look="segments"
        twoToALine={!isRoomy}
        options={BOARD_TABS.map((value) => ({ value, label: t.tabs[value] }))}
        value={tab}
        disabled={composer.isSending}
        onChange={chooseTab}
      />
      {composer.isOpen ? (
        <ReferralPostForm composer={composer} kinds={KINDS_OF_TAB[tab]} />
      ) : (
        <PostButtons kinds={KINDS_OF_TAB[tab]} twoToALine={!isRoomy} onPress={composer.open} />
      )}
    </>
  )
}
