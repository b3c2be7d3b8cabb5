import { useEffect, useState } from "react"
import type { GalaPhase } from "@/core/gala/clock"
import { ownValue } from "@/core/ownValue"
import { whenPanelsHaveCome } from "../panels/panelLoads"
import { FOCUS_ANCHORS, type GalaAnchor, type GalaRoute, homeOf, ROUTE_ANCHORS, tabHolding } from "./anchors"

/** Time for what has just come to be laid out. */
const JUMP_DELAY_MS = 80

type PageView = {
  /** Without one, the viewed tab follows the phase. */
  pinned?: GalaPhase
  route: GalaRoute
  /** An object, so that the same anchor can be jumped to twice. */
  jump?: { anchor: GalaAnchor }
}

function viewWith(anchor: GalaAnchor, view: PageView, phase: GalaPhase): PageView {
  const viewing = view.pinned ?? phase
  const tab = tabHolding(anchor, viewing, phase)
  const { route = view.route, pins } = homeOf(anchor)
  return { pinned: pins || tab !== viewing ? tab : view.pinned, route, jump: { anchor } }
}

function scrollGalaAnchor(anchor: GalaAnchor): void {
  const elements = [anchor, ...(homeOf(anchor).otherwise ?? [])].map((id) => document.getElementById(id))
  elements.find((element) => element?.offsetHeight)?.scrollIntoView({ block: "start" })
}

type Surroundings = {
  phase: GalaPhase
  /** The address's; read once. */
  focus: string | undefined
  /** The member's record is on its way, and with it what stands above or at an anchor. */
  isLoading: boolean
}

/** Which tab and route are shown, and the jumps that change them. */
export function usePageView({ phase, focus = "", isLoading }: Surroundings) {
  const [view, setView] = useState(() => {
    const first: PageView = { route: "match" }
    const anchor = ownValue(FOCUS_ANCHORS, focus)
    return anchor ? viewWith(anchor, first, phase) : first
  })

  const { jump } = view
  useEffect(() => {
    if (!jump || isLoading) return
    let timer: ReturnType<typeof setTimeout> | undefined
    const stopWaiting = whenPanelsHaveCome(() => {
      timer = setTimeout(() => {
        scrollGalaAnchor(jump.anchor)
        setView((now) => ({ ...now, jump: undefined }))
      }, JUMP_DELAY_MS)
    })
    return () => {
      stopWaiting()
      clearTimeout(timer)
    }
  }, [jump, isLoading])

  const jumpTo = (anchor: GalaAnchor) => setView((now) => viewWith(anchor, now, phase))
  return {
    viewing: view.pinned ?? phase,
    route: view.route,
    moves: {
      /** Shows the tab and route that hold the anchor, and scrolls there. */
      jumpTo,
      viewPhase: (pinned: GalaPhase) => setView((now) => ({ route: now.route, pinned })),
      chooseRoute: (route: GalaRoute) => jumpTo(ROUTE_ANCHORS[route]),
      goToWall: () => jumpTo("gala-wall"),
      goToMessageWall: () => jumpTo("gala-message-wall"),
    },
  }
}
