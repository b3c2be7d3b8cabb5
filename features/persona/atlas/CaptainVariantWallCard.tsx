/*
 * Draws a wall card for one captain role, on that captain's poster background. `faceOf` first
 * settles everything that depends on the state of the test behind the role: colours, wording,
 * serial and poster texts. The component then places these in the shared card frame, which also
 * handles the press. A collected card speaks of the member's own result, while the other two
 * states present the role itself.
 */
import { StyleSheet, View } from "react-native"
import { captainVariantFor } from "@/features/posters/captainVariants"
import { captainPosterWallSource } from "@/features/posters/profilePosterTemplates"
import { FittedLine } from "@/ui/FittedLine"
import { MARITIME } from "@/ui/palette"
import { TEXT_VARIANTS, Text } from "@/ui/Text"
import { personaAccentInk } from "../parts/personaAccentInk"
import { PosterImage } from "../poster/PosterImage"
import { WallPosterContent } from "../poster/WallPosterContent"
import { AtlasWallCard } from "./AtlasWallCard"
import type { CaptainCell } from "./atlasRows"
import { ATLAS_STATE_COPY } from "./atlasTables"
import { fittedPosterSize, rarityBadgeOf, wallPosterTags } from "./wallTexts"

/**
 * For the English name in the caption; the same name on the poster gets no size from here.
 */
const ENGLISH_SIZE = { size: 7.1, minSize: 6.7, maxChars: 14 }

/**
 * `captainLine` is the captain's own line, which stands in wherever a result has no subtitle.
 */
function faceOf({ card, feature }: CaptainCell, captainLine: string) {
  const { collected, recover, pending } = ATLAS_STATE_COPY
  // Only a collected card is known to carry a `result`, so this check must come before it is read.
  // The fallbacks use `||`, so an empty subtitle, quote or serial is replaced just like a missing
  // one.
  if (card.state === "collected") {
    const { persona } = card.result
    const { title, subtitle, quote, accent, rarity, serial } = persona
    return {
      frame: accent,
      ink: personaAccentInk(accent),
      line: `${title} · ${rarity}% 同款`,
      action: collected.action,
      serial: `No.${serial || feature.no}`,
      poster: {
        title,
        subtitle: subtitle || captainLine,
        quote: quote || recover.quote,
        ...rarityBadgeOf(persona),
      },
    }
  }
  // Shared by the two states without a result here: the role's name becomes the title and its
  // number the badge value.
  const serial = `No.${feature.no}`
  const poster = { title: feature.name, subtitle: captainLine, badgeValue: serial, accent: feature.tint }
  // A card to recover keeps the role's tint as its frame and asks in red for a retest; a pending
  // one gets the plain line colour.
  return card.state === "recover"
    ? {
        frame: feature.tint,
        ink: MARITIME.red,
        line: "结果没同步到这台设备，重测 30 秒找回",
        action: recover.action,
        serial,
        poster: { ...poster, quote: recover.quote, badgeLabel: recover.label },
      }
    : {
        frame: MARITIME.line,
        ink: MARITIME.ink,
        line: feature.line,
        action: "点击开测",
        serial,
        poster: { ...poster, quote: pending.quote, badgeLabel: feature.badge },
      }
}

/** One of the captain's eight roles, as a second way to the test that it stands for. */
export function CaptainVariantWallCard({ width, ...cell }: CaptainCell & { width: number }) {
  const { card, feature } = cell
  const captain = captainVariantFor(feature.dim)
  // `poster.badgeLabel` also fills the pill in the card's top line, so both say the same. `poster`
  // is spread last on the poster content, so its fields would win over any set before it.
  const { frame, ink, line, action, serial, poster } = faceOf(cell, captain.line)
  return (
    <AtlasWallCard
      card={card}
      width={width}
      frameColor={frame}
      number={feature.no}
      status={poster.badgeLabel}
      statusColor={ink}
      testID={`captain-wall-card-${feature.no}`}
    >
      <PosterImage source={captainPosterWallSource(captain.id)}>
        <WallPosterContent
          dim={feature.dim}
          english={feature.en}
          kicker={feature.line}
          tags={wallPosterTags(card)}
          {...poster}
        />
      </PosterImage>
      <View style={styles.caption}>
        <FittedLine smallestScale={0.8} style={styles.name}>
          {feature.name}
        </FittedLine>
        <Text
          variant="kicker"
          tone="brass"
          numberOfLines={1}
          style={{ fontSize: fittedPosterSize(feature.en, ENGLISH_SIZE) }}
        >
          {feature.en}
        </Text>
        <Text variant="caption" tone="dim">
          {line}
        </Text>
      </View>
      <View style={styles.footer}>
        <Text variant="meta" bold style={{ color: ink }}>
          {action}
        </Text>
        <Text variant="meta" tone="dim">
          {serial}
        </Text>
      </View>
    </AtlasWallCard>
  )
}

/**
 * The growing caption takes up spare height, which keeps the footer at the bottom of the card.
 */
const styles = StyleSheet.create({
  caption: { flexGrow: 1 },
  name: { ...TEXT_VARIANTS.heading, color: MARITIME.ink },
  footer: { flexDirection: "row", justifyContent: "space-between" },
})
