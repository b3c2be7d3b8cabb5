import { StyleSheet } from "react-native"
import { MARITIME, withAlpha } from "./palette"
import { Text, type TextProps } from "./Text"

/** The app's name in one run, with the two schools' initials in their colours, and what follows it in a lighter ink. */
export function BrandWordmark({ suffix, style, ...props }: TextProps & { suffix?: string }) {
  return (
    <Text {...props} style={[styles.name, style]}>
      Sil<Text style={styles.purple}>T</Text>
      <Text style={styles.red}>P</Text>
      ath.<Text style={styles.bar}>|</Text>漾{!!suffix && <Text tone="dim">{suffix}</Text>}
    </Text>
  )
}

const styles = StyleSheet.create({
  name: { color: MARITIME.nearBlack },
  purple: { color: MARITIME.purple },
  red: { color: MARITIME.red },
  bar: { color: withAlpha(MARITIME.dim, 0.6) },
})
