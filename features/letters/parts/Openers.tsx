import { cutText } from "@/core/cutText"
import { guidanceFor } from "@/core/guidance/guidanceFor"
import { textOfReply } from "@/core/guidance/tierTexts"
import { usePortrait } from "@/core/queries/portraitPct"
import { GuidanceRow } from "@/ui/GuidanceRow"

type OpenersProps = {
  surface: "bottle" | "whisper"
  hint: string
  text: string
  limit: number
  onChange: (text: string) => void
}

/** First lines that fit the member's profile; one that is picked joins what is written already. */
export function Openers({ surface, hint, text, limit, onChange }: OpenersProps) {
  const portrait = usePortrait()
  return (
    <GuidanceRow
      hint={hint}
      chips={guidanceFor({ surface, pct: portrait?.pct, kind: portrait?.kind }).map(textOfReply)}
      onPick={(phrase) => onChange(cutText(text.trim() ? `${text.trimEnd()} ${phrase}` : phrase, limit))}
    />
  )
}
