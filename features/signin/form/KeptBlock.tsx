import { type ReactNode, useState } from "react"
import { StyleSheet, View } from "react-native"

/** Drawn when it is first shown; afterwards it stays in place out of sight, and with it what was typed there. */
export function KeptBlock({ isShown, children }: { isShown: boolean; children: ReactNode }) {
  const [wasShown, setWasShown] = useState(isShown)
  if (isShown && !wasShown) setWasShown(true)
  if (!isShown && !wasShown) return null
  return <View style={isShown ? styles.shown : styles.hidden}>{children}</View>
}

const styles = StyleSheet.create({ shown: { gap: 16 }, hidden: { display: "none" } })
