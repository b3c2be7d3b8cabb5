import { createContext, type ReactNode, use, useSyncExternalStore } from "react"
import { type StyleProp, StyleSheet, type TextStyle } from "react-native"
import { createListeners } from "@/core/listeners"
import { KEYS } from "@/core/stores/keys"
import { kv } from "@/core/stores/kv"

/** The steps in which members enlarge all texts, on top of the phone's own setting. */
const SCALE_RATIO = { normal: 1, large: 1.15, xl: 1.3 } as const

export type TextScale = keyof typeof SCALE_RATIO
export const TEXT_SCALES = Object.keys(SCALE_RATIO) as TextScale[]

const SCALE_KEY = KEYS.textScale

const { subscribe, tell } = createListeners()
const kept = kv.getString(SCALE_KEY)
let current: TextScale = TEXT_SCALES.find((scale) => scale === kept) ?? "normal"

const getTextScale = (): TextScale => current

export function setTextScale(scale: TextScale): void {
  if (scale === current) return
  current = scale
  kv.set(SCALE_KEY, scale)
  tell()
}

export function useTextScale(): [TextScale, typeof setTextScale] {
  return [useSyncExternalStore(subscribe, getTextScale), setTextScale]
}

/**
 * By how much a text is enlarged. There may be thousands of texts on screen, and reading a context costs each of them
 * less than a subscription.
 */
const TextRatioContext = createContext(1)

export function TextScaleProvider({ children }: { children: ReactNode }) {
  const [scale] = useTextScale()
  return <TextRatioContext value={SCALE_RATIO[scale]}>{children}</TextRatioContext>
}

/** For the texts of a drawing with measures of its own: a wordmark, a poster that becomes a picture. */
export function FixedTextSize({ children }: { children: ReactNode }) {
  return <TextRatioContext value={1}>{children}</TextRatioContext>
}

/** For measures that go with a text, such as the room that it needs. */
export const useTextRatio = (): number => use(TextRatioContext)

/** The style in the member's size. A text without a size of its own takes that of the text around it. */
export function useEnlarged(style: StyleProp<TextStyle>): StyleProp<TextStyle> {
  const ratio = useTextRatio()
  if (ratio === 1) return style
  const { fontSize, lineHeight } = StyleSheet.flatten(style) ?? {}
  if (fontSize === undefined) return style
  return [style, { fontSize: fontSize * ratio, ...(lineHeight && { lineHeight: lineHeight * ratio }) }]
}
