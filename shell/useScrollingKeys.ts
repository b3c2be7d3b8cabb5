import { type RefObject, useEffect } from "react"
import type { View } from "react-native"

const SCROLLING_KEYS = ["PageDown", "PageUp", "ArrowDown", "ArrowUp", "Home", "End", " "]

const scrolls = (element: Element): boolean =>
  element.scrollHeight > element.clientHeight && /auto|scroll/.test(getComputedStyle(element).overflowY)

/** None around what has gone from sight since: there it has no height. */
const scrollerAround = (element: Element | null): Element | null =>
  !element || scrolls(element) ? element : scrollerAround(element.parentElement)

const sizeOf = ({ clientWidth, clientHeight }: Element) => clientWidth * clientHeight

/**
 * A browser scrolls by the keyboard what has the focus, or was pressed last. On a page that has just opened that is the
 * window, which never scrolls: there the page's largest scroller takes the focus, and the key with it.
 */
export function useScrollingKeys(frame: RefObject<View | null>, isInFront: boolean): void {
  useEffect(() => {
    if (!isInFront) return
    const page = frame.current as unknown as HTMLElement
    let pressed: Element | null = null
    const press = ({ target }: Event) => {
      pressed = target as Element
    }
    const hold = ({ key }: KeyboardEvent) => {
      if (!SCROLLING_KEYS.includes(key) || document.activeElement !== document.body) return
      if (scrollerAround(pressed) || document.querySelector("[aria-modal=true]")) return
      const scrollers = [...page.querySelectorAll<HTMLElement>("*")].filter(scrolls)
      const [largest] = scrollers.sort((one, other) => sizeOf(other) - sizeOf(one))
      if (!largest) return
      largest.tabIndex = -1
      largest.style.outline = "none"
      largest.focus({ preventScroll: true })
    }
    document.addEventListener("mousedown", press, { capture: true })
    document.addEventListener("keydown", hold)
    return () => {
      document.removeEventListener("mousedown", press, { capture: true })
      document.removeEventListener("keydown", hold)
    }
  }, [frame, isInFront])
}
