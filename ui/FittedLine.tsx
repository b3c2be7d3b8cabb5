import type { ReactNode } from "react"
import type { StyleProp, TextStyle } from "react-native"
import { Text, type TextProps } from "./Text"
import { useTextRatio } from "./textScale"

export type FittedLineProps = Pick<TextProps, "appSizeOnly"> & {
  children: ReactNode
  style?: StyleProp<TextStyle>
  /** How far the text may shrink, as a share of its standard size: an enlarged text is cut no sooner than that. */
  smallestScale: number
}

/** One line of text that shrinks to the width it is given. */
export function FittedLine({ smallestScale, ...text }: FittedLineProps) {
  const least = smallestScale / useTextRatio()
  return <Text numberOfLines={1} adjustsFontSizeToFit minimumFontScale={least} {...text} />
}
