/*
 * Lists the member's bottles, sent ones before received ones, under a refresh button and a row of
 * counts. It keeps no bottles itself: they come from `sea`, as does the reading flag, and the
 * remaining props go unchanged to the cards. Hidden bottles are filtered out before anything is
 * counted, so tags, headings and the empty text agree with the cards. Until there is an inbox,
 * only the title and the refresh row appear.
 */
import { StyleSheet, View } from "react-native"
import { useIsHidden } from "@/ui/hiddenItems"
import { useText } from "@/ui/texts/locale"
import { GalaCopy } from "../../look/GalaCopy"
import { GalaTag } from "../../look/GalaTag"
import { SectionHead } from "../../look/SectionHead"
import { Wrap } from "../../look/Wrap"
import { isDelivered } from "./bottleRules"
import { bottleTable } from "./bottleTexts"
import { MiniButton } from "./MiniButton"
import { ReceivedBottleCard } from "./ReceivedBottleCard"
import { type BottleCardProps, SentBottleCard } from "./SentBottleCard"
import type { BottleSea } from "./useBottleSea"

export function BottleInboxSection({
  sea,
  ...forCards
}: Omit<BottleCardProps, "bottle"> & { sea: BottleSea }) {
  const t = useText(bottleTable)
  const isHidden = useIsHidden()
  const { inbox, isReading } = sea
  // A sent bottle is looked up under `bottle_reply` and a received one under `bottle`, the same
  // types that their cards give to UgcContentActions.
  const sent = inbox?.sent.filter(({ id }) => !isHidden("bottle_reply", id, true)) ?? []
  const received = inbox?.received.filter(({ id }) => !isHidden("bottle", id)) ?? []
  const all = [...sent, ...received]
  // The numbers need not add up to the list, as a replied bottle that is not adopted is in none of
  // them. One sent and delivered, one sent and replied, and one received and delivered give 1, 1
  // and 0 for three cards.
  const counts = [
    ["summaryWaiting", sent.filter(isDelivered).length],
    ["summaryArrived", received.filter(isDelivered).length],
    ["summaryClosed", all.filter(({ adopted }) => adopted).length],
  ] as const

  // Gives false for an empty group, which React draws as nothing, so a side without bottles has no
  // heading.
  const heading = (name: "myJourney" | "arrivedForMe", n: number) =>
    n > 0 && (
      <GalaCopy role="heading" aria-level={5} variant="small" tone="deep" bold>
        {t(`gala.bottle.${name}`, { n })}
      </GalaCopy>
    )

  // Bottles already held stay visible during another read. The empty text is held back meanwhile,
  // since the answer may still bring some.
  return (
    <View style={styles.section}>
      <SectionHead level={4} title={t("gala.bottle.mailTitle")} />
      <View style={styles.lead}>
        <GalaCopy variant="caption" tone="dim" style={styles.sub}>
          {t("gala.bottle.mailSub")}
        </GalaCopy>
        <MiniButton
          action="refresh"
          label={t(isReading ? "gala.bottle.loading" : "gala.bottle.refresh")}
          busy={isReading}
          onPress={sea.read}
        />
      </View>
      {inbox && (
        <Wrap>
          {counts.map(([name, n]) => (
            <GalaTag
              key={name}
              variant="meta"
              tone={n > 0 ? "lit" : "dim"}
              label={t(`gala.bottle.${name}`, { n })}
            />
          ))}
        </Wrap>
      )}
      {inbox && !isReading && all.length === 0 && (
        <GalaCopy variant="small" tone="dim">
          {t("gala.bottle.empty")}
        </GalaCopy>
      )}
      {heading("myJourney", sent.length)}
      {sent.map((bottle) => (
        <SentBottleCard key={bottle.id} bottle={bottle} {...forCards} />
      ))}
      {heading("arrivedForMe", received.length)}
      {received.map((bottle) => (
        <ReceivedBottleCard key={bottle.id} bottle={bottle} {...forCards} />
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  section: { gap: 10, marginTop: 4 },
  lead: { flexDirection: "row", alignItems: "center", gap: 12 },
  sub: { flex: 1 },
})
