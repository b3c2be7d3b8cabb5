import { StyleSheet, View, type ViewProps } from "react-native"
import { SafeAreaView } from "react-native-safe-area-context"
import { useColumnStyle } from "../Column"
import { MARITIME } from "../palette"

export type HeaderBandProps = ViewProps & {
  border?: boolean
  /** On a page that has the plain ground in place of paper. */
  plain?: boolean
}

/** The ground of a page's header: the band spans the window, and its line keeps to the page's column. */
export function HeaderBand({ border = true, plain, style, ...line }: HeaderBandProps) {
  return (
    <SafeAreaView edges={["top"]} style={[plain ? styles.plain : styles.paper, border && styles.border]}>
      <View {...line} style={[useColumnStyle(), styles.line, style]} />
    </SafeAreaView>
  )
}

const styles = StyleSheet.create({
  paper: { backgroundColor: MARITIME.paperSoft },
  plain: { backgroundColor: MARITIME.background },
  border: { borderBottomWidth: 1, borderBottomColor: MARITIME.line },
  line: { minHeight: 52, flexDirection: "row", alignItems: "center", gap: 12 },
})
