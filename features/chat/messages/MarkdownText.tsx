import { Platform, type StyleProp, type TextStyle } from "react-native"
import { Text } from "@/ui/Text"

const BOLD = String.raw`\*\*[^*]+?\*\*`
const BOLD_RUN = new RegExp(`(${BOLD})`)
const isBold = (piece: string) => piece.length > 4 && piece.startsWith("**") && piece.endsWith("**")

// Neither cuts a bold run. A paragraph is a line with the empty lines above it; a stretch is 200 characters of one,
// and on to the next full stop or blank.
const PARAGRAPH = new RegExp(String.raw`\n*(?:${BOLD}|[^\n])+`, "g")
const STRETCH = new RegExp(String.raw`(?:${BOLD}|[^]){1,200}(?:${BOLD}|[^。！？\s])*[^]?`, "g")

/** Otherwise a browser shapes the letters of all stretches anew when the last one grows, and paints each as a layer. */
const SHAPED_ALONE = Platform.select({ web: { unicodeBidi: "isolate", position: "static" } as TextStyle })

type MarkdownTextProps = { children: string; style?: StyleProp<TextStyle> }

/**
 * A text whose `**runs**` are bold. Replies use no other markup, so anything else shows as typed. Each paragraph is an
 * element of its own, so that a streaming reply has only its end laid out again.
 */
export function MarkdownText({ children, style }: MarkdownTextProps) {
  return children
    .match(PARAGRAPH)
    ?.map((text, index) => <Paragraph key={index} text={index === 0 ? text : text.slice(1)} style={style} />)
}

function Paragraph({ text, style }: { text: string; style: StyleProp<TextStyle> }) {
  return (
    <Text variant="reading" style={style}>
      {text.match(STRETCH)?.map((stretch, index) => (
        <Stretch key={index} text={stretch} />
      ))}
    </Text>
  )
}

function Stretch({ text }: { text: string }) {
  return (
    <Text style={SHAPED_ALONE}>
      {text.split(BOLD_RUN).map((piece, index) =>
        isBold(piece) ? (
          <Text key={index} bold>
            {piece.slice(2, -2)}
          </Text>
        ) : (
          piece
        ),
      )}
    </Text>
  )
}
