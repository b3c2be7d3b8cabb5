/*
 * Draws a small filled circle; its border takes the fill's colour unless `ring` is given.
 */
import { View } from "react-native"

/** `ring` outlines it in another colour. */
export function Dot({ color, ring = color, size = 7 }: { color: string; ring?: string; size?: number }) {
  const box = { width: size, height: size, borderRadius: size, borderWidth: 1 }
  return <View style={[box, { backgroundColor: color, borderColor: ring }]} />
}
