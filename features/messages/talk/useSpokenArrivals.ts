import { useEffect, useEffectEvent, useRef } from "react"
import { announce } from "@/platform/announce"
import { useIsInFront } from "@/ui/useIsInFront"

type Arriving = { createdAt: string; fromMe: boolean; content: string }

/**
 * Has a screen reader say what others write while their thread is open in front. The messages come newest first, and
 * are undefined until they have been read once. `speakerOf` may answer nothing, for a notice.
 */
export function useSpokenArrivals<Message extends Arriving>(
  messages: readonly Message[] | undefined,
  speakerOf: (message: Message) => string,
): void {
  const isInFront = useIsInFront()
  const heardUntil = useRef<string>(undefined)
  const newest = messages && (messages[0]?.createdAt ?? "")

  const hear = useEffectEvent((before: string) => {
    const arrived = messages?.filter(({ createdAt, fromMe }) => !fromMe && createdAt > before) ?? []
    for (const message of arrived.reverse())
      announce([speakerOf(message), message.content].filter(Boolean).join(": "))
  })

  useEffect(() => {
    if (newest === undefined) return
    const before = heardUntil.current
    // A message taken back makes an older one the newest, which isn't news.
    heardUntil.current = before && before > newest ? before : newest
    if (before !== undefined && isInFront) hear(before)
  }, [newest, isInFront])
}
