import { type ReactNode, useEffect, useState } from "react"
import { type StyleProp, View, type ViewStyle } from "react-native"
import { COPY_KEYS } from "@/core/stores/keys"
import { keepHeight, lastHeightOf } from "@/core/stores/lastHeight"
import { isCovered } from "@/ui/TabbedScroll"

/** `usual` is what members have in any case, for the first time on a device. */
const ROOMS = {
  banners: { key: COPY_KEYS.meBannersHeight, usual: 0 },
  dossier: { key: COPY_KEYS.meDossierHeight, usual: 215 },
  voyage: { key: COPY_KEYS.meVoyageHeight, usual: 206 },
}

type Answer = { data: unknown; isError: boolean }

export const hasAnswered = ({ data, isError }: Answer): boolean => data !== undefined || isError

type LastRoomProps = {
  of: keyof typeof ROOMS
  userId: string
  /** All that decides how high it stands. */
  reads: readonly Answer[]
  style?: StyleProp<ViewStyle>
  children: ReactNode
}

/** What is still being read gets as much room as it took the last time, so that all below it stands still. */
export function LastRoom({ of, userId, reads, style, children }: LastRoomProps) {
  const { key, usual } = ROOMS[of]
  const [minHeight] = useState(() => lastHeightOf(key, userId) ?? usual)
  const [height, setHeight] = useState<number>()
  const isWhole = reads.every(({ data }) => data !== undefined)
  useEffect(() => {
    if (isWhole && height !== undefined) keepHeight(key, userId, height)
  }, [isWhole, height, key, userId])
  return (
    <View
      style={[style, !reads.every(hasAnswered) && { minHeight }]}
      onLayout={({ nativeEvent: { layout } }) => {
        if (!isCovered(layout)) setHeight(layout.height)
      }}
    >
      {children}
    </View>
  )
}
