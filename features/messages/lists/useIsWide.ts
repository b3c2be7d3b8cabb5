/*
 * Tells whether the responsive width falls into the "wide" size class.
 */
import { sizeClassFor } from "@/ui/TopBar/sizeClass"
import { useResponsiveWidth } from "@/ui/useResponsiveViewport"

export const useIsWide = (): boolean => sizeClassFor(useResponsiveWidth()) === "wide"
