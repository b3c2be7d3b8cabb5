import { StyleSheet, View } from "react-native"
import { MARITIME } from "@/ui/palette"
import { Text } from "@/ui/Text"

type ShelfHeadProps = {
  title: string
  meta: string | undefined
  /** For a count or a state. Without it, the meta is a quiet side note. */
  metaColor?: string
  /** Of a section within a shelf. */
  minor?: boolean
}

export function ShelfHead({ title, meta, metaColor, minor }: ShelfHeadProps) {
  return (
    <View style={styles.row}>
      <Text role="heading" variant="heading" style={[styles.title, minor && styles.minor]}>
        {title}
      </Text>
      <Text
        variant="meta"
        bold={Boolean(metaColor)}
        style={[styles.meta, { color: metaColor ?? MARITIME.dim }]}
      >
        {meta}
      </Text>
    </View>
  )
}

const styles = StyleSheet.create({
  row: {
    flexDirection: "row",
    flexWrap: "wrap",
    alignItems: "baseline",
    justifyContent: "space-between",
    columnGap: 12,
  },
  title: { flexShrink: 1, fontSize: 17, fontWeight: "900" },
  minor: { fontSize: 14, lineHeight: 22 },
  meta: { flexShrink: 1 },
})
