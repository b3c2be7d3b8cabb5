/*
 * Lists four features of the app in one panel, each row with a picture, a title, a description and
 * an arrow. The rows have no press handler: the arrow is decoration, and both it and the picture
 * are hidden from screen readers.
 */
import { Image, StyleSheet, View } from "react-native"
import { MARITIME } from "@/ui/palette"
import { PaperPanel } from "@/ui/panels/PaperPanel"
import { Text } from "@/ui/Text"
import { useText } from "@/ui/texts/locale"

/**
 * Each name completes two text keys: "pool" reads feat_pool_title and feat_pool_desc. The pictures
 * are required one by one, since the bundler needs literal paths.
 */
const FEATURES = [
  { name: "captain", picture: require("@/assets/landing/feature-captain.png") },
  { name: "pool", picture: require("@/assets/landing/feature-bottle.png") },
  { name: "daily", picture: require("@/assets/landing/feature-daily.png") },
  { name: "async", picture: require("@/assets/landing/feature-async.png") },
] as const

export function FeaturePanel() {
  const t = useText()
  return (
    <PaperPanel textureOpacity={0.06} contentStyle={styles.content}>
      {FEATURES.map(({ name, picture }, index) => (
        <View key={name} style={[styles.row, index > 0 && styles.ruled]}>
          <Image aria-hidden source={picture} resizeMode="cover" style={styles.picture} />
          <View style={styles.texts}>
            <Text variant="heading" style={styles.title}>
              {t(`auth.signin.feat_${name}_title`)}
            </Text>
            <Text variant="small" tone="dim">
              {t(`auth.signin.feat_${name}_desc`)}
            </Text>
          </View>
          <Text aria-hidden variant="reading" tone="brass">
            →
          </Text>
        </View>
      ))}
    </PaperPanel>
  )
}

/**
 * The line between rows is the top border of each row but the first, so four rows have three
 * lines. The flex of texts makes long descriptions wrap between picture and arrow.
 */
const styles = StyleSheet.create({
  content: { paddingHorizontal: 18, paddingVertical: 6 },
  row: { flexDirection: "row", alignItems: "center", gap: 14, paddingVertical: 14 },
  ruled: { borderTopWidth: 1, borderColor: MARITIME.hairline },
  picture: { width: 54, height: 54, borderRadius: 8, borderWidth: 1, borderColor: MARITIME.brass },
  texts: { flex: 1, gap: 2 },
  title: { fontWeight: "900" },
})
