/*
 * Derives the expedition layout from the viewport's current width and height, anew at each render.
 */
import { useResponsiveViewport } from "@/ui/useResponsiveViewport"
import { type ExpeditionLayout, expeditionOperationalLayoutForViewport } from "../rules/layout"

export function useExpeditionLayout(): ExpeditionLayout {
  const { width, height } = useResponsiveViewport()
  return expeditionOperationalLayoutForViewport(width, height)
}
