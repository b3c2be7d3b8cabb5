/*
 * Works out the paddings, gaps and heights of the expedition screens from the window's size,
 * without any state. The viewport function takes the width function's result and adds the heights,
 * so both agree on what counts as wide.
 */
import { clamp, isFiniteNumber } from "@/core/numbers"

const PHONE = { width: 390, height: 844 }
const BREAKPOINTS = { roomy: 520, wide: 980, spacious: 1_200 }

/**
 * An unknown or zero size counts as the phone's, so the subtractions below start from a real
 * window.
 */
const sizeOr = (size: number | undefined, fallback: number) =>
  isFiniteNumber(size) && size > 0 ? size : fallback

export const isUprightPhone = (width: number): boolean => width < BREAKPOINTS.roomy

export function expeditionOperationalLayoutForWidth(windowWidth?: number) {
  const width = sizeOr(windowWidth, PHONE.width)
  const wide = width >= BREAKPOINTS.wide
  const usualPadding = isUprightPhone(width) ? 14 : 20
  return { contentPadding: width >= BREAKPOINTS.spacious ? 28 : usualPadding, gap: wide ? 18 : 14, wide }
}

/** The paddings and heights by which all expedition screens grow from a phone to a wide window. */
export function expeditionOperationalLayoutForViewport(windowWidth?: number, windowHeight?: number) {
  const width = sizeOr(windowWidth, PHONE.width)
  const height = sizeOr(windowHeight, PHONE.height)
  const layout = expeditionOperationalLayoutForWidth(width)
  const { wide, contentPadding } = layout
  // A window of 980 by 700 is wide: the empty state gets 700 - 390 = 310, the lobby 700 - 112 =
  // 588, the map 400 raised to 420 in height and 980 - 40 - 26 = 914 in width.
  return {
    ...layout,
    emptyStateMinHeight: wide ? clamp(height - 390, 220, 620) : clamp(height - 500, 220, 420),
    lobbyMinHeight: wide ? Math.max(560, height - 112) : undefined,
    gameMapViewportHeight: isUprightPhone(width)
      ? clamp(Math.round(height * 0.46), 340, 430)
      : clamp(height - (wide ? 300 : 360), 420, 760),
    gameMapViewportWidth: Math.max(280, width - 2 * contentPadding - 26),
    gameStageFlex: 1.42,
    gameSidebarFlex: 0.58,
  }
}

export type ExpeditionLayout = ReturnType<typeof expeditionOperationalLayoutForViewport>
