/*
 * Connects the app to the browser page that it runs in: its origin, its language and title, and
 * the events of leaving it and coming back. `followPage` returns what takes its listeners off
 * again, while those of `followView` stay for as long as the page lives.
 */
import type { FollowPage, FollowView, PageFacts } from "./types"

export const pageOrigin: string | undefined = window.location.origin

export const reloadPage: (() => void) | undefined = () => window.location.reload()

export const followPage: FollowPage = ({ onLeave, onReturn }) => {
  // `pageshow` also fires on an ordinary load; `persisted` is true only when the browser restores
  // a page that it had kept.
  const onShow = ({ persisted }: PageTransitionEvent) => persisted && onReturn()
  window.addEventListener("pagehide", onLeave)
  window.addEventListener("pageshow", onShow)
  return () => {
    window.removeEventListener("pagehide", onLeave)
    window.removeEventListener("pageshow", onShow)
  }
}

export const followView: FollowView = (onChange) => {
  const tell = () => onChange(document.visibilityState === "visible")
  document.addEventListener("visibilitychange", tell)
  // A page may be left, and come back, without the other event.
  window.addEventListener("pagehide", () => onChange(false))
  window.addEventListener("pageshow", tell)
}

export const pageFacts: PageFacts = {
  setLanguage(language) {
    document.documentElement.lang = language
  },
  setTitle(title) {
    document.title = title
  },
}
