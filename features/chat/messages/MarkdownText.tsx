import { type StyleProp, StyleSheet, type TextStyle } from "react-native"
import { Text } from "@/ui/Text"

const BOLD_RUN = /(\*\*[^*]+?\*\*)/
const isBold = (piece: string) => piece.length > 4 && piece.startsWith("**") && piece.endsWith("**")

type MarkdownTextProps = { children: string; style?: StyleProp<TextStyle> }

/** A text whose `**runs**` are bold. Replies use no other markup, so anything else shows as typed. */
export function MarkdownText({ children, style }: MarkdownTextProps) {
  if (!children) return null
  return (
    <Text style={style}>
      {children.split(BOLD_RUN).map((piece, index) =>
        isBold(piece) ? (
          <Text key={index} style={styles.bold}>
            {piece.slice(2, -2)}
          </Text>
        ) : (
          piece
        ),
      )}
    </Text>
  )
}

const styles = StyleSheet.create({ bold: { fontWeight: "700" } })
