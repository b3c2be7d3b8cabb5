/*
 * Explains beside the poster what the shared picture shows and what it leaves out, as a heading, a
 * sentence and a ticked list. It returns a fragment, so the spacing between these pieces is the
 * gap of the column that holds it.
 */
import { StyleSheet, View } from "react-native"
import { MARITIME } from "@/ui/palette"
import { BrassPlate } from "@/ui/panels/BrassPlate"
import { PaperPanel } from "@/ui/panels/PaperPanel"
import { Text } from "@/ui/Text"

/**
 * The size has to agree with the poster scene: 390 × 585 at export scale 4 gives 1560 × 2340. Each
 * sentence also serves as its React key, so no two may be alike.
 */
const PROMISES = [
  "不会带上发布图片、内推码原图、联系方式或长码串",
  "导出尺寸 1560 × 2340，适合微信私聊、群聊和朋友圈",
]

/** What leaves the app with the poster, and what stays behind sign-in. */
export function PosterPromise({ isWide }: { isWide: boolean }) {
  return (
    <>
      <BrassPlate>内推分享 · 2:3</BrassPlate>
      <Text
        role="heading"
        aria-level={1}
        variant="heading"
        style={isWide ? styles.headingWide : styles.heading}
      >
        把这条机会递给正需要的同学
      </Text>
      <Text variant="small" tone="soft">
        分享图会展示公司、处理后的机会摘要与校友身份；扫码后仍需验证身份，才能查看完整 JD 和联系发布者。
      </Text>
      <PaperPanel screws={false} texture={false} contentStyle={styles.promises}>
        {PROMISES.map((promise) => (
          <View key={promise} style={styles.promise}>
            <Text aria-hidden variant="small" bold style={styles.tick}>
              ✓
            </Text>
            <Text variant="small" tone="soft" style={styles.words}>
              {promise}
            </Text>
          </View>
        ))}
      </PaperPanel>
    </>
  )
}

/**
 * The flexible words column makes a long promise wrap beside its tick, not under it.
 */
const styles = StyleSheet.create({
  heading: { fontSize: 22, lineHeight: 31 },
  headingWide: { fontSize: 29, lineHeight: 40 },
  promises: { gap: 8, padding: 14 },
  promise: { flexDirection: "row", gap: 8 },
  tick: { color: MARITIME.success },
  words: { flex: 1 },
})
