import { useResponsiveWidth } from "@/ui/useResponsiveViewport"

export function useHistoryLayout() {
  const width = useResponsiveWidth()
  return {
    isWide: width >= 760,
    /** The two sections stand side by side. */
    isSplit: width >= 1_040,
    /** A card is one line. */
    isInline: width >= 1_320,
  }
}
