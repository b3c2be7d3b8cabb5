import type { FollowPage, PageFacts } from "./types"

export const pageOrigin: string | undefined = window.location.origin

export const reloadPage: (() => void) | undefined = () => window.location.reload()

export const followPage: FollowPage = ({ onLeave, onReturn }) => {
  const onShow = ({ persisted }: PageTransitionEvent) => persisted && onReturn()
  window.addEventListener("pagehide", onLeave)
  window.addEventListener("pageshow", onShow)
  return () => {
    window.removeEventListener("pagehide", onLeave)
    window.removeEventListener("pageshow", onShow)
  }
}

export const pageFacts: PageFacts = {
  setLanguage(language) {
    document.documentElement.lang = language
  },
  setTitle(title) {
    document.title = title
  },
}
