import type { ComponentProps, ReactNode } from "react"
import { BackHeader } from "@/ui/headers/BackHeader"
import { goBack } from "@/ui/navigation"
import { Page, PageScroll } from "@/ui/Page"
import { RefreshButton } from "@/ui/RefreshButton"
import { type Guide, GuideContext } from "./useGuide"

const SCROLL_EVENT_MS = 160

type GuidePageProps = ComponentProps<typeof PageScroll> & {
  guide: Guide
  /** Beside the top bar's "‹". */
  title: string
  /** At the top bar's right. */
  stamp?: string
  width?: number
  /** Lies above the page: a `FloatingPanel` or `FloatingMap`. */
  floating?: ReactNode
}

/** The frame of the six guides: top bar and scrolling column. What it doesn't name goes to the scroll view. */
export function GuidePage({ guide, title, stamp, width = 1_180, floating, ...scroll }: GuidePageProps) {
  // Without `chooseCampus`, which changes with the screen's own state and would have every part drawn again.
  const { campus, school, shortName, accent, wide } = guide
  const header = (
    <BackHeader label={title} description="返回 Red Avuv" onBack={goBack} caption={stamp}>
      {scroll.refresh && <RefreshButton {...scroll.refresh} />}
    </BackHeader>
  )
  return (
    <GuideContext value={{ campus, school, shortName, accent, wide }}>
      <Page width={width} header={header}>
        <PageScroll gap={16} scrollEventThrottle={SCROLL_EVENT_MS} {...scroll} />
        {floating}
      </Page>
    </GuideContext>
  )
}
