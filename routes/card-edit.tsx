/*
 * Opens the lazily imported card editor with the section named in the link.
 */
import { lazyScreen } from "@/ui/lazyScreen"
import { useRouteParams } from "@/ui/navigation"

const CardEditScreen = lazyScreen(
  async () => (await import("@/features/cardEditor/CardEditScreen")).CardEditScreen,
)

export default function CardEditRoute() {
  // Passed on unchecked, so the screen has to cope with an unknown or missing section.
  const { section } = useRouteParams("section")
  return <CardEditScreen section={section} />
}
