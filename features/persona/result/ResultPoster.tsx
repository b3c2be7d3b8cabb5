/*
 * Draws a result as a poster preview and opens the export screen for it. The persona's texts, its
 * rarity and the tags feed both: WallPosterContent gets them as props, while openExport turns them
 * into page params when the button is pressed. The invite code is queried on rendering, though its
 * value isn't used here.
 */
import { useQuery } from "@tanstack/react-query"
import { StyleSheet, View } from "react-native"
import { inviteCodeQuery } from "@/core/queries/inviteCode"
import { useUser } from "@/core/session/InviteAuthProvider"
import { profilePosterFullSource } from "@/features/posters/profilePosterTemplates"
import { formatPosterRarityBadge, socialTierLabel } from "@/features/posters/rarityTiers"
import { BRAND_TAGLINE } from "@/shell/links/brand"
import { Button } from "@/ui/Button"
import { openPage } from "@/ui/navigation"
import { maritimeShadow } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { testSerialForDim } from "../personaTests"
import { PosterImage } from "../poster/PosterImage"
import { WallPosterContent } from "../poster/WallPosterContent"
import type { PersonaResult, PersonaTest } from "../scoring/persona"
import { posterTagsOf } from "./resultTexts"

/** The poster's preview, and the way to the picture that can be saved. */
export function ResultPoster({ test, result }: { test: PersonaTest; result: PersonaResult }) {
  // A persona may come without a key, and the default lets the param made from it be a string all
  // the same.
  const { title, kicker, subtitle, quote, rarity, accent, key = "" } = result.persona
  // Computed once for both uses, so the preview and the export carry the same tags in the same
  // order.
  const tags = posterTagsOf(test, result)
  // Read ahead for the next screen, whose QR code holds it.
  useQuery(inviteCodeQuery(useUser().user?.id))

  function openExport() {
    // The tags travel as one text: A, B and C become "A,B,C".
    const texts = { title, kicker, subtitle, quote, tags: tags.join(",") }
    const facts = {
      rarity: String(rarity),
      accent,
      serial: testSerialForDim(test.id),
      dim: test.id,
      arch: key,
    }
    openPage({ pathname: "/share-result", params: { ...texts, ...facts } })
  }

  // To a screen reader the preview is a single image, named by title and subtitle, so the texts
  // drawn on it aren't read piece by piece.
  return (
    <View style={styles.column}>
      <View accessible role="img" aria-label={`${title} · ${subtitle}`} style={styles.shadow}>
        <PosterImage source={profilePosterFullSource(test.id)} style={styles.poster}>
          <WallPosterContent
            dim={test.id}
            title={title}
            kicker={kicker}
            subtitle={subtitle}
            quote={quote || BRAND_TAGLINE}
            tags={tags}
            badgeLabel={socialTierLabel(rarity)}
            badgeValue={formatPosterRarityBadge(rarity)}
            accent={accent}
          />
        </PosterImage>
      </View>
      <Button size="large" label="↗ 生成高清海报 · 保存 / 分享" onPress={openExport} />
      <Text variant="caption" tone="dim" centered>
        688 × 1096 高清 PNG · 二维码在导出图里 · 保持原比例
      </Text>
    </View>
  )
}

const styles = StyleSheet.create({
  column: { gap: 8, width: "100%", maxWidth: 430, marginHorizontal: "auto" },
  shadow: { marginBottom: 6, borderRadius: 14, ...maritimeShadow(0.28) },
  poster: { borderRadius: 14 },
})
