import { useNavigationContainerRef } from "expo-router"
import { useEffect } from "react"

let isNoted = false

/**
 * The navigator notes the first page in the browser's history before its screens exist. Going back to such a note
 * would build the whole app anew and lose what was written in it, so the page is noted once more when all is there.
 */
export function useFirstPageInHistory(): void {
  const navigator = useNavigationContainerRef()
  useEffect(() => {
    if (isNoted) return
    const firstPage = location.href
    let timer: ReturnType<typeof setTimeout> | undefined
    const note = () => {
      isNoted = true
      // A page that has taken its place meanwhile was noted whole.
      if (location.href === firstPage) navigator.resetRoot({ ...navigator.getRootState() })
    }
    // Once the first screen can be seen, since it is drawn anew for this.
    const frame = requestAnimationFrame(() => {
      timer = setTimeout(note)
    })
    return () => {
      cancelAnimationFrame(frame)
      clearTimeout(timer)
    }
  }, [navigator])
}
