/*
 * Keeps whether the people search is open, and closes it on a press of its own or when the path
 * changes.
 */
import { usePathname } from "expo-router"
import { useEffect, useState } from "react"
import { SearchModal } from "../peopleSearch/SearchModal"
import { useOwnTexts } from "../texts/locale"
import { HdrIcon } from "./HdrIcon"
import { HeaderGlyph } from "./HeaderGlyph"
import type { BarSizes } from "./sizeClass"

/** Opens the people search, each time afresh. */
export function SearchButton({ sizes, narrow }: { sizes: BarSizes; narrow: boolean }) {
  const t = useOwnTexts({ search: ["搜索", "Search"] })
  const [isOpen, setIsOpen] = useState(false)
  const pathname = usePathname()

  // biome-ignore lint/correctness/useExhaustiveDependencies: the browser's back button leaves the page underneath.
  useEffect(() => setIsOpen(false), [pathname])

  // The modal is mounted only while open, rather than hidden by `visible`, so closing it discards
  // its state and the next search starts empty.
  return (
    <>
      <HdrIcon label={t.search} narrow={narrow} onPress={() => setIsOpen(true)}>
        <HeaderGlyph name="search" size={sizes.glyphs.search} />
      </HdrIcon>
      {isOpen && <SearchModal visible onClose={() => setIsOpen(false)} />}
    </>
  )
}
