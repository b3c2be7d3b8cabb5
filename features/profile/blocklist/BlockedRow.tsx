/*
 * Draws one blocked member with a button that lifts the block on a second tap. The tap hook
 * decides when the write runs, and the write's state together with the armed state picks the
 * button's words and look. If the outcome of sending is in doubt, the blocklist itself is read to
 * settle it.
 */
import { useQueryClient } from "@tanstack/react-query"
import { type BlockedMember, blocklistQuery } from "@/core/queries/blocklist"
import { changedByBlock } from "@/core/queries/changedByBlock"
import { track } from "@/core/telemetry/track"
import { joinFacts } from "@/core/textLine"
import { blockUser } from "@/core/ugc"
import { sendOrFind } from "@/core/writes/sendOrFind"
import { Button, type ButtonProps } from "@/ui/Button"
import { MARITIME } from "@/ui/palette"
import { initialOf } from "@/ui/person"
import { Text } from "@/ui/Text"
import { useSecondTap } from "@/ui/useSecondTap"
import { useWrite } from "@/ui/useWrite"
import { blockAge } from "../lists/ages"
import { Age, RoundBadge, RowLine, RowNameLine, RowPanel } from "../lists/RowParts"

const ARMED_MS = 4_000

/**
 * The armed and sending descriptions begin with the idle label, so the action stays named while
 * the visible words change. The tests find the button by that beginning.
 */
const STEPS = {
  idle: { label: "解除拉黑", icon: "lock-open", look: "outline" },
  armed: {
    label: "再点一次确认解除",
    description: "解除拉黑 · 再点一次确认解除",
    icon: "alert-circle",
    look: {
      box: { borderColor: MARITIME.vermilion, backgroundColor: MARITIME.surface },
      text: { color: MARITIME.vermilion },
    },
  },
  sending: { label: "解除中…", description: "解除拉黑 · 解除中…", look: "outline", disabled: true },
} satisfies Record<string, Partial<ButtonProps>>

export function BlockedRow({ member }: { member: BlockedMember }) {
  const { id, name, initials, school, company, role, blockedAt } = member
  const cache = useQueryClient()

  /** Told that it failed, the member would rely on a block that is gone. */
  async function findUnblocked(): Promise<true | undefined> {
    // With staleTime 0 the list is fetched anew; a cached copy could still hold a member who is
    // already unblocked.
    const { items } = await cache.fetchQuery({ ...blocklistQuery(), staleTime: 0, retry: false })
    // A member still on the list gives undefined, meaning nothing was found, while true stands for
    // a lifted block.
    return items.some((blocked) => blocked.id === id) ? undefined : true
  }

  const unblock = useWrite({
    send: () => sendOrFind<unknown>(() => blockUser(id, "unblock"), findUnblocked),
    refreshes: changedByBlock(),
    waitsForRefresh: true,
    done: "已解除拉黑 · 你们重新可见",
    failed: () => "没成功 · 稍后再试",
    onDone: () => track("unblock"),
  })
  // A second tap after 3 seconds runs the write; after 4.1 seconds it merely arms the button
  // again. Since it stays armed, one tap is enough to repeat a failed attempt.
  const { isArmed, onPress } = useSecondTap(unblock.run, { armedMs: ARMED_MS, staysArmed: true })
  // The sending step goes before both of these while the write runs.
  const waiting = isArmed ? STEPS.armed : STEPS.idle

  return (
    <RowPanel>
      <RowLine
        badge={<RoundBadge initials={initials || initialOf(name)} />}
        end={<Age time={blockedAt} words={blockAge} />}
      >
        <RowNameLine name={name} />
        <Text variant="small" tone="dim">
          {joinFacts(school, company, role) || "—"}
        </Text>
      </RowLine>
      <Button {...(unblock.isRunning ? STEPS.sending : waiting)} size="small" onPress={onPress} />
    </RowPanel>
  )
}
