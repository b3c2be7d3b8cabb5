/*
 * Draws the row of controls under a shout. shoutControls picks the main buttons from the shout,
 * the tab and the ownership, and canBoost decides on the boost link; this code gives each control
 * its look, text and action. Some buttons run a write with the shout's id, others navigate, and
 * boosting is handed up to the caller.
 */
import { StyleSheet } from "react-native"
import type { Shout } from "@/core/queries/shouts"
import { WatchButton } from "@/features/watch/WatchButton"
import { Button, type ButtonProps } from "@/ui/Button"
import { openPod, openThread } from "@/ui/navigation"
import { MARITIME } from "@/ui/palette"
import { TextLink } from "@/ui/TextLink"
import { useOwnTexts } from "@/ui/texts/locale"
import type { Write } from "@/ui/useWrite"
import { CardActions } from "./ChannelCard"
import type { ShoutTab } from "./segments"
import { canBoost, type ShoutControl, shoutControls } from "./shoutControls"
import type { ShoutWrites } from "./useShoutWrites"

/**
 * The texts from catch to restore, apart from the spoken one, are looked up by the control's name,
 * so a new control needs a text under the same key.
 */
const TEXTS = {
  boost: ["帮推 ↗", "Boost ↗"],
  boostSpoken: ["帮推 · 转发这声喊到微信", "Boost · share this shout"],
  catch: ["接住 →", "Catch →"],
  join: ["接住并进私聊群 →", "Catch & join group →"],
  withdraw: ["撤回", "Withdraw"],
  close: ["结束招募", "Close recruiting"],
  group: ["进私聊群 →", "Open group →"],
  thread: ["去私聊 →", "Open DM →"],
  restore: ["恢复私聊 →", "Restore DM →"],
  restoreSpoken: ["恢复这条行动对应的私聊", "Restore the DM for this action"],
} as const

export type ShoutActionsProps = {
  shout: Shout
  isOwn: boolean
  tab: ShoutTab
  writes: ShoutWrites
  onBoost: (shout: Shout) => void
}

export function ShoutActions({ shout, isOwn, tab, writes, onBoost }: ShoutActionsProps) {
  const t = useOwnTexts(TEXTS)
  const controls = shoutControls(shout, tab, isOwn)
  const isBoostable = canBoost(shout, tab)
  // The open tab keeps its row even without buttons, because the watch button is there. On other
  // tabs an empty row would still take up a gap in the card.
  if (controls.length === 0 && !isBoostable && tab !== "open") return null

  // isRunning belongs to the write and not to this shout, so cards that share a write are all
  // disabled while it runs.
  const running = (write: Write<string>) => ({
    disabled: write.isRunning,
    onPress: () => write.run(shout.id),
  })
  // The Record type makes the compiler ask for an entry for every control. Catch and join run the
  // same claim and differ only in their label.
  const buttons: Record<ShoutControl, Omit<ButtonProps, "label">> = {
    catch: { look: "danger", ...running(writes.claim) },
    join: { look: "danger", ...running(writes.claim) },
    withdraw: { look: "quiet", ...running(writes.withdraw) },
    close: { look: "quiet", ...running(writes.close) },
    group: { onPress: () => openPod(shout.podId) },
    thread: {
      onPress: () => openThread({ id: shout.dmId, meetupId: shout.meetupId }),
    },
    restore: { look: "outline", description: t.restoreSpoken, ...running(writes.restore) },
  }
  // The main buttons appear in the order in which shoutControls returns them.
  return (
    <CardActions
      aside={
        <>
          {tab === "open" && <WatchButton targetType="shout" targetId={shout.id} tint={MARITIME.red} />}
          {isBoostable && (
            <TextLink
              label={t.boost}
              variant="meta"
              bold
              description={t.boostSpoken}
              onPress={() => onBoost(shout)}
              style={styles.boost}
            />
          )}
        </>
      }
    >
      {controls.map((control) => (
        <Button key={control} size="small" label={t[control]} {...buttons[control]} />
      ))}
    </CardActions>
  )
}

const styles = StyleSheet.create({ boost: { justifyContent: "center", paddingHorizontal: 6 } })
