import { useResponsiveWidth } from "@/ui/useResponsiveViewport"

/** Whether the window is narrower than this: each section has its own width at which it stacks. */
export const useIsBelow = (width: number): boolean => useResponsiveWidth() < width
