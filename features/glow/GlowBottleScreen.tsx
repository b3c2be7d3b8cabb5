/*
 * Puts the glow screen together from the member's standing, the pool, the inbox and the lights
 * given. The standing comes first: it supplies the member for both queries, decides whether the
 * inbox is read, and picks what the entry button does. The panels get this state and the callbacks
 * handed down and ask for nothing here themselves. Whether the drawer is open is the only state
 * that the screen keeps of its own.
 */
import { useQuery } from "@tanstack/react-query"
import { useState } from "react"
import { View } from "react-native"
import { haptics } from "@/platform/haptics"
import { openSignIn } from "@/ui/navigation"
import { Page, PageScroll } from "@/ui/Page"
import { useToast } from "@/ui/ToastProvider"
import { useResponsiveWidth } from "@/ui/useResponsiveViewport"
import { useScrollToSection } from "@/ui/useScrollToSection"
import { InboxReviewDrawer } from "./cards/InboxReviewDrawer"
import { CelebrationSheet } from "./parts/CelebrationSheet"
import { GlowCandidatesPanel } from "./parts/GlowCandidatesPanel"
import { GlowHeader } from "./parts/GlowHeader"
import { GlowIntro } from "./parts/GlowIntro"
import { SignaturePanel } from "./parts/SignaturePanel"
import { glowInboxQuery, glowPoolQuery, glowReadOf } from "./state/glowRecords"
import { useDrawnCount } from "./state/useDrawnCount"
import { type GlowStage, glowStageOf, useGlowStanding } from "./state/useGlowStanding"
import { useLights } from "./state/useLights"
import { useMatchingChoice } from "./state/useMatchingChoice"

const WIDE_FROM = 900

/** The anonymous pool: members light one another, and two lights that meet open a conversation. */
export function GlowBottleScreen() {
  const { show } = useToast()
  const wide = useResponsiveWidth() >= WIDE_FROM
  const { scrollRef, sectionRef, scrollToSection } = useScrollToSection<"signature" | "pool">()
  const [isDrawerOpen, setIsDrawerOpen] = useState(false)
  const closeDrawer = () => setIsDrawerOpen(false)

  const standing = useGlowStanding()
  const { memberId, signatureLive } = standing
  // Gets `closeDrawer` because the drawer shows received lights, which have no place on screen
  // once the member has left the pool.
  const matching = useMatchingChoice(standing, closeDrawer)
  const lights = useLights(standing)
  const poolQuery = useQuery(glowPoolQuery(memberId))
  const inboxQuery = useQuery({ ...glowInboxQuery(memberId), enabled: signatureLive })
  const pool = glowReadOf(poolQuery)
  // A disabled query still returns what it has cached, so the check is repeated here; otherwise an
  // old inbox would stay visible after leaving.
  const inbox = signatureLive ? glowReadOf(inboxQuery) : undefined
  // Counts 0 until the pool has been read, so a failed or running read draws no candidates.
  const { drawn, scroll } = useDrawnCount(pool.state === "ready" ? pool.data.pool.length : 0)
  // Set only after a good read. Both the drawer and the count on the signature panel depend on it.
  const received = inbox?.state === "ready" ? inbox.data : undefined

  // Partial on purpose of its use: a stage without an entry makes the button give its tick and do
  // nothing more.
  const nextSteps: Partial<Record<GlowStage, () => void>> = {
    "signed-out": openSignIn,
    error: standing.readAgain,
    locked: () => scrollToSection("pool"),
    in: () => scrollToSection("pool"),
    out: () => matching.confirm("join"),
    // Two answers are possible at this stage, so the button makes no choice and leads to the panel
    // that offers both.
    open() {
      show("请在下方选择继续匹配或暂不入池")
      scrollToSection("signature")
    },
  }

  function onEntryAction() {
    haptics.selectionTick()
    nextSteps[glowStageOf(standing)]?.()
  }

  function onInboxStamp() {
    // A failed inbox is read again, one with lights opens the drawer, and an empty, unread or
    // absent one falls back to the entry action. That last branch returns early because
    // `onEntryAction` gives its own tick, and a second would follow.
    if (inbox?.state === "failed") void inboxQuery.refetch()
    else if (received?.items.length) setIsDrawerOpen(true)
    else return onEntryAction()
    haptics.selectionTick()
  }

  // Candidates are drawn for a signed-in member only. `isDrawerOpen` stays true under a
  // celebration, so ending it brings the drawer back, unless `onGoOn` has closed it.
  return (
    <Page header={<GlowHeader />} width={wide ? "wide" : "regular"} textureOpacity={0.24}>
      <PageScroll ref={scrollRef} gap={16} {...scroll}>
        <GlowIntro
          standing={standing}
          pool={pool}
          inbox={inbox}
          wide={wide}
          onEntryAction={onEntryAction}
          onInboxStamp={onInboxStamp}
        />
        <View ref={sectionRef("signature")}>
          <SignaturePanel
            standing={standing}
            matching={matching}
            inboxCount={received?.items.length}
            wide={wide}
            onEntryAction={onEntryAction}
          />
        </View>
        {memberId && (
          <View ref={sectionRef("pool")}>
            <GlowCandidatesPanel
              standing={standing}
              pool={pool}
              drawn={drawn}
              lights={lights}
              wide={wide}
              isReading={poolQuery.isFetching}
              onRetry={poolQuery.refetch}
            />
          </View>
        )}
      </PageScroll>
      {/* The drawer makes way for the celebration. */}
      {isDrawerOpen && received && !lights.celebration && (
        <InboxReviewDrawer
          inbox={received}
          lights={lights}
          wide={wide}
          isLeaving={matching.isWriting}
          onLeavePool={() => matching.confirm("pause")}
          onClose={closeDrawer}
        />
      )}
      {lights.celebration && (
        <CelebrationSheet {...lights.celebration} onClose={lights.endCelebration} onGoOn={closeDrawer} />
      )}
    </Page>
  )
}
