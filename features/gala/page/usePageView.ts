import { startTransition, useEffect, useState } from "react"
import type { GalaPhase } from "@/core/gala/clock"
import { ownValue } from "@/core/ownValue"
import { whenPanelsHaveCome } from "../panels/panelTurns"
import { FOCUS_ANCHORS, type GalaAnchor, type GalaRoute, homeOf, ROUTE_ANCHORS, tabHolding } from "./anchors"

/** Time for what has just come to be laid out. */
const JUMP_DELAY_MS = 80

const TAKING_OVER = ["wheel", "pointerdown", "keydown"] as const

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

/** To the first of these elements that draws something. */
function scrollToFirstOf(ids: readonly string[]): void {
  const elements = ids.map((id) => document.getElementById(id))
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
    const { anchor } = jump
    const end = () => setView((now) => (now.jump === jump ? { ...now, jump: undefined } : now))
    // At once, and again when the panels above have taken their room, unless the member has moved on by then.
    scrollToFirstOf([anchor])
    for (const type of TAKING_OVER) window.addEventListener(type, end, { capture: true, passive: true })
    let timer: ReturnType<typeof setTimeout> | undefined
    const stopWaiting = whenPanelsHaveCome(() => {
      timer = setTimeout(() => {
        scrollToFirstOf([anchor, ...(homeOf(anchor).otherwise ?? [])])
        end()
      }, JUMP_DELAY_MS)
    })
    return () => {
      for (const type of TAKING_OVER) window.removeEventListener(type, end, { capture: true })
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
      viewPhase: (pinned: GalaPhase) =>
        startTransition(() => setView((now) => ({ route: now.route, pinned }))),
      chooseRoute: (route: GalaRoute) => jumpTo(ROUTE_ANCHORS[route]),
      goToWall: () => jumpTo("gala-wall"),
      goToMessageWall: () => jumpTo("gala-message-wall"),
    },
  }
}
