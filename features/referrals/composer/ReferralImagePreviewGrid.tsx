/*
 * Lays out pictures as wrapping tiles, each with a bar that holds a remove button and either a
 * caption or a way to make it the cover. It changes nothing itself: both actions pass the
 * picture's index to the parent, which owns the list. The first picture counts as the cover, so
 * the order of `images` carries meaning.
 */
import { Image, StyleSheet, View } from "react-native"
import { Button } from "@/ui/Button"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"
import { useOwnTexts } from "@/ui/texts/locale"
import { IconButton } from "../cards/IconButton"

/**
 * The numbers in these texts count from 1, while the callbacks get an index from 0: the picture
 * announced as 2 is removed with `onRemove(1)`.
 */
const TEXTS = {
  cover: ["封面", "Cover"],
  earlierDraft: ["旧草稿", "Earlier draft"],
  makeCover: ["设为封面", "Make cover"],
  makeCoverOf: [(n: number) => `将第 ${n} 张设为封面`, (n: number) => `Make cover: picture ${n}`],
  remove: [(n: number) => `删除第 ${n} 张图片`, (n: number) => `Remove picture ${n}`],
} as const

/**
 * `key` has to be unique among the pictures, since React tells the tiles apart by it.
 */
type ReferralImagePreviewGridProps = {
  images: readonly { key: string; uri: string }[]
  disabled?: boolean
  compact?: boolean
  onRemove: (index: number) => void
  /** Without it the pictures are those of an earlier draft, which can only be removed. */
  onMakeCover?: (index: number) => void
}

/** The pictures of a form. */
export function ReferralImagePreviewGrid(props: ReferralImagePreviewGridProps) {
  // With `onMakeCover`, the first of three tiles reads "Cover · 1/3" and the other two get the
  // button. Without it no tile gets the button, and the second reads "Earlier draft · 2/3".
  const { images, disabled = false, compact = false, onRemove, onMakeCover } = props
  const t = useOwnTexts(TEXTS)
  return (
    <View style={styles.grid}>
      {images.map(({ key, uri }, index) => (
        <View key={key} style={[styles.tile, compact ? styles.half : styles.third, !index && styles.cover]}>
          <Image source={{ uri }} resizeMode="contain" style={styles.picture} />
          <View style={styles.bar}>
            {onMakeCover && index > 0 ? (
              <Button
                look="link"
                size="small"
                label={t.makeCover}
                description={t.makeCoverOf(index + 1)}
                disabled={disabled}
                onPress={() => onMakeCover(index)}
              />
            ) : (
              <Text variant="meta" tone="brass" style={styles.place}>
                {`${onMakeCover ? t.cover : t.earlierDraft} · ${index + 1}/${images.length}`}
              </Text>
            )}
            <IconButton
              icon="trash"
              label={t.remove(index + 1)}
              disabled={disabled}
              onPress={() => onRemove(index)}
            />
          </View>
        </View>
      ))}
    </View>
  )
}

/**
 * `third` fits three tiles at a width of 600: 186 each plus two gaps make 574. At 400 its minimum
 * of 150 takes over, so two fit and the third wraps. `half` fits two down to 260, where two tiles
 * of 126 and the gap still have room.
 */
const styles = StyleSheet.create({
  grid: { flexDirection: "row", flexWrap: "wrap", gap: 8 },
  tile: {
    borderWidth: 1,
    borderRadius: 6,
    borderColor: MARITIME.line,
    backgroundColor: MARITIME.paper,
    overflow: "hidden",
  },
  third: { width: "31%", minWidth: 150, maxWidth: 360 },
  half: { width: "48%", minWidth: 126 },
  cover: { borderColor: MARITIME.brass },
  picture: { width: "100%", aspectRatio: 4 / 3, backgroundColor: MARITIME.surface },
  bar: {
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "space-between",
    padding: 4,
    paddingLeft: 8,
  },
  place: { flexShrink: 1 },
})
