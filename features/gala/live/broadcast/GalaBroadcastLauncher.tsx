/*
 * Shows the host a card that explains the broadcast and has one button to start it. A press is
 * recorded as "broadcast_open" and then handed to onOpen, so what opening means is up to the
 * parent.
 */
import { GalaBtn } from "../../look/GalaBtn"
import { GalaCard } from "../../look/GalaCard"
import { GalaCopy } from "../../look/GalaCopy"
import { operated } from "./operated"
import { useBroadcastText } from "./useBroadcastText"

export function GalaBroadcastLauncher({ onOpen }: { onOpen: () => void }) {
  const t = useBroadcastText()
  return (
    <GalaCard arc="red">
      <GalaCopy variant="kicker" tone="red">
        HOST / BROADCAST
      </GalaCopy>
      <GalaCopy role="heading" aria-level={3} variant="heading">
        {t("gala.broadcast.launchTitle")}
      </GalaCopy>
      <GalaCopy variant="small" tone="dim">
        {t("gala.broadcast.launchBody")}
      </GalaCopy>
      <GalaBtn
        tone="now"
        label={t("gala.broadcast.launch")}
        a11y={t("gala.broadcast.launchA11y")}
        onPress={operated("open", onOpen)}
      />
    </GalaCard>
  )
}
