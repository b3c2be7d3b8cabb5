import { type ReactNode, type RefObject, useEffect, useRef } from "react"
import { StyleSheet, View } from "react-native"
import { announce } from "@/platform/announce"
import { pageFacts } from "@/platform/page"
import { useIsFocused } from "@/ui/navigation"
import { BRAND } from "./links/brand"
import type { PageFrameProps } from "./PageFrame"
import { useScrollingKeys } from "./useScrollingKeys"

const MARK = /^[●✦⚓] /

/** Headings come late on most pages, with the screen's code or with what it shows. */
function firstHeadingIn(page: HTMLElement): string | undefined {
  for (const heading of page.querySelectorAll("h1, h2, h3")) {
    // Some are a picture.
    const labelled = heading.matches("[aria-label]") ? heading : heading.querySelector("[aria-label]")
    const words = labelled?.getAttribute("aria-label") ?? heading.textContent ?? ""
    const title = words.replace(/\s+/g, " ").trim().replace(MARK, "")
    // Until a member's record has come, a dot stands for their name.
    if (/[\p{L}\p{N}]/u.test(title)) return title
  }
}

/**
 * For what a page does once it has come to the front. The way to a tab may lead through another one, which is in front for
 * less than a task, and unseen. Returns what calls it off.
 */
function unlessPassing(start: () => void): () => void {
  const timer = setTimeout(start)
  return () => clearTimeout(timer)
}

const isTextField = (element: Element) => element.matches("input, textarea")

/**
 * Where the keyboard was on a page before another one covered it, it is again after Back. A text field would bring up a
 * phone's keyboard.
 */
function useKeptFocus(frame: RefObject<View | null>, isInFront: boolean): void {
  const opener = useRef<HTMLElement>(null)
  useEffect(() => {
    if (!isInFront) return
    const page = frame.current as unknown as HTMLElement
    const callOff = unlessPassing(() => {
      if (document.activeElement === document.body) opener.current?.focus({ preventScroll: true })
    })
    const remember = ({ target }: FocusEvent) => {
      opener.current = isTextField(target as Element) ? null : (target as HTMLElement)
    }
    page.addEventListener("focusin", remember)
    return () => {
      callOff()
      page.removeEventListener("focusin", remember)
    }
  }, [frame, isInFront])
}

/** A browser reads out the first page's title by itself. */
let isFirstPage = true

/** The page's `main`. While it is in front, the browser's title is its own, and a screen reader hears where it has come to. */
export function PageFrame({ title, children }: PageFrameProps): ReactNode {
  const frame = useRef<View>(null)
  const isInFront = useIsFocused()
  useKeptFocus(frame, isInFront)
  useScrollingKeys(frame, isInFront)

  useEffect(() => {
    if (!isInFront) return
    const page = frame.current as unknown as HTMLElement
    let isAnnounced = false
    const tell = () => {
      const name = title ?? firstHeadingIn(page)
      if (!name) return
      pageFacts.setTitle(name.includes(BRAND) ? name : `${name} · ${BRAND}`)
      if (!isAnnounced && !isFirstPage) announce(name)
      isAnnounced = true
      isFirstPage = false
    }
    const observer = new MutationObserver(tell)
    const callOff = unlessPassing(() => {
      tell()
      if (!title) observer.observe(page, { childList: true, characterData: true, subtree: true })
    })
    return () => {
      callOff()
      observer.disconnect()
    }
  }, [isInFront, title])

  return (
    <View ref={frame} role="main" style={styles.frame}>
      {children}
    </View>
  )
}

const styles = StyleSheet.create({ frame: { flex: 1 } })
