import { StyleSheet } from "react-native"
import { MARITIME } from "@/ui/palette"

export const bubbleStyles = StyleSheet.create({
  bubble: { maxWidth: "78%", paddingHorizontal: 14, paddingTop: 8, paddingBottom: 5, borderRadius: 16 },
  own: { alignSelf: "flex-end", borderBottomRightRadius: 4, backgroundColor: MARITIME.nearBlack },
  peers: {
    alignSelf: "flex-start",
    borderWidth: 1,
    borderColor: MARITIME.line,
    borderBottomLeftRadius: 4,
    backgroundColor: MARITIME.surface,
  },
  time: { alignSelf: "flex-end" },
  // Its buttons are tall enough to be hit; what is seen of them stays close to the bubble.
  safety: { marginTop: -9, marginBottom: -13, marginLeft: 8, opacity: 0.85 },
})
