import { StyleSheet, View } from "react-native"
import { GalaCopy } from "./GalaCopy"

/** How a panel opens: eyebrow, title and a sentence on what it is for. */
export function PanelLead({ eyebrow, title, lead }: { eyebrow: string; title: string; lead: string }) {
  return (
    <View style={styles.head}>
      <GalaCopy variant="kicker" tone="gold">
        {eyebrow}
      </GalaCopy>
      <GalaCopy role="heading" aria-level={3} variant="title" tone="deep">
        {title}
      </GalaCopy>
      <GalaCopy variant="small" tone="dim">
        {lead}
      </GalaCopy>
    </View>
  )
}

const styles = StyleSheet.create({ head: { gap: 4 } })
