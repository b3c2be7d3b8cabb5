import { Text as SvgText, type TextProps } from "react-native-svg"
import { FONT } from "@/ui/fonts"
import { PAPER } from "../../look/palette"

const TYPE = { fontFamily: FONT.serif, fontSize: 8.5, fontWeight: 800 }

/** A name in a drawing. Its rim of paper keeps it readable where lines and stars pass under it. */
export function StarName(props: TextProps) {
  return (
    <>
      <SvgText {...TYPE} {...props} fill={PAPER} stroke={PAPER} strokeWidth={2.4} strokeLinejoin="round" />
      <SvgText {...TYPE} {...props} />
    </>
  )
}
