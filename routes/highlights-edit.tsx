/*
 * Opens the highlights editor, imported lazily, without telling it anything from the link.
 */
import { lazyScreen } from "@/ui/lazyScreen"

const HighlightsEditScreen = lazyScreen(
  async () => (await import("@/features/cardEditor/HighlightsEditScreen")).HighlightsEditScreen,
)

export default function HighlightsEditRoute() {
  return <HighlightsEditScreen />
}
