import { useRef, useState } from "react"
import type { NativeScrollEvent, NativeSyntheticEvent } from "react-native"
import { useScrollToSection } from "@/ui/useScrollToSection"

/** Whether the page is scrolled so far that less than `margin` of a section is left at its upper edge. */
export function useIsPastSection({ margin }: { margin: number }) {
  const { scrollRef, sectionRef, measureSection } = useScrollToSection<"watched">()
  const offset = useRef(0)
  const [isPast, setIsPast] = useState(false)

  const check = () =>
    measureSection("watched", (top, height) =>
      setIsPast(height > 0 && offset.current > top + height - margin),
    )

  function onScroll({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>): void {
    offset.current = nativeEvent.contentOffset.y
    check()
  }

  return {
    isPast,
    watchedRef: sectionRef("watched"),
    scrollProps: { ref: scrollRef, onScroll, onContentSizeChange: check },
  }
}
