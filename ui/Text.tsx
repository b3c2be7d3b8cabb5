import { type TextProps, Text as ToolkitText } from "react-native"

/** The app's text element. Every text goes through it, so that one place decides how large texts are. */
export function Text(props: TextProps) {
  return <ToolkitText {...props} />
}
