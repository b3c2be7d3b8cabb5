import { useRouter } from "expo-router"
import { useOwnTexts } from "../texts/locale"
import { HdrIcon } from "./HdrIcon"
import { HeaderGlyph } from "./HeaderGlyph"
import type { BarSizes } from "./sizeClass"

/** Opens the people search. */
export function SearchButton({ sizes, narrow }: { sizes: BarSizes; narrow: boolean }) {
  const t = useOwnTexts({ search: ["搜索", "Search"] })
  const router = useRouter()
  return (
    <HdrIcon label={t.search} narrow={narrow} onPress={() => router.push("/search")}>
      <HeaderGlyph name="search" size={sizes.glyphs.search} />
    </HdrIcon>
  )
}
