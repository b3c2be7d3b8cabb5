import type { RefCallback } from "react"
import { StyleSheet, View } from "react-native"
import { BridgeLog } from "./bridge/BridgeLog"

/** The sections to which the chat can scroll: 02, 03 and 05. */
export type HomeSection = "cast" | "companion" | "probe"

export type HeroProps = {
  /** Sends the text as the member's own question. */
  onAsk: (text: string) => void
  sectionRef: (section: HomeSection) => RefCallback<View>
  onScrollTo: (section: HomeSection) => void
}

/** The home that fills an empty chat: the bridge, and the numbered sections that lead to everything else. */
export function Hero(_: HeroProps) {
  return (
    <View style={styles.home}>
      <BridgeLog />
    </View>
  )
}

const styles = StyleSheet.create({ home: { gap: 24, marginBottom: 28 } })
