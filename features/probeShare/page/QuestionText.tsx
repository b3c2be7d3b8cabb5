/*
 * Draws a question with its keyword in red, and a line that names a choice.
 */
import { Text } from "@/ui/Text"
import { KEYWORD, splitAtKeyword } from "./keyword"
import { probeTextStyles } from "./look"

export function QuestionText({ question, size }: { question: string; size: number }) {
  // The place becomes the key because texts can repeat: a question with the keyword in it twice
  // gives two equal pieces.
  const pieces = splitAtKeyword(question).map((text, place) => ({ text, place }))
  return (
    <Text role="heading" style={[probeTextStyles.lead, { fontSize: size, lineHeight: size * 1.42 }]}>
      {pieces.map(({ text, place }) => (
        <Text key={place} style={text === KEYWORD && probeTextStyles.red}>
          {text}
        </Text>
      ))}
    </Text>
  )
}

/** Who chose, and then the choice in red corner brackets. */
export function ChoiceLine({ lead, choice }: { lead: string; choice: string }) {
  return (
    <Text style={probeTextStyles.lead}>
      {lead}
      <Text style={probeTextStyles.red}>「{choice}」</Text>
    </Text>
  )
}
