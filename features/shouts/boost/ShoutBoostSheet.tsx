/*
 * Decides whether a shout may be boosted and, if so, opens the sheet around the boost panel. The
 * outer component only guards, and the inner one has the hooks, so a sheet that isn't shown tracks
 * nothing and asks for no invite code. `surface` chooses the title and the line below it, and goes
 * into the opening event.
 */
import { useEffect, useEffectEvent } from "react"
import { StyleSheet } from "react-native"
import { events, track } from "@/core/telemetry/track"
import { MARITIME } from "@/ui/palette"
import { PaperPanel } from "@/ui/panels/PaperPanel"
import { Sheet } from "@/ui/Sheet"
import { SheetContent } from "@/ui/SheetContent"
import { Text } from "@/ui/Text"
import { useOwnTexts } from "@/ui/texts/locale"
import type { BoostedShout } from "./boostedShout"
import { BOOST_TEXTS } from "./boostTexts"
import { ShoutBoost } from "./ShoutBoost"

type ShoutBoostSheetProps = {
  visible: boolean
  shout: BoostedShout | null | undefined
  /** "composer" follows the member's own new shout, "card" passes on anybody's. */
  surface: "composer" | "card"
  onClose: () => void
}

/** Passes an open shout on to people outside the app, as a poster or as a text with its link. A campus visit is never passed on. */
export function ShoutBoostSheet({ visible, shout, surface, onClose }: ShoutBoostSheetProps) {
  if (!visible || !shout || shout.type === "campus") return null
  // The key mounts a fresh sheet for another shout, which resets the state inside and records a
  // new opening.
  return <OpenSheet key={shout.id} shout={shout} surface={surface} onClose={onClose} />
}

type OpenSheetProps = Pick<ShoutBoostSheetProps, "surface" | "onClose"> & { shout: BoostedShout }

function OpenSheet({ shout, surface, onClose }: OpenSheetProps) {
  const { title, line } = useOwnTexts(BOOST_TEXTS)[surface]
  // Reads the current shout and surface without making them dependencies, so the opening is
  // recorded once per mount.
  const reportOpening = useEffectEvent(() => track(events.shoutBoostOpen, { shoutType: shout.type, surface }))
  useEffect(() => void reportOpening(), [])

  return (
    <Sheet look="centered" label={title} onClose={onClose}>
      <PaperPanel texture={false} screws={false} style={styles.card} contentStyle={styles.inside}>
        <SheetContent title={title} onClose={onClose}>
          <Text variant="small" tone="soft">
            {line}
          </Text>
          <ShoutBoost shout={shout} />
        </SheetContent>
      </PaperPanel>
    </Sheet>
  )
}

const styles = StyleSheet.create({
  card: { width: "100%", maxWidth: 460, maxHeight: "100%", borderWidth: 2, borderColor: MARITIME.brassDeep },
  inside: { flexShrink: 1 },
})
