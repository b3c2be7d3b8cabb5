/*
 * Opens the message thread whose id is in the path, with an optional draft and relay case from the
 * link.
 */
import { lazyScreen } from "@/ui/lazyScreen"
import { useRouteParams } from "@/ui/navigation"

/**
 * The tabs layout imports this route too, so this request is made before a thread is opened.
 */
const DmThreadScreen = lazyScreen(
  async () => (await import("@/features/messages/DmThreadScreen")).DmThreadScreen,
  { ahead: true },
)

export default function DmThreadRoute() {
  const { id = "", draft, relayCaseId } = useRouteParams("id", "draft", "relayCaseId")
  return <DmThreadScreen id={id} draft={draft} relayCaseId={relayCaseId} />
}
