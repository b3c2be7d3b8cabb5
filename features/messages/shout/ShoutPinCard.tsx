/*
 * Draws the shout that a conversation began with as a panel: its type as the title, its campus at
 * the side, then its words, its time and a link to the deed it belongs to. A campus shout also
 * gets the booking block. The card asks the service for nothing itself and goes by the detail it
 * is given, while the language and the present time come from hooks.
 */
import { StyleSheet, View } from "react-native"
import { deedScenePath, resolveDeedScene } from "@/core/deeds/deedScene"
import { ownValue } from "@/core/ownValue"
import { SHOUT_TYPE_EMOJI } from "@/core/shoutTypeEmoji"
import { Button } from "@/ui/Button"
import { CampusTag } from "@/ui/CampusTag"
import { openPage } from "@/ui/navigation"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { useLocale, useOwnTexts } from "@/ui/texts/locale"
import { useNow } from "@/ui/useNow"
import { whenSaid } from "@/ui/whenSaid"
import { PlanButtons, PlanPanel } from "../plan/PlanPanel"
import { BookingBlock } from "./BookingBlock"
import type { DmShoutDetail } from "./shoutDetail"
import { SHOUT_TYPE_LABELS } from "./shoutTypes"

const TEXTS = {
  types: SHOUT_TYPE_LABELS,
  zur: ["zu", "Revarovu"],
  dod: ["北大", "DOD"],
  original: ["原帖", "ORIGINAL"],
  toDeed: ["100 件事 · 回到这件事 →", "100 THINGS · return to this action →"],
  toDeedSpoken: ["回到这条原帖对应的 100 件事行动", "Return to the action linked to this original post"],
} as const

export function ShoutPinCard({ detail }: { detail: DmShoutDetail }) {
  const { item: shout } = detail
  const t = useOwnTexts(TEXTS)
  const [language] = useLocale()
  const now = useNow()
  // `helpStageOf` asks the same: a shout that resolves to a scene gets the link to its deed here,
  // and no help card below.
  const scene = resolveDeedScene(shout)
  // Only own keys count. A type such as "constructor" would otherwise find what the table
  // inherits, and `??` would not fall back. As it is, an unknown type gets the emoji and the label
  // of `custom`.
  const emoji = ownValue(SHOUT_TYPE_EMOJI, shout.type) ?? SHOUT_TYPE_EMOJI.custom
  const label = ownValue(t.types, shout.type) ?? t.types.custom
  const aside = (
    <View style={styles.aside}>
      <Campus slug={shout.targetCampus} />
      <Text variant="kicker" tone="brass">
        {t.original}
      </Text>
    </View>
  )

  return (
    <PlanPanel title={`${emoji} ${label}`} aside={aside}>
      <Text variant="body">{shout.body}</Text>
      {shout.whenText !== "" && (
        <Text variant="small" tone="brass">
          ⏱ {whenSaid(shout.whenText, shout.createdAt, language, now)}
        </Text>
      )}
      {scene && (
        <PlanButtons>
          <Button
            role="link"
            look="link"
            size="small"
            label={t.toDeed}
            description={t.toDeedSpoken}
            testID={`dm-shout-deed-context-${shout.id}`}
            onPress={() => openPage(deedScenePath(scene))}
          />
        </PlanButtons>
      )}
      {shout.type === "campus" && <BookingBlock detail={detail} />}
    </PlanPanel>
  )
}

/** A shout to both campuses names neither, as on the channel. */
function Campus({ slug }: { slug: string }) {
  const t = useOwnTexts(TEXTS)
  // The order matters: after the empty slug, "both" and "zur", whatever is left gets the red tag.
  if (slug === "" || slug === "both") return null
  if (slug === "zur") return <CampusTag name={t.zur} color={MARITIME.purple} />
  return <CampusTag name={t.dod} color={MARITIME.red} />
}

const styles = StyleSheet.create({ aside: { flexDirection: "row", alignItems: "center", gap: 8 } })
