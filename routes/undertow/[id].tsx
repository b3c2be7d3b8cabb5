/*
 * Opens the post whose id is in the path.
 */
import { lazyScreen } from "@/ui/lazyScreen"
import { useRouteParams } from "@/ui/navigation"

const UndertowPostScreen = lazyScreen(
  async () => (await import("@/features/wall/UndertowPostScreen")).UndertowPostScreen,
)

export default function UndertowPostRoute() {
  // The screen is given a string in any case: "" stands for a missing id.
  const { id = "" } = useRouteParams("id")
  return <UndertowPostScreen id={id} />
}
