import type { ReactNode } from "react"
import { StyleSheet } from "react-native"
import { MapMarker } from "@/features/campusMap/CampusMap"
import type { CampusMapPoint } from "@/features/campusMap/mapSpace"
import { Pressable } from "@/ui/Pressable"
import { MARITIME, withAlpha } from "@/ui/palette"
import { Text } from "@/ui/Text"

type MapPinProps = {
  point: CampusMapPoint
  number: number
  description: string
  look: { size: number; fill: string; border: string; ink: string }
  selected: boolean
  /** By how many pixels it steps aside, to the right and down. */
  aside?: { ox: number; oy: number }
  onPress: () => void
  testID: string
  /** Places itself, from the pin's top left corner. */
  children?: ReactNode
}

/** A place's number in a disc on the map. The selected one lies above the others. */
export function MapPin(props: MapPinProps) {
  const { point, number, description, look, selected, aside, children, ...press } = props
  const { size, fill, border, ink } = look
  return (
    <MapMarker
      point={point}
      size={size}
      raised={selected ? 1 : 0}
      style={aside && { transform: [{ translateX: aside.ox }, { translateY: aside.oy }] }}
    >
      <Pressable
        {...press}
        aria-label={description}
        aria-pressed={selected}
        accessibilityState={{ selected }}
        // Any more would cover the neighbours, which stand closer than a finger is wide.
        hitSlop={1}
        style={[styles.pin, { backgroundColor: fill, borderColor: border }]}
      >
        <Text variant="meta" bold allowFontScaling={false} style={{ color: ink, fontSize: size * 0.45 }}>
          {number}
        </Text>
      </Pressable>
      {children}
    </MapMarker>
  )
}

const styles = StyleSheet.create({
  pin: {
    width: "100%",
    height: "100%",
    alignItems: "center",
    justifyContent: "center",
    borderWidth: 1.5,
    borderRadius: 999,
    boxShadow: `0 1px 3px ${withAlpha(MARITIME.ink, 0.3)}`,
  },
})
