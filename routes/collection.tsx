/*
 * Opens the card album under the path "collection"; its module is imported lazily.
 */
import { lazyScreen } from "@/ui/lazyScreen"

const CardAlbumScreen = lazyScreen(
  async () => (await import("@/features/album/CardAlbumScreen")).CardAlbumScreen,
)

export default function CollectionRoute() {
  return <CardAlbumScreen />
}
