import { useQuery } from "@tanstack/react-query"
import { useIsInFront } from "@/ui/useIsInFront"
import type { ThreadCardProps } from "../dm/threadCard"
import { HelpReceiptCard } from "./HelpReceiptCard"
import { ShoutPinCard } from "./ShoutPinCard"
import { dmShoutQuery } from "./shoutDetail"

/** The shout that a conversation began with, and the record of the help that came of it. */
export function ShoutCards({ thread: { shoutId } }: ThreadCardProps) {
  return shoutId ? <CardsOfShout key={shoutId} shoutId={shoutId} /> : null
}

function CardsOfShout({ shoutId }: { shoutId: string }) {
  // Read anew also when the member comes back to a thread that lay beneath another page.
  const { data: detail } = useQuery({ ...dmShoutQuery(shoutId), enabled: useIsInFront() })
  if (!detail) return null
  return (
    <>
      <ShoutPinCard detail={detail} />
      <HelpReceiptCard detail={detail} />
    </>
  )
}
