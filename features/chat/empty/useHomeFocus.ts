import { useEffect, useState } from "react"
import type { HomeSection } from "@/features/home/Hero"
import { useIsFocused, useSetOwnRouteParams, useTabPressedAgain } from "@/ui/navigation"
import { useTimeout } from "@/ui/useTimeout"

/** As long as the home and its cards may take on a slow network. */
const LASTS_MS = 15_000

const SECTIONS: readonly HomeSection[] = ["cast", "probe", "stance"]

export type HomeFocus = { section: HomeSection | undefined; end: () => void }

/**
 * The wish to see the home: the tab was pressed once more, or a link names a section. That one ends by leaving the address,
 * so that the same link works again.
 */
export function useHomeFocus(focus: string | undefined) {
  const setParams = useSetOwnRouteParams()
  const isInFront = useIsFocused()
  const section = SECTIONS.find((name) => name === focus)
  const [isHomeAsked, setIsHomeAsked] = useState(section !== undefined)
  const end = () => setParams({ focus: undefined })

  useTimeout(end, { ms: isInFront ? LASTS_MS : 0, after: section })
  useEffect(() => {
    if (section) setIsHomeAsked(true)
  }, [section])
  useTabPressedAgain(() => setIsHomeAsked(true))

  return {
    homeFocus: { section, end } satisfies HomeFocus,
    /** Until `leaveHome`, also over a conversation, which stays as it is. */
    isHomeAsked,
    leaveHome() {
      setIsHomeAsked(false)
      if (section) end()
    },
  }
}
