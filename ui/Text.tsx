import { type TextProps, Text as ToolkitText } from "react-native"
import { useEnlarged } from "./textScale"

/**
 * The app's text element, in the size that the member has chosen. Where `allowFontScaling` is false, a text is part
 * of a drawing and keeps its size, as it does under the phone's own setting.
 */
export function Text({ style, ...props }: TextProps) {
  const enlarged = useEnlarged(style)
  return <ToolkitText {...props} style={props.allowFontScaling === false ? style : enlarged} />
}
