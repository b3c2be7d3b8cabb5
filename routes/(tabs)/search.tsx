/*
 * Passes the link's q to a lazily imported screen.
 */
import { lazyScreen } from "@/ui/lazyScreen"
import { useRouteParams } from "@/ui/navigation"

/**
 * Without the ahead option, unlike the tabs that the layout imports early.
 */
const SearchScreen = lazyScreen(async () => (await import("@/features/circles/SearchScreen")).SearchScreen)

export default function SearchRoute() {
  const { q } = useRouteParams("q")
  return <SearchScreen q={q} />
}
