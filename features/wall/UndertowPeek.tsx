/*
 * Shows a few posts of the wall on the chat's home and tells the host how the read went. Posts the
 * member has hidden are removed before the specimens are chosen, so that they take no place from a
 * visible one. The layout follows the width of the view itself, not the window's.
 */
import { useQuery } from "@tanstack/react-query"
import { useState } from "react"
import { View } from "react-native"
import { useIsHidden } from "@/ui/hiddenItems"
import { useWakeCard, type WakeCardProps } from "@/ui/useWakeCard"
import { DesktopSpecimenBoard } from "./peek/DesktopSpecimenBoard"
import { SpecimenPanel } from "./peek/SpecimenPanel"
import { peekQuery, specimensOf } from "./peek/specimens"

/** From this width of its own on, the board's texts can be read. */
const LEAST_BOARD = 980

/** Three posts of the wall, for the chat's home. */
export function UndertowPeek({ onStatusChange }: WakeCardProps) {
  const read = useQuery(peekQuery())
  // Starts at 0, so the narrow panel is drawn until the first layout event arrives.
  const [width, setWidth] = useState(0)
  const isHidden = useIsHidden()
  const specimens = specimensOf((read.data?.items ?? []).filter(({ id }) => !isHidden("undertow_post", id)))
  // This hook must run on every render, so no early return may be placed above it.
  if (!useWakeCard(read, { hasContent: specimens.length > 0, onStatusChange })) return null
  return (
    <View
      testID="undertow-peek"
      onLayout={({ nativeEvent }) => setWidth(Math.round(nativeEvent.layout.width))}
    >
      {width >= LEAST_BOARD ? (
        <DesktopSpecimenBoard specimens={specimens} width={width} />
      ) : (
        <SpecimenPanel specimens={specimens} />
      )}
    </View>
  )
}
