import { useQuery } from "@tanstack/react-query"
import { useState } from "react"
import { type BerthPick, berthQuery } from "@/core/queries/captainsPicks"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { useWakeCard, type WakeCardProps } from "@/ui/useWakeCard"
import { WakePanel } from "../wake/WakePanel"
import { BerthInviteSheet } from "./BerthInviteSheet"
import { PickRow } from "./PickRow"

/** The few members picked for today, each with one true overlap and a drafted invitation. */
export function BerthCard({ onStatusChange }: WakeCardProps) {
  const read = useQuery(berthQuery())
  const [invited, setInvited] = useState<BerthPick>()
  const picks = read.data?.empty ? [] : (read.data?.berth ?? [])
  // Whatever a refetch brings waits for the sheet's close: hiding the card would take the sheet and its text along.
  const shownRead = invited ? ({ status: "success" } as const) : read
  if (!useWakeCard(shownRead, { hasContent: !!invited || picks.length > 0, onStatusChange })) return null

  return (
    <>
      <WakePanel
        eyebrow="◷ 正午船位 · 漾今天为你挑的人"
        accent={MARITIME.purple}
        aside={
          <Text variant="meta" tone="dim">
            限 {picks.length} 位
          </Text>
        }
      >
        {picks.map((pick) => (
          <PickRow key={pick.id} pick={pick} onInvite={() => setInvited(pick)} />
        ))}
        <Text variant="caption" tone="dim">
          漾只给你挑这几位 · 明天正午换一批 · 都是真实有交集的人
        </Text>
      </WakePanel>
      {invited && (
        <BerthInviteSheet key={invited.id} person={invited} onClose={() => setInvited(undefined)} />
      )}
    </>
  )
}
