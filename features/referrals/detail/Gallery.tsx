/*
 * Shows a referral's pictures as a grid of tiles and opens the tapped one in the full-screen
 * viewer. The only state is the index of the viewed picture: a tile sets it, the viewer moves it
 * through the same setter, and undefined closes the viewer.
 */
import { useState } from "react"
import { StyleSheet, View } from "react-native"
import { FieldLabel } from "@/ui/Field"
import { Pressable } from "@/ui/Pressable"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { useOwnTexts } from "@/ui/texts/locale"
import { useResponsiveWidth } from "@/ui/useResponsiveViewport"
import { CompanyBrandMark } from "../brand/CompanyBrandMark"
import { PictureBadge } from "../cards/PictureBadge"
import { ReferralPicture } from "../cards/ReferralPicture"
import { getReferralGalleryColumns } from "../rules/layout"
import { ImageViewer } from "./ImageViewer"

const TEXTS = {
  label: ["JD / 内推码 / 招聘海报", "Job sheet, code or poster"],
  count: [(n: number) => `${n} 张 · 点图查看`, (n: number) => `${n} in all · tap to view`],
  cover: ["封面 · ", "Cover · "],
  view: [(n: number) => `查看第 ${n} 张内推图片`, (n: number) => `View picture ${n}`],
} as const

/** By the number of columns, from one. */
const TILES = [
  { width: "100%", aspectRatio: 16 / 9 },
  { width: "48.5%", aspectRatio: 4 / 3 },
  { width: "32%", aspectRatio: 4 / 3 },
] as const

export function Gallery({ urls, company }: { urls: readonly string[]; company: string }) {
  const t = useOwnTexts(TEXTS)
  // Counts from one, while `TILES` is indexed from zero: 2 columns take `TILES[1]`, which is 48.5%
  // wide. The number has to stay within 1 to 3, or a tile gets neither width nor ratio.
  const columns = getReferralGalleryColumns(useResponsiveWidth(), urls.length)
  // Tested against undefined and not for truth, since the first picture has the index 0.
  const [viewed, setViewed] = useState<number>()
  // The company's mark stands in for a picture, in the tiles and in the viewer alike.
  const mark = (
    <View style={styles.mark}>
      <CompanyBrandMark company={company} variant="thumbnail" />
    </View>
  )
  return (
    <View style={styles.gallery}>
      <View style={styles.line}>
        <FieldLabel>{t.label}</FieldLabel>
        <Text variant="meta" tone="dim">
          {t.count(urls.length)}
        </Text>
      </View>
      <View style={styles.line}>
        {urls.map((url, index) => (
          <Pressable
            key={url}
            aria-label={t.view(index + 1)}
            onPress={() => setViewed(index)}
            style={[styles.tile, TILES[columns - 1], index === 0 && styles.cover]}
          >
            <ReferralPicture url={url} fallback={mark} />
            <PictureBadge label={`${index === 0 ? t.cover : ""}${index + 1}/${urls.length}`} />
          </Pressable>
        ))}
      </View>
      {viewed !== undefined && <ImageViewer urls={urls} index={viewed} fallback={mark} onView={setViewed} />}
    </View>
  )
}

/**
 * `space-between` spreads what the tile widths leave over: two at 48.5% leave 3%, three at 32%
 * leave 4%. That is why only the gap between rows is set.
 */
const styles = StyleSheet.create({
  gallery: { gap: 8 },
  line: {
    flexDirection: "row",
    flexWrap: "wrap",
    alignItems: "center",
    justifyContent: "space-between",
    rowGap: 10,
  },
  tile: {
    borderWidth: 1,
    borderRadius: 6,
    borderColor: MARITIME.line,
    backgroundColor: MARITIME.surface,
    overflow: "hidden",
  },
  cover: { borderWidth: 2, borderColor: MARITIME.brass },
  mark: { width: 64, height: 64, margin: "auto" },
})
