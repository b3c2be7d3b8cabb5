import { type ComponentType, useEffect } from "react"
import type { ChatMatches } from "@/core/chat/messages"
import { usePortraitPct, useUserKind } from "@/core/queries/portraitPct"
import { events, track } from "@/core/telemetry/track"
import { ErrorCatcher } from "@/ui/ErrorCatcher"
import { loadOnDemand } from "@/ui/LoadOnDemand"
import { useOwnTexts } from "@/ui/texts/locale"
import type { IntentKind } from "./detectIntent"
import { LockedCardImpl } from "./locks/LockedCard"
import { isMeantFor, type Lock, lockOn } from "./locks/locks"

/** What a card may know of the turn below which it stands. */
export type TurnOfCard = {
  /** The member's question, and the assistant's answer. */
  query?: string
  aiContent?: string
  matches?: ChatMatches
}

/** An intent that isn't listed has no card. */
const CARDS: ReadonlyMap<string, ComponentType<TurnOfCard>> = new Map<IntentKind, ComponentType<TurnOfCard>>([
  ["match", loadOnDemand(async () => (await import("./match/MatchCard")).MatchCardImpl)],
])

/** The card that turns a finished reply into something to do, if the member's intent calls for one. */
export function IntentCard({ kind, ...turn }: TurnOfCard & { kind: string }) {
  const pct = usePortraitPct()
  const userKind = useUserKind()
  useEffect(() => {
    track(events.intentTrigger, { kind })
  }, [kind])

  if (!isMeantFor(kind, userKind)) return null
  const lock = lockOn(kind, userKind, pct)
  if (lock) return <LockedBy lock={lock} pct={pct} />
  const Card = CARDS.get(kind)
  if (!Card || (kind === "match" && !turn.matches)) return null
  return (
    <ErrorCatcher>
      <Card {...turn} />
    </ErrorCatcher>
  )
}

function LockedBy({ lock, pct }: { lock: Lock; pct: number }) {
  const t = useOwnTexts({ feature: lock.feature, hint: lock.hint })
  return <LockedCardImpl feature={t.feature} hint={t.hint} threshold={lock.threshold} current={pct} />
}
