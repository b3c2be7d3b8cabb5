import { PixelRatio } from "react-native"
import { useTextRatio } from "./textScale"
import { useResponsiveViewport } from "./useResponsiveViewport"

/** What a page needs whose heading stands still. */
const PAGE_HEIGHT = 600

/**
 * Whether the window leaves too little room for what scrolls beside what stands still: a phone held sideways, an enlarged
 * page. `neededHeight` is that of texts in their usual size.
 */
export function useIsLow(neededHeight = PAGE_HEIGHT): boolean {
  const textRatio = useTextRatio() * PixelRatio.getFontScale()
  return useResponsiveViewport().height < neededHeight * textRatio
}
