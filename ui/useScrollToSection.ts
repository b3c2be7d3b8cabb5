import { useRef, useState } from "react"
import type { ScrollView, View } from "react-native"
import { useReducedMotion } from "./useReducedMotion"

/** React Native's types leave out the scroll view's content, which both builds give. */
type Scroller = ScrollView & { getInnerViewRef(): View | null }

/**
 * Scrolls to a named part of a page: `<PageScroll ref={scrollRef}>`, `<View ref={sectionRef("reviews")}>`. The place is
 * measured at that moment, since a browser's `onLayout` reports a change of size and never one of place.
 */
export function useScrollToSection<Name extends string = string>() {
  const scrollRef = useRef<ScrollView>(null)
  const [sections] = useState(() => new Map<Name, View>())
  const isStill = useReducedMotion()

  const sectionRef = (name: Name) => (view: View | null) => {
    if (view) sections.set(name, view)
    else sections.delete(name)
  }

  /** Calls back with where a section lies in the scrolling content now; not at all for one that isn't drawn. */
  function measureSection(name: Name, onMeasured: (top: number, height: number, left: number) => void): void {
    const content = (scrollRef.current as Scroller | null)?.getInnerViewRef()
    if (content)
      sections.get(name)?.measureLayout(content, (x, y, _width, height) => onMeasured(y, height, x))
  }

  /** `above` is the room that stays between the upper edge and the section. */
  function scrollToSection(name: Name, { above = 12, animated = !isStill } = {}): void {
    measureSection(name, (top) => scrollRef.current?.scrollTo({ y: Math.max(0, top - above), animated }))
  }

  return { scrollRef, sectionRef, measureSection, scrollToSection }
}
